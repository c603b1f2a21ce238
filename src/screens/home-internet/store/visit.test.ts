import { enveloped, playOrderStore } from '@/testing/orderStore';

const interval = (Id: number, TimeSlotTime: string) => ({ Id, TimeSlotTime, Duration: 120 });
const slots = [
  { Id: 1, TimeSlotDate: '17.05.2024', VsmOrderNum: 'a', Intervals: [interval(1, '10:00')] },
  { Id: 2, TimeSlotDate: '18.05.2024', VsmOrderNum: 'b', Intervals: [interval(1, '14:00')] },
];
const body = { OrderId: 7, TimeSlotDate: '17.05.2024', TimeSlotTime: '10:00', Duration: 120 };
const firstVisit = { TimeSlotDate: '2024-05-17T00:00:00.000Z', TimeSlotTime: '10:00' };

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

test('a reservation is sent once, fixes the visit and is written into the order', async () => {
  const { store, order, answer, sentTo } = await playVisit();
  const tryAnother = () => {
    store.changeMainFormState({ TimeSlotDate: 2, TimeSlotTime: 1 });
    store.reserveTimeslot({});
  };
  store.reserveTimeslot(body);
  tryAnother();
  await answer(
    'reserveTimeslot',
    enveloped({ TimeSlotId: 3, VsmTimeSlotId: 'v', VsmOrderNum: 'n' }),
  );
  tryAnother();
  store.getTimeslots({});
  await answer('getTimeslots', enveloped(slots));

  expect(order()).toMatchObject({ ...firstVisit, TimeSlotId: 3, VsmTimeSlotId: 'v' });
  expect(sentTo('reserveTimeslot')).toEqual([body]);
  expect(sentTo('modifyOrderTimeslot')).toEqual([
    {
      OrderId: 7,
      TimeslotId: 3,
      TimeslotDate: '17.05.2024',
      TimeslotTime: '10:00',
      TimeslotDuration: 120,
      VsmOrderNum: 'n',
      VsmTimeSlotId: 'v',
    },
  ]);
});

test('a refused reservation leaves the choice open', async () => {
  const { store, order, answer, sentTo } = await playVisit();
  store.reserveTimeslot(body);
  await answer('reserveTimeslot', enveloped({ TimeSlotId: 3, VsmTimeSlotId: 'v' }, 2));
  store.changeMainFormState({ TimeSlotDate: 2, TimeSlotTime: 1 });
  expect(order().TimeSlotTime).toBe('14:00');
  expect(order().VsmTimeSlotId).toBeUndefined();
  expect(sentTo('modifyOrderTimeslot')).toEqual([]);
});
