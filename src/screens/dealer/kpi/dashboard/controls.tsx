/*
 * Holds the controls around the dashboard's figures: the filter and month chips, the note about
 * outdated figures, the section tabs and the report button. The chips and tabs keep no state; they
 * track the press and then open a popup or call back to the screen. Only the report button has
 * state, for the time its request takes.
 */
import { useState } from 'react';
import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';
import { useSingleStep } from '@/api/singleStep';
import { trackEvent } from '@/app/analytics/analytics';
import { colors } from '@/app/config/colors';
import { POPUP_NAMES, type PopupName } from '@/app/config/popupNames';
import { showPopupAction } from '@/app/store/appSlice';
import { useAppDispatch, useAppSelector } from '@/app/store/store';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { Tabs } from '@/components/controls/Tabs';
import { icons } from '@/components/pictures/icons';
import { TextStyled } from '@/components/text/TextStyled';
import { HORIZONTAL_PAGE_PADDING, style } from '@/components/theme/style';
import { MB_KPI_DEALER } from '../../model/analyticsLevels';
import type { DealerFilterDescriptor } from '../../model/dealerFilters';
import { DealerReportTypeId } from '../../model/dealerReports';
import { showFormingReports } from '../../reports/DealerDownloadReportPopup';
import { createReportTask } from '../../reports/formingReports';
import { getFiltersValueForShow, selectKpiPanel } from '../filters/kpiFilters';
import { DealerFilterTemplateComponent } from './DealerFilterTemplateComponent';
import { daysOf, monthName, type Period, periodDescriptor } from './period';

interface MonobrandFiltersProps {
  currentPeriod: Period;
  /**
   * May be missing; it is handed to periodDescriptor as it is, and the month chips appear only if
   * that finds a period.
   */
  availableFiltersTypes?: DealerFilterDescriptor[];
  onOpenFilters: () => void;
}

/** The chips for the filters and, where the gateway offers a period, for its two months. */
export function MonobrandFilters({
  currentPeriod: { fromDate, toDate },
  availableFiltersTypes,
  onOpenFilters,
}: MonobrandFiltersProps) {
  const dispatch = useAppDispatch();
  const panel = useAppSelector(selectKpiPanel);
  // Builds the chip for either month. A press only asks for the popup by its name; the pickers
  // themselves, with their dates and limits, are mounted by the screen.
  const month = (label: string, date: Date, event: string, name: PopupName) => (
    <DealerFilterTemplateComponent
      filterLabel={label}
      filtersWrapperStyle={[styles.chip, styles.month]}
      filterValue={monthName(date)}
      onPressAction={() => {
        trackEvent(MB_KPI_DEALER, event);
        dispatch(showPopupAction({ name }));
      }}
    />
  );
  // The value of the filters chip comes from the stored panel, while the months come from the
  // period passed in.
  return (
    <View style={styles.chips}>
      <DealerFilterTemplateComponent
        filterLabel="Фильтры"
        filtersWrapperStyle={styles.chip}
        filterValue={getFiltersValueForShow(panel)}
        onPressAction={() => {
          trackEvent(MB_KPI_DEALER, 'filters_tap');
          onOpenFilters();
        }}
      />
      {periodDescriptor(availableFiltersTypes) && (
        <>
          {month(
            'Начало',
            fromDate,
            'start_period_tap',
            POPUP_NAMES.DEALER_MONOBRAND_START_PERIOD_POPUP,
          )}
          {month('Конец', toDate, 'end_period_tap', POPUP_NAMES.DEALER_MONOBRAND_END_PERIOD_POPUP)}
        </>
      )}
    </View>
  );
}

/** The banner soon goes, and the last figures would pass for those of the chips above them. */
export const OutdatedFiguresNote = ({ onRetry }: { onRetry: () => void }) => (
  <View style={styles.outdated}>
    <TextStyled style={styles.outdatedText}>
      Не удалось обновить, показаны прежние данные
    </TextStyled>
    <ButtonOneTap buttonStyle={styles.retry} onPress={onRetry}>
      <TextStyled style={style.textTitle}>Повторить</TextStyled>
    </ButtonOneTap>
  </View>
);

