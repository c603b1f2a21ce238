/*
 * Holds the popups through which one rule is edited: four lists of choices and a pair of wheels
 * for the time. Each is shown by its popup name through the store, so the component renders them
 * all at once and takes no part in opening them. A choice becomes a complete new rule, built with
 * the helpers of rulesForm, goes to onChange, and the popup is then hidden by a dispatch. A list
 * reports on the first press, whereas the wheels gather a time in local state until the button is
 * pressed.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { capitalize } from '@/api/device/text';
import { POPUP_NAMES, type PopupName } from '@/app/config/popupNames';
import { hidePopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { Button } from '@/components/buttons/Button';
import { WheelPicker } from '@/components/pickers/WheelPicker';
import { Popup } from '@/components/popups/Popup';
import type { MonobrandNotificationOption } from '../../model/kpi';
import { ChoiceRow, ROW_HEIGHT } from '../../tasks/completion/SheetRow';
import type { RuleOptions } from './rulesCalls';
import { type EditableRule, withIndicator, withSchedule } from './rulesForm';
import { DAY_WEEK_LIST, formatMinutes, PERIOD_LIST, type RuleTime } from './schedule';

/**
 * The code is what a rule stores and what comes back on a choice; the name is for display.
 */
const choicesOf = (options: MonobrandNotificationOption[]) =>
  options.map(({ code, humanName }) => ({ value: code, label: humanName }));

interface RulePopupsProps {
  rule: EditableRule;
  options: RuleOptions;
  /**
   * Gets the whole rule with its key unchanged, so the caller can find the one to replace by that
   * key.
   */
  onChange: (rule: EditableRule) => void;
}

/** The sheets that edit one rule. */
export function MonobrandAllSelectionPopupsComponent({ rule, options, onChange }: RulePopupsProps) {
  // The choices below go through withIndicator and withSchedule where a mark or cronExp has to
  // change along with the field. The condition has neither, so a plain copy is enough there.
  const { schedule } = rule;
  return (
    <>
      <MonobrandTemplateListPopup
        data={choicesOf(options.notificationIndicators)}
        onSelectListItem={(code) => onChange(withIndicator(rule, code))}
        popupName={POPUP_NAMES.DEALER_MONOBRAND_INDICATOR_LIST_POPUP}
        popupTitle="Параметр отчета"
        selectedListItem={rule.indicatorCode}
      />
      <MonobrandTemplateListPopup
        data={choicesOf(options.notificationConditions)}
        onSelectListItem={(expressionCode) => onChange({ ...rule, expressionCode })}
        popupName={POPUP_NAMES.DEALER_MONOBRAND_CONDITION_LIST_POPUP}
        popupTitle="Условие"
        selectedListItem={rule.expressionCode}
      />
      <MonobrandTemplateListPopup
        data={PERIOD_LIST}
        onSelectListItem={(period) => onChange(withSchedule(rule, { period }))}
        popupName={POPUP_NAMES.DEALER_MONOBRAND_PERIOD_POPUP}
        popupTitle="Частота отправки"
        selectedListItem={schedule.period}
      />
      <MonobrandTemplateListPopup
        data={DAY_WEEK_LIST}
        onSelectListItem={(dayWeek) => onChange(withSchedule(rule, { dayWeek }))}
        popupName={POPUP_NAMES.DEALER_MONOBRAND_DAY_OF_WEEK_POPUP}
        popupTitle="День недели"
        selectedListItem={schedule.dayWeek}
      />
      <MonobrandNotificationTimePopup
        onSelectRuleTime={(time) => onChange(withSchedule(rule, time))}
        selectedRuleTime={{ hour: schedule.hour, minute: schedule.minute }}
      />
    </>
  );
}

/**
 * Value is inferred from the data, so a list of periods hands back a period and a list of days a
 * number, without casts.
 */
interface ListPopupProps<Value> {
  popupName: PopupName;
  popupTitle: string;
  data: { value: Value; label: string }[];
  /**
   * Compared by identity with each value; when undefined, as for a weekly rule without a day, no
   * row is marked.
   */
  selectedListItem?: Value;
  onSelectListItem: (value: Value) => void;
}

function MonobrandTemplateListPopup<Value>({
  popupName,
  popupTitle,
  data,
  selectedListItem,
  onSelectListItem,
}: ListPopupProps<Value>) {
  const dispatch = useAppDispatch();
  // Read through the hook, so the limit below follows a resized window. Were ROW_HEIGHT 56, a
  // window 800 high would allow 600, which holds 10 whole rows, and the list would stop at 10.5
  // rows, or 588.
  const { height } = useWindowDimensions();
  // A long list ends in half a row, which shows that there are more.
  const maxHeight = (Math.floor((height * 0.75) / ROW_HEIGHT) + 0.5) * ROW_HEIGHT;
  return (
    <Popup name={popupName} title={popupTitle}>
      <ScrollView
        bounces={false}
        showsVerticalScrollIndicator={false}
        style={[styles.list, { maxHeight }]}
      >
        {data.map(({ value, label }, index) => (
          <ChoiceRow
            isChosen={value === selectedListItem}
            isLast={index === data.length - 1}
            key={index}
            onPress={() => {
              // Pressing the row that is already chosen reports it again and closes the popup as
              // well.
              onSelectListItem(value);
              dispatch(hidePopupAction());
            }}
            value={capitalize(label)}
          />
        ))}
      </ScrollView>
    </Popup>
  );
}

/**
 * Counts from 0, so numbersBelow(3) is 0, 1, 2. Since an item's place equals its number, the
 * wheels can use the hour and the minute directly as indexes; a list that started elsewhere or
 * skipped values would break that.
 */
const numbersBelow = (length: number) => Array.from({ length }, (_, number) => number);

interface TimePopupProps {
  /** Where the wheels stand at first; what they were turned to outlives the sheet. */
  selectedRuleTime: RuleTime;
  onSelectRuleTime: (time: RuleTime) => void;
}

function MonobrandNotificationTimePopup({ selectedRuleTime, onSelectRuleTime }: TimePopupProps) {
  const dispatch = useAppDispatch();
  // The prop is read on the first render alone, so a different rule's time is taken up only by a
  // new mount. The wheels update through a function of the held time, so turning one keeps what
  // the other was set to.
  const [time, setTime] = useState(selectedRuleTime);
  // Hands over hour and minute together, even if neither wheel was turned. Closing the popup in
  // another way reports nothing.
  const select = () => {
    onSelectRuleTime(time);
    dispatch(hidePopupAction());
  };
  return (
    <Popup
      accessibilityLabel="Время МСК"
      name={POPUP_NAMES.DEALER_MONOBRAND_NOTIFICATION_TIME_POPUP}
    >
      <View style={styles.wheels}>
        <WheelPicker
          accessibilityLabel="Часы"
          items={numbersBelow(24).map(String)}
          onTurn={(hour) => setTime((held) => ({ ...held, hour }))}
          selectedIndex={time.hour}
          width={96}
        />
        <WheelPicker
          accessibilityLabel="Минуты"
          items={numbersBelow(60).map(formatMinutes)}
          onTurn={(minute) => setTime((held) => ({ ...held, minute }))}
          selectedIndex={time.minute}
          width={96}
        />
      </View>
      <Button buttonStyle={styles.select} onPress={select} title="Выбрать" />
    </Popup>
  );
}

const styles = StyleSheet.create({
  list: { flexGrow: 0, marginTop: 8, marginBottom: 16 },
  wheels: { flexDirection: 'row', justifyContent: 'center' },
  select: { marginTop: 24, marginBottom: 30 },
});
