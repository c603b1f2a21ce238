/*
 * Keeps a list of past sales for each seller and answers two reports from it, one with counts and
 * one with the entries themselves. One seller starts with a generated year of work, any other with
 * nothing. New sales are put in front through enterInHistory, so a list stays in order from newest
 * to oldest. Both reports pick their entries with historyOf, but the short one takes the period to
 * the millisecond while the full one widens it to whole days.
 */
import { call } from '../core/call';
import { record, type Shape, textLike, WrongRequest } from '../core/shapes';
import { DAY, HOUR, withoutZone } from '../core/time';
import { memory, now, type World } from '../core/world';
import type { Seller } from '../people/sellers';
import { signedIn } from './doors';

type Kind = 'Продажа SIM' | 'Перевод в Kumra' | 'VSM';

/**
 * Which optional members are present depends on the kind: a sale has msisdn, a transfer has the
 * mnp members besides, and a VSM entry has clientInfo in their place.
 */
interface Entry {
  saleTypeName: Kind;
  tariffName: string;
  /** For a number that comes from another operator, the temporary one. */
  msisdn?: string;
  mnpMsisdn?: string;
  mnpStatus?: string;
  mnpDetails?: string;
  /** Wall-clock time of UTC+3. */
  mnpPortingDate?: string;
  clientInfo?: string;
}

/**
 * The number moves at 10:00, UTC+3, nine days after the request: one dated 1 May gives 10 May,
 * 10:00, which is 07:00 UTC. The text has no zone, so the offset is added before parsing. From
 * that very moment on the transfer counts as done.
 */
function transferTimes(requested: number, present: number) {
  const mnpPortingDate = `${withoutZone(requested + 9 * DAY).slice(0, 10)}T10:00:00`;
  const isOver = Date.parse(`${mnpPortingDate}+03:00`) <= present;
  return { mnpPortingDate, mnpStatus: isOver ? 'Выполнена' : 'Запланирована' };
}

/** Every kind of entry comes within seven. */
function exampleOf(index: number, time: number, present: number): Entry {
  // Makes the numbers differ from entry to entry: index 5 gives 79582101005 and 79163001005. They
  // keep eleven digits as long as the index is below 9000.
  const client = String(1000 + index);
  const msisdn = `7958210${client}`;
  const sale = { saleTypeName: 'Продажа SIM', tariffName: 'Свой круг', msisdn } as const;
  const transfer = {
    saleTypeName: 'Перевод в Kumra',
    tariffName: 'Больше интернета',
    msisdn,
    mnpMsisdn: `7916300${client}`,
  } as const;
  const examples: Entry[] = [
    sale,
    {
      ...transfer,
      mnpStatus: 'Отклонена',
      mnpDetails: 'Прежний оператор отказал: данные абонента не совпадают',
    },
    {
      saleTypeName: 'VSM',
      tariffName: 'Домашний интернет 300',
      clientInfo: `Белова Ирина, 9267${client}00`,
    },
    { ...transfer, ...transferTimes(time, present), mnpDetails: 'Номер переходит по заявке' },
    { ...sale, tariffName: 'Больше интернета' },
    { ...transfer, mnpDetails: 'Заявка отправлена прежнему оператору' },
    sale,
  ];
  // The seven examples take turns, so index 9 gets the third one. The remainder is always a valid
  // place, and the fallback merely satisfies the type.
  return examples[index % examples.length] ?? sale;
}

/** How many entries a day has; a row of days that repeats itself, the latest first. */
const ENTRIES_OF_DAYS = [3, 2, 0, 1, 0, 0, 1];

/** How many months ago nothing was sold. */
const IDLE_MONTHS = [3, 7];

/**
 * Months on one running scale, so that a difference holds across the new year: from November 2030
 * to January 2031 it is 2.
 */
const monthOf = (time: number) =>
  new Date(time).getUTCFullYear() * 12 + new Date(time).getUTCMonth();

