/*
 * Drives the code screen from the outside, through its field, its buttons and incoming messages,
 * against a played back end, a fake clock and a fake phone. The tests look at the requests sent,
 * the route reached, the error in the store and the text on the screen. They share one store and
 * one pair of console spies, which are reset before each test. Time moves only when a test moves
 * it, so a request or a tick is seen only after the clock was advanced or waited for.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { ERROR_OCCURED } from '@/api/requestParts';
import {
  hideErrorMessageAction,
  hidePopupAction,
  toggleAppLoadingAction,
} from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { saveSmsRequestTimeAction } from '@/app/store/userSlice';
import { playBackEnd } from '@/testing/backEnd';
import { openScreen, whereabouts } from '@/testing/openScreen';
import { phone } from '@/testing/phone';
import type { CodeType } from '../routes';
import { ConfirmationCode } from './ConfirmationCode';

/**
 * In seconds, like the request times in the store; the fake clock takes milliseconds. It starts on
 * a full second, so the first tick of the countdown comes exactly 1000 ms later.
 */
const NOW = 1_900_000_000;
const NUMBER = '9580000001';
/**
 * The typed code is appended to this, so comparing paths also shows which code was checked.
 */
const CHECK = `/sms/public/sms/check/code?msisdn=${NUMBER}&code=`;
const SENDING = '/sms/public/sms/send/code';

/**
 * The spies are made once and stay for the whole run; clearing them before each test keeps the
 * calls of one test out of the next.
 */
const logged = [jest.spyOn(console, 'info'), jest.spyOn(console, 'warn')];

beforeEach(() => {
  jest.useFakeTimers({ now: NOW * 1000 });
  for (const log of logged) log.mockClear().mockImplementation();
  store.dispatch(hideErrorMessageAction());
  store.dispatch(hidePopupAction());
  store.dispatch(toggleAppLoadingAction(false));
  // With zero here the countdown runs from the sentTime given to the screen, because the later of
  // the two times counts.
  store.dispatch(saveSmsRequestTimeAction(0));
});
afterEach(() => jest.useRealTimers());

/**
 * The async form lets promises settle between timers, and act applies the state changes they cause
 * before the test goes on.
 */
const later = (milliseconds: number) =>
  act(async () => {
    await jest.advanceTimersByTimeAsync(milliseconds);
  });

async function open(type?: CodeType, sentTime = NOW) {
  openScreen(ConfirmationCode, {
    name: 'ConfirmationCode',
    params: { phoneNumber: NUMBER, sentTime, type },
    above: ['Authorization'],
    leadsTo: ['SellerProfile', 'SetPassword', 'NumberBlocked'],
  });
  // No time passes, but what the screen began on opening, such as listening for an SMS, gets the
  // chance to finish.
  await later(0);
}

const field = () => screen.getByLabelText('Код подтверждения');
const type = (code: string) => fireEvent.changeText(field(), code);
const press = (title: string) => fireEvent.press(screen.getByText(title));
const banner = () => store.getState().app.errorMessage;
const settled = () => waitFor(() => expect(store.getState().app.isLoading).toBe(false));

// The button is pressed 240 or 250 ms after typing, around the 250 ms that the other tests allow
// for the automatic check. Either way a single request may go out.
test.each([
  { type: undefined, pressedAfter: 240, next: 'SellerProfile', params: undefined },
  {
    type: 'RECOVERY' as const,
    pressedAfter: 250,
    next: 'SetPassword',
    params: { phoneNumber: NUMBER, smsUuid: 'U-1', type: 'RECOVERY' },
  },
])('the right code is checked once, and $next takes the place of the screen', async (road) => {
  const sent = playBackEnd(async () => {
    // Half a second keeps a check that has already begun open while the button is pressed.
    await new Promise((resolve) => setTimeout(resolve, 500));
    return { body: { resultType: 'OK', resultBody: { smsUuid: 'U-1' } } };
  });
  await open(road.type);
  type('01234');
  await later(road.pressedAfter);
  press('Далее');
  await later(1000);
  await waitFor(() => expect(whereabouts().routes).toEqual(['Authorization', road.next]));
  expect(whereabouts().params).toEqual(road.params);
  expect(sent.map(({ path }) => path)).toEqual([`${CHECK}01234`]);
  expect(store.getState().app.isLoading).toBe(false);
});

