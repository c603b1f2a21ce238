/*
 * Puts the monobrand dashboard together: filter chips, section tabs, the table or cards, and the
 * popups for a row, a report and the two months. The filters in the route's parameters decide what
 * useSections is given, while the period shown is read from the stored panel, so a change of
 * period has to reach both. A press on a row turns it into details held in local state and opens
 * the popup, whose arrows come back through the same handler.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { trackEvent } from '@/app/analytics/analytics';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { showPopupAction } from '@/app/store/appSlice';
import { useAppDispatch, useAppSelector } from '@/app/store/store';
import { HeaderButton } from '@/components/page/HeaderButton';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { MonthYearPickerPopup } from '@/components/pickers/MonthYearPickerPopup';
import { icons } from '@/components/pictures/icons';
import { Loader } from '@/components/progress/Loader';
import { HORIZONTAL_PAGE_PADDING, style } from '@/components/theme/style';
import { MB_KPI_DEALER } from '../../model/analyticsLevels';
import { DealerDownloadReportPopup } from '../../reports/DealerDownloadReportPopup';
import { selectKpiPanel } from '../filters/kpiFilters';
import type { KpiScreenProps } from '../routes';
import {
  DownloadMonobrandReportComponent,
  MonobrandFilters,
  type MonobrandSection,
  OutdatedFiguresNote,
  SwitcherMonobrendKPI,
} from './controls';
import { MonobrandKPITable } from './MonobrandKPITable';
import { MonobrandKpiTablePopup } from './MonobrandKpiTablePopup';
import { MonobrandSectionCards } from './MonobrandSectionCards';
import { type Period, readPeriod, storedFilters, withEnd, withPeriod } from './period';
import { contentOf, type RowDetails, rowDetails } from './sections';
import { storePeriod, useFiltersTypes, useSections } from './useDashboard';

/** The results of the monobrand outlets for a range of months. */
export function MonobrandKPIScreenContainer({
  navigation,
  route,
}: KpiScreenProps<'MonobrandKPIScreen'>) {
  const dispatch = useAppDispatch();
  const panel = useAppSelector(selectKpiPanel);
  // Taken once, so the fallback list stays the same array from render to render and does not
  // follow later changes of the panel.
  const [filtersAtOpening] = useState(() => storedFilters(panel));
  // The route's filters win as soon as they are set; the stored ones serve only until then.
  const allSelectedFilters = route.params?.allSelectedFilters ?? filtersAtOpening;
  const currentPeriod = readPeriod(panel?.fromDate, panel?.toDate);

  const sections = useSections(allSelectedFilters);
  const filtersTypes = useFiltersTypes();
  const availableFiltersTypes = filtersTypes.value;
  // Before the first answer an empty list is passed. The content may be missing, so the handler
  // and the views below check for it.
  const content = contentOf(sections.last?.data ?? []);
  // What was there stays while the connection's return asks again.
  const isOpening = [sections, filtersTypes].some((part) => part.isLoading && !part.hasFailed);
  const [section, setSection] = useState<MonobrandSection>('MB KPI');
  // Nothing here clears it, so after the first press on a row the popup stays mounted, and showing
  // or hiding it is left to the popup actions.
  const [monobrandKPIPopupData, setPopupData] = useState<RowDetails>();

  // Both steps are needed. Storing alone would leave the route's filters, which take precedence,
  // at the old period; setting the parameters alone would leave the chips, which read the panel,
  // at the old months.
  const changePeriod = (period: Period) => {
    dispatch(storePeriod(period));
    navigation.setParams({ allSelectedFilters: withPeriod(allSelectedFilters, period) });
  };
  // The filters are the same but the array is new, and that new identity is all that tells this
  // request from the last one.
  const askAgain = () => navigation.setParams({ allSelectedFilters: [...allSelectedFilters] });
  // Serves both the rows and the popup's arrows. The details are a snapshot taken from the current
  // table by index, so figures that arrive later do not change an open popup until another row is
  // chosen.
  const handleTableRowClick = (index: number) => {
    if (!content) return;
    const details = rowDetails(content.table, index);
    setPopupData(details);
    trackEvent(MB_KPI_DEALER, 'open_row_popup', details.name);
    dispatch(showPopupAction({ name: POPUP_NAMES.DEALER_MONOBRAND_TABLE_POPUP }));
  };
  const handlePressSettingsIcon = () => {
    trackEvent(MB_KPI_DEALER, 'settings_tap');
    navigation.navigate('MonobrandKPINotificationScreen');
  };
  // Hands over the list in use, which may come from the route, rather than reading the stored
  // filters again.
  const openFilters = () =>
    navigation.navigate('MonobrandKPIFiltersScreen', { availableFiltersTypes, allSelectedFilters });

  // The start month is given the period's end as its latest date, so it can simply replace the old
  // start. The end month is limited only by today and may fall before the start, so it goes
  // through withEnd. The cards' scroll view is keyed by section: going from SalesMix to Conversion
  // mounts a new one, which begins at the top.
  return (
    <ScreenWrapper
      backButton
      disableTouchable
      headerTitle="MB KPI"
      right={
        <View style={styles.settings}>
          <HeaderButton
            accessibilityLabel="Настройка уведомлений"
            icon={icons.SettingsBlackIcon}
            onPress={handlePressSettingsIcon}
            reach={20}
          />
        </View>
      }
      testID="MonobrandKPIScreen"
    >
      {isOpening ? (
        <Loader containerStyle={style.container} showLoader />
      ) : (
        <View style={style.container}>
          <MonobrandFilters
            availableFiltersTypes={availableFiltersTypes}
            currentPeriod={currentPeriod}
            onOpenFilters={openFilters}
          />
          {sections.hasFailed && content && <OutdatedFiguresNote onRetry={askAgain} />}
          <View style={styles.tabs}>
            <SwitcherMonobrendKPI
              handleChangeMonobrandSection={setSection}
              selectedMonobrendSection={section}
            />
            <DownloadMonobrandReportComponent currentPeriod={currentPeriod} />
          </View>
          {content &&
            (section === 'MB KPI' ? (
              <MonobrandKPITable
                monobrandKPITableData={content.table}
                onRowClick={handleTableRowClick}
              />
            ) : (
              <ScrollView alwaysBounceVertical={false} key={section}>
                <MonobrandSectionCards
                  sectionContent={section === 'SalesMix' ? content.salesMix : content.conversion}
                />
              </ScrollView>
            ))}
        </View>
      )}
      <DealerDownloadReportPopup />
      {monobrandKPIPopupData && (
        <MonobrandKpiTablePopup
          monobrandKPIPopupData={monobrandKPIPopupData}
          onPressArrow={handleTableRowClick}
          tableRowsCount={content?.table.data.length ?? 0}
        />
      )}
      <MonthYearPickerPopup
        date={currentPeriod.fromDate}
        maxDate={currentPeriod.toDate}
        onChangeDate={(fromDate) => changePeriod({ ...currentPeriod, fromDate })}
        popupName={POPUP_NAMES.DEALER_MONOBRAND_START_PERIOD_POPUP}
      />
      <MonthYearPickerPopup
        date={currentPeriod.toDate}
        maxDate={new Date()}
        onChangeDate={(toDate) => changePeriod(withEnd(currentPeriod, toDate))}
        popupName={POPUP_NAMES.DEALER_MONOBRAND_END_PERIOD_POPUP}
      />
    </ScreenWrapper>
  );
}

const styles = StyleSheet.create({
  // Its touch area ends at the screen's edge; beyond it a browser would shift the page.
  settings: { marginRight: 8 },
  tabs: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: 4,
    marginTop: 8,
    paddingLeft: HORIZONTAL_PAGE_PADDING,
    paddingRight: 8,
  },
});