/** A year of work up to the present, the newest entry first. */
function yearOfWork(present: number) {
  // Midnight in UTC of the present day.
  const today = present - (present % DAY);
  const times = Array.from({ length: 365 }, (_, daysAgo) => {
    const day = today - daysAgo * DAY;
    const count = ENTRIES_OF_DAYS[daysAgo % ENTRIES_OF_DAYS.length] ?? 0;
    if (IDLE_MONTHS.includes(monthOf(present) - monthOf(day))) return [];
    // None lies in the future, and from UTC-3 to UTC+12 each keeps its date.
    const length = Math.min(present - day, 15 * HOUR);
    // Spreads the entries evenly inside the stretch, the latest first. Three entries in 15 hours
    // fall at 11:15, 7:30 and 3:45 UTC, never on the edges.
    return Array.from({ length: count }, (_, later) =>
      Math.floor(day + (length * (count - later)) / (count + 1)),
    );
  }).flat();
  // The index runs over the flat list, so days without sales use up none of the numbers.
  return times.map((time, index) => ({ time, ...exampleOf(index, time, present) }));
}

/** By the seller's phone number. */
const histories = memory((world) => new Map([['9580000001', yearOfWork(now(world))]]));

/** What a seller has just done. */
export function enterInHistory(world: World, { phoneNumber }: Seller, entry: Entry) {
  const before = histories(world).get(phoneNumber) ?? [];
  // A new array replaces the old one. The order from newest to oldest holds as long as the world's
  // clock doesn't run backwards.
  histories(world).set(phoneNumber, [{ time: now(world), ...entry }, ...before]);
}

export const enterSale = (world: World, seller: Seller, msisdn: string, tariffName = '') =>
  enterInHistory(world, seller, { saleTypeName: 'Продажа SIM', tariffName, msisdn });

const historyOf = (world: World, { phoneNumber }: Seller, from: number, to: number) =>
  (histories(world).get(phoneNumber) ?? []).filter(({ time }) => time >= from && time <= to);

const utcTime = textLike(
  /^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d\.\d{3}Z$/,
  'a time in UTC with milliseconds',
);

/** Read as milliseconds. */
const instant: Shape<number> = (value, place) => {
  const text = utcTime(value, place);
  const time = Date.parse(text);
  // The pattern lets through times that don't exist. A month 13 gives NaN, which has to be tested
  // first because toISOString throws on it. An hour of 24:00 is read as the next midnight, so its
  // text comes back different.
  if (Number.isNaN(time) || new Date(time).toISOString() !== text) {
    throw new WrongRequest(`${place}: there is no such time`);
  }
  return time;
};

const period = record({ DateFrom: instant, DateTo: instant });

export const salesHistory = [
  call(
    'GET /saleshistoryservice/api/v1/SalesReport/short',
    signedIn,
    { query: period },
    ({ query, caller, world }) => {
      const entries = historyOf(world, caller.seller, query.DateFrom, query.DateTo);
      const countOf = (kind: Kind) =>
        entries.filter(({ saleTypeName }) => saleTypeName === kind).length;
      return {
        saleCount: { description: 'Продано SIM-карт', count: countOf('Продажа SIM') },
        transferCount: { description: 'Переведено в Kumra', count: countOf('Перевод в Kumra') },
        vsmCount: { description: 'Заявки на домашний интернет', count: countOf('VSM') },
      };
    },
  ),

  call(
    'GET /saleshistoryservice/api/v1/SalesReport/full',
    signedIn,
    { query: period },
    ({ query, caller, world }) => {
      // Both days count whole, whatever the time of day.
      const from = query.DateFrom - (query.DateFrom % DAY);
      // The last millisecond of the UTC day, because historyOf includes both ends: 09:30 becomes
      // 23:59:59.999, and an entry at the next midnight stays out.
      const to = query.DateTo - (query.DateTo % DAY) + DAY - 1;
      // The numeric time is taken out of each entry and goes out as serviceDate instead; the other
      // members are sent as they were stored.
      return {
        sales: historyOf(world, caller.seller, from, to).map(({ time, ...entry }) => ({
          serviceDate: withoutZone(time),
          ...entry,
        })),
      };
    },
  ),
];
