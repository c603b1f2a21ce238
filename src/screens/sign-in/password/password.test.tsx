/*
 * Plays the password screens against a scripted back end: signing in with a known password, then
 * choosing a new one as a new seller, a recovering seller or a dealer. Each test opens a screen,
 * types by field label, presses a button and then compares the route, the banner, the persisted
 * state and the requests sent. The session in the protected store is read back too, since a good
 * sign-in must replace it and a refused one must leave it alone. Store and protected store outlive
 * a test, so they are set anew before each.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { getValue, setValue } from '@/api/protectedStore';
import { SOMETHING_WENT_WRONG } from '@/api/requestParts';
import { UserRole } from '@/app/config/userRole';
import { navigationRef } from '@/app/navigation/navigationService';
import { hideErrorMessageAction } from '@/app/store/appSlice';
import {
  changeUserRoleAction,
  finishRegAction,
  setPhoneNumberAction,
  setRedirectByDynamicPortalLinkAction,
  signOutAction,
} from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import { setCanPromocode } from '@/app/store/userSlice';
import { asItCame } from '@/platform/shapes';
import { playBackEnd } from '@/testing/backEnd';
import { openScreen, whereabouts } from '@/testing/openScreen';
import { phone } from '@/testing/phone';
import { tokenOf } from '@/testing/token';
import { LoginWithPassword } from './LoginWithPassword';
import { SetPassword } from './SetPassword';

const PHONE_NUMBER = '9580000001';
/**
 * Exactly ten characters, the shortest length allowed, with a capital, small letters, a sign and a
 * digit.
 */
const PASSWORD = 'Dolvenik-1';
const BLOCKED = 'Учетная запись пользователя заблокирована. Обратись к своему дилеру';

/**
 * Carries a permission, so that the tests can see whether the sign-in reads the rights out of the
 * token.
 */
const TOKEN = tokenOf({ permissions: ['DV:PromocodeRead'] });
const signedIn = { body: { success: true, data: { result: 'SUCCESS', token: TOKEN } } };

const banner = () => store.getState().app.errorMessage;
const persisted = () => store.getState().persist;
/**
 * Tests wait for this before they finish, so that work still under the loader does not run on into
 * the next one.
 */
const ended = () => waitFor(() => expect(store.getState().app.isLoading).toBe(false));
const type = (field: string, text: string) =>
  fireEvent.changeText(screen.getByLabelText(field), text);
const press = (button: string) => fireEvent.press(screen.getByText(button));

beforeEach(async () => {
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  store.dispatch(hideErrorMessageAction());
  store.dispatch(signOutAction());
  // Lowered here, so that finding it true later proves the sign-in raised it.
  store.dispatch(setCanPromocode(false));
  // Flag and role both go back to a seller's, because together they decide whether SetPassword
  // serves a dealer.
  store.dispatch(setRedirectByDynamicPortalLinkAction(false));
  store.dispatch(changeUserRoleAction(UserRole.SELLER));
  store.dispatch(setPhoneNumberAction(PHONE_NUMBER));
  // Leftovers of an earlier session. They make it visible whether a sign-in replaced the token and
  // dropped the access code, or touched neither.
  await Promise.all([setValue('token', 'old'), setValue('pin', '1234')]);
});

/**
 * The key of the attempts is spelled as it is stored; a corrected spelling would read another
 * entry.
 */
const storedSession = async () => ({
  token: await getValue('token', asItCame),
  attempts: await getValue('remainedPinAuthAttemts', asItCame),
  pin: await getValue('pin', asItCame),
});
/**
 * After a sign-in the token is the new one, three attempts at the access code are granted, and the
 * old code is gone.
 */
const NEW_SESSION = { token: TOKEN, attempts: 3, pin: undefined };

