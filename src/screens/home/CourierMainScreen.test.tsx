/*
 * Tests the couriers' home against the real store and a played back end. The first test follows
 * the button that begins a hand-out and checks that data of an earlier sale is gone from memory
 * and from storage. The second follows the figures of handled orders from unknown, through a
 * failed request, to known.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { UserRole } from '@/app/config/userRole';
import { changeUserRoleAction } from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import { loadUserDataAction } from '@/app/store/userSlice';
import { storedSale } from '@/screens/sale/shared/storedSale';
import { playBackEnd } from '@/testing/backEnd';
import { openScreen, whereabouts } from '@/testing/openScreen';
import { phone } from '@/testing/phone';
import { inSale } from '@/testing/sale';
import { CourierMainScreen } from './CourierMainScreen';

// The store is shared by the tests, so each one begins by loading empty user data. The console is
// silenced for `info` and `warn` only.
beforeEach(() => {
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  store.dispatch(loadUserDataAction({}));
});

const { ScreenInSale: Home, keeper } = inSale(() => <CourierMainScreen discountMessage="" />);
const open = () =>
  openScreen(Home, { name: 'MainScreen', leadsTo: ['InternetOrders', 'OrdersHistoryScreen'] });

// Both roles land on the same route, but only the courier is sent straight to the search screen
// inside it.
test.each([
  { role: UserRole.COURIER, params: { screen: 'OrdersSearchScreen' } },
  { role: UserRole.SELLER_WITH_ESHOP, params: undefined },
])('a $role begins the hand-out of an order with nothing of an earlier sale', async (expected) => {
  playBackEnd(() => ({}));
  store.dispatch(changeUserRoleAction(expected.role));
  await keeper.current().save({ mnp: true });
  open();
  fireEvent.press(screen.getByRole('button', { name: 'Выдать заказ' }));
  expect(whereabouts()).toEqual({
    routes: ['MainScreen', 'InternetOrders'],
    params: expected.params,
  });
  // The exact match shows that `mnp` from the earlier sale is gone and not merged with the new
  // flag.
  expect(keeper.current().sellSimClientData()).toEqual({ isInternetOrders: true });
  // Storage is cleared asynchronously, after the press has returned, hence the wait.
  await waitFor(async () => expect(await storedSale.read()).toBeUndefined());
  expect(phone('protectedStorage').entries).not.toHaveProperty('sellSimClientData');
});

test('no figures of handled orders stand there until they are known', async () => {
  // Collects the requests that are sent. No answer comes yet, as if the server could not be
  // reached.
  const sent = playBackEnd(() => 'no answer');
  store.dispatch(changeUserRoleAction(UserRole.COURIER));
  open();
  const values = () => screen.getAllByTestId(/Value/).map(({ children }) => children.join(''));
  expect(values()).toEqual(['–', '–']);
  expect(screen.queryByText('Все заказы')).toBeNull();
  // Without a user id there is nobody to ask about, so no request may leave.
  expect(sent).toEqual([]);

  // Now the id is known and the role is one that also has the button for all orders.
  await act(async () => {
    store.dispatch(loadUserDataAction({ userId: 31 }));
    store.dispatch(changeUserRoleAction(UserRole.SELLER_WITH_ESHOP));
  });
  await waitFor(() => expect(sent).toHaveLength(1));
  expect(sent[0]?.path).toBe('/eshoporders/api/v1/users/31/statistics?id=31');
  // A request that failed must leave the dashes, not show zeros.
  expect(values()).toEqual(['–', '–']);
  playBackEnd(() => ({ body: { completed: 5 } }));
  // The report of the network sets off a second attempt, this time with an answer.
  act(phone('network').report);
  // The answer holds only `completed`, so the second figure is empty and no longer a dash.
  await waitFor(() => expect(values()).toEqual(['5', '']));
  fireEvent.press(screen.getByRole('button', { name: 'Все заказы' }));
  expect(whereabouts().routes.at(-1)).toBe('OrdersHistoryScreen');
});
