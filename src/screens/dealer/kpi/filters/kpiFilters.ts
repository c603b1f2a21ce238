/*
 * Keeps the table of the dashboard's filters and reads a stored panel through it. The fields'
 * texts, the locks, the count and the entries of the filter list all look a key up in this table,
 * so a key it lacks, such as fromDate, is passed over. A missing panel counts as one where nothing
 * is chosen.
 */
import { POPUP_NAMES, type PopupName } from '@/app/config/popupNames';
import type { RootState } from '@/app/store/store';
import { namesOf } from '../../choices/valueChoice';
import type {
  DealerFilterDescriptor,
  DealerFilterEntry,
  MonobrandKpiFilterPanel,
} from '../../model/dealerFilters';

type Panel = MonobrandKpiFilterPanel | undefined;
type Kind = Exclude<keyof MonobrandKpiFilterPanel, 'fromDate' | 'toDate'>;

interface KpiFilter {
  kind: Kind;
  popupName: PopupName;
  title: string;
  /** Its name in the reports. */
  filterName: string;
  /** Where the filters are related, this one has to be chosen first. */
  above?: Kind;
}

/**
 * By `above` four of them form a chain: macroRegion, region, dealerCode, posId. The manager stands
 * apart and is never locked. The order here does not decide the order of the entries sent.
 */
export const KPI_FILTERS: KpiFilter[] = [
  {
    kind: 'macroRegion',
    popupName: POPUP_NAMES.DEALER_MONOBRAND_MACROREGION_FILTER_POPUP,
    title: 'Макрорегион',
    filterName: 'macroregion',
  },
  {
    kind: 'region',
    popupName: POPUP_NAMES.DEALER_MONOBRAND_REGION_FILTER_POPUP,
    title: 'Регион',
    filterName: 'region',
    above: 'macroRegion',
  },
  {
    kind: 'dealerCode',
    popupName: POPUP_NAMES.DEALER_MONOBRAND_DEALER_FILTER_POPUP,
    title: 'Дилер',
    filterName: 'dealer',
    above: 'region',
  },
  {
    kind: 'posId',
    popupName: POPUP_NAMES.DEALER_MONOBRAND_OUTLET_FILTER_POPUP,
    title: 'Торговая точка',
    filterName: 'outlet',
    above: 'dealerCode',
  },
  {
    kind: 'tm',
    popupName: POPUP_NAMES.DEALER_MONOBRAND_MANAGER_FILTER_POPUP,
    title: 'Территориальный менеджер',
    filterName: 'manager',
  },
];

export const selectKpiPanel = ({ dealerFilter }: RootState) =>
  dealerFilter.filtersPanels.monobrandKPI;

export const kpiFilterOf = (key: string) => KPI_FILTERS.find(({ kind }) => kind === key);

/**
 * The lookup also guards the type: fromDate and toDate hold texts, not lists of values, and must
 * not reach the code that maps over the choices.
 */
function chosenOf(key: string, panel: Panel) {
  const filter = kpiFilterOf(key);
  return filter && panel?.[filter.kind];
}

export const getFieldValuesForDisplay = (key: string, panel: Panel) =>
  namesOf(chosenOf(key, panel));

/**
 * An emptied list locks the filter below just as a missing one does, because its length is 0.
 */
export function checkDisableFilterField(key: string, panel: Panel, isRelatedKpiFilters: boolean) {
  const above = kpiFilterOf(key)?.above;
  return isRelatedKpiFilters && above !== undefined && !panel?.[above]?.length;
}

/**
 * Counts filters, not values: three regions are "1 параметр". The word forms hold for the five
 * filters of the table; a count such as 21 would need another rule.
 */
export function getFiltersValueForShow(panel: Panel) {
  const count = KPI_FILTERS.filter(({ kind }) => panel?.[kind]?.length).length;
  if (count === 0) return 'Нет';
  if (count === 1) return `${count} параметр`;
  return count < 5 ? `${count} параметра` : `${count} параметров`;
}

/** A filter that was emptied is sent too. */
const entriesOf = (keys: string[], panel: Panel) =>
  keys.flatMap((key): DealerFilterEntry[] => {
    // An empty list is truthy, so it gives an entry with no values, while a filter never touched
    // gives none.
    const chosen = chosenOf(key, panel);
    return chosen ? [{ type: 'multiSelect', key, values: chosen.map(({ value }) => value) }] : [];
  });

/** The panel's choices, in the order in which they were first made. */
export const chosenEntries = (panel: Panel) => entriesOf(Object.keys(panel ?? {}), panel);

/** What narrows the values of one filter: all the others, the lower ones too. */
export const otherEntries = (kind: Kind, offered: DealerFilterDescriptor[], panel: Panel) =>
  entriesOf(
    offered.map(({ filterKey }) => filterKey).filter((key) => key !== kind),
    panel,
  );
