/*
 * Tests the questionnaire against a back end that answers about outlets and, where timing matters,
 * holds those answers until the test releases them. The outlet tests type a code from the table
 * and watch the routes, the message and the fields. Several turn on order: an answer that comes
 * too late, presses repeated during a check, a screen left before the check ends. The last one
 * follows the back key through the popups.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { push, reset } from '@/app/navigation/navigationService';
import { hideErrorMessageAction } from '@/app/store/appSlice';
import {
  clearQivCredentialsAction,
  noQivCredentials,
  setPhoneNumberAction,
  signInQivAction,
} from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import { savePhotoAction } from '@/app/store/userSlice';
import { playBackEnd } from '@/testing/backEnd';
import { openScreen, whereabouts } from '@/testing/openScreen';
import { phone } from '@/testing/phone';
import { SellerProfileScreen } from './SellerProfileScreen';

/**
 * These ids tie the table of outlets to the answers about channels in `playOutlets`, so both sides
 * must use the same ones.
 */
const MONOBRAND = 3;
const RETAIL = 7;

/** Codes of 4 digits, with what the back end says of the outlet. */
const outlets: Record<string, object | null> = {
  '1042': { canRegisterUser: true, salesChanelId: RETAIL, outletAddress: 'Тверская, 12' },
  '2077': { canRegisterUser: true, salesChanelId: MONOBRAND, outletAddress: 'Баумана, 44' },
  '3001': { canRegisterUser: false, message: 'Торговая точка закрыта' },
  '4000': { canRegisterUser: true, message: 'Торговая точка скоро переедет' },
  '5000': { resultType: 'ERROR', resultInfo: 'Справочник недоступен' },
  '6000': null,
};

/** Answers about outlets are held back while the test says so, and come in the order it wants. */
function playOutlets({ isHeld = false } = {}) {
  // Keeps one way to answer for each code, so a second held request for the same code would take
  // the place of the first.
  const held: Record<string, () => void> = {};
  const sent = playBackEnd(async ({ path }) => {
    // A path ending in `outletCode/1/1042` gives '1042'. Requests without such an ending are
    // answered at once, even while outlets are held back.
    const code = /outletCode\/\d+\/(\d+)$/.exec(path)?.[1];
    if (!code) {
      // True goes to a path ending in `/required/3` or `/channel/id/7`, false to the others. So
      // outlet 2077 demands a portal account, and 1042 does not.
      const isMonobrand = path.endsWith(`/required/${MONOBRAND}`);
      return { body: { resultBody: isMonobrand || path.endsWith(`/channel/id/${RETAIL}`) } };
    }
    if (isHeld) {
      await new Promise<void>((answer) => {
        held[code] = answer;
      });
    }
    return { body: outlets[code] };
  });
  // Counts anew at each call, as the list of requests goes on growing.
  const checks = () => sent.filter(({ path }) => path.includes('/outletCode/')).length;
  const release = async (code: string) => {
    // Releasing a code that has not been asked about yet would do nothing, so the request is
    // waited for first. The `act` then lets the screen take in the answer.
    await waitFor(() => expect(Object.keys(held)).toContain(code));
    await act(async () => held[code]?.());
  };
  return { release, checks };
}

const field = (name: string) => screen.getByLabelText(name);
const type = (name: string, text: string) => fireEvent.changeText(field(name), text);
const sign = () => fireEvent.press(screen.getByText('Подписать анкету'));
const message = () => store.getState().app.errorMessage;

/**
 * The phone number is read from the store and not typed, so it is set before the screen opens. The
 * surname ends in a space, which must be gone in the parameters of the signature screen. The
 * outlet code is left to each test.
 */
function open() {
  store.dispatch(setPhoneNumberAction('9161234567'));
  openScreen(SellerProfileScreen, {
    leadsTo: ['RegistrationSignature', 'LoginQIVScreen', 'Document', 'Authorization'],
  });
  type('Фамилия', 'Петрова ');
  type('Имя', 'Мария');
}

// The store outlives the screen, so a leftover message or account could decide a later test.
afterEach(() => {
  store.dispatch(hideErrorMessageAction());
  store.dispatch(clearQivCredentialsAction());
});

