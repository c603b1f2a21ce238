/*
 * Shows one rule as a set of fields and keeps no copy of it. A typed forecast goes straight to
 * onChange as a changed rule, while the other fields open popups by name. Those popups are not
 * part of the card, so onEdit first names the rule they are to work on. A weekly schedule adds a
 * field for the day, which is brought into view while no day is chosen.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';
import { capitalize } from '@/api/device/text';
import { POPUP_NAMES, type PopupName } from '@/app/config/popupNames';
import { useAppDispatch } from '@/app/store/store';
import { Select } from '@/components/fields/Select';
import { TextInputDynamic } from '@/components/fields/TextInputDynamic';
import { style } from '@/components/theme/style';
import { showListPopupAction } from '../../choices/SheetList';
import type { MonobrandNotificationOption } from '../../model/kpi';
import type { RuleOptions } from './rulesCalls';
import { type EditableRule, withForecast } from './rulesForm';
import { DAY_WEEK_LIST, PERIOD_EVERY_WEEK, PERIOD_LIST, timeOf } from './schedule';

interface RuleProps {
  rule: EditableRule;
  options: RuleOptions;
  onChange: (rule: EditableRule) => void;
  /** A popup is about to edit this rule. */
  onEdit: () => void;
  reveal: (part: HostInstance) => void;
}

/**
 * The rule stores codes and the field shows names; a missing or unknown code gives an empty text.
 */
const nameIn = (options: MonobrandNotificationOption[], wanted?: string) =>
  options.find(({ code }) => code === wanted)?.humanName ?? '';

/** The fields of one rule. */
export function MonobrandRuleNotification({ rule, options, onChange, onEdit, reveal }: RuleProps) {
  const dispatch = useAppDispatch();
  const { errors, schedule } = rule;
  // Returns a handler for onPress. onEdit has to be called as well as the dispatch, because the
  // parent mounts the popups only for the rule it was told of.
  const opening = (name: PopupName) => () => {
    onEdit();
    dispatch(showListPopupAction(name));
  };

  // A day that has to be chosen must not lie below the edge.
  const isWeekly = schedule.period === PERIOD_EVERY_WEEK;
  // Changing to weekly without a day turns this true and reveals the field; choosing a day turns
  // it false, and nothing scrolls.
  const lacksDay = isWeekly && !schedule.dayWeek;
  const when = useRef<View>(null);
  // An effect event sees the latest `reveal` without being a dependency. As a dependency, a
  // function made anew in each render would scroll again with every typed digit while the day is
  // missing.
  const revealDay = useEffectEvent(() => when.current && reveal(when.current));
  // It runs on mounting too, so a card that appears with a weekly rule and no day is revealed at
  // once.
  useEffect(() => {
    if (lacksDay) revealDay();
  }, [lacksDay]);

  // A missing forecast is shown as an empty text, but 0 stays "0", since ?? replaces only null and
  // undefined.
  return (
    <View style={styles.fields}>
      <Select
        isError={errors.indicator}
        onPress={opening(POPUP_NAMES.DEALER_MONOBRAND_INDICATOR_LIST_POPUP)}
        placeholder="Параметр отчета"
        value={nameIn(options.notificationIndicators, rule.indicatorCode)}
      />
      <Select
        onPress={opening(POPUP_NAMES.DEALER_MONOBRAND_CONDITION_LIST_POPUP)}
        placeholder="Условие"
        value={capitalize(nameIn(options.notificationConditions, rule.expressionCode))}
      />
      <TextInputDynamic
        fieldTitle="Прогноз выполнения, %"
        isError={errors.forecast}
        keyboardType="numeric"
        onChangeText={(typed) => onChange(withForecast(rule, typed))}
        value={String(rule.value ?? '')}
      />
      <Select
        onPress={opening(POPUP_NAMES.DEALER_MONOBRAND_PERIOD_POPUP)}
        placeholder="Частота отправки"
        value={PERIOD_LIST.find(({ value }) => value === schedule.period)?.label}
      />
      <View collapsable={false} ref={when} style={styles.when}>
        {isWeekly && (
          <Select
            isError={errors.dayWeek}
            onPress={opening(POPUP_NAMES.DEALER_MONOBRAND_DAY_OF_WEEK_POPUP)}
            placeholder="День недели"
            selectStyle={style.container}
            value={DAY_WEEK_LIST.find(({ value }) => value === schedule.dayWeek)?.label}
          />
        )}
        <Select
          isShowIcon={false}
          onPress={opening(POPUP_NAMES.DEALER_MONOBRAND_NOTIFICATION_TIME_POPUP)}
          placeholder="Время МСК"
          selectStyle={styles.time}
          value={timeOf(rule.cronExp)}
        />
      </View>
    </View>
  );
}

/**
 * The time keeps its 39% of the row whether or not the day stands beside it.
 */
const styles = StyleSheet.create({
  fields: { gap: 12 },
  when: { flexDirection: 'row', gap: 8 },
  time: { width: '39%' },
});