/**
 * The order here is the order of the tabs. The section type is derived from this list, so a new
 * entry reaches the screen's state and the tabs at once, and it is shown under its own value
 * unless a label is given below.
 */
const monobrandSectionTypes = ['MB KPI', 'SalesMix', 'Conversion'] as const;

export type MonobrandSection = (typeof monobrandSectionTypes)[number];

/**
 * Typed by section, so a section added above without an event here does not compile.
 */
const TAB_EVENTS: Record<MonobrandSection, string> = {
  'MB KPI': 'mb_kpi_open_tab',
  SalesMix: 'salesmix_open_tab',
  Conversion: 'conversion_open_tab',
};

/**
 * The selected section belongs to the parent; a press only reports the new one.
 */
interface SwitcherProps {
  selectedMonobrendSection: MonobrandSection;
  handleChangeMonobrandSection: (section: MonobrandSection) => void;
}

export const SwitcherMonobrendKPI = ({
  selectedMonobrendSection,
  handleChangeMonobrandSection,
}: SwitcherProps) => (
  <View style={style.container}>
    <Tabs
      activeTab={selectedMonobrendSection}
      onChangeTab={(section) => {
        // Tracked before the change is passed on, under the name of the section being opened.
        trackEvent(MB_KPI_DEALER, TAB_EVENTS[section]);
        handleChangeMonobrandSection(section);
      }}
      scrollEnabled
      singleTabStyle={styles.tab}
      tabs={monobrandSectionTypes.map((value) => ({
        value,
        label: value === 'Conversion' ? 'Конверсия' : value,
      }))}
      tabsStyle={styles.tabs}
    />
  </View>
);

/** Has the report for the period formed as a file. */
export function DownloadMonobrandReportComponent({ currentPeriod }: { currentPeriod: Period }) {
  const dispatch = useAppDispatch();
  // Presses go through this step. The state below does not disable the button; it only swaps the
  // icon for a spinner.
  const step = useSingleStep();
  const [isAsking, setAsking] = useState(false);
  const create = async () => {
    trackEvent(MB_KPI_DEALER, 'download_tap');
    // Set before the wait, so that the spinner shows for as long as the request runs.
    setAsking(true);
    // Comes before the request is awaited, so that the list of forming reports need not wait for
    // the answer.
    dispatch(showFormingReports());
    // The days are taken from the period of the render in which the button was pressed; a later
    // change of months does not alter this report.
    await createReportTask(DealerReportTypeId.MB_KPI, 'MB KPI', daysOf(currentPeriod));
    setAsking(false);
  };
  return (
    <ButtonOneTap
      accessibilityLabel="Скачать отчет"
      buttonStyle={styles.download}
      onPress={() => step.run(create)}
    >
      {isAsking ? <ActivityIndicator color={colors.blue} /> : <Image source={icons.DownloadIcon} />}
    </ButtonOneTap>
  );
}

/**
 * The month style follows the chip's own and turns its shrinking off, so when the line is short of
 * room the filters chip gives way and its value is cut instead. The retry button, the tabs and the
 * download button are at least 44 high to be easy to hit.
 */
const styles = StyleSheet.create({
  chips: { flexDirection: 'row', gap: 6, paddingHorizontal: HORIZONTAL_PAGE_PADDING },
  chip: { flexGrow: 1, paddingHorizontal: 7 },
  // A month that was cut would lose its year.
  month: { flexShrink: 0 },
  outdated: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginTop: 8,
    paddingHorizontal: HORIZONTAL_PAGE_PADDING,
  },
  outdatedText: { flex: 1, fontSize: 13, color: colors.red },
  retry: { justifyContent: 'center', minHeight: 44 },
  tabs: { flexGrow: 1 },
  tab: { flexGrow: 1, justifyContent: 'flex-end', minHeight: 44 },
  download: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