test('a compulsory portal account is asked for even right after the code was typed', async () => {
  playOutlets();
  open();
  type('Код торговой точки', '2077');
  // No blur comes before the press, so nothing is known yet of the outlet or its need for an
  // account. The press has to wait for that answer instead of going on without it.
  sign();
  await waitFor(() =>
    expect(message()).toBe('Требуется указать учетную запись на портале обучения Qiv'),
  );
  // The wording shows that the outlet was taken as one that demands an account, the colour that
  // the press marked it as missing.
  expect(screen.getByText('Укажи, чтобы зарегистрироваться')).toHaveStyle({ color: '#ff455c' });
  expect(whereabouts().routes).toEqual(['Screen']);

  // Takes the place of a visit to the sign-in screen: an account in the store is enough for the
  // form to show it and for the next press to pass.
  act(() => {
    const account = { ...noQivCredentials, login: 'petrova', access_token: 'A' };
    store.dispatch(signInQivAction(account));
    store.dispatch(savePhotoAction('photo-1'));
  });
  expect(screen.getByText('petrova')).toBeOnTheScreen();
  sign();
  await waitFor(() => expect(whereabouts().routes).toEqual(['Screen', 'RegistrationSignature']));
  // The bonus number is still an empty string here; it becomes null only in the request that the
  // signature screen sends.
  expect(whereabouts().params).toEqual({
    firstName: 'Мария',
    surname: 'Петрова',
    patronymicName: '',
    outletCode: '2077',
    phoneNumber: '9161234567',
    phoneNumberBonus: '',
    email: null,
    userPhotoUuid: 'photo-1',
  });
});

test('an answer about an older code changes nothing', async () => {
  const { release } = playOutlets({ isHeld: true });
  open();
  type('Код торговой точки', '2077');
  fireEvent(field('Код торговой точки'), 'blur');
  type('Код торговой точки', '1042');
  fireEvent(field('Код торговой точки'), 'blur');
  // The codes were asked about in the order 2077, 1042 and are answered the other way round. If
  // the late answer for 2077 counted, it would replace the address and make the account
  // compulsory.
  await release('1042');
  await waitFor(() => expect(screen.getByText('Тверская, 12')).toBeOnTheScreen());
  await release('2077');
  expect(screen.getByText('Тверская, 12')).toBeOnTheScreen();
  expect(screen.getByText('Укажи, если есть логин и пароль')).toBeOnTheScreen();
  expect(field('Номер Kumra для бонусов')).toBeOnTheScreen();
});

test('presses while the code is checked open the signature once, with the latest answers', async () => {
  const { release, checks } = playOutlets({ isHeld: true });
  open();
  type('Код торговой точки', '1042');
  fireEvent(field('Код торговой точки'), 'blur');
  sign();
  sign();
  // Changed after both presses, yet it has to reach the signature screen: the answers are read
  // when the check ends, not when the button is pressed.
  type('Имя', 'Марина');
  await release('1042');
  await waitFor(() => expect(whereabouts().routes).toEqual(['Screen', 'RegistrationSignature']));
  expect(whereabouts().params).toMatchObject({ firstName: 'Марина' });
  // The blur and the two presses share a single request.
  expect(checks()).toBe(1);
});

test.each([
  { left: 'for good', leave: () => reset('Authorization'), routes: ['Authorization'] },
  {
    left: 'for a while',
    // Covers the questionnaire without removing it. It stays mounted, so asking whether it is
    // still mounted would not be enough to hold it back.
    leave: () => push('Document', { mainTitle: '' }),
    routes: ['Screen', 'Document'],
  },
])(
  'a check that ends after the screen was left $left leads nowhere and says nothing',
  async ({ leave, routes }) => {
    const { release } = playOutlets({ isHeld: true });
    open();
    // This outlet may register and has a message as well, so a check that ran on could both speak
    // and open the next screen.
    type('Код торговой точки', '4000');
    sign();
    act(leave);
    await release('4000');
    expect(whereabouts().routes).toEqual(routes);
    expect(message()).toBeUndefined();
  },
);

// Three ways to fail: a plain no with its reason, an error in place of an outlet, and an empty
// answer, which gets the general text.
test.each([
  { code: '3001', text: 'Торговая точка закрыта' },
  { code: '5000', text: 'Справочник недоступен' },
  { code: '6000', text: 'Что-то пошло не так. Попробуй повторить запрос позднее' },
])('outlet $code holds the press up: $text', async ({ code, text }) => {
  playOutlets();
  open();
  type('Код торговой точки', code);
  sign();
  await waitFor(() => expect(message()).toBe(text));
  await waitFor(() => expect(field('Код торговой точки').props['aria-invalid']).toBe(true));
  expect(whereabouts().routes).toEqual(['Screen']);
  // One more digit, '30011' in the first case, takes the mark off at once, without waiting for a
  // new check.
  type('Код торговой точки', `${code}1`);
  expect(field('Код торговой точки').props['aria-invalid']).toBe(false);
});

test('the back key closes a hint, and then asks before the answers are lost', () => {
  playOutlets();
  open();
  fireEvent.press(screen.getByLabelText('Где узнать код'));
  const popup = () => store.getState().app.popup?.name;
  // Each press must answer true, which means that the app took the key and did not leave it to the
  // system.
  const pressBack = () => act(() => expect(phone('lifecycle').pressBack()).toBe(true));
  pressBack();
  expect(popup()).toBeUndefined();
  // The first press was used up by the hint. With no popup open, this one brings up the question
  // and leaves the screen where it is.
  pressBack();
  expect(popup()).toBe('CANCEL_AUTHORIZATION');
  expect(whereabouts().routes.at(-1)).toBe('Screen');
});
