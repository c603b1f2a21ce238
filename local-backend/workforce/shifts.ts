/*
 * Turns the plans into the shifts of a world, finds those of a seller and puts them into the form
 * in which they are sent. The list is built around the time of its first use, and callers get the
 * shift objects themselves, so what they write there stays.
 */
import { MINUTE, withoutZone } from '../core/time';
import { memory, now, type World } from '../core/world';
import { fullName, type Seller } from '../people/sellers';
import { type PlannedShift, plans } from './plans';

export interface Shift extends PlannedShift {
  id: number;
  seller: string;
  endedAt?: number;
  reviewedUntil?: number;
}

const shifts = memory((world): Shift[] => {
  // Cut to the whole minute, 10:07:42 becomes 10:07:00, so that planned times carry no stray
  // seconds.
  const start = Math.floor(now(world) / MINUTE) * MINUTE;
  // Ids follow from the order of the plans: the first shift of the fifth plan is 70100 + 4 * 10 +
  // 0 = 70140. Moving a plan changes its ids, and more than ten shifts in one would run into those
  // of the next.
  return plans.flatMap(({ phoneNumber, shifts: planned }, person) =>
    planned(start).map((shift, place) => ({
      ...shift,
      id: 70100 + person * 10 + place,
      seller: phoneNumber,
    })),
  );
});

export const shiftsOf = (world: World, { phoneNumber }: Seller) =>
  shifts(world).filter(({ seller }) => seller === phoneNumber);

/** A begun shift is the current one until the seller ends it, a planned one during its hours. */
export function currentAndNext(world: World, seller: Seller, time: number) {
  const open = shiftsOf(world, seller).filter(({ endedAt }) => !endedAt);
  const current =
    open.find(({ begunAt }) => begunAt) ?? open.find(({ from, to }) => from <= time && time < to);
  // A shift begun before its hours still has `from` ahead, so without the comparison it would be
  // told as both current and next.
  return { current, next: open.find((shift) => shift !== current && shift.from > time) };
}

/** As the real service writes it: UTC, without saying so. */

const PARTNER = 12;

/**
 * Beginning a shift changes `dateTimeFrom` but not the planned times, which a later fact has to
 * repeat.
 */
export const shiftAsTold = (world: World, seller: Seller, shift: Shift) => ({
  workShiftId: shift.id,
  partnerId: PARTNER,
  employeeId: seller.userId,
  employeeName: fullName(seller),
  dateTimeFrom: withoutZone(shift.begunAt ?? shift.from),
  dateTimeFromPlan: withoutZone(shift.from),
  dateTimeToPlan: withoutZone(shift.to),
  isCurrentWorkShiftsPlan: !shift.begunAt,
  checkStatus: now(world) < (shift.reviewedUntil ?? 0),
  workShiftActivityName: 'Работа в салоне',
  ...shift.office,
});
