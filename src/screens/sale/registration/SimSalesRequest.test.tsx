/*
 * Runs the registration of a signed sale through its real screens, against a played back end, a
 * network that can be switched off and timers moved by hand. `register` opens the first screen
 * with the data of a sale; the tests then press buttons, read the texts and compare the paths of
 * the requests that went out.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { setValue } from '@/api/protectedStore';
import { getCurrentRouteName, navigate, pop } from '@/app/navigation/navigationService';
import { store } from '@/app/store/store';
import {
  addScannedSIMAction,
  setCurrentOrderAction,
} from '@/screens/eshop-orders/model/internetOrdersSlice';
import { playBackEnd } from '@/testing/backEnd';
import { openScreen } from '@/testing/openScreen';
import { phone } from '@/testing/phone';
import { inSale } from '@/testing/sale';
import { tokenOf } from '@/testing/token';
import type { SellSimClientData } from '../model/saleRecord';
import { SimType } from '../model/simVocabulary';
import { LossInternetScreen } from './LossInternetScreen';
import { SimSalesRequest } from './SimSalesRequest';
import { SimSalesResult } from './SimSalesResult';

const Stack = createNativeStackNavigator();
/**
 * The main screen only has to exist as a place where a sale can end.
 */
const Nothing = () => null;

/**
 * The request screen navigates to `SimSalesResultScreen` by name, so the name here must match it.
 */
const Registration = () => (
  <Stack.Navigator screenOptions={{ headerShown: false }}>
    <Stack.Screen component={Nothing} name="MainScreen" />
    <Stack.Screen component={SimSalesRequest} name="SimSalesRequest" />
    <Stack.Screen component={LossInternetScreen} name="LossInternet" />
    <Stack.Screen component={SimSalesResult} name="SimSalesResultScreen" />
  </Stack.Navigator>
);

/**
 * The hand-out flag goes both into the record and into the params: the request screen reads the
 * params, the result screen the record.
 */
function register(data: SellSimClientData) {
  const { ScreenInSale, sale } = inSale(Registration, data);
  const params = { screen: 'SimSalesRequest', params: { isInternetOrders: data.isInternetOrders } };
  openScreen(ScreenInSale, { params, leadsTo: ['LoginWithPin'] });
  return sale;
}

/**
 * Waits for the button, so a press also waits for the screen that brings it.
 */
const press = async (name: string) => fireEvent.press(await screen.findByRole('button', { name }));
/**
 * Empty pieces are dropped, so a slash at the end does not matter: `/a/60/` gives `60`.
 */
const lastOf = ({ path }: { path: string }) => path.split('/').filter(Boolean).at(-1);

beforeEach(() => {
  // The pauses are moved by hand, while these three stay real so that promises can still settle.
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] });
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  // One test switches the network off, so each begins with it on.
  phone('network').isConnected = true;
});
afterEach(() => jest.useRealTimers());

test('all is sent at once and once only, and a stock card that failed is not passed over', async () => {
  // Only the request for the stock card goes unanswered; the binding of the new number succeeds.
  const sent = playBackEnd((request) => {
    if (lastOf(request) === 'clients') return 'no answer';
    if (lastOf(request) === 'SimStatus')
      return { body: { simCards: [{ simCardId: 1, statusId: 3 }] } };
    return { body: { resultType: 'OK' } };
  });
  register({
    infoData: [{ phoneNumber: '79582000001' }],
    subscriberInfo: [{ msisdn: '79582000001' }],
    untemplatedSimData: [
      { type: SimType.NonTemplated, msisdn: '79583000001', simCardId: 1, isError: false },
    ],
  });
  await screen.findByText('Создаем заказ...');
  await screen.findByText('Ошибка при регистрации SIM-карты');

  // Nobody polls beneath the access code, and the return sends nothing again.
  act(() => navigate('LoginWithPin'));
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(sent.map(lastOf)).toEqual(['check', 'binding', 'clients']);
  act(pop);
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  // Back on the screen, one status request joins the same three, and none of those is repeated.
  expect(sent.map(lastOf)).toEqual(['check', 'binding', 'clients', 'SimStatus']);

  await press('Далее');
  await screen.findByText('Данные абонента внесены и отправлены на проверку');
  // One card went through and one failed, so the page tells of the success and counts the failure
  // beside it.
  expect(screen.getByText('Не удалось зарегистрировать продажу 1 SIM:')).toBeOnTheScreen();
});

test('a binding that is refused with the status of a success has failed', async () => {
  // Only `resultType` in the body tells of the refusal here.
  playBackEnd(() => ({ body: { resultType: 'ERROR', message: 'Занят. Выбери другой' } }));
  register({
    untemplatedSimData: [
      { type: SimType.NonTemplated, msisdn: '79583000001', simCardId: 1, isError: false },
    ],
  });
  await press('Далее');
  await screen.findByText('Не удалось оформить договор');
  // `\s` also matches a no-break space, so either kind of blank may follow the full stop.
  expect(screen.getByText(/300-00-01: Занят\.\sВыбери другой/)).toBeOnTheScreen();
});

test('a hand-out waits for the connection, stays a hand-out, and completes its order', async () => {
  const sent = playBackEnd(() => ({ body: { resultType: 'OK' } }));
  store.dispatch(setCurrentOrderAction({ id: '60', items: [{}] }));
  store.dispatch(addScannedSIMAction({ ICC: 'C', phoneNumber: '79584000001', eshopOrderId: '60' }));
  // Has to come before `register`, because the screen starts sending as it opens.
  phone('network').isConnected = false;
  const sale = register({ isInternetOrders: true });
  await screen.findByText('Оформление договора приостановлено');
  expect(sent).toEqual([]);

  phone('network').isConnected = true;
  await press('Обновить');
  await press('Далее');
  await press('Завершить обслуживание');
  await waitFor(() => expect(getCurrentRouteName()).toBe('MainScreen'));
  // Sorted, so the order of sending is not checked. `60` is the completion, whose path ends with
  // the order's id, and no `clients` among them shows that the retry was still a hand-out.
  expect(sent.map(lastOf).sort()).toEqual(['60', 'binding', 'check', 'event']);
  expect(sale.isRunning()).toBe(false);
  expect(store.getState().app.errorMessage).toBeFalsy();
});

const signedOut = { resultTitle: 'Вход с другого устройства', resultInfo: 'Сессия завершена' };

// With no answer the page gives its own message. With a 401 the text about the ended session has
// to stay, and the anchors in the pattern make sure that nothing else is in it.
test.each([
  ['no answer' as const, /заказ не удалось отметить/],
  [{ status: 401, body: signedOut }, /^Сессия завершена$/],
])('a hand-out whose completion gets %j ends, and says why', async (answer, told) => {
  await setValue('token', tokenOf({}));
  playBackEnd((call) => (lastOf(call) === '60' ? answer : { body: { resultType: 'OK' } }));
  store.dispatch(setCurrentOrderAction({ id: '60', items: [{}] }));
  store.dispatch(addScannedSIMAction({ ICC: 'C', phoneNumber: '79584000001', eshopOrderId: '60' }));
  register({ isInternetOrders: true });
  await press('Далее');
  await press('Завершить обслуживание');
  // A completion that fails does not keep the seller in the sale.
  await waitFor(() => expect(getCurrentRouteName()).toBe('MainScreen'));
  expect(store.getState().app.errorMessage).toMatch(told);
});
