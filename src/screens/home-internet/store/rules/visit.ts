import type { TimeslotReservation, VisitInterval, VisitSlot } from '../../model/answers';
import type { OrderRecord } from '../../model/order';
import type { OrderTimeslotChange, TimeslotReservationBody } from '../../model/queries';
import type { OrderStoreState, SelectedTimeslot } from '../state';
import { orderDayOf, orderDayOfSlot } from './days';

const TimeslotsFields = ['TimeSlotDate', 'TimeSlotTime', 'TimeSlotComment'] as const;

/** Day and interval cannot change while a reservation runs, nor once it stands. */
export const isVisitFixed = ({ timeslots, orderState }: OrderStoreState) =>
  timeslots.reserve.isLoading ||
  Boolean(orderState.TimeSlotId) ||
  typeof orderState.VsmTimeSlotId === 'string';

const timesOf = (interval?: VisitInterval) => ({
  TimeSlotTime: interval?.TimeSlotTime,
  TimeSlotTimeEnd: interval?.TimeSlotTimeEnd,
  Duration: interval?.Duration,
});

/** The interval that was chosen belongs to its day, and doesn't follow to another. */
function remembered({ selectedTimeslotData }: OrderStoreState, change: SelectedTimeslot) {
  const isAnotherDay =
    'TimeSlotDate' in change && change.TimeSlotDate !== selectedTimeslotData?.TimeSlotDate;
  return { ...selectedTimeslotData, ...(isAnotherDay && { TimeSlotTime: undefined }) };
}

const firstFieldOf = (change: SelectedTimeslot) =>
  Object.keys(change).flatMap((name) => TimeslotsFields.filter((field) => field === name))[0];

/** The visit as the order holds it, from the ids of a day and an interval. */
export function processTimeslots(
  state: OrderStoreState,
  change: SelectedTimeslot,
): Partial<OrderRecord> | undefined {
  if (change.TimeSlotComment) return { TimeSlotComment: change.TimeSlotComment };
  if (!firstFieldOf(change) || isVisitFixed(state)) return undefined;
  if (change.TimeSlotDate === null && change.TimeSlotTime === null) {
    return {
      TimeSlotId: null,
      TimeSlotDate: null,
      TimeSlotTime: null,
      TimeSlotTimeEnd: null,
      Duration: null,
      VsmTimeSlotId: null,
      VsmOrderNum: null,
    };
  }
  const chosen = { ...remembered(state, change), ...change };
  const day = state.timeslots.get.data?.find(({ Id }) => Id === chosen.TimeSlotDate);
  return {
    TimeSlotDate: day && orderDayOfSlot(day.TimeSlotDate),
    ...timesOf(day?.Intervals.find(({ Id }) => Id === chosen.TimeSlotTime)),
    IsTimeSlotReserveCRM: day?.IsTimeSlotReserveCRM,
    VsmOrderNum: day?.VsmOrderNum,
  };
}

/** Remembers the first field of the visit that a change holds, and only that one. */
export function processSelectedTimeslot(state: OrderStoreState, change: SelectedTimeslot) {
  const field = firstFieldOf(change);
  if (!field || (field !== 'TimeSlotComment' && isVisitFixed(state))) {
    return state.selectedTimeslotData;
  }
  return { ...remembered(state, change), [field]: change[field] };
}

/** The order's visit as a new list of slots has it. */
export function restoreVisit(order: OrderRecord, slots: VisitSlot[]) {
  const { TimeSlotDate, TimeSlotTime } = order;
  if (!TimeSlotDate || !TimeSlotTime) return undefined;
  const orderDay = orderDayOf(new Date(TimeSlotDate));
  const day = slots.find(
    (slot) =>
      slot.Id === TimeSlotDate || (orderDay && orderDayOfSlot(slot.TimeSlotDate) === orderDay),
  );
  if (!day) return undefined;
  return {
    TimeSlotDate: orderDayOfSlot(day.TimeSlotDate),
    ...timesOf(day.Intervals.find(({ Id }) => Id === TimeSlotTime)),
    ...(day.IsTimeSlotReserveCRM && { IsTimeSlotReserveCRM: true }),
  };
}

/** What is written into the order after a reservation. */
export const getOrderTimeslotChange = (
  body: TimeslotReservationBody,
  reservation: TimeslotReservation,
): OrderTimeslotChange => ({
  OrderId: body.OrderId,
  TimeslotId: reservation.TimeSlotId,
  TimeslotDate: body.TimeSlotDate,
  TimeslotTime: body.TimeSlotTime,
  TimeslotTimeEnd: body.TimeSlotTimeEnd,
  TimeslotDuration: body.Duration,
  VsmOrderNum: reservation.VsmOrderNum,
  VsmTimeSlotId: reservation.VsmTimeSlotId,
  IsTimeSlotReserveCRM: body.IsTimeSlotReserveCRM,
});