describe('the password sign-in', () => {
  const open = () => {
    // Makes the seller count as registered, which is the state this screen is meant for.
    store.dispatch(finishRegAction());
    openScreen(LoginWithPassword, {
      name: 'LoginWithPassword',
      leadsTo: ['SetPin', 'TooManyLoginAttemptsScreen', 'ConfirmationCode', 'NumberBlocked'],
    });
  };

  test('stores the session before the access code is made up, and sends once', async () => {
    const sent = playBackEnd(() => signedIn);
    open();
    // The leading Cyrillic letter must not get through: the request below is expected to hold the
    // password without it.
    type('Пароль', `ы${PASSWORD}`);
    press('Далее');
    // A second submission while the first is on its way. The single body expected below shows that
    // it sends nothing.
    fireEvent(screen.getByLabelText('Пароль'), 'submitEditing');
    await waitFor(() => expect(whereabouts().routes).toEqual(['SetPin']));
    // Read as soon as the route has changed: the session has to be stored before the access code
    // screen opens, not some time after.
    expect(await storedSession()).toEqual(NEW_SESSION);
    await ended();
    expect(sent.map(({ body }) => body)).toEqual([
      { password: PASSWORD, phoneNumber: PHONE_NUMBER, deviceId: expect.any(String) },
    ]);
    expect(store.getState().user.canPromocode).toBe(true);
  });

  test('wants a password first', () => {
    const sent = playBackEnd(() => signedIn);
    open();
    press('Далее');
    expect(banner()).toBe('Введи пароль');
    // Typing alone does not lift the error mark.
    type('Пароль', 'a');
    expect(screen.getByLabelText('Пароль')).toHaveProp('accessibilityHint', 'Ошибка');
    expect(sent).toEqual([]);
  });

  // The title is preferred to the info when a failure has both. A resultType of ERROR outweighs
  // `success: true` and even a token, and an unreadable or missing answer gets the general
  // message.
  test.each([
    {
      answer: { body: { success: false, data: { resultDescription: 'Неверный пароль' } } },
      message: 'Неверный пароль',
    },
    {
      answer: { status: 422, body: { resultTitle: 'Вход закрыт', resultInfo: 'До завтра' } },
      message: 'Вход закрыт',
    },
    {
      answer: { body: { resultType: 'ERROR', success: true, data: { token: TOKEN } } },
      message: 'Произошла неизвестная ошибка',
    },
    { answer: { text: '<html>' }, message: 'Произошла неизвестная ошибка' },
    { answer: 'no answer' as const, message: 'Произошла неизвестная ошибка' },
  ])('stays after $answer', async ({ answer, message }) => {
    playBackEnd(() => answer);
    open();
    type('Пароль', PASSWORD);
    press('Далее');
    await waitFor(() => expect(banner()).toBe(message));
    await ended();
    expect(whereabouts().routes).toEqual(['LoginWithPassword']);
    // A failed attempt leaves the earlier token and access code as they were.
    expect(await storedSession()).toMatchObject({ token: 'old', pin: '1234' });
  });

  test('ends the session of a blocked account, and says so', async () => {
    // The result code tells a blocked account from a wrong password; the description is what the
    // seller gets to read.
    const data = { result: 'USER_IS_NO_ACTIVE_BLOCKED', resultDescription: BLOCKED };
    playBackEnd(() => ({ body: { success: false, data } }));
    open();
    type('Пароль', PASSWORD);
    press('Далее');
    await waitFor(() => expect(banner()).toBe(BLOCKED));
    expect(persisted()).toMatchObject({ isRegistered: false, phoneNumber: '' });
    expect(await getValue('token', asItCame)).toBeUndefined();
    await ended();
  });

  test('leads to a new password when the attempts are used up', async () => {
    playBackEnd(() => ({ body: { success: false, data: { result: 'TOO_MANY_LOGIN_ATTEMPTS' } } }));
    open();
    type('Пароль', PASSWORD);
    press('Далее');
    // The sign-in is replaced rather than covered, so one route is left. The number travels along
    // as a param for the recovery request.
    await waitFor(() => expect(whereabouts().routes).toEqual(['TooManyLoginAttemptsScreen']));
    expect(whereabouts().params).toEqual({ phoneNumber: PHONE_NUMBER });
    await ended();
  });

  test('leads to a recovery code when the password is forgotten', async () => {
    playBackEnd(() => ({ body: { resultType: 'OK' } }));
    open();
    press('Не помню пароль');
    await waitFor(() => expect(whereabouts().routes).toEqual(['ConfirmationCode']));
    await ended();
  });

  test('can be broken off, which ends the session', async () => {
    open();
    fireEvent.press(screen.getByLabelText('Закрыть'));
    press('Прервать');
    // Holds right after the press, without waiting; the token goes later, hence the wait at the
    // end.
    expect(persisted()).toMatchObject({ isRegistered: false, phoneNumber: '' });
    expect(store.getState().app.popup).toBeUndefined();
    await waitFor(async () => expect(await getValue('token', asItCame)).toBeUndefined());
  });
});

