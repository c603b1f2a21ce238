/*
 * Runs the journal's hook with the real store against a played back end, and checks its paging,
 * its handling of refusals and the dates. `openJournal` prepares the token, the configuration and
 * the store, waits for the first orders, and returns the means to steer and observe what follows.
 * The store is shared by the tests, so an old error message is cleared at the start.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { setValue } from '@/api/protectedStore';
import { ERROR_OCCURED } from '@/api/requestParts';
import { hideErrorMessageAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { playBackEnd } from '@/testing/backEnd';
import { inTimeZone } from '@/testing/timeZone';
import { tokenOf } from '@/testing/token';
import { setPelorinConfig } from '../model/pelorinSlice';
import { formatJournalDate, progressOf } from './journalOrders';
import { useJournal } from './useJournal';

/**
 * `held` is how many orders can really be had, `OrdersCount` the total that the answers claim.
 */
async function openJournal(held: number, OrdersCount = held) {
  // Stored before the hook is rendered, since the hook needs both names from the token to form its
  // key.
  await setValue('token', tokenOf({ name: 'seller', display_name: 'Продавец' }));
  store.dispatch(setPelorinConfig({ auth: 'a', header: 'h' }));
  store.dispatch(hideErrorMessageAction());
  // Each request uses up one refusal from the front; with none queued it gets a normal answer.
  const refusals: { status?: number; body?: object }[] = [];
  const takes: number[] = [];
  playBackEnd(({ path }) => {
    // The whole path is parsed as a query, so its beginning sticks to the first parameter's name;
    // this one is found only if it comes later.
    const take = Number(new URLSearchParams(path).get('TakeRecordCount'));
    takes.push(take);
    const Orders = Array.from({ length: Math.min(take, held) }, (_, OrderId) => ({ OrderId }));
    return refusals.shift() ?? { body: { Data: { Orders, OrdersCount } } };
  });
  const { result } = renderHook(useJournal, {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  await waitFor(() => expect(result.current.orderList).not.toEqual([]));
  const reachEnd = async () => {
    // A list may report its end more than once. After a success both calls see the same render and
    // set the same number, so one request follows.
    act(() => {
      result.current.onEndReached();
      result.current.onEndReached();
    });
    await waitFor(() => expect(result.current.isLoading).toBe(false));
  };
  return { result, takes, refusals, reachEnd };
}

// With 25 held, 10 and 20 come back full and 30 brings 25, which equals the total. With 10 held of
// a claimed 99, asking for 20 still brings 10, fewer than asked for, and that ends it.
test.each([
  [7, 7, [10]],
  [25, 25, [10, 20, 30]],
  [10, 99, [10, 20]],
])('%i orders of a total of %i are asked for as %j', async (held, total, asked) => {
  const { result, takes, reachEnd } = await openJournal(held, total);
  // More rounds than any case needs, to show that a complete list asks for nothing further.
  for (let times = 0; times < 4; times += 1) await reachEnd();
  expect([result.current.orderList.length, takes]).toEqual([held, asked]);
});

test.each([{ status: 403 }, { body: { ResultType: 2 } }, { status: 503 }])(
  'the refusal %j keeps the list, is told, and can be tried again',
  async (refusal) => {
    // The refusal is queued after the first ten have come, so it meets the request for 20. The
    // next end then repeats that request and gets its 20.
    const { result, refusals, reachEnd } = await openJournal(25);
    refusals.push(refusal);
    await reachEnd();
    expect(result.current.orderList).toHaveLength(10);
    expect(store.getState().app.errorMessage).toBe(ERROR_OCCURED);
    await reachEnd();
    expect(result.current.orderList).toHaveLength(20);
  },
);

test('the creation is dated by the phone, the visit as it is written', () => {
  // This zone is twelve hours ahead of UTC, so 20:00 falls on the next day there; the visit
  // ignores the zone and stays on the 17th at 20:00.
  inTimeZone('Asia/Kamchatka', () => {
    expect(['2024-05-17T20:00:00Z', 'soon'].map((date) => formatJournalDate(date))).toEqual([
      '18.05.2024',
      '',
    ]);
    expect(progressOf({ VsmOrderId: 0, TimeSlotTime: '2024-05-17T20:00:00Z' })).toEqual({
      partnerNumber: 'Нет данных',
      visit: '17.05.2024, 20:00',
      installation: 'Нет данных',
    });
  });
});
