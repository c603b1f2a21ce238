/*
 * Checks how a chosen day and interval become the visit in the order, and when that visit may no
 * longer change. The slots are loaded first, because the form passes ids that mean nothing without
 * the list. A reservation then either succeeds, which fixes the visit and writes it to the order
 * on the server, or is refused, which leaves everything open.
 */
import { ownDayOf } from '@/app/config/dateTexts';
import { enveloped, playOrderStore } from '@/testing/orderStore';
import type { TimeslotReservation } from '../model/answers';
import { daysOf } from '../wizard/visit/visit';

const interval = (Id: number, TimeSlotTime: string) => ({ Id, TimeSlotTime, Duration: 120 });
/**
 * Both days have an interval with id 1 but at different times, so an interval carried over to the
 * wrong day would show as 14:00.
 */
const slots = [
  { Id: 1, TimeSlotDate: '17.05.2024', VsmOrderNum: 'a', Intervals: [interval(1, '10:00')] },
  { Id: 2, TimeSlotDate: '18.05.2024', VsmOrderNum: 'b', Intervals: [interval(1, '14:00')] },
];
const body = { OrderId: 7, TimeSlotDate: '17.05.2024', TimeSlotTime: '10:00', Duration: 120 };
/**
 * The slot's day '17.05.2024' is held in the order as midnight UTC.
 */
const firstVisit = { TimeSlotDate: '2024-05-17T00:00:00.000Z', TimeSlotTime: '10:00' };

/**
 * Day and interval come as two changes, so the second works only if the first was remembered.
 */
async function playVisit() {
  const played = playOrderStore();
  const { store } = played;
  store.getTimeslots({});
  await played.answer('getTimeslots', enveloped(slots));
  store.changeMainFormState({ TimeSlotDate: 1 });
  store.changeMainFormState({ TimeSlotTime: 1 });
  return { ...played, order: () => store.getState().orderState };
}

test('another day does not inherit the interval', async () => {
  const { store, order } = await playVisit();
  expect(order()).toMatchObject(firstVisit);
  store.changeMainFormState({ TimeSlotDate: 2 });
  expect(order()).toMatchObject({
    TimeSlotDate: '2024-05-18T00:00:00.000Z',
    TimeSlotTime: undefined,
    VsmOrderNum: 'b',
  });
});

// The 31st of June doesn't exist and '07.2024' has no day. Such slots must be missing from the
// offered days and must put no date into the order, so both readings of a date have to agree.
test.each([
  ['05.07.2024', '2024-07-05'],
  ['5.7.2024 0:00:00', '2024-07-05'],
  ['31.06.2024', undefined],
  ['07.2024', undefined],
])('the day "%s" is offered, and held by the order, as %s', async (TimeSlotDate, day) => {
  const { store, answer } = playOrderStore();
  store.getTimeslots({});
  await answer('getTimeslots', enveloped([{ ...slots[0], TimeSlotDate }]));
  const { timeslots } = store.getState();
  store.changeMainFormState({ TimeSlotDate: 1, TimeSlotTime: 1 });
  expect(daysOf(timeslots.get.data ?? []).map(({ date }) => ownDayOf(date))).toEqual(
    day ? [day] : [],
  );
  expect(store.getState().orderState.TimeSlotDate?.slice(0, 10)).toBe(day);
});

// Without the partner's id, `TimeSlotId` alone has to fix the visit.
test.each<[string, TimeslotReservation]>([
  ['both its ids', { TimeSlotId: 3, VsmTimeSlotId: 'v', VsmOrderNum: 'n' }],
  ['no id of the partner', { TimeSlotId: 3, VsmOrderNum: 'n' }],
])('a reservation with %s is sent once, fixes the visit and is written', async (_, ids) => {
  const { store, order, answer, sentTo } = await playVisit();
  // Runs once while the reservation is pending and once after it succeeds, since a different
  // condition blocks each.
  const tryAnother = () => {
    store.changeMainFormState({ TimeSlotDate: 2, TimeSlotTime: 1 });
    store.reserveTimeslot({});
  };
  store.reserveTimeslot(body);
  tryAnother();
  await answer('reserveTimeslot', enveloped(ids));
  tryAnother();
  // A fresh list of slots must not undo the reserved visit either.
  store.getTimeslots({});
  await answer('getTimeslots', enveloped(slots));

  expect(order()).toMatchObject({ ...firstVisit, ...ids });
  expect(sentTo('reserveTimeslot')).toEqual([body]);
  // `toEqual` ignores keys with undefined, so the missing end time, and the partner's id in the
  // second case, need no mention.
  expect(sentTo('modifyOrderTimeslot')).toEqual([
    {
      OrderId: 7,
      TimeslotId: ids.TimeSlotId,
      TimeslotDate: '17.05.2024',
      TimeslotTime: '10:00',
      TimeslotDuration: 120,
      VsmOrderNum: ids.VsmOrderNum,
      VsmTimeSlotId: ids.VsmTimeSlotId,
    },
  ]);
});

test('a refused reservation says why, and leaves the choice open', async () => {
  const { store, order, answer, sentTo, showBanner } = await playVisit();
  store.reserveTimeslot(body);
  // The refusal carries ids all the same. Were they stored, the visit would count as fixed and the
  // next change would be ignored.
  const refused = enveloped({ TimeSlotId: 3, VsmTimeSlotId: 'v' }, 2, 'Слот уже занят');
  await answer('reserveTimeslot', refused);
  expect(showBanner.mock.calls).toEqual([['Слот уже занят']]);
  store.changeMainFormState({ TimeSlotDate: 2, TimeSlotTime: 1 });
  expect(order().TimeSlotTime).toBe('14:00');
  expect(order().VsmTimeSlotId).toBeUndefined();
  expect(sentTo('modifyOrderTimeslot')).toEqual([]);
});
