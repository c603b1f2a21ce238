/*
 * Takes a client's number from another operator to a stock SIM card in three stages: a check of
 * both numbers, a choice among free hours, and the transfer itself. The last call trusts nothing
 * from the earlier ones: it looks for obstacles again and recomputes the hours. Only then does it
 * sell the card, record the number in `transfers` and enter the sale in the history. That record
 * is what makes a second request for the same number fail.
 */
import { call } from '../core/call';
import { elevenDigits, isKumraNumber, tenDigits } from '../core/phones';
import { oneOf, optional, record, textLike } from '../core/shapes';
import { DAY, HOUR, withoutZone } from '../core/time';
import type { ToTry } from '../core/toTry';
import { memory, now, type World } from '../core/world';
import { done, refused } from './answers';
import {
  clientAddressWithPartnerForm,
  clientInfo,
  dateOrNothing,
  documentOf,
  sale,
  stockCard,
} from './client';
import { signedIn } from './doors';
import { enterInHistory } from './salesHistory';
import { cardByNumber, sellStockCard } from './simCards';

/** Porting times are wall-clock times of UTC+3. */
const MOSCOW = 3 * HOUR;
const SHORTEST_WAIT = 8 * DAY;
/**
 * Comes to 180 days after the offer.
 */
const LONGEST_WAIT = SHORTEST_WAIT + 172 * DAY;
/**
 * Both ends are included, so a day has twelve slots, from 09:00 to 20:00.
 */
const WORKING_HOURS = { first: 9, last: 20 };

const IN_DEBT = '9160000002';
/**
 * Gets through the check call, because `obstacles` doesn't know it; only the transfer call
 * compares with it.
 */
const OF_ANOTHER_OWNER = '9160000003';

export const transferToTry: ToTry = {
  title: 'Number transfer',
  how: 'Press "Перевести в Kumra", take a stock card, and type one of these as the client’s number.',
  things: [
    ['9160000001', 'is transferred, once; so is any other number of another operator'],
    [IN_DEBT, 'can’t be transferred'],
    [OF_ANOTHER_OWNER, 'is refused after the client has signed'],
  ],
};

/** When each number that is on its way to the operator arrives, as the seller agreed. */
const transfers = memory(() => new Map<string, { to: string; portingDate: string }>());

/**
 * Reads the UTC hour because slots carry Moscow's wall clock in their UTC fields. The local hour
 * would depend on the time zone of the machine.
 */
const isWorkingHour = (time: number) => {
  const hour = new Date(time).getUTCHours();
  return hour >= WORKING_HOURS.first && hour <= WORKING_HOURS.last;
};

/** The free hours, each as an instant whose UTC fields hold the wall-clock time. */
function slots(offeredAt: number) {
  const moscowTime = offeredAt + MOSCOW;
  // Rounds up to a whole hour: an offer made at 13:20 in Moscow starts at 14:00 eight days later.
  // If that hour is outside working hours, the filter below moves the start on.
  const first = Math.ceil((moscowTime + SHORTEST_WAIT) / HOUR) * HOUR;
  // Counts the whole hours left before the limit, which is itself left out. For an offer at 13:20
  // that is 4127, night hours included, and the last one is 12:00 on day 180.
  const count = Math.floor((moscowTime + LONGEST_WAIT - first) / HOUR);
  return Array.from({ length: count }, (_, hour) => first + hour * HOUR).filter(isWorkingHour);
}

/** What keeps a number from being transferred. */
function obstacles(world: World, oldNumber: string) {
  // The order matters: `refuseObstacles` shows the first obstacle as the main reason and the whole
  // list as warnings.
  return [
    isKumraNumber(oldNumber) && 'Номер уже обслуживается в Kumra',
    oldNumber === IN_DEBT && 'На номере есть задолженность перед текущим оператором',
    transfers(world).has(oldNumber) && 'По этому номеру уже есть заявка на перенос',
  ].filter((obstacle) => obstacle !== false);
}

/**
 * Returns quietly when nothing stands in the way and otherwise ends the call by throwing, so
 * callers need no result to test.
 */
