/*
 * Offers times for the installer's visit, reserves one and writes it into the order. The days are
 * computed anew for each request from the clock, the address line and the starts already taken, so
 * a reservation can only hit what would be offered at that moment. Reserving leaves the journal
 * untouched; a further call must repeat the reserved details before the order shows its time. The
 * final save of the order looks up the same reservation.
 */
import { call } from '../core/call';
import { elevenDigits } from '../core/phones';
import { digits, filled, flag, number, optional, record, text } from '../core/shapes';
import { DAY } from '../core/time';
import { memory, now, type World } from '../core/world';
import {
  done,
  refused,
  regionCode,
  sellerNamed,
  trueOrFalse,
  visitDay,
  withCredential,
} from './access';
import { lineTo } from './addresses';
import { ORDER_SERVICE } from './clients';
import { orderNumbered } from './journal';
import { maybe } from './orderShape';

const DAYS_AHEAD = 14;
/** Beyond this many days the partner does not vouch for a visit. */
const FIRM_DAYS = 7;
/**
 * Each hour opens an interval of two hours, so the last one runs from 18:00 to 20:00.
 */
const HOURS = [10, 12, 14, 16, 18];
/** Offered, but somebody else is always quicker. */
export const CONTESTED_TIME = '12:00';

interface Reservation {
  OrderId: number;
  TimeSlotId: number;
  /** As "YYYY-MM-DDTHH:mm". */
  start: string;
}

const reservations = memory(() => new Map<string, Reservation>());
/** The starts of the visits that are nobody's to take any more. */
const taken = memory(() => new Set<string>());

/**
 * Turns a day written as DD.MM.YYYY and a time such as "14:00" into "YYYY-MM-DDT14:00", the form
 * in which starts are stored and compared.
 */
const startOf = (day: string, time: string) => `${day.split('.').reverse().join('-')}T${time}`;

export function reservationOf(world: World, VsmTimeSlotId: string) {
  const reservation = reservations(world).get(VsmTimeSlotId);
  if (!reservation) throw refused('Резерв не найден');
  return reservation;
}

/** From tomorrow on; the third day is booked up, and the fifth is a day off. */
function daysFor(world: World, OrponId: string) {
  const { VsmOrderId, hasNoInstallers } = lineTo(world, OrponId);
  // With no days to offer, an attempt to reserve at this address is refused too.
  if (hasNoInstallers) return [];
  // The id is the distance from today in days, so dropping the fifth leaves a gap: 4 is followed
  // by 6, and 13 days remain.
  return Array.from({ length: DAYS_AHEAD }, (_, index) => index + 1)
    .filter((Id) => Id !== 5)
    .map((Id) => {
      const date = new Date(now(world) + Id * DAY);
      // The Russian form puts dots between day, month and year; startOf splits at them, and a
      // reservation has to send back the same text.
      const TimeSlotDate = date.toLocaleDateString('ru-RU');
      // Intervals are numbered before the taken ones are filtered out, so the rest keep their ids.
      // The third day is listed, but with no intervals. Taken starts are kept without an address,
      // so a time reserved for one house disappears for all.
      return {
        Id,
        TimeSlotDate,
        IsTimeSlotReserveCRM: Id <= FIRM_DAYS,
        VsmOrderNum: `V-${VsmOrderId}`,
        Intervals: (Id === 3 ? [] : HOURS)
          .map((hour, index) => ({
            Id: index + 1,
            TimeSlotTime: `${hour}:00`,
            TimeSlotTimeEnd: `${hour + 2}:00`,
            Duration: 120,
          }))
          .filter(({ TimeSlotTime }) => !taken(world).has(startOf(TimeSlotDate, TimeSlotTime))),
      };
    });
}

/**
 * Shared by a query and a body. IsBrisel and the order numbers stay out of it, because a query
 * brings them as text and a body as real values.
 */