// A refusal may come with status 200 and an error in the body, or with an error status; both have
// to show the same message and leave the code in the field.
test.each([200, 422])('a wrong code refused with status %d can be corrected', async (status) => {
  const refusal = { resultType: 'ERROR', resultInfo: 'Неверно введен код из SMS' };
  const sent = playBackEnd(() => ({ status, body: refusal }));
  await open();
  type('11111');
  await later(250);
  await waitFor(() => expect(banner()).toBe(refusal.resultInfo));
  await settled();
  expect(field().props.value).toBe('11111');
  type('1111');
  type('11112');
  await later(250);
  await waitFor(() => expect(sent.map(({ path }) => path)).toContain(`${CHECK}11112`));
  expect(whereabouts().routes.at(-1)).toBe('ConfirmationCode');
  // Both codes typed above begin with 1111, so this one search shows that neither reached the
  // console.
  expect(JSON.stringify(logged.map(({ mock }) => mock.calls))).not.toContain('1111');
});

// Pressing with an empty field marks it as wrong. The next code clears the mark but is not sent by
// itself, even after two seconds.
test('a code typed into the red field waits for "Далее"', async () => {
  const sent = playBackEnd(() => ({}));
  await open();
  press('Далее');
  expect(field().props['aria-invalid']).toBe(true);
  type('12345');
  expect(field().props['aria-invalid']).toBe(false);
  await later(2000);
  expect(sent).toEqual([]);
  press('Далее');
  await waitFor(() => expect(sent).toHaveLength(1));
});

describe('an SMS', () => {
  const receive = (text: string) => act(() => phone('smsRetriever').receive(text));

  test('fills the field, whatever stood in it, and is sent by itself', async () => {
    const sent = playBackEnd(() => ({ status: 422 }));
    await open();
    type('9');
    // A message without five digits in a row yields no code but still uses up the listening. The
    // wait after it lets the new start finish, or the next SMS would find no listener.
    receive('Привет');
    await later(0);
    // The first five digits are taken, so 123456 fills in 12345 and replaces the 9 typed before.
    receive('123456 - твой код');
    expect(field().props.value).toBe('12345');
    await later(250);
    await waitFor(() => expect(sent.map(({ path }) => path)).toEqual([`${CHECK}12345`]));
  });

  test('leads nobody on who is asked whether to break off', async () => {
    const sent = playBackEnd(() => ({}));
    await open();
    fireEvent.press(screen.getByLabelText('Закрыть'));
    receive('12345');
    await later(2000);
    expect(sent).toEqual([]);
  });
});

describe('another code', () => {
  // The number travels as a number for ENTER and as a string for RECOVERY, just as sendCodeAgain
  // builds it.
  test.each([
    { type: 'ENTER' as const, msisdn: Number(NUMBER) },
    { type: 'RECOVERY' as const, msisdn: NUMBER },
  ])('for $type can be asked for after a minute, again and again', async (road) => {
    const sent = playBackEnd(() => ({ body: { resultType: 'OK' } }));
    await open(road.type);
    type('123');
    expect(screen.getByText(/через 59 сек/)).toBeOnTheScreen();
    // After 59 seconds the count stands at 0 and the button is still missing; one second more
    // makes it -1 and the button appears. The second round shows that the wait starts afresh from
    // the new request.
    for (const times of [1, 2]) {
      await later(59_000);
      expect(screen.queryByText('Получить новый код')).toBeNull();
      await later(1000);
      press('Получить новый код');
      await waitFor(() => expect(screen.getByText(/через 59 сек/)).toBeOnTheScreen());
      expect(sent).toHaveLength(times);
    }
    expect(sent[0]).toMatchObject({
      path: SENDING,
      body: { msisdn: road.msisdn, messageType: road.type },
    });
    expect(field().props.value).toBe('');
  });

  test.each([
    { answer: { body: { resultType: 'ERROR' } }, route: 'ConfirmationCode' },
    { answer: 'no answer' as const, route: 'ConfirmationCode' },
    {
      answer: { status: 422, body: { resultTitle: 'Номер временно заблокирован.' } },
      route: 'NumberBlocked',
    },
  ])('answered with $answer leads to $route', async ({ answer, route }) => {
    playBackEnd(() => answer);
    // A code sent 60 seconds ago gives -1 at once, so the button is there without waiting.
    await open('ENTER', NOW - 60);
    press('Получить новый код');
    await settled();
    await waitFor(() => expect(whereabouts().routes).toEqual(['Authorization', route]));
    if (route === 'ConfirmationCode') {
      await waitFor(() => expect(banner()).toBe(ERROR_OCCURED));
      expect(screen.getByText('Получить новый код')).toBeOnTheScreen();
    }
  });

  // The request 20 seconds ago is later than the one 50 seconds ago, so 60 - 1 - 20 = 39 is shown
  // and not 9.
  test('is counted from the last one that was sent, on whatever visit', async () => {
    store.dispatch(saveSmsRequestTimeAction(NOW - 20));
    await open('ENTER', NOW - 50);
    expect(screen.getByText(/через 39 сек/)).toBeOnTheScreen();
  });
});