describe('a new password', () => {
  // Without params the password counts as a seller's first, as `type` is then not RECOVERY.
  const open = (params?: object) =>
    openScreen(SetPassword, {
      name: 'SetPassword',
      params,
      leadsTo: ['SetPin', 'LoginWithPassword', 'SuccessfulRegistrationScreen'],
    });
  // Repeats the password unless told otherwise, so just the cases about a mismatch give a second
  // value.
  const choose = (password = PASSWORD, confirmation = password) => {
    type('Пароль', password);
    type('Подтверждение пароля', confirmation);
    press('Далее');
  };
  // `smsUuid` is the proof from the SMS code. It has to reach the recovery request unchanged.
  const recovery = { type: 'RECOVERY', phoneNumber: PHONE_NUMBER, smsUuid: 'proof' };

  // The checks run in this order: empty, different, against the rule. 'Dolvenik-a' has ten
  // characters but no digit; 'Dolven-12' has all kinds but only nine characters.
  test.each([
    [PASSWORD, '', 'Задай пароль'],
    [PASSWORD, `${PASSWORD}1`, 'Пароли не совпадают'],
    ['Dolvenik-a', 'Dolvenik-a', 'Пароль не отвечает требованиям'],
    ['Dolven-12', 'Dolven-12', 'Пароль не отвечает требованиям'],
  ])('%s repeated as "%s": %s', (password, confirmation, message) => {
    const sent = playBackEnd(() => signedIn);
    open();
    choose(password, confirmation);
    expect(banner()).toBe(message);
    expect(sent).toEqual([]);
  });

  test.each([
    {
      name: 'first',
      params: undefined,
      request: {
        path: '/auth/public/auth/password',
        body: { password: PASSWORD, phoneNumber: PHONE_NUMBER },
      },
    },
    {
      name: 'recovered',
      params: recovery,
      request: {
        path: '/auth/public/auth/recovery',
        body: { phoneNumber: PHONE_NUMBER, password: PASSWORD, smsUuid: 'proof' },
      },
    },
  ])('the $name one signs the seller in', async ({ params, request }) => {
    // Left by a dealer's link that was opened here long ago.
    store.dispatch(setRedirectByDynamicPortalLinkAction(true));
    // Two requests follow each other here: the one that sets the password is answered with an
    // empty body, which counts as accepted, and the login with a session.
    const sent = playBackEnd(({ path }) => (path.endsWith('/login') ? signedIn : {}));
    open(params);
    // The informal wording shows that the flag alone does not make a dealer; the role has to be
    // DEALER as well.
    expect(screen.getByText('Придумай пароль')).toBeOnTheScreen();
    choose();
    await waitFor(() => expect(whereabouts().routes).toEqual(['SetPin']));
    expect(await storedSession()).toEqual(NEW_SESSION);
    // Order and number both count: the password is set first, and only then used to sign in.
    expect(sent).toMatchObject([request, { path: '/auth/public/auth/login' }]);
    await ended();
  });

  test('opens the access code also when the back key was pressed meanwhile', async () => {
    playBackEnd(({ path }) => (path.endsWith('/login') ? signedIn : {}));
    openScreen(SetPassword, { above: ['Authorization'], leadsTo: ['SetPin'] });
    choose();
    // Pressed while the requests are running. The form is gone by the time they end, yet the
    // sign-in must still arrive at the access code.
    act(() => navigationRef.goBack());
    await waitFor(() => expect(whereabouts().routes).toEqual(['SetPin']));
    await ended();
  });

  // Two ways for the login to bring no session: `refused` is an ordinary answer without a token,
  // `failed` is an error status with a title.
  const refused = { body: { success: false, data: { resultDescription: 'Позже' } } };
  const failed = { status: 500, body: { resultTitle: 'Сервис на обслуживании' } };
  const SIGN_IN_FAILED = 'Не удалось авторизаться, попробуй снова';

  // By now the password is saved, so the seller is asked for it instead of choosing another. The
  // title of a failure is shown only after a first password; a recovered one gets the general
  // message, and 'Позже' appears in neither case.
  test.each([
    { way: 'first', params: undefined, answer: refused, message: SIGN_IN_FAILED },
    { way: 'first', params: undefined, answer: failed, message: 'Сервис на обслуживании' },
    { way: 'recovered', params: recovery, answer: refused, message: SIGN_IN_FAILED },
    { way: 'recovered', params: recovery, answer: failed, message: SIGN_IN_FAILED },
  ])('the $way one is asked for when the sign-in brings $answer', async (outcome) => {
    playBackEnd(({ path }) => (path.endsWith('/login') ? outcome.answer : {}));
    // Recovery is played for a registered seller, so LoginWithPassword replaces the form. In the
    // other cases the seller becomes registered through the action alone, and no navigation is
    // called.
    if (outcome.params) store.dispatch(finishRegAction());
    open(outcome.params);
    choose();
    await waitFor(() => expect(banner()).toBe(outcome.message));
    await ended();
    expect(persisted()).toMatchObject({ isRegistered: true, phoneNumber: PHONE_NUMBER });
    // Before the registration the main stack comes by itself.
    expect(whereabouts().routes).toEqual([outcome.params ? 'LoginWithPassword' : 'SetPassword']);
  });

  test.each([
    { params: undefined, answer: { status: 422, body: { resultInfo: 'Нельзя' } } },
    { params: undefined, answer: { body: { resultType: 'ERROR', resultInfo: 'Нельзя' } } },
    { params: recovery, answer: { body: { resultType: 'ERROR', resultInfo: 'Нельзя' } } },
  ])('that is refused with $answer can be changed', async ({ params, answer }) => {
    const sent = playBackEnd(() => answer);
    open(params);
    choose();
    await waitFor(() => expect(banner()).toBe('Нельзя'));
    await ended();
    expect(whereabouts().routes).toEqual(['SetPassword']);
    // One request means that no login was tried with a password the back end had refused.
    expect(sent).toHaveLength(1);
  });

  test('is nothing for a blocked account, whose session ends', async () => {
    playBackEnd(() => ({ status: 422, body: { resultInfo: BLOCKED } }));
    store.dispatch(finishRegAction());
    open(recovery);
    choose();
    await waitFor(() => expect(persisted().isRegistered).toBe(false));
    // The registration falls during the clearing, while the banner comes after it. Checking the
    // banner before the loader ends could be too early.
    await ended();
    expect(banner()).toBe(BLOCKED);
  });

  describe('of a dealer', () => {
    // Reads the latest analytics report as text, so a reason is found wherever it sits in the
    // report.
    const lastReport = () => JSON.stringify(phone('analytics').reports.at(-1));
    // Sets both the flag and the role before opening, since SetPassword decides on its first
    // render whether it serves a dealer. The type RECOVERY in the params does not matter then: the
    // dealer's branch is taken first.
    const openLink = () => {
      store.dispatch(setRedirectByDynamicPortalLinkAction(true));
      store.dispatch(changeUserRoleAction(UserRole.DEALER));
      open({ type: 'RECOVERY', dealerUuid: '12' });
      expect(screen.getByText('Придумайте пароль')).toBeOnTheScreen();
    };

    test('is set by the id of the link', async () => {
      const sent = playBackEnd(() => ({ body: { hasErrors: false, errors: [] } }));
      openLink();
      choose();
      await waitFor(() => expect(whereabouts().routes).toEqual(['SuccessfulRegistrationScreen']));
      // The uuid of the link goes into the body, and the list holds one request: a dealer is not
      // signed in here, but sent to the success screen.
      expect(sent).toMatchObject([
        {
          path: expect.stringMatching(/\/gw\/public\/auth\/user\/password\/reset$/),
          headers: { SystemName: 'Dolvenik' },
          body: { uuid: '12', newPassword: PASSWORD },
        },
      ]);
      // An old token lies in the protected store, yet it must not go along with this request.
      expect(sent[0]?.headers).not.toHaveProperty('Authorization');
      await ended();
    });

    // `hasErrors` without a list and a lost answer both fall back to the general text. The
    // portal's own reason goes to analytics, while the banner stays general in each case.
    test.each([
      { answer: { body: { hasErrors: true, errors: ['Старая ссылка'] } }, reason: 'Старая ссылка' },
      { answer: { body: { hasErrors: true } }, reason: SOMETHING_WENT_WRONG },
      { answer: 'no answer' as const, reason: SOMETHING_WENT_WRONG },
    ])('that brings $answer is reported as "$reason"', async ({ answer, reason }) => {
      playBackEnd(() => answer);
      openLink();
      choose();
      await waitFor(() => expect(banner()).toBe(SOMETHING_WENT_WRONG));
      expect(lastReport()).toContain(reason);
      // The form stays open, so the dealer can try again.
      expect(whereabouts().routes).toEqual(['SetPassword']);
      await ended();
    });
  });
});
