/*
 * Tests the phone-number screen against a played back end: where each answer leads, what remains
 * of an earlier session, the switch of environments and the way to the job application. Most of
 * the work goes through submit, which types a number, presses the button and waits until the
 * loader is gone; after that the route, the store and the recorded requests can be compared. The
 * store is shared between the tests, so beforeEach signs out and empties the number and the
 * message.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { getValue, setValue } from '@/api/protectedStore';
import { TIMEOUT_ERROR } from '@/api/requestParts';
import { CONFIG_TYPES } from '@/app/config/environment';
import { pop } from '@/app/navigation/navigationService';
import { hideErrorMessageAction } from '@/app/store/appSlice';
import {
  noQivCredentials,
  saveVsmAddressAction,
  setPhoneNumberAction,
  setPreviousPhoneNumberAction,
  signInQivAction,
  signInWFMAction,
  signOutAction,
} from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import { savePhotoAction } from '@/app/store/userSlice';
import { asItCame } from '@/platform/shapes';
import { playBackEnd, type SentRequest } from '@/testing/backEnd';
import { openScreen, whereabouts } from '@/testing/openScreen';
import { AuthorizationScreen } from './AuthorizationScreen';

const NUMBER = '9580000001';
const leadsTo = ['ConfirmationCode', 'NumberBlocked', 'SetPassword', 'BecomeSeller'];

const open = () => openScreen(AuthorizationScreen, { name: 'Authorization', leadsTo });
const field = () => screen.getByLabelText('Номер телефона');
const persist = () => store.getState().persist;

async function submit(phoneNumber: string) {
  fireEvent.changeText(field(), phoneNumber);
  fireEvent.press(screen.getByText('Далее'));
  // The loader must be on right after the press. Without this check the wait below could pass
  // before the submit had begun, and the test would look at the state too early.
  expect(store.getState().app.isLoading).toBe(true);
  await waitFor(() => expect(store.getState().app.isLoading).toBe(false));
}

beforeEach(() => {
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  store.dispatch(signOutAction());
  store.dispatch(setPhoneNumberAction(''));
  store.dispatch(hideErrorMessageAction());
});

/**
 * The screen tells refusals apart by their title, so the title is required here and the further
 * text is optional.
 */
const refusal = (resultTitle: string, resultInfo?: string) => ({
  status: 422,
  body: { resultTitle, resultInfo },
});
/**
 * The time comes from the clock at the moment of navigation, so any number will do.
 */
const toCode = {
  route: 'ConfirmationCode',
  params: { phoneNumber: NUMBER, sentTime: expect.any(Number) },
};
const UNKNOWN = 'Произошла неизвестная ошибка, попробуй позднее';

// Each row gives the answer to the phone check and what must follow. A field left out stands for
// its default: the route stays 'Authorization', there is no message, the number is not kept in the
// store and no code is asked for. Note the two rows about a temporary block: the title with a full
// stop and a further text opens 'NumberBlocked', while the one without them ends in the general
// message.
test.each([
  { enter: { body: { resultType: 'OK' } }, ...toCode, isKept: true },
  { enter: refusal('Пароль'), route: 'SetPassword', isKept: true },
  { enter: refusal('Регистрация'), ...toCode, isKept: true, asksForCode: true },
  {
    enter: { body: { resultType: 'ERROR', resultTitle: 'Регистрация' } },
    ...toCode,
    isKept: true,
    asksForCode: true,
  },
  {
    enter: refusal('Регистрация'),
    code: { body: { resultType: 'ERROR', resultInfo: 'SMS не отправлено' } },
    message: 'SMS не отправлено',
    isKept: true,
    asksForCode: true,
  },
  {
    enter: refusal('Заблокирован'),
    route: 'NumberBlocked',
    params: { type: 'blocked' },
    isKept: true,
  },
  {
    enter: refusal('Номер временно заблокирован.', 'Попробуй через час.'),
    route: 'NumberBlocked',
    params: {
      type: 'tryLater',
      title: 'Номер временно заблокирован.',
      description: 'Попробуй через час.',
    },
  },
  {
    enter: refusal('Заблокирован по неактивности'),
    message: 'Учетная запись пользователя заблокирована. Обратись к своему дилеру',
  },
  { enter: refusal('Номер временно заблокирован'), message: UNKNOWN },
  { enter: 'no answer' as const, message: UNKNOWN },
  { enter: { status: 504 }, message: TIMEOUT_ERROR },
])('the phone check answered with $enter leads to $route $message', async (outcome) => {
  const {
    enter,
    code = {},
    route = 'Authorization',
    params,
    message,
    isKept,
    asksForCode,
  } = outcome;
  const answers = new Map([
    ['/auth/public/auth/enter', enter],
    ['/sms/public/sms/send/code', code],
  ]);
  // A path without an answer of its own gets false. The isOidc question needs that, as it sends
  // the number to the seller back end and not to single sign-on.
  const sent = playBackEnd(({ path }) => answers.get(path) ?? { body: false });
  open();
  await submit(NUMBER);
  expect(whereabouts().routes.at(-1)).toBe(route);
  expect(whereabouts().params).toEqual(params);
  expect(store.getState().app.errorMessage).toBe(message);
  // The store is emptied before each test, so a number found here was put there by this submit.
  expect(persist().phoneNumber).toBe(isKept ? NUMBER : '');
  // The order counts as well: first the isOidc question, which has no body, then the check with
  // the number as a numeric body. The request for a code follows only after the title
  // 'Регистрация'.
  expect(sent.map(({ path, body }) => [path, body])).toEqual([
    [`/oidctoggleservice/api/v1/users/${NUMBER}/isOidc`, undefined],
    ['/auth/public/auth/enter', Number(NUMBER)],
    ...(asksForCode
      ? [['/sms/public/sms/send/code', { msisdn: Number(NUMBER), messageType: 'ENTER' }]]
      : []),
  ]);
});

