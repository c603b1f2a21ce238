/*
 * Drives the portal account screen through its fields and buttons against a played back end, then
 * checks the store, the message and the routes. `open` puts the screen above `SellerProfile`, so
 * going back shows as a shorter list of routes. The cases cover an accepted account, refusals, an
 * incomplete form and a seller who leaves before the answer.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { pop } from '@/app/navigation/navigationService';
import { hideErrorMessageAction } from '@/app/store/appSlice';
import { clearQivCredentialsAction, noQivCredentials } from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import { playBackEnd } from '@/testing/backEnd';
import { openScreen, whereabouts } from '@/testing/openScreen';
import { LoginQIVScreen } from './LoginQIVScreen';

const tokens = { access_token: 'A', refresh_token: 'R', token_type: 'Bearer', message: '' };
const save = () => fireEvent.press(screen.getByText('Сохранить и вернуться в анкету'));
const account = () => store.getState().persist.qivCredentials;
const message = () => store.getState().app.errorMessage;

/**
 * Fills in both fields. The default password has a space inside, which must reach the back end as
 * typed.
 */
function open({ login = 'petrova', password = 'pass word' } = {}) {
  openScreen(LoginQIVScreen, {
    params: { phoneNumber: '9161234567' },
    above: ['SellerProfile'],
  });
  fireEvent.changeText(screen.getByLabelText('Логин'), login);
  fireEvent.changeText(screen.getByLabelText('Пароль'), password);
}

// The tests share one store, so a message or an account left by one would be seen by the next.
afterEach(() => {
  store.dispatch(hideErrorMessageAction());
  store.dispatch(clearQivCredentialsAction());
});

test('an accepted account is kept and leads back to the questionnaire', async () => {
  const sent = playBackEnd(() => ({ body: tokens }));
  open();
  save();
  await waitFor(() => expect(whereabouts().routes).toEqual(['SellerProfile']));
  expect(message()).toBe('Учетная запись портала Qiv успешно добавлена');
  expect(sent[0]?.body).toMatchObject({
    username: 'petrova',
    password: 'pass word',
    phoneNumber: '9161234567',
  });
  expect(account()).toMatchObject({
    login: 'petrova',
    access_token: 'A',
    refresh_token: 'R',
    token_type: 'Bearer',
    md5Hash: '4AC6430A17D0215B3052B15C879D48BC',
  });
  expect(store.getState().persist.isQivLogoutNeeded).toBe(false);
});

// Having tokens is not enough: the second answer carries both, and its message alone makes it a
// refusal. The third has a good message but an empty refresh token.
test.each([
  {
    answer: { body: { message: 'wrong username or password' } },
    text: 'Неверный логин или пароль',
  },
  {
    answer: { body: { ...tokens, message: 'learner access denied' } },
    text: 'Пока ты являешься стажером, регистрация в Dolvenik невозможна',
  },
  {
    answer: { body: { ...tokens, refresh_token: '' } },
    text: 'Что-то пошло не так. Попробуй повторить запрос позднее',
  },
  {
    answer: 'no answer' as const,
    text: 'Что-то пошло не так. Попробуй повторить запрос позднее',
  },
])('a sign-in answered with $answer is refused: $text', async ({ answer, text }) => {
  playBackEnd(() => answer);
  open();
  save();
  await waitFor(() => expect(message()).toBe(text));
  // The fields are marked only after the handler has returned, which can be later than the
  // message, hence a wait of its own.
  await waitFor(() => expect(screen.getByLabelText('Логин').props['aria-invalid']).toBe(true));
  expect(whereabouts().routes).toEqual(['SellerProfile', 'Screen']);
  expect(account()).toEqual(noQivCredentials);
});

test('an incomplete account is not sent', () => {
  const sent = playBackEnd(() => ({ body: tokens }));
  open({ password: '' });
  save();
  expect(message()).toBe('Заполни логин и пароль данными учетной записи');
  expect(sent).toEqual([]);
});

test('who went back before the answer has no account and hears nothing', async () => {
  let answer = () => {};
  // Holds the answer until the test lets it go, so the screen can be left while the request is
  // still out.
  playBackEnd(async () => {
    await new Promise<void>((resolve) => {
      answer = resolve;
    });
    return { body: tokens };
  });
  open();
  save();
  act(pop);
  // The async `act` lets the work behind the answer run, so a late message or account would be
  // caught below.
  await act(async () => answer());
  expect(whereabouts().routes).toEqual(['SellerProfile']);
  expect(account()).toEqual(noQivCredentials);
  expect(message()).toBeUndefined();
});
