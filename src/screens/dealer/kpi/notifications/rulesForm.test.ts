/*
 * Checks the round trip of the rules form: stored settings are read, turned into a form, edited,
 * marked and turned back into a request body. The cases pin down that untouched rules keep their
 * cron text, that edits yield a valid schedule, and which input is marked as an error.
 */
import { notificationSettings } from '../../model/kpi';
import {
  bodyOf,
  checked,
  type EditableRule,
  formOf,
  newRule,
  withForecast,
  withSchedule,
} from './rulesForm';
import { timeOf } from './schedule';

/**
 * This cron text has seconds, a leading zero and a range of days, none of which getCronExpression
 * writes, so rebuilding it without an edit would show up in the comparison.
 */
const stored = {
  cronExp: '15 05 9 1 * 1-5',
  indicatorCode: 'UNLISTED',
  expressionCode: 'LT',
  value: 0,
  ruleId: '10',
  macroRegions: null,
  regions: [{ id: 16 }],
  dealers: [],
  outlets: ['104512'],
};

const loaded = (...rules: object[]) =>
  notificationSettings({ enabled: true, defaultEmail: 'a@b.ru', additionalEmails: [], rules });

const marksOf = (rule: EditableRule) => checked({ ...formOf(), rules: [rule] }).rules[0]?.errors;

// Ids 9 and '10' are compared as numbers, so the rule passed second comes first. The extra
// createdAt is dropped, and JSON leaves out the undefined fields of the new rule.
test('what was not touched goes back as it came, in the order of the ids', () => {
  const earlier = { ...stored, ruleId: 9, value: '7.50' };
  const form = checked(formOf(loaded({ ...stored, createdAt: 1 }, earlier)));
  expect(form.rules.flatMap(({ errors }) => Object.values(errors))).not.toContain(true);
  const added = { cronExp: '0 0 12 * * *', expressionCode: 'GE' };
  expect(JSON.stringify(bodyOf({ ...form, rules: [...form.rules, newRule(2)] }))).toBe(
    JSON.stringify({ additionalEmails: [], rules: [earlier, stored, added], enabled: true }),
  );
});

test('settings with a rule that cannot be read are not loaded: a save would delete it', () => {
  expect(loaded(stored, { ...stored, cronExp: null })).toBeUndefined();
});

test('a weekly rule needs a day, and remembers it while it is daily', () => {
  const weekly = withSchedule(newRule(0), { hour: 14, minute: 5, period: 'everyWeek' });
  expect(marksOf(weekly)?.dayWeek).toBe(true);
  const daily = withSchedule(withSchedule(weekly, { dayWeek: 5 }), { period: 'everyDay' });
  expect([daily.cronExp, timeOf(daily.cronExp)]).toEqual(['0 5 14 * * *', '14:05']);
  expect(withSchedule(daily, { period: 'everyWeek' }).cronExp).toBe('0 5 14 * * 5');
});

test('an edit makes a valid schedule of one that has no time of day', () => {
  const { rules } = formOf(loaded({ ...stored, cronExp: '0 30 */2 * * MON' }));
  expect(rules.map((rule) => withSchedule(rule, { dayWeek: 2 }).cronExp)).toEqual([
    '0 30 12 * * 2',
  ]);
});

test.each([
  ['0', false],
  ['97,5 %', false],
  ['', true],
  ['-5', true],
  ['1.2.3', true],
])('the forecast "%s" is refused: %s', (typed, isRefused) => {
  expect(marksOf(withForecast(newRule(0), typed))?.forecast).toBe(isRefused);
});