test('a registered number hands over to the screens of registered sellers', async () => {
  playBackEnd(({ path }) => (path.endsWith('/enter') ? refusal('Авторизация') : { body: false }));
  open();
  await submit(NUMBER);
  // There is no route to compare: for this title the phone check changes the store and does not
  // navigate.
  expect(persist()).toMatchObject({ isRegistered: true, phoneNumber: NUMBER });
});

test('who comes back from a blocked number finds an empty field', async () => {
  playBackEnd(({ path }) => (path.endsWith('/enter') ? refusal('Заблокирован') : { body: false }));
  open();
  await submit(NUMBER);
  expect(whereabouts().routes.at(-1)).toBe('NumberBlocked');
  // Going back happens outside an event of the screen, so act lets React finish its updates before
  // the field is read.
  act(pop);
  // Just the field is emptied; the store still keeps the number for the screen of the blocked
  // number.
  expect(field()).toHaveProp('value', '');
});

const account = { ...noQivCredentials, login: 'anna', access_token: 'A' };
/**
 * Picks the phone check out of the requests, since the isOidc question may be sent even for a
 * number that is then turned down.
 */
const isPhoneCheck = ({ path }: SentRequest) => path.endsWith('/enter');

test('a number that cannot be one is not sent, yet the last session is gone', async () => {
  const sent = playBackEnd(() => ({ status: 404 }));
  store.dispatch(signInQivAction(account));
  store.dispatch(setPreviousPhoneNumberAction(NUMBER));
  store.dispatch(saveVsmAddressAction({ vsmCity: { cityId: 1, cityName: 'Казань' } }));
  open();
  await submit('');
  expect(field()).toHaveProp('aria-invalid', true);
  // For an empty field not even the isOidc question goes out.
  expect(sent).toEqual([]);
  // An empty number doesn't point to another seller, so the portal account outlives the clearing.
  expect(persist().qivCredentials).toEqual(account);

  fireEvent.changeText(field(), NUMBER);
  // Ten digits take the error mark away while typing, before anything is submitted.
  expect(field()).toHaveProp('aria-invalid', false);

  // What a single sign-on left counts as well.
  store.dispatch(signInWFMAction());
  const secrets = ['token', 'pin', 'sellSimClientData', 'wfmAccessToken', 'wfmRefreshToken'];
  for (const name of secrets) await setValue(name, 'of the last seller');
  // The button does not take a new press at once after a submit, and a press on a disabled one
  // would be lost. Hence the wait of up to two seconds, here and before the later submits.
  await waitFor(() => expect(screen.getByText('Далее')).toBeEnabled(), { timeout: 2000 });
  // Ten digits, so it passes the check of the length, but it starts with 8 and fails the
  // validation that follows.
  await submit('8580000001');
  expect(store.getState().app.errorMessage).toBe('Номер должен начинаться с +7 9');
  expect(sent.some(isPhoneCheck)).toBe(false);
  for (const name of secrets) expect(await getValue(name, asItCame)).toBeUndefined();
  // The number differs from the previous one, 9580000001, so the portal account goes. The address
  // stays, because it is cleared only after a number has passed the validation.
  expect(persist()).toMatchObject({
    isWfmAuthenticated: false,
    qivCredentials: noQivCredentials,
    savedVSMaddress: { vsmCity: { cityName: 'Казань' } },
  });

  await waitFor(() => expect(screen.getByText('Далее')).toBeEnabled(), { timeout: 2000 });
  await submit('9580000002');
  // This number is valid, so the check is sent at last and the address of the earlier seller goes
  // with it.
  expect(sent.some(isPhoneCheck)).toBe(true);
  expect(persist().savedVSMaddress).toEqual({});

  // What the second one left without ever signing in is not for the first one either.
  store.dispatch(signInQivAction(account));
  store.dispatch(savePhotoAction('photo'));
  await waitFor(() => expect(screen.getByText('Далее')).toBeEnabled(), { timeout: 2000 });
  await submit(NUMBER);
  // NUMBER was the previous number at the start, yet it no longer protects the account after
  // another seller's number went through.
  expect(persist().qivCredentials).toEqual(noQivCredentials);
  expect(store.getState().user.avatarId).toBeUndefined();
});

test('every second tap on its name changes the environment, in a circle', () => {
  playBackEnd(() => ({}));
  open();
  const names = ['PROD', 'STAGE', 'TEST', 'DEV', 'CANARY', 'PROD'];
  // place is the index of the name shown now and name is the one expected next: at place 0 the
  // label 'PROD' is tapped twice and 'STAGE' must appear. Five such rounds close the circle.
  for (const [place, name] of names.slice(1).entries()) {
    fireEvent.press(screen.getByText(names[place] ?? ''));
    fireEvent.press(screen.getByText(names[place] ?? ''));
    expect(screen.getByText(name)).toBeOnTheScreen();
  }
  expect(persist().configType).toBe(CONFIG_TYPES.PROD);
});

test('who looks for work finds the application', () => {
  playBackEnd(() => ({}));
  open();
  fireEvent.press(screen.getByLabelText('Позвонить в поддержку'));
  fireEvent.press(screen.getByText('Ищешь работу продавцом?'));
  expect(whereabouts().routes.at(-1)).toBe('BecomeSeller');
  // The popup is kept in the store and not in the screen, so leaving the screen would not close it
  // by itself.
  expect(store.getState().app.popup).toBeUndefined();
});
