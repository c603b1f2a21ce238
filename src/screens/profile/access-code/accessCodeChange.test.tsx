/*
 * Drives the change of the access code through the real screens, gate and store, with the back end
 * and the device's storage played. The storage is stocked with a token and the code 2580, then
 * `start` and `openChange` lead to the change, and codes are typed on the pad. Timers are fake, so
 * waiting steps move on when `settle` advances them. The outcome is read from the routes, the
 * store, the storage and the requests sent.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { getValue, setValue } from '@/api/protectedStore';
import { SOMETHING_WENT_WRONG } from '@/api/requestParts';
import { colors } from '@/app/config/colors';
import { UserRole } from '@/app/config/userRole';
import { AccessCodeGate } from '@/app/navigation/accessCodeGate';
import {
  getCurrentRouteName,
  getRootState,
  navigate,
  navigationRef,
} from '@/app/navigation/navigationService';
import { hideErrorMessageAction, togglePinReenterAction } from '@/app/store/appSlice';
import {
  changeUserRoleAction,
  useBiometryAction as chooseBiometry,
  finishRegAction,
  requestReAuthAction,
  setPhoneNumberAction,
  signInWFMAction,
  signOutWFMAction,
} from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import { protectedStorage } from '@/platform/protectedStorage';
import { asItCame } from '@/platform/shapes';
import { LoginWithPin } from '@/screens/sign-in/access-code/LoginWithPin';
import { playBackEnd } from '@/testing/backEnd';
import { phone } from '@/testing/phone';
import { ConfirmCurrentPinScreen } from './ConfirmCurrentPinScreen';
import { SetNewPinScreen } from './SetNewPinScreen';

const CODE = '2580';
const Main = createNativeStackNavigator();
const Area = createNativeStackNavigator();
const Nothing = () => null;

/**
 * A nested stack as the seller's part, so that a reset to `LoginWithPassword` has to reach the
 * outer navigator and clear `MainScreen` with everything inside it.
 */
const SellerArea = () => (
  <Area.Navigator>
    <Area.Screen component={Nothing} name="Home" />
    <Area.Screen component={Nothing} name="PersonalAreaScreen" />
    <Area.Screen component={ConfirmCurrentPinScreen} name="ConfirmCurrentPinScreen" />
    <Area.Screen component={SetNewPinScreen} name="SetNewPinScreen" />
  </Area.Navigator>
);

const persist = () => store.getState().persist;
const banner = () => store.getState().app;
const mainRoutes = () => getRootState()?.routes.map(({ name }) => name);
/** In steps, because screens are drawn only after each. */
const settle = async () => {
  // Ten steps of 50 ms give 500 ms, so several removals slowed by 120 ms each can follow one
  // another within one call: four take 480 ms.
  for (let step = 0; step < 10; step += 1) await act(() => jest.advanceTimersByTimeAsync(50));
};
const enter = async (code: string) => {
  for (const digit of code) fireEvent.press(screen.getByText(digit));
  await settle();
};

let sent: ReturnType<typeof playBackEnd>;
const paths = () => sent.map(({ path }) => path.split('?')[0]);

/** The app at its start: the access code first, then the settings. */
async function start() {
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigationRef}>
        <Main.Navigator
          layout={({ state, children }) => (
            <AccessCodeGate state={state}>{children}</AccessCodeGate>
          )}
        >
          <Main.Screen component={LoginWithPin} name="LoginWithPin" />
          <Main.Screen component={Nothing} name="LoginWithPassword" />
          <Main.Screen component={SellerArea} name="MainScreen" />
        </Main.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  await settle();
}
async function openChange() {
  // The app starts locked, so the right code is needed before the seller's screens can be reached.
  // It also gives back the attempts that earlier wrong codes used up.
  await enter(CODE);
  act(() => {
    // Both moves go into one step, with the settings first, so that they lie beneath and `popTo`
    // finds them.
    navigate('PersonalAreaScreen');
    navigate('ConfirmCurrentPinScreen');
  });
  await settle();
}

/** The gate sees all that lies between two steps of the way out. */
function slowDownStorage() {
  // The real `remove` is taken before the spy replaces it; called through the object, the
  // replacement would call itself without end.
  const { remove } = protectedStorage;
  jest.spyOn(protectedStorage, 'remove').mockImplementation(async (key) => {
    await new Promise((resolve) => setTimeout(resolve, 120));
    await remove(key);
  });
}

