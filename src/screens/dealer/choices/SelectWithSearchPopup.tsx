import { useState } from 'react';
import { dealerMonobrandKPI } from '@/api/groups/dealerMonobrandKPI';
import { dealerTasksApi } from '@/api/groups/dealerTasksApi';
import { useLoaded } from '@/api/useLoaded';
import { trackEvent } from '@/app/analytics/analytics';
import type { PopupName } from '@/app/config/popupNames';
import { hidePopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { Popup } from '@/components/popups/Popup';
import { contains, convertConcernedUsersIntoFilterItem } from '../look-ups/people';
import { FILTER } from '../model/analyticsLevels';
import type { DealerFilterEntry, DealerFilterValue } from '../model/dealerFilters';
import { type Choice, SelectWithSearchPopupComponent } from './SelectWithSearchPopupComponent';
import { isWorthSearching, usePagedUsers } from './usePagedUsers';
import { lookUpOf, toggled } from './valueChoice';

const SEARCH_PAUSE = 100;

interface Source {
  /** The path at the gateway from which the values come. */
  templateFilterUrl: string;
  /** The other filters, which narrow a whole list. */
  templateFilterUrlParams?: DealerFilterEntry[];
  /** Leaves out of a whole list what this user is not offered. */
  narrow?: (values: DealerFilterValue[]) => Promise<DealerFilterValue[]>;
}

interface SelectWithSearchPopupProps extends Source {
  popupName: PopupName;
  title: string;
  /** The stored choice. The ticks begin with it, and go when it goes. */
  savedFiltersValues?: DealerFilterValue[];
  confirmFilters: (values: DealerFilterValue[]) => void;
  /** The values are users, who come page by page and are searched on the server. */
  usePaginate?: boolean;
  useSingleChoice?: boolean;
  /** The filter's name in the reports. */
  filterName: string;
  /** The area in the reports; without it nothing is reported. */
  metricLevelName?: string;
  testID?: string;
}

/**
 * Chooses among the values of a filter, which it loads at each opening. Ticks that were not
 * confirmed stay while it is mounted: a new `key` drops them.
 */
export function SelectWithSearchPopup({
  popupName,
  title,
  savedFiltersValues,
  confirmFilters,
  usePaginate = false,
  useSingleChoice = false,
  filterName,
  metricLevelName,
  testID,
  ...source
}: SelectWithSearchPopupProps) {
  const dispatch = useAppDispatch();
  const [chosen, setChosen] = useState(savedFiltersValues ?? []);

  const isSaved = savedFiltersValues !== undefined;
  const [wasSaved, setWasSaved] = useState(isSaved);
  if (isSaved !== wasSaved) {
    setWasSaved(isSaved);
    if (!isSaved) setChosen([]);
  }

  const report = (event: string, detail: string) => {
    if (metricLevelName) trackEvent(metricLevelName, FILTER, filterName, event, detail);
  };
  const close = () => dispatch(hidePopupAction());
  const choice: Choice = {
    chosen,
    isChosen: lookUpOf(chosen),
    isSingle: useSingleChoice,
    set: setChosen,
    toggle: (item) => {
      report('select', item.name);
      setChosen(toggled(chosen, item, useSingleChoice));
    },
    apply: () => {
      close();
      confirmFilters(chosen);
    },
    close,
  };

  const Values = usePaginate ? PagedUsers : WholeList;
  return (
    <Popup name={popupName} testID={testID} title={title}>
      <Values {...source} choice={choice} onSearch={(typed) => report('search', typed)} />
    </Popup>
  );
}

interface ValuesProps extends Source {
  choice: Choice;
  onSearch: (typed: string) => void;
}

function WholeList({
  templateFilterUrl,
  templateFilterUrlParams = [],
  narrow,
  choice,
  onSearch,
}: ValuesProps) {
  const [typed, setTyped] = useState('');
  const list = useLoaded(
    templateFilterUrl ? templateFilterUrl + JSON.stringify(templateFilterUrlParams) : undefined,
    () =>
      dealerMonobrandKPI
        .fetchFiltersValue(templateFilterUrl, templateFilterUrlParams)
        .then((values) => narrow?.(values) ?? values),
  );
  const all = list.value ?? [];
  return (
    <SelectWithSearchPopupComponent
      allFilterValues={all}
      choice={choice}
      displayedValues={all.filter(({ name }) => contains(name, typed))}
      isFetchingError={list.hasFailed}
      loading={list.isLoading ? 'opening' : undefined}
      searchString={typed}
      setSearchString={(text) => {
        setTyped(text);
        if (text) onSearch(text);
      }}
    />
  );
}

function PagedUsers({ templateFilterUrl, choice, onSearch }: ValuesProps) {
  const [typed, setTyped] = useState('');
  const found = usePagedUsers(
    (page, text) => dealerTasksApi.fetchPaginatedFiltersValues(templateFilterUrl, page, text),
    SEARCH_PAUSE,
  );
  const all = convertConcernedUsersIntoFilterItem(found.users ?? []);
  return (
    <SelectWithSearchPopupComponent
      allFilterValues={all}
      choice={choice}
      displayedValues={all}
      handleEndReached={found.loadMore}
      isFetchingError={found.hasFailed}
      loading={found.loading}
      searchString={typed}
      setSearchString={(text) => {
        setTyped(text);
        if (!isWorthSearching(text)) return;
        onSearch(text);
        found.search(text);
      }}
    />
  );
}
