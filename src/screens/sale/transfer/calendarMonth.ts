/** Months are counted from the year 0, so that the next one is one more; days are "YYYY-MM-DD". */
export const monthOf = (day: string) => Number(day.slice(0, 4)) * 12 + Number(day.slice(5, 7)) - 1;

const MONTH_NAMES = [
  'Январь',
  'Февраль',
  'Март',
  'Апрель',
  'Май',
  'Июнь',
  'Июль',
  'Август',
  'Сентябрь',
  'Октябрь',
  'Ноябрь',
  'Декабрь',
];

export const WEEKDAYS = ['Пн', 'Вт', 'Ср', 'Чт', 'Пт', 'Сб', 'Вс'];

const yearOf = (month: number) => Math.floor(month / 12);

export const titleOf = (month: number) => `${MONTH_NAMES[month % 12]} ${yearOf(month)}`;

/** The weeks of a month from Monday on; where a day of another month would stand there is none. */
export function weeksOf(month: number) {
  const dateOf = (day: number) => new Date(Date.UTC(yearOf(month), month % 12, day));
  const daysBefore = (dateOf(1).getUTCDay() + 6) % 7;
  const weeks = Array.from({ length: 6 }, (_, week) =>
    WEEKDAYS.map((_name, weekday) => {
      const day = dateOf(week * 7 + weekday + 1 - daysBefore)
        .toISOString()
        .slice(0, 10);
      return monthOf(day) === month ? day : undefined;
    }),
  );
  return weeks.filter((days) => days.some(Boolean));
}
