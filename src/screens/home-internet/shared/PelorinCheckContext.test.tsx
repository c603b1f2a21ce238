/*
 * Checks that the hook shows only the outcome of the newest check, and only to the sale that
 * started it. The played back end holds each address answer until the test releases it, so answers
 * can arrive late or out of order. playChecks sets up the store, the sale keeper and the provider,
 * and returns the steps that the tests combine.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { Fragment } from 'react';
import { setValue } from '@/api/protectedStore';
import { store } from '@/app/store/store';
import { createSaleKeeper } from '@/screens/sale/model/sale';
import { SellSimClientDataContext } from '@/screens/sale/model/sellSimClientDataContext';
import { saleTraces } from '@/screens/sale/shared/storedSale';
import { playBackEnd } from '@/testing/backEnd';
import { settled } from '@/testing/orderStore';
import { tokenOf } from '@/testing/token';
import { setPelorinConfig } from '../model/pelorinSlice';
import { PelorinCheckContextProvider, usePelorinCheckContext } from './PelorinCheckContext';

const at = (house: string) => ({ data: { house } });

/**
 * The token must be stored before the hook is rendered, since without a user name a check is
 * dropped before it is sent.
 */
async function playChecks() {
  await setValue('token', tokenOf({ name: 'seller' }));
  store.dispatch(setPelorinConfig(null));
  const waiting = new Map<string | null, () => void>();
  playBackEnd(({ path }) => {
    // Answered at once, because the address request goes out only after the configuration request
    // has ended.
    if (path.endsWith('/pelorin')) return { body: { auth: 'a', header: 'h' } };
    const house = new URLSearchParams(path.split('?')[1]).get('House');
    const body = { IsSuccess: true, Data: { OrponId: house } };
    return new Promise((resolve) => waiting.set(house, () => resolve({ body })));
  });

  const keeper = createSaleKeeper(saleTraces);
  // A new key remounts the hook while the provider above it stays, so the next sale's screen meets
  // a provider that still holds the earlier sale's check.
  let screen = 0;
  const { result, rerender } = renderHook(usePelorinCheckContext, {
    wrapper: ({ children }) => (
      <SellSimClientDataContext value={keeper}>
        <PelorinCheckContextProvider>
          <Fragment key={screen}>{children}</Fragment>
        </PelorinCheckContextProvider>
      </SellSimClientDataContext>
    ),
  });
  await act(settled);
  return {
    result,
    // Waits until the request has arrived; before that, answer would find nothing to release and
    // silently do nothing.
    async check(house: string) {
      act(() => void result.current.checkAddress(at(house)));
      await waitFor(() => expect(waiting.has(house)).toBe(true));
    },
    answer: (house: string) => act(() => Promise.resolve(waiting.get(house)?.()).then(settled)),
    openNextSale() {
      keeper.begin({});
      screen += 1;
      rerender(undefined);
    },
  };
}

const nothing = { fullAddress: null, checkState: null };

test('the outcome is that of the newest address, and of this sale only', async () => {
  const { result, check, answer, openNextSale } = await playChecks();
  await check('1');
  await check('2');
  await answer('2');
  await answer('1');
  await waitFor(() => expect(result.current.checkState?.data).toEqual({ OrponId: '2' }));
  expect(result.current.fullAddress).toEqual(at('2'));

  // A new check clears the outcome for house 2 at once, before its own answer comes.
  await check('3');
  expect(result.current.checkState).toBeNull();
  openNextSale();
  await answer('3');
  expect(result.current).toMatchObject(nothing);
});

test('an address that is typed by hand ends the check that runs', async () => {
  const { result, check, answer } = await playChecks();
  await check('1');
  act(() => result.current.dropCheck());
  await answer('1');
  expect(result.current).toMatchObject(nothing);
});
