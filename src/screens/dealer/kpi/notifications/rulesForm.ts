/*
 * Turns stored notification settings into a form that can be edited, and back into the body of a
 * save. formOf gives rules and addresses local keys; the with functions return changed copies and
 * clear or set marks as they go; checked marks the whole form before saving, and bodyOf strips
 * what exists for editing alone. Nothing here alters its input, so the results can serve directly
 * as new state.
 */
import { leaveOnlyNumbersAndMinus, validateEmail } from '@/components/text/textFormatters';
import type { MonobrandNotificationRule, MonobrandNotificationSettings } from '../../model/kpi';
import {
  DEFAULT_CRON_EXPRESSION,
  getCronExpression,
  type KpiRuleSchedule,
  PERIOD_EVERY_WEEK,
  parseCronExpression,
} from './schedule';

export interface EditableRule extends MonobrandNotificationRule {
  /** Tells the rule from its neighbours while they come and go. */
  key: number;
  /** Keeps the day of a rule that was made daily. `cronExp` follows only when this is edited. */
  schedule: KpiRuleSchedule;
  /**
   * True marks a fault and false or undefined none, so a fresh rule with an empty object is
   * unmarked until it is checked.
   */
  errors: { indicator?: boolean; forecast?: boolean; dayWeek?: boolean };
}

export interface EmailEntry {
  key: number;
  value: string;
  isError?: boolean;
}

export interface RulesForm {
  enabled: boolean;
  rules: EditableRule[];
  additionalEmails: EmailEntry[];
}

/**
 * Looks at the last entry alone, so keys stay unique as long as entries are appended and never
 * reordered.
 */
export const nextKey = (entries: { key: number }[]) => (entries.at(-1)?.key ?? -1) + 1;

function editable(rule: MonobrandNotificationRule, key: number): EditableRule {
  const { period, dayWeek, hour, minute } = parseCronExpression(rule.cronExp);
  const usual = parseCronExpression(DEFAULT_CRON_EXPRESSION);
  // An edit must not write "NaN" into a schedule that was made elsewhere.
  const schedule = {
    period,
    dayWeek: dayWeek || undefined,
    hour: Number.isNaN(hour) ? usual.hour : hour,
    minute: Number.isNaN(minute) ? usual.minute : minute,
  };
  // The original cronExp stays in the copy, even where the schedule had to fall back to usual
  // values.
  return { ...rule, key, schedule, errors: {} };
}

export const newRule = (key: number) =>
  editable({ cronExp: DEFAULT_CRON_EXPRESSION, expressionCode: 'GE' }, key);

/**
 * Sorting copies the array first, as sort works in place. The keys are the places after sorting:
 * 0, 1, 2.
 */
export const formOf = (settings?: MonobrandNotificationSettings): RulesForm => ({
  enabled: settings?.enabled ?? false,
  rules: [...(settings?.rules ?? [])]
    .sort((one, other) => Number(one.ruleId) - Number(other.ruleId))
    .map(editable),
  additionalEmails: settings?.additionalEmails.map((value, key) => ({ key, value })) ?? [],
});

export const withIndicator = (rule: EditableRule, indicatorCode: string): EditableRule => ({
  ...rule,
  indicatorCode,
  errors: { ...rule.errors, indicator: false },
});

export function withForecast(rule: EditableRule, typed: string): EditableRule {
  const value = leaveOnlyNumbersAndMinus(typed);
  // A minus is marked while typing; other faults, such as an empty field, wait for checked.
  return { ...rule, value, errors: { ...rule.errors, forecast: value.includes('-') } };
}

export function withSchedule(rule: EditableRule, change: Partial<KpiRuleSchedule>): EditableRule {
  const schedule = { ...rule.schedule, ...change };
  // An edit can clear the mark for a missing day but never sets it, so switching to weekly shows
  // no error at once.
  const errors = { ...rule.errors, dayWeek: rule.errors.dayWeek && !schedule.dayWeek };
  // A weekly rule without a day gives an expression with an empty last field, which is why checked
  // has to mark it before a save.
  return { ...rule, schedule, cronExp: getCronExpression(schedule), errors };
}

/** A number from 0 up, with a point or a comma. */
const FORECAST = /^(\d+[.,]?\d*|[.,]\d+)$/;

/** The form with a mark on all that stands in the way of saving it. */
export const checked = (form: RulesForm): RulesForm => ({
  ...form,
  additionalEmails: form.additionalEmails.map((entry) => ({
    ...entry,
    isError: validateEmail(entry.value),
  })),
  rules: form.rules.map((rule) => ({
    ...rule,
    errors: {
      indicator: !rule.indicatorCode,
      forecast: !FORECAST.test(String(rule.value ?? '')),
      dayWeek: rule.schedule.period === PERIOD_EVERY_WEEK && !rule.schedule.dayWeek,
    },
  })),
});

export const isMarked = ({ errors }: EditableRule) => Object.values(errors).some(Boolean);

function asSent(rule: EditableRule): MonobrandNotificationRule {
  const { cronExp, indicatorCode, expressionCode, value } = rule;
  const { ruleId, macroRegions, regions, dealers, outlets } = rule;
  // Spreading false adds nothing, so a rule without an id is sent without the id and the four
  // lists.
  const stored = ruleId !== undefined && { ruleId, macroRegions, regions, dealers, outlets };
  return { cronExp, indicatorCode, expressionCode, value, ...stored };
}

export const bodyOf = (form: RulesForm): MonobrandNotificationSettings => ({
  additionalEmails: form.additionalEmails.map(({ value }) => value),
  rules: form.rules.map(asSent),
  enabled: form.enabled,
});