beforeEach(async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  sent = playBackEnd(() => ({}));
  phone('biometry').kind = null;
  const { entries } = phone('protectedStorage');
  for (const key of Object.keys(entries)) delete entries[key];
  await setValue('token', 'T');
  await setValue('pin', CODE);
  // The store is one object for all tests here, so the role, the number and the sign-in flags that
  // a test changes are set anew.
  store.dispatch(changeUserRoleAction(UserRole.SELLER));
  store.dispatch(setPhoneNumberAction('9580000001'));
  store.dispatch(finishRegAction());
  store.dispatch(requestReAuthAction());
  store.dispatch(signOutWFMAction());
  store.dispatch(togglePinReenterAction(undefined));
  store.dispatch(hideErrorMessageAction());
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

// Three attempts are traced: 0000 uses one, the right code gives it back, and 1111 leaves two. The
// count survives unmounting and a new start, so a restart wins no further tries.
test('wrong codes here use up the attempts of the sign-in, and only the password is left', async () => {
  await start();
  await enter('0000');
  await openChange();
  expect(screen.queryByText(/попыт/)).toBeNull();
  await enter('1111');
  expect(screen.getByText('Осталось 2 попытки ввода')).toBeOnTheScreen();
  screen.unmount();

  act(() => store.dispatch(requestReAuthAction()));
  await start();
  expect(screen.getByText('Осталось 2 попытки ввода')).toBeOnTheScreen();
  await openChange();
  store.dispatch(chooseBiometry(true));
  slowDownStorage();
  // The right code in `openChange` has given the attempts back, so it takes three wrong ones to
  // use them up.
  for (const code of ['1111', '2222', '3333']) await enter(code);
  // In place of all that was open, and the gate puts no code screen over it.
  expect(mainRoutes()).toEqual(['LoginWithPassword']);
  expect(banner().errorMessage).toBe(
    'Превышено количество попыток ввода кода доступа. Войди по паролю.',
  );
  expect(await getValue('pin', asItCame)).toBeUndefined();
  expect(persist()).toMatchObject({ isRegistered: true, isAuthenticated: false });
  expect(persist().persistSession.useBiometry).toBe(false);
});

test('a seller of the single sign-on has no password, and is signed out once', async () => {
  // With no phone number, the WFM flag stands for a single sign-on, where there is no password to
  // fall back on.
  store.dispatch(setPhoneNumberAction(''));
  store.dispatch(signInWFMAction());
  await start();
  await openChange();
  slowDownStorage();
  for (const code of ['1111', '2222', '3333']) await enter(code);
  expect(persist()).toMatchObject({ isRegistered: false, isWfmAuthenticated: false });
  expect(paths().filter((path) => path === '/connect/endsession')).toHaveLength(1);
});

describe('a new code', () => {
  test.each([
    {
      storage: 'works',
      code: '1470',
      message: 'Код доступа в приложение успешно изменен',
      color: colors.infoMessage,
    },
    { storage: 'fails', code: CODE, message: SOMETHING_WENT_WRONG, color: undefined },
  ])('where the storage $storage', async ({ storage, code, message, color }) => {
    await start();
    await openChange();
    await enter(CODE);
    await enter('1470');
    if (storage === 'fails') {
      // The failure begins after the first entry and before the repeat, as the repeat is what
      // leads to the write. The old code 2580 must then survive.
      jest.spyOn(protectedStorage, 'write').mockRejectedValue(new Error('Full'));
    }
    await enter('1470');
    expect(getCurrentRouteName()).toBe('PersonalAreaScreen');
    expect(await getValue('pin', asItCame)).toBe(code);
    expect(banner()).toMatchObject({ errorMessage: message, errorMessageColor: color });
  });

  test.each([{ isSingleSignOn: false }, { isSingleSignOn: true }])(
    'that is given up ends the session of a single sign-on: $isSingleSignOn',
    async ({ isSingleSignOn }) => {
      // With a phone number the flag is that of the sign-in for work shifts.
      store.dispatch(signInWFMAction());
      if (isSingleSignOn) store.dispatch(setPhoneNumberAction(''));
      await start();
      await openChange();
      await enter(CODE);
      fireEvent.press(screen.getByLabelText('Закрыть'));
      // Checked before `settle`, because the return to the settings must not wait for the
      // sign-out. After it, the stored registration tells whether the seller was signed out.
      expect(getCurrentRouteName()).toBe('PersonalAreaScreen');
      await settle();
      expect(persist().isRegistered).toBe(!isSingleSignOn);
    },
  );
});
