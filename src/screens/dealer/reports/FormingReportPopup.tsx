/*
 * Describes the chosen report and starts its forming for one month. Rules that look at the
 * report's id, and for the macro-region also at the roles, decide which choices are offered. The
 * month filter and the macro-region popup report back into the state kept here, and the create
 * button turns that state into a period and an optional region. The macro-region popup is mounted
 * beside this one, so its list loads before the field is pressed.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { trackEvent } from '@/app/analytics/analytics';
import { colors } from '@/app/config/colors';
import { readDate } from '@/app/config/dateTexts';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { hidePopupAction, showSecondaryPopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { Select } from '@/components/fields/Select';
import { Popup } from '@/components/popups/Popup';
import { TextStyled } from '@/components/text/TextStyled';
import { style } from '@/components/theme/style';
import { DealerMonthFilter } from '../choices/DealerMonthFilter';
import { REPORT_FORMING_POPUP, REPORTS_DEALER } from '../model/analyticsLevels';
import type { DealerSubunit } from '../model/dealerRecords';
import type { DealerReportDescriptor } from '../model/dealerReports';
import { ChooseMacroRegionPopup } from './ChooseMacroRegionPopup';
import { createReportTask } from './formingReports';
import {
  canSelectMacroRegion,
  canSelectMonth,
  dayOf,
  periodOfMonth,
  scheduleText,
} from './reportRules';

/**
 * The keys are the steps that the month filter reports, the values are the names sent to
 * analytics.
 */
const STEP_EVENTS = {
  prevMonth: 'prev_month',
  nextMonth: 'next_month',
  prevYear: 'prev_year',
  nextYear: 'next_year',
};

interface FormingReportPopupProps {
  selectedReport: DealerReportDescriptor;
  dealerRolesCodes: string[];
}

/** Tells of a report, and has it formed for a month and, where that is allowed, a macro-region. */
export function FormingReportPopup({ selectedReport, dealerRolesCodes }: FormingReportPopupProps) {
  const dispatch = useAppDispatch();
  const { id, title, description, updateSchedule, reportDate, parameters } = selectedReport;
  // Filled by the month filter through its callback. The filter is keyed by the report's id, so
  // another report gets a fresh one instead of the steps made for the last.
  const [selectedDate, setSelectedDate] = useState<Date>();
  // Set by the macro-region popup: the first region once its list has come, and undefined again
  // when it unmounts or the list fails.
  const [macroRegion, setMacroRegion] = useState<DealerSubunit>();
  const hasMonthChoice = canSelectMonth(id);
  const hasMacroRegionChoice = canSelectMacroRegion(id, dealerRolesCodes);

  // Puts the title of the report before the action, so the same action can be told apart between
  // reports.
  const track = (action: string) => trackEvent(REPORTS_DEALER, REPORT_FORMING_POPUP, title, action);

  const create = () => {
    // Closes at once; the task is started below without being awaited, so its outcome is not shown
    // in this popup.
    dispatch(hidePopupAction());
    track('create_report');
    // Without a choice of month the report covers the month of its last update: a report date of
    // 2024-02-10 gives 2024-02-01 to 2024-02-29. If no date is at hand in either case, the current
    // month is taken.
    const month = hasMonthChoice ? selectedDate : readDate(reportDate);
    // Spreading false or undefined adds nothing, so macroRegionId is absent, not empty, when the
    // choice is not allowed or no region is set.
    createReportTask(id, title, {
      ...periodOfMonth(month ?? new Date()),
      ...(hasMacroRegionChoice && macroRegion && { macroRegionId: macroRegion.id }),
    });
  };
  const chooseMacroRegion = () => {
    track('macroregion_tap');
    const name = POPUP_NAMES.DEALER_CHOOSE_MACROREGION_POPUP;
    // Opened as the secondary popup so that this one stays beneath; the macro-region popup
    // withdraws itself if it does not find this one there.
    dispatch(showSecondaryPopupAction({ name, closeBySwipeInHeader: true }));
  };

  // An empty day makes the whole text empty, so no label stands without its date.
  const lastUpdate = dayOf(reportDate) && `Последнее обновление ${dayOf(reportDate)}`;
  // Leaves out whichever of the two texts is empty, so the popup shows two lines, one or none. The
  // texts also serve as the keys of their lines.
  const freshness = [scheduleText(updateSchedule), lastUpdate].filter(Boolean);
  return (
    <>
      <Popup
        name={POPUP_NAMES.DEALER_FORMING_REPORT_POPUP}
        testID="FormingReportPopup"
        title={title}
      >
        <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.body}>
          {description ? <TextStyled>{description}</TextStyled> : null}
          <View>
            {freshness.map((line) => (
              <TextStyled key={line} style={styles.freshness}>
                {line}
              </TextStyled>
            ))}
          </View>
          {hasMacroRegionChoice && (
            <Select
              onPress={chooseMacroRegion}
              placeholder="Макрорегион"
              value={macroRegion?.name}
            />
          )}
          {hasMonthChoice && (
            <>
              <TextStyled accessibilityRole="header" style={style.textTitle}>
                Сформировать отчет
              </TextStyled>
              <DealerMonthFilter
                dateParameters={parameters}
                key={id}
                onChangeSelectedDate={setSelectedDate}
                sendMetric={(step) => track(STEP_EVENTS[step])}
              />
            </>
          )}
        </ScrollView>
        <ButtonOneTap
          buttonStyle={styles.create}
          onPress={create}
          title="Сформировать отчет за месяц"
        />
        <ButtonOneTap
          onPress={() => {
            // Recorded on a press of this button; forming the report closes the popup too, but is
            // recorded as create_report.
            track('close');
            dispatch(hidePopupAction());
          }}
          title="Закрыть"
          type="secondary"
        />
      </Popup>
      {hasMacroRegionChoice && (
        <ChooseMacroRegionPopup
          selectedMacroRegion={macroRegion}
          setSelectedMacroRegion={setMacroRegion}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  body: { gap: 16, padding: 16 },
  freshness: { fontSize: 13, lineHeight: 19, color: colors.darkGray },
  create: { marginTop: 8, marginBottom: 4, marginHorizontal: 16 },
});