function refuseObstacles(world: World, oldNumber: string) {
  const [first, ...others] = obstacles(world, oldNumber);
  if (first) {
    throw refused({
      resultTitle: 'Перенос невозможен',
      resultInfo: first,
      warnings: [first, ...others],
    });
  }
}

export const numberTransfer = [
  call(
    'POST /simcard/secured/mnp/check',
    signedIn,
    { body: record({ newNumber: elevenDigits, oldNumber: tenDigits }) },
    ({ body, world }) => {
      refuseObstacles(world, body.oldNumber);
      const card = cardByNumber(world, body.newNumber);
      if (!card || card.soldTo) throw refused({ resultInfo: 'SIM-карта недоступна для переноса' });
      return done();
    },
  ),

  call('GET /simcard/secured/mnp/earliest/timeslots/:number', signedIn, {}, ({ world }) => {
    // The zero only satisfies the type, since a span of 172 days always contains working hours.
    const [earliest = 0] = slots(now(world));
    return done({ earliestTimeSlot: withoutZone(earliest) });
  }),

  call(
    'GET /simcard/secured/mnp/timeslots/:number/day/:day',
    signedIn,
    { query: record({ hours: textLike(/^-?\d{1,2}$/, 'whole hours') }) },
    ({ path, query, world }) => {
      // The day is the one of the seller's clock, which is so many hours ahead of Moscow's.
      const ahead = Number(query.hours) * HOUR;
      // The shift serves the choice of the day alone; the answer stays in Moscow time. For a
      // seller 7 hours ahead, the slot at 20:00 falls at 03:00 on the next day, so it is listed
      // under that next day but still returned as 20:00.
      return done(
        slots(now(world))
          .filter((time) => withoutZone(time + ahead).startsWith(path.day))
          .map(withoutZone),
      );
    },
  ),

  call(
    'POST /simcard/secured/mnp/transfer',
    signedIn,
    {
      body: record({
        ...sale,
        clientInfo: record({
          ...clientInfo,
          portingDate: dateOrNothing,
          mnpMsisdn: tenDigits,
          contactPhone: optional(tenDigits),
        }),
        clientAddress: record(clientAddressWithPartnerForm),
        subscriberInfo: stockCard,
        isConfirmData: oneOf(true),
      }),
    },
    ({ body, caller, world }) => {
      const { mnpMsisdn, portingDate } = body.clientInfo;
      refuseObstacles(world, mnpMsisdn);
      if (mnpMsisdn === OF_ANOTHER_OWNER) {
        throw refused({
          resultTitle: 'Перенос невозможен',
          resultInfo: 'Номер оформлен на другого абонента',
        });
      }
      // What was offered when the client's steps began holds, though a new hour has struck since.
      const offered = [...slots(now(world) - HOUR), ...slots(now(world))];
      // The date must match a slot to the millisecond in ISO form. As slots hold wall-clock time
      // in UTC fields, 14:00 in Moscow is expected as `T14:00:00.000Z`, not as `T11:00:00.000Z`.
      if (!offered.some((time) => new Date(time).toISOString() === portingDate)) {
        throw refused({ resultInfo: 'Выбранное время переноса недоступно' });
      }
      const document = documentOf(body.clientIdentityCard);
      // Comes after the other refusals, so none of them can follow a sale. A fault returned here
      // ends the call before the number is recorded as on its way.
      const fault = sellStockCard(world, body.subscriberInfo, document);
      if (fault) throw refused({ resultInfo: fault });
      const { msisdn } = body.subscriberInfo;
      // Keyed by the ten digits, the form in which `obstacles` looks the number up; the history
      // entry below puts a 7 in front instead.
      transfers(world).set(mnpMsisdn, { to: msisdn, portingDate });
      enterInHistory(world, caller.seller, {
        saleTypeName: 'Перевод в Kumra',
        tariffName: cardByNumber(world, msisdn)?.trplName ?? '',
        msisdn,
        mnpMsisdn: `7${mnpMsisdn}`,
        mnpStatus: 'Запланирована',
        mnpDetails: 'Заявка отправлена прежнему оператору',
        mnpPortingDate: withoutZone(Date.parse(portingDate)),
      });
      return done();
    },
  ),
];
