const PERIOD_EVERY_DAY = 'everyDay';
export const PERIOD_EVERY_WEEK = 'everyWeek';

/** A time of day in Moscow, wherever the phone is: two numbers, and never a date. */
export interface RuleTime {
  hour: number;
  minute: number;
}

export interface KpiRuleSchedule extends RuleTime {
  period: typeof PERIOD_EVERY_DAY | typeof PERIOD_EVERY_WEEK;
  /** From 1 for Monday to 7. */
  dayWeek?: number;
}

export const DEFAULT_CRON_EXPRESSION = '0 0 12 * * *';

export const PERIOD_LIST: { value: KpiRuleSchedule['period']; label: string }[] = [
  { value: PERIOD_EVERY_DAY, label: 'Каждый день' },
  { value: PERIOD_EVERY_WEEK, label: 'Каждую неделю' },
];

export const DAY_WEEK_LIST = [
  'Понедельник',
  'Вторник',
  'Среда',
  'Четверг',
  'Пятница',
  'Суббота',
  'Воскресенье',
].map((label, place) => ({ value: place + 1, label }));

/** Seconds, minutes, hours, day of the month, month, day of the week. */
export const getCronExpression = ({ period, dayWeek, hour, minute }: KpiRuleSchedule) =>
  `0 ${minute} ${hour} * * ${period === PERIOD_EVERY_WEEK ? (dayWeek ?? '') : '*'}`;

/** A field that doesn't begin with a number gives NaN. */
export function parseCronExpression(cronExp: string): KpiRuleSchedule {
  const [, minute = '', hour = '', , , day = ''] = cronExp.split(' ');
  const time = { hour: Number.parseInt(hour, 10), minute: Number.parseInt(minute, 10) };
  return day === '*'
    ? { period: PERIOD_EVERY_DAY, ...time }
    : { period: PERIOD_EVERY_WEEK, dayWeek: Number.parseInt(day, 10), ...time };
}

export const formatMinutes = (minute: number) => String(minute).padStart(2, '0');

/** Nothing for a schedule without one time of day, such as "every hour". */
export function timeOf(cronExp: string) {
  const { hour, minute } = parseCronExpression(cronExp);
  return Number.isNaN(hour + minute) ? '' : `${hour}:${formatMinutes(minute)}`;
}