const place = {
  OrponId: filled,
  FlatName: maybe(text),
  VsmTechnologyId: filled,
  RegionCode: regionCode,
  KladrRegion: filled,
  UserName: filled,
};

const SERVICE = '/dolvenik-timeslotservice/dv/api/v1/Timeslot';

export const visitCalls = [
  call(
    `GET ${SERVICE}/GetTimeslots`,
    withCredential,
    { query: record({ ...place, IsBrisel: trueOrFalse, VsmOrderId: digits, OrderId: digits }) },
    ({ query, world }) => {
      sellerNamed(world, query.UserName);
      // Refuses an unknown order, so a draft must have been saved before times are asked for.
      orderNumbered(world, Number(query.OrderId));
      return done(daysFor(world, query.OrponId));
    },
  ),

  call(
    `POST ${SERVICE}/ReserveTimeslots`,
    withCredential,
    {
      body: record({
        ...place,
        IsBrisel: flag,
        VsmOrderId: number,
        OrderId: number,
        TimeSlotDate: visitDay,
        TimeSlotTime: filled,
        TimeSlotTimeEnd: filled,
        Duration: number,
        Comment: maybe(text),
        VsmOrderNum: filled,
        IsTimeSlotReserveCRM: flag,
        client: record({ ContactOwner: text, Msisdn: elevenDigits, ContactData: optional(digits) }),
      }),
    },
    ({ body, world }) => {
      const { OrderId } = orderNumbered(world, body.OrderId);
      const day = daysFor(world, body.OrponId).find(
        (one) => one.TimeSlotDate === body.TimeSlotDate,
      );
      // Both ends have to match an interval that is still offered; an unknown day leaves isFree
      // undefined, which also ends in refusal.
      const isFree = day?.Intervals.some(
        ({ TimeSlotTime, TimeSlotTimeEnd }) =>
          TimeSlotTime === body.TimeSlotTime && TimeSlotTimeEnd === body.TimeSlotTimeEnd,
      );
      const start = startOf(body.TimeSlotDate, body.TimeSlotTime);
      // Has to come before the refusal: the contested time is marked as taken although this seller
      // does not get it, so the next list no longer offers it.
      if (isFree) taken(world).add(start);
      if (!day || !isFree || body.TimeSlotTime === CONTESTED_TIME) throw refused('Слот уже занят');

      // The first reservation gets 9001 and "slot-9001". Counting by size gives unique ids only
      // while reservations are never deleted.
      const TimeSlotId = 9001 + reservations(world).size;
      const VsmTimeSlotId = `slot-${TimeSlotId}`;
      reservations(world).set(VsmTimeSlotId, { OrderId, TimeSlotId, start });
      return done({ TimeSlotId, VsmTimeSlotId, VsmOrderNum: day.VsmOrderNum });
    },
  ),

  call(
    `POST ${ORDER_SERVICE}/BroadbandConnectionOrder/ModifyOrderTimeslot`,
    withCredential,
    {
      body: record({
        OrderId: number,
        TimeslotId: number,
        TimeslotDate: visitDay,
        TimeslotTime: filled,
        TimeslotTimeEnd: filled,
        TimeslotDuration: number,
        VsmOrderNum: filled,
        VsmTimeSlotId: filled,
        IsTimeSlotReserveCRM: flag,
      }),
    },
    ({ body, world }) => {
      const { OrderId, TimeSlotId, start } = reservationOf(world, body.VsmTimeSlotId);
      // Order, slot number and start must all be those of the reservation, so a slot cannot be
      // attached to another order or moved to another time here.
      const isThatVisit =
        OrderId === body.OrderId &&
        TimeSlotId === body.TimeslotId &&
        start === startOf(body.TimeslotDate, body.TimeslotTime);
      if (!isThatVisit) throw refused('Время визита отличается от зарезервированного');
      // Saving an order does not write the visit time; the journal learns it from this line.
      orderNumbered(world, OrderId).TimeSlotTime = start;
      return done({ OrderId });
    },
  ),
];
