/*
 * Drives the list and search screens against a played back end, on fake timers that each test
 * moves on by hand. What the app sends lands in the array that playBackEnd returns, so a test can
 * count requests as well as look at the screen. The store outlives a single test, so each one sets
 * its own outlet before it opens a screen.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { UserRole } from '@/app/config/userRole';
import { changeUserRoleAction } from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import { setOutletCode } from '@/app/store/userSlice';
import { playBackEnd } from '@/testing/backEnd';
import { openScreen } from '@/testing/openScreen';
import { OrdersCommonScreen, OrdersSearchScreen } from './OrdersScreens';

const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));

beforeEach(() => {
  // These three stay real, so work queued through them still runs while the clock stands still.
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] });
  jest.spyOn(console, 'info').mockImplementation();
  store.dispatch(changeUserRoleAction(UserRole.COURIER));
});
afterEach(() => jest.useRealTimers());

test('an unknown outlet is no outlet without orders; a new try asks for it', async () => {
  // The played back end reads this at every request, so setting it later changes the next answer
  // without a new playBackEnd.
  let salesOfficeId: number | undefined;
  const sent = playBackEnd(({ path }) =>
    path.includes('/Orders') ? { body: { orders: [] } } : { body: { salesOfficeId } },
  );
  const orderLists = () => sent.filter(({ path }) => path.includes('/Orders'));
  store.dispatch(setOutletCode(''));
  openScreen(OrdersCommonScreen);
  await pass(1000);
  expect(orderLists()).toEqual([]);
  expect(screen.getByText('Не удалось загрузить заказы')).toBeOnTheScreen();

  salesOfficeId = 1042;
  fireEvent.press(screen.getByRole('button', { name: 'Повторить' }));
  // The first step ends the refresh pause and starts the loading; the second gives the answers
  // time to come and be drawn.
  await pass(500);
  await pass(100);
  expect(screen.getByText('Нет обслуживания')).toBeOnTheScreen();
  // The retry itself asks only for the outlet. The one list request comes from the effect that
  // follows a changed outlet code.
  expect(orderLists()).toHaveLength(1);
});

test('the banner of a failed list does not stand over the orders that a second try brings', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  playBackEnd(() => 'no answer');
  store.dispatch(setOutletCode('1042'));
  openScreen(OrdersCommonScreen);
  await pass(100);
  expect(store.getState().app.errorMessage).toBeDefined();

  playBackEnd(() => ({ body: { orders: [{ eshopOrderId: '600000010000001' }] } }));
  fireEvent.press(screen.getByRole('button', { name: 'Повторить' }));
  await pass(500);
  await pass(100);
  expect(screen.getByText('№ 600000010000001')).toBeOnTheScreen();
  expect(store.getState().app.errorMessage).toBeUndefined();
});

test('only the latest search counts; seven digits keep its result, and none drops it', async () => {
  const sent = playBackEnd(async ({ path }) => {
    const eshopOrderId = path.slice(-15);
    // The first number is answered five seconds late, after the second one, so its result would
    // overwrite the newer one if it still counted.
    if (eshopOrderId.endsWith('1')) await new Promise((resolve) => setTimeout(resolve, 5000));
    return { body: { orders: [{ eshopOrderId }] } };
  });
  store.dispatch(setOutletCode('1042'));
  openScreen(OrdersSearchScreen);
  const search = async (typed: string) => {
    fireEvent.changeText(screen.getByLabelText('Номер заказа'), typed);
    await pass(500);
    await pass(100);
  };

  await search('600000010000001');
  await search('600000010000002');
  // Prefix and seven digits make 14 characters, not 15: nothing is sent and the last result stays.
  await search('60000001000000');
  await pass(5000);
  expect(sent).toHaveLength(2);
  expect(screen.getByText(/^№/)).toHaveTextContent('№ 600000010000002');

  await search('');
  expect(screen.queryByText(/^№|Ничего не нашли/)).toBeNull();
});
