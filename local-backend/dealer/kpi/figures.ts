/*
 * Works out the dashboard's figures from the outlets and months it is given, with no stored sales
 * behind them. A plan is a monthly number times outlets and months; `luck` scales it to what was
 * done, and the part of the month gone by cuts that down to the present. The same question on the
 * same day therefore gets the same answer. The KPI rules take their indicators from here as well.
 */
import type { Outlet } from './network';

const indicator = (code: string, name: string, monthlyPlan: number) => ({
  code,
  name,
  monthlyPlan,
});

/** The rows of the table, each with the plan of one outlet. */
export const INDICATORS = [
  indicator('GROSS', 'Подключения', 420),
  indicator('QUALITY', 'Качественные подключения', 310),
  indicator('MNP', 'Переносы номеров', 45),
  indicator('ESIM', 'Продажи eSIM', 30),
  indicator('REVENUE', 'Выручка, ₽', 1_450_000),
  indicator('PHONES', 'Смартфоны, ₽', 820_000),
  indicator('ACCESSORIES', 'Аксессуары, ₽', 190_000),
  indicator('BROADBAND', 'Заявки на домашний интернет и телевидение', 24),
  indicator('UPSALE', 'Переходы на тарифы с большей платой', 60),
  indicator('APP', 'Установки приложения с первым входом', 250),
  indicator('AUTOPAY', 'Автоплатежи', 85),
  indicator('INSURANCE', 'Страховки, ₽', 54_000),
];

const COLUMNS = [
  { field: 'name', title: 'KPI' },
  { field: 'plan', title: 'План' },
  { field: 'fact', title: 'Факт' },
  { field: 'rest', title: 'Осталось' },
  { field: 'forecast', title: 'Прогноз' },
  { field: 'percent', title: 'Прогноз выполнения' },
];

/** A month by its place in the row of all months, with the part of it that has gone by. */
export interface Month {
  /**
   * Years times 12 plus the month from 0. It is also a seed of `luck`, so another way of counting
   * would change the figures.
   */
  number: number;
  gone: number;
}

/** Between 0.7 and 1.25, and always the same for the same numbers. */
const luck = (...seeds: number[]) =>
  0.7 + (seeds.reduce((mixed, seed) => (mixed * 7919 + seed * 104_729) % 1009, 17) / 1009) * 0.55;

/**
 * With no outlets left by the filters the whole is 0, and the guard keeps NaN out of the answer.
 */
const share = (part: number, whole: number) => (whole ? Math.round((100 * part) / whole) : 0);

/**
 * The percentage comes already rounded: 996 of 1000 is 99.6, counts as 100 and is green.
 */
function colorOf(percent: number) {
  if (percent >= 100) return '#07a84c';
  return percent >= 90 ? '#e09b00' : '#ff002a';
}

/** The dashboard's sections: the sums of what these outlets did in these months. */
export function sectionsOf(outlets: Outlet[], months: Month[]) {
  // Rounds once, after adding up. For GROSS, two outlets over three months plan 420 * 6 = 2520.
  const sum = (monthly: number, partOf: (outlet: Outlet, month: Month) => number) =>
    Math.round(
      outlets
        .flatMap((outlet) => months.map((month) => monthly * partOf(outlet, month)))
        .reduce((total, one) => total + one, 0),
    );
  // The monthly number is a seed too, so two indicators of one outlet don't rise and fall
  // together.
  const done = (monthly: number) =>
    sum(monthly, ({ posId }, { number, gone }) => luck(monthly, posId, number) * gone);

  const rows = INDICATORS.map(({ name, monthlyPlan }, place) => {
    const plan = sum(monthlyPlan, () => 1);
    const fact = done(monthlyPlan);
    // The same luck as in `fact`, but for whole months. The two agree once all the months are
    // over, and before that the fact is never the larger.
    const forecast = sum(monthlyPlan, ({ posId }, { number }) => luck(monthlyPlan, posId, number));
    const percent = share(forecast, plan);
    // A plan that is exceeded leaves 0 to do, not a negative number.
    const rest = Math.max(plan - fact, 0);
    return { id: place + 1, name, color: colorOf(percent), plan, fact, rest, forecast, percent };
  });

  const tariffs = Object.entries({ Базовый: 150, Оптимальный: 170, Премиум: 60, Интернет: 40 });
  // Adds the rounded tariffs that the shares are taken from, so each share is a part of exactly
  // this total.
  const sold = tariffs.reduce((total, [, monthly]) => total + done(monthly), 0);
  const [visitors, receipts] = [done(5200), done(1300)];
  const inPercent = (name: string, value: number) => ({ name, value, measureUnits: '%' });
  return [
    { title: 'Контроль розницы', columns: COLUMNS, data: rows },
    {
      title: 'Sales Mix',
      data: tariffs.map(([name, monthly]) => inPercent(name, share(done(monthly), sold))),
    },
    {
      title: 'Конверсия',
      data: [
        { name: 'Посетители', value: visitors },
        { name: 'Чеки', value: receipts },
        inPercent('Конверсия в покупку', share(receipts, visitors)),
        inPercent('Конверсия в подключение', share(sold, visitors)),
      ],
    },
  ];
}
