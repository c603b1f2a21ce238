/*
 * Draws the outlet row on a played home screen, with the real store, the hook that loads the
 * discount and a played back end. The tests follow when the row may be pressed, which outlet's
 * discount is shown when answers come late, and who is told of one at all. User data is cleared
 * before each test, because the store and the token outlive a single one.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { setValue } from '@/api/protectedStore';
import { clearUserData } from '@/api/sessionClearing';
import { useTokenData } from '@/api/tokenClaims';
import { navigationRef } from '@/app/navigation/navigationService';
import { store } from '@/app/store/store';
import { loadUserDataAction, setOutletCode } from '@/app/store/userSlice';
import { playBackEnd } from '@/testing/backEnd';
import { openScreen, whereabouts } from '@/testing/openScreen';
import { tokenOf } from '@/testing/token';
import { useDiscountMessage } from '../seller/useDiscountMessage';
import { OutletComponent } from './OutletComponent';

beforeEach(async () => {
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  await clearUserData();
});

/**
 * Real time passes here, so that the chain of promises behind a request can run out within act.
 */
const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 10)));
const row = () => screen.getByRole('button', { name: /Торговая точка/ });
const Home = () => <OutletComponent discountMessage={useDiscountMessage(useTokenData())} />;
const home = { name: 'MainScreen', leadsTo: ['ChangeOutletScreen'] };

test('the outlet can be changed once it is certain which one it is', () => {
  playBackEnd(() => ({}));
  openScreen(Home, home);
  expect(row()).toHaveTextContent('Торговая точка Изменить');
  act(() => {
    // The code alone isn't enough: the outlet counts as unchecked until setOutletCode, so the
    // first press must lead nowhere.
    store.dispatch(loadUserDataAction({ outletCode: '7' }));
  });
  fireEvent.press(row());
  expect(whereabouts().routes).toEqual(['MainScreen']);
  act(() => {
    store.dispatch(setOutletCode('1042'));
  });
  fireEvent.press(row());
  expect(whereabouts()).toEqual({
    routes: ['MainScreen', 'ChangeOutletScreen'],
    params: { outletCode: '1042' },
  });
});

test('a discount is told of its own outlet as soon as it is known', async () => {
  // Requests stay open here by outlet code, so the test decides in which order they are answered.
  const answers: Record<string, (answer: object) => void> = {};
  playBackEnd(
    ({ path }) =>
      new Promise((resolve) => {
        answers[path.match(/byOfficeId.(\d+)/)?.[1] ?? ''] = resolve;
      }),
  );
  await setValue('token', tokenOf({ permissions: ['DV:KumraEmployee'] }));
  store.dispatch(setOutletCode('1'));
  openScreen(Home, home);
  await settle();
  const answer = async (outlet: string, discount: string) => {
    answers[outlet]?.({ body: { discountAvailableMessage: discount } });
    await settle();
  };
  const discount = () => screen.queryByText(/Скидка/)?.children.join('');
  // The request for outlet 1 is still open, so there is no text yet.
  expect(discount()).toBeUndefined();
  await answer('1', 'Скидка 10%');
  expect(discount()).toBe('Скидка 10%');

  // This opens the screen for changing the outlet, so both changes below happen while the home is
  // out of sight.
  fireEvent.press(row());
  await act(async () => {
    store.dispatch(setOutletCode('2'));
  });
  await settle();
  await act(async () => {
    store.dispatch(setOutletCode('3'));
  });
  await settle();
  // The answers arrive in reverse: outlet 3 is the active one, and the late 20% of outlet 2 must
  // not replace its 30%.
  await answer('3', 'Скидка 30%');
  await answer('2', 'Скидка 20%');
  await act(async () => navigationRef.goBack());
  expect(discount()).toBe('Скидка 30%');
});

test('an answer without any words tells nothing', async () => {
  // The body is a JSON null, which has to end as an empty message and not as undefined, since
  // undefined means that the answer is still awaited.
  playBackEnd(() => ({ text: 'null' }));
  await setValue('token', tokenOf({ permissions: ['DV:KumraEmployee'] }));
  store.dispatch(setOutletCode('1'));
  const message = jest.fn();
  openScreen(() => message(useDiscountMessage(useTokenData())), home);
  await settle();
  expect(message).toHaveBeenLastCalledWith('');
});

test('nobody but an employee of the operator is told of a discount', async () => {
  const sent = playBackEnd(() => ({ body: { discountAvailableMessage: 'Скидка' } }));
  await setValue('token', tokenOf({ permissions: ['DV:PromocodeRead'] }));
  store.dispatch(setOutletCode('1'));
  openScreen(Home, home);
  await settle();
  // Without the employee's permission the request itself is left out, not just its text.
  expect(sent).toEqual([]);
});
