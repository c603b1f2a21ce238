/*
 * Checks the two dead ends of the sign-in: the blocked screen, whose buttons must clear the
 * session and lead to the start, and the screen of used-up attempts, whose button asks for a
 * recovery code. The store and the protected store are filled before a screen opens and read again
 * after the press. Requests go to a played back end.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { getValue, setValue } from '@/api/protectedStore';
import { setPhoneNumberAction, signInAction } from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import { asItCame } from '@/platform/shapes';
import { playBackEnd } from '@/testing/backEnd';
import { openScreen, whereabouts } from '@/testing/openScreen';
import { NumberBlockedScreen } from './NumberBlockedScreen';
import { TooManyLoginAttemptsScreen } from './TooManyLoginAttemptsScreen';

/**
 * Serves both tables: as params given to the blocked screen, and as what a 422 answer must be
 * turned into.
 */
const tryLater = {
  type: 'tryLater',
  title: 'Номер временно заблокирован.',
  description: 'Слишком много запросов. Попробуй позже.',
};

// The patterns expect 9580000006 as +7 958 000-00-06, with a word joiner (U+2060) after each
// hyphen so that the number does not break across lines there.
test.each([
  {
    params: { type: 'blocked' },
    button: 'Закрыть',
    text: /\+7\s958\s000-\u206000-\u206006 приложение недоступно/,
  },
  { params: { type: 'noDealer' }, button: 'Закрыть', text: /в другой торговой точке/ },
  {
    params: { type: 'noDealer' },
    button: 'Зарегистрироваться заново',
    text: /С номером \+7\s958\s000-\u206000-\u206006/,
  },
  { params: tryLater, button: 'Завершить', text: /запросов\.\s+Попробуй позже\./ },
])('$params.type: "$button" ends the session and leads to the sign-in', async (outcome) => {
  // Must precede the opening, because the screen reads the number once, on its first render.
  store.dispatch(setPhoneNumberAction('9580000006'));
  store.dispatch(signInAction());
  await setValue('token', 'T');
  openScreen(NumberBlockedScreen, { params: outcome.params, leadsTo: ['Authorization'] });
  expect(screen.getByText(outcome.text)).toBeOnTheScreen();
  fireEvent.press(screen.getByText(outcome.button));
  await waitFor(() => expect(whereabouts().routes).toEqual(['Authorization']));
  // Awaited apart from the route: one way out resets first and clears afterwards, the other clears
  // first.
  await waitFor(async () => expect(await getValue('token', asItCame)).toBeUndefined());
  expect(store.getState().persist).toMatchObject({ isAuthenticated: false, phoneNumber: '' });
  expect(store.getState().app.isLoading).toBe(false);
});

// A code that was sent leads to its entry, a 422 with title and text to the blocked screen, and a
// plain refusal stays here with a banner. 'Screen' is the route name when `openScreen` is given
// none.
test.each([
  {
    answer: { body: { resultType: 'OK' } },
    route: 'ConfirmationCode',
    params: { phoneNumber: '9580000001', type: 'RECOVERY', sentTime: expect.any(Number) },
  },
  {
    answer: {
      status: 422,
      body: { resultTitle: tryLater.title, resultInfo: tryLater.description },
    },
    route: 'NumberBlocked',
    params: tryLater,
  },
  {
    answer: { body: { resultType: 'ERROR', resultInfo: 'SMS не отправлено' } },
    route: 'Screen',
    message: 'SMS не отправлено',
  },
])('a recovery code answered with $answer.body leads to $route', async (outcome) => {
  const sent = playBackEnd(() => outcome.answer);
  openScreen(TooManyLoginAttemptsScreen, {
    params: { phoneNumber: '9580000001' },
    leadsTo: ['ConfirmationCode', 'NumberBlocked'],
  });
  fireEvent.press(screen.getByText('Сбросить пароль'));
  // Only the top route is compared, since the screen that asked stays below it.
  await waitFor(() => expect(whereabouts().routes.at(-1)).toBe(outcome.route));
  await waitFor(() => expect(store.getState().app.isLoading).toBe(false));
  if (outcome.params) expect(whereabouts().params).toMatchObject(outcome.params);
  if (outcome.message) expect(store.getState().app.errorMessage).toBe(outcome.message);
  expect(sent.map(({ body }) => body)).toEqual([{ msisdn: '9580000001', messageType: 'RECOVERY' }]);
});
