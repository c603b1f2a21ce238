/*
 * Opens the settings screen on a played phone and back end, and checks which rows it offers, when
 * it loads the profile and how the biometry switch behaves. Token claims are stored before the
 * screen opens, since what it offers depends on them. Time is faked, so pending work is let
 * through with settle before the tests look at the result. The store is shared between tests, and
 * beforeEach brings it back to a common starting state.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { setValue } from '@/api/protectedStore';
import { ERROR_OCCURED } from '@/api/requestParts';
import { navigationRef } from '@/app/navigation/navigationService';
import { hideErrorMessageAction } from '@/app/store/appSlice';
import {
  useBiometryAction as chooseBiometry,
  finishRegAction,
  signOutAction,
} from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import { clearUserDataAction, loadUserDataAction, setOutletChecked } from '@/app/store/userSlice';
import { biometry } from '@/platform/biometry';
import { playBackEnd } from '@/testing/backEnd';
import { openScreen, whereabouts } from '@/testing/openScreen';
import { phone } from '@/testing/phone';
import { tokenOf } from '@/testing/token';
import { PersonalAreaScreen } from './PersonalAreaScreen';

const PROFILE = '/auth/secured/user';
const anna = { userId: 1, surname: 'Смирнова', firstName: 'анна', outletCode: '1042' };

const isBiometryChosen = () => store.getState().persist.persistSession.useBiometry;
const rows = () => screen.getAllByTestId(/Title\$/).map(({ props }) => props.children);
/**
 * Moves the fake clock on by 50 ms and lets promises run as well, inside act, so that the renders
 * they cause are applied before the next check.
 */
const settle = () => act(() => jest.advanceTimersByTimeAsync(50));

let sent: ReturnType<typeof playBackEnd>;

async function openSettings(claims: object = {}) {
  await setValue('token', tokenOf(claims));
  openScreen(PersonalAreaScreen, {
    name: 'PersonalAreaScreen',
    above: ['MainScreen'],
    leadsTo: ['ChangeOutletScreen'],
  });
  await settle();
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  sent = playBackEnd(() => ({ body: anna }));
  // Set anew each time, as one of the tests takes the sensor away.
  phone('biometry').kind = 'fingerprint';
  store.dispatch(finishRegAction());
  store.dispatch(chooseBiometry(false));
  store.dispatch(hideErrorMessageAction());
  store.dispatch(clearUserDataAction());
  store.dispatch(setOutletChecked());
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test('offers what the phone and the token allow', async () => {
  await openSettings({ permissions: ['DV:PromocodeRead'], role: 'DV:KumraEmployee' });
  expect(rows()).toEqual([
    'Торговая точка 1042',
    'Твои данные',
    'Изменить код доступа',
    'Вход по биометрии',
    'Промокоды',
    'Политика конфиденциальности',
    expect.stringMatching(/^Версия приложения: \d/),
    'Выйти из учетной записи',
  ]);
  expect(screen.getByText('А', { includeHiddenElements: true })).toBeOnTheScreen();
  expect(screen.getByTestId(/StarSvg/)).toBeOnTheScreen();
  screen.unmount();

  // The next seller on this phone has neither.
  phone('biometry').kind = null;
  await openSettings();
  expect(rows()).not.toContain('Вход по биометрии');
  expect(rows()).not.toContain('Промокоды');
  fireEvent.press(screen.getByText('Торговая точка 1042'));
  expect(whereabouts()).toEqual({
    routes: ['MainScreen', 'PersonalAreaScreen', 'ChangeOutletScreen'],
    params: { outletCode: '1042', fromPersonal: true },
  });
});

test('a known profile is shown while it loads; another outlet has it loaded anew', async () => {
  let answer = () => {};
  sent = playBackEnd(async () => {
    // The request hangs until the test calls answer, which gives time to look at the screen while
    // it loads.
    await new Promise<void>((resolve) => {
      answer = resolve;
    });
    return { body: { ...anna, surname: 'Новая' } };
  });
  await openSettings();
  expect(screen.getByLabelText('Загрузка')).toBeOnTheScreen();
  // The profile reaches the store by another way while the request still hangs, and the loader
  // gives way to it.
  act(() => store.dispatch(loadUserDataAction(anna)));
  expect(screen.getByText(/^Смирнова/)).toBeOnTheScreen();
  answer();
  await settle();
  expect(screen.getByText(/^Новая/)).toBeOnTheScreen();

  const goBackWith = async (params?: object) => {
    act(() => navigationRef.navigate('ChangeOutletScreen'));
    act(() => navigationRef.current?.dispatch(popToSettings(params)));
    await settle();
  };
  await goBackWith();
  // Coming back without a new outletChangedAt asks for nothing.
  expect(sent).toHaveLength(1);
  await goBackWith({ outletChangedAt: 5 });
  // The 5 from the return before still holds, so no third request goes out. The second one is
  // never answered here, and the name already known stays on show meanwhile.
  await goBackWith();
  expect(sent.map(({ path }) => path)).toEqual([PROFILE, PROFILE]);
  expect(screen.getByText(/^Новая/)).toBeOnTheScreen();
});

/**
 * With merge, the params are added to those the route already has, so a return without any doesn't
 * wipe outletChangedAt.
 */
const popToSettings = (params?: object) => ({
  type: 'POP_TO',
  payload: { name: 'PersonalAreaScreen', params, merge: true },
});

test('a profile that does not load is told of, and the settings open nevertheless', async () => {
  playBackEnd(() => ({ status: 500, body: { message: 'Внутренняя ошибка' } }));
  await openSettings();
  expect(store.getState().app.errorMessage).toBe(ERROR_OCCURED);
  // The cleared store has no outlet code, so the title ends right after the blank.
  expect(rows()).toContain('Торговая точка ');
});

test('biometry is taken from who shows it, and given up without a question', async () => {
  const confirm = jest.spyOn(biometry, 'confirm');
  await openSettings();
  const row = () => screen.getByRole('switch', { name: 'Вход по биометрии' });
  const press = async (passes: boolean) => {
    phone('biometry').passes = passes;
    fireEvent.press(row());
    await settle();
  };
  await press(false);
  expect(row()).not.toBeChecked();
  expect(isBiometryChosen()).toBe(false);
  await press(true);
  expect(row()).toBeChecked();
  expect(isBiometryChosen()).toBe(true);
  await press(true);
  expect(isBiometryChosen()).toBe(false);
  // Three presses but two prompts: the refused one and the accepted one both ask, while switching
  // off does not.
  expect(confirm).toHaveBeenCalledTimes(2);
});

test('a session that ends under the prompt leaves no biometry to the next seller', async () => {
  let show = (_isKnown: boolean) => {};
  jest.spyOn(biometry, 'confirm').mockReturnValue(
    new Promise((resolve) => {
      show = resolve;
    }),
  );
  await openSettings();
  fireEvent.press(screen.getByRole('switch'));
  await settle();
  // The switch shows as on while the prompt is still waiting for its answer.
  expect(screen.getByRole('switch')).toBeChecked();
  act(() => store.dispatch(signOutAction()));
  // The prompt is passed after the sign-out, and this late yes must not reach the stored choice.
  show(true);
  await settle();
  expect(isBiometryChosen()).toBe(false);
});
