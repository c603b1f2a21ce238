/*
 * Shows the sales history, with a header button that opens the popup for choosing a period. The
 * hook owns both the period asked for last and the entries listed last; the screen turns the
 * latter into rows and hands a confirmed choice back through `show`. Rows are captioned from
 * `listed.period`, while the popup starts from `period`, so after a failed request the old entries
 * still stand under their own captions. The reset button follows the list, except for all time and
 * while the first answer is awaited.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { trackEvent } from '@/app/analytics/analytics';
import { type Day, utcDayOf } from '@/app/config/days';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { hidePopupAction, showPopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { HeaderButton } from '@/components/page/HeaderButton';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { icons } from '@/components/pictures/icons';
import { Popup } from '@/components/popups/Popup';
import { testId } from '@/components/testId';
import { historyRows } from './historyRows';
import { allTime, PeriodFilter } from './model/historyPeriod';
import { type ChosenPeriod, FilterPeriod } from './popups/FilterPeriod';
import { MNPHistoryDetailsPopup } from './popups/MNPHistoryDetailsPopup';
import { SalesHistoryList } from './SalesHistoryList';
import { useSalesHistory } from './useSalesHistory';

const SCREEN = 'SalesHistoryScreen';

/** What the seller has sold, transferred and ordered, for a month at first. */
export function SalesHistoryScreen() {
  const dispatch = useAppDispatch();
  const { period, listed, isLoading, isRefreshing, refresh, show, reset } = useSalesHistory();
  /** The month chosen last: there the next choice begins. */
  const [monthPeriod, setMonthPeriod] = useState<Day>();
  const isAllTime = period.mode === PeriodFilter.All;
  // Before the first answer it would stand where the list begins.
  const hasReset = !isAllTime && (listed !== undefined || !isLoading);
  // The day in UTC, as the hook takes it for the current month, so that both agree near midnight:
  // at 01:00 on 1 June in Moscow it is still 31 May here.
  const today = utcDayOf(new Date());

  const apply = ({ period: mode, fromDate, toDate }: ChosenPeriod) => {
    if (mode === PeriodFilter.Month) trackEvent('Service_history', 'month_filter_apply');
    if (mode === PeriodFilter.Period) trackEvent('Service_history', 'period_filter_apply');
    // Only a chosen month is remembered. After dates or all time the value is cleared, and the
    // choice of a month begins at the current one again.
    setMonthPeriod(mode === PeriodFilter.Month ? fromDate : undefined);
    // For all time the days from the popup are dropped, as they are whatever its form last held:
    // with 2026-05-01 and 2026-05-10 in it, the history is still asked for from `FIRST_DAY`.
    show(mode === PeriodFilter.All ? allTime(today) : { mode, from: fromDate, to: toDate });
    dispatch(hidePopupAction());
  };

  return (
    <ScreenWrapper
      disableTouchable
      headerTitle="История обслуживания"
      right={
        <HeaderButton
          accessibilityLabel="Период"
          icon={isAllTime ? icons.FilterOffBlackIcon : icons.FilterOnBlackIcon}
          onPress={() => {
            trackEvent('Service_history', 'filter_open');
            dispatch(showPopupAction({ name: POPUP_NAMES.SALES_HISTORY_PERIOD }));
          }}
          reach={10}
          testID={testId(SCREEN, 'Filter')}
        />
      }
      testID={SCREEN}
    >
      <SalesHistoryList
        foot={
          hasReset ? (
            <ButtonOneTap
              buttonStyle={styles.reset}
              onPress={() => {
                trackEvent('Service_history', 'service_history_filter_reset');
                reset();
              }}
              testID={testId(SCREEN, 'Reset')}
              title="Сбросить настройки"
              type="secondary"
            />
          ) : null
        }
        isRefreshing={isRefreshing}
        onRefresh={refresh}
        period={listed ? `${listed.period.from} ${listed.period.to}` : ''}
        rows={listed ? historyRows(listed.entries, listed.period, today) : []}
        testID={testId(SCREEN, 'List')}
      />
      <Popup
        accessibilityLabel="Период"
        name={POPUP_NAMES.SALES_HISTORY_PERIOD}
        testID={testId(SCREEN, 'PeriodPopup')}
      >
        <FilterPeriod
          monthPeriod={monthPeriod}
          onConfirmButtonPress={apply}
          periodFilter={period.mode}
          periodFrom={period.from}
          periodTo={period.to}
          testID={testId(SCREEN, 'FilterPeriod')}
        />
      </Popup>
      <MNPHistoryDetailsPopup testID={testId(SCREEN, 'MNPHistoryDetailsPopup')} />
    </ScreenWrapper>
  );
}

const styles = StyleSheet.create({ reset: { marginVertical: 16 } });
