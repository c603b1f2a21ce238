/*
 * Exercises order saving through a whole store whose server answers are given by hand, so each
 * test decides when a request ends and how. A save is handed to the queue, `settled` lets the
 * waiting steps run, and `answer` then releases the request in flight; `sentTo` shows what really
 * left. Since saves go out one at a time, the next body appears only after the one before it is
 * answered. Called without a body, `answer` plays a request that was lost.
 */
import { enveloped, playOrderStore, settled } from '@/testing/orderStore';

function playSaves() {
  const played = playOrderStore();
  // Resolves once the queue has settled, not once the save is answered. The body is spread from
  // the state at the moment of the call, so it may lack an id that a pending save will bring.
  const save = (IsDraft: boolean, NickName?: string) => {
    played.store.performOrder({ ...played.store.getState().orderState, IsDraft, NickName });
    return settled();
  };
  return { ...played, save, perform: () => played.store.getState().perform };
}

// `toStrictEqual` counts a key holding undefined as a difference, so the invalid birthday and the
// empty `Sex` must leave no key in `Person`.
test('a fresh order goes out with its nulls, and without what is absent', async () => {
  const { store, sentTo } = playOrderStore();
  store.changeMainFormState({ Birthday: new Date(Number.NaN), Sex: undefined });
  store.performOrder({ ...store.getState().orderState, IsDraft: true });
  await settled();
  expect(sentTo('performOrder')).toStrictEqual([
    {
      SystemId: 16,
      ChannelId: 'e5d8aa1b-ac89-e811-8110-00155df43732',
      NickName: null,
      ContactPoint: null,
      Contact: null,
      IsBrisel: false,
      EquipmentCodeList: [],
      Person: { IsCitizen: true },
      Agreement: { Tariff: [] },
      IsDraft: true,
    },
  ]);
});

// The overtaken draft is announced but no longer counts when its turn comes, so it sends nothing.
// The final save takes id 7 from the state just before it goes out.
test('the final save waits for a slow draft, takes its id, and alone is reported', async () => {
  const { save, sentTo, answer, perform } = playSaves();
  await save(true, 'slow');
  await save(true, 'overtaken');
  await save(false, 'final');
  await save(false, 'double tap');
  expect(sentTo('performOrder')).toHaveLength(1);

  await answer('performOrder', enveloped({ OrderId: 7 }));
  expect(perform()).toMatchObject({ isLoading: true, data: null });
  await answer('performOrder', enveloped(null, 2, 'Отказ'));
  await save(true, 'after the end');

  expect(sentTo('performOrder')).toMatchObject([
    { NickName: 'slow' },
    { NickName: 'final', OrderId: 7, IsDraft: false },
  ]);
  // The refusal has a message, so it is a verdict: `mayRepeatSave` is false and the late draft is
  // dropped.
  expect(perform()).toEqual({ isLoading: false, isError: true, data: null, message: 'Отказ' });
});

// A loss leaves `isError` without a message, and with id 7 known that permits a repeat, though not
// a draft.
test('a final save that nobody has judged goes out again as the same order, and no draft follows it', async () => {
  const { save, sentTo, answer } = playSaves();
  await save(true);
  await answer('performOrder', enveloped({ OrderId: 7 }));
  await save(false, 'lost');
  await answer('performOrder');
  await save(true, 'draft');
  await save(false, 'repeat');
  await save(false, 'double tap');
  expect(sentTo('performOrder').slice(1)).toMatchObject([
    { NickName: 'lost', OrderId: 7 },
    { NickName: 'repeat', OrderId: 7, IsDraft: false },
  ]);
});

// The first loss belongs to a save that a newer one has replaced, so it raises no banner and the
// queue goes on.
test('a lost draft holds up no later save, and only the newest loss is told', async () => {
  const { save, answer, showBanner, perform } = playSaves();
  await save(true);
  await save(true);
  await answer('performOrder');
  expect(showBanner).not.toHaveBeenCalled();
  await answer('performOrder');
  expect(showBanner).toHaveBeenCalledTimes(1);
  expect(perform()).toEqual({ isLoading: false, isError: true, data: null, message: null });
});

// Zero ids in the second answer must not overwrite 123 and 10.
test('a refused save still tells the id, and an answer without one keeps it', async () => {
  const { store, save, answer } = playSaves();
  await save(true);
  await answer('performOrder', enveloped({ OrderId: 123, OrderStatusId: 10 }, 2));
  await save(true);
  await answer('performOrder', enveloped({ OrderId: 0, OrderStatusId: 0, OrderStatusName: '' }));
  expect(store.getState()).toMatchObject({
    orderState: { OrderId: 123 },
    orderStatusState: { statusId: 10, statusName: 'Черновик' },
  });
});

// The second draft is still queued when the order stops, so the end of the first must not release
// it.
test('a stopped order sends nothing more and shows nothing', async () => {
  const { store, save, answer, sentTo, showBanner } = playSaves();
  const stop = store.open();
  store.getTimeslots({});
  await save(true);
  await save(true);
  stop();
  await answer('performOrder');
  await answer('getTimeslots');
  expect(sentTo('performOrder')).toHaveLength(1);
  expect(showBanner).not.toHaveBeenCalled();
});
