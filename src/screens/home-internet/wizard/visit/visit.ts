/*
 * Turns slots from the server into days for the screen, and an order into the bodies of the slot
 * requests. The reservation is built on the same fields as the query for slots, so a change to
 * `getTimeslotsParams` reaches both requests.
 */
import type { VisitInterval, VisitSlot } from '../../model/answers';
import type { OrderRecord } from '../../model/order';
import type { TimeslotReservationBody, TimeslotsQuery } from '../../model/queries';
import type { DateOption } from '../../shared/DateSlots';
import { dayOfSlot } from '../../store/rules/days';
import { installationAddressOf, phoneContactOf } from '../order';

/**
 * Keeps the whole slot beside the date, since the intervals and the reservation need it later.
 */
export interface VisitDay extends DateOption {
  slot: VisitSlot;
}

/** A day that cannot be read cannot be offered. */
export const daysOf = (slots: VisitSlot[]): VisitDay[] =>
  slots.flatMap((slot) => {
    // An empty array vanishes in `flatMap`: three slots with one unreadable date give two days.
    const date = dayOfSlot(slot.TimeSlotDate);
    return date ? { id: slot.Id, date, slot } : [];
  });

/**
 * 10:00 with an end of 12:00 reads "10:00 - 12:00"; without an end only the start is shown.
 */
export const timesText = ({ TimeSlotTime, TimeSlotTimeEnd }: VisitInterval) =>
  TimeSlotTimeEnd ? `${TimeSlotTime} - ${TimeSlotTimeEnd}` : TimeSlotTime;

export function getTimeslotsParams(order: OrderRecord): TimeslotsQuery {
  // May be missing; then `OrponId` and `FlatName` are sent as undefined.
  const address = installationAddressOf(order);
  return {
    IsBrisel: order.IsBrisel,
    VsmOrderId: order.VsmOrderId,
    OrponId: address?.OrponId,
    FlatName: address?.FlatName,
    VsmTechnologyId: order.BcTechnologyId,
    RegionCode: order.OrderRegionCode,
    OrderId: order.OrderId,
    KladrRegion: order.KladrRegion,
    UserName: order.UserName,
  };
}

/**
 * The day and times come from the arguments, not from the order.
 */
export const getReserveTimeslotParams = (
  order: OrderRecord,
  { TimeSlotDate }: VisitSlot,
  { TimeSlotTime, TimeSlotTimeEnd, Duration }: VisitInterval,
): TimeslotReservationBody => ({
  ...getTimeslotsParams(order),
  TimeSlotDate,
  TimeSlotTime,
  TimeSlotTimeEnd,
  Duration,
  Comment: order.TimeSlotComment,
  VsmOrderNum: order.VsmOrderNum,
  IsTimeSlotReserveCRM: order.IsTimeSlotReserveCRM,
  client: {
    ContactOwner: order.NickName,
    Msisdn: order.Msisdn,
    ContactData: phoneContactOf(order)?.ContactData,
  },
});
