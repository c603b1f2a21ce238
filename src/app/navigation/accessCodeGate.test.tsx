/*
 * Checks that the gate around the main stack asks for the access code after a long absence and
 * can't be passed by navigating. The tests run the real store, navigation service and gate in a
 * small stack of empty screens, and drive them through a simulated phone lifecycle and a faked
 * clock. Each test begins with openTabs, which brings the shared store into a known state and ends
 * on the signed-in home. After that they compare the route names of the stack from bottom to top.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { CONFIG_TYPES, type ConfigType } from '@/app/config/environment';
import { UserRole } from '@/app/config/userRole';
import { togglePinReenterAction } from '@/app/store/appSlice';
import {
  requestReAuthAction,
  signInAction,
  switchConfigTypeAction,
} from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import { appLifecycle } from '@/platform/appLifecycle';
import { phone } from '@/testing/phone';
import { AccessCodeGate } from './accessCodeGate';
import { getRootState, navigate, navigationRef, push, reset } from './navigationService';
import { withExitOnBack } from './withExitOnBack';

const Stack = createNativeStackNavigator();
const Screen = () => null;
const CodeScreen = withExitOnBack(Screen);

const routes = () => getRootState()?.routes.map(({ name }) => name);
/**
 * The clock has to move between the two phases: the gate notes the time on leaving and takes the
 * difference on return.
 */
const away = (seconds: number) =>
  act(() => {
    phone('lifecycle').moveTo('background');
    jest.setSystemTime(Date.now() + seconds * 1000);
    phone('lifecycle').moveTo('active');
  });
/**
 * The value must be false, not undefined: the gate removes the sign-in screens only on false, and
 * then sets undefined itself.
 */
const enterCode = () => act(() => store.dispatch(togglePinReenterAction(false)));

/** The main stack as it stands after the access code of the start. */
function openTabs(configType: ConfigType = CONFIG_TYPES.PROD) {
  // The store outlives a single test, so what the one before left in it is undone before
  // rendering.
  store.dispatch(togglePinReenterAction(undefined));
  store.dispatch(switchConfigTypeAction({ role: UserRole.SELLER, type: configType }));
  store.dispatch(requestReAuthAction());
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigationRef}>
        <Stack.Navigator
          layout={({ state, children }) => (
            <AccessCodeGate state={state}>{children}</AccessCodeGate>
          )}
        >
          <Stack.Screen component={CodeScreen} name="LoginWithPin" />
          <Stack.Screen component={Screen} name="MainScreen" />
          <Stack.Screen component={Screen} name="SalesHistory" />
          <Stack.Screen component={Screen} name="SetPassword" />
          <Stack.Screen component={Screen} name="LoginWithPassword" />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  // The first route is LoginWithPin, so the home has to be opened by a reset, as after a real
  // sign-in.
  act(() => {
    store.dispatch(signInAction());
    reset('MainScreen');
  });
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  { configType: CONFIG_TYPES.PROD, limit: 600 },
  { configType: CONFIG_TYPES.TEST, limit: 60 },
])('environment $configType asks for the code after more than $limit seconds', (environment) => {
  openTabs(environment.configType);
  // An absence of exactly the limit is still allowed: 600 seconds in PROD ask for nothing, 601 do.
  away(environment.limit);
  expect(routes()).toEqual(['MainScreen']);
  away(environment.limit + 1);
  expect(routes()).toEqual(['MainScreen', 'LoginWithPin']);
  enterCode();
  expect(routes()).toEqual(['MainScreen']);
});

test('a clock that was set back spares nobody the code', () => {
  openTabs();
  away(-3600);
  expect(routes()).toEqual(['MainScreen', 'LoginWithPin']);
});

test('what comes while the code is due lies under the code screen', () => {
  openTabs();
  away(601);
  act(() => navigate('SalesHistory'));
  expect(routes()?.at(-1)).toBe('LoginWithPin');
  act(() => reset('MainScreen'));
  expect(routes()).toEqual(['MainScreen', 'LoginWithPin']);
  // Both resets fall into one act, and the code screen must still lie once over the later route.
  act(() => {
    reset('SalesHistory');
    reset('MainScreen');
  });
  expect(routes()).toEqual(['MainScreen', 'LoginWithPin']);
  // A forgotten code leads through other sign-in screens, which may be seen.
  act(() => navigate('SetPassword'));
  expect(routes()?.at(-1)).toBe('SetPassword');
});

test('the entered code leads back to what was opened meanwhile, and never to a sign-in screen', () => {
  openTabs();
  away(601);
  act(() => navigate('SalesHistory'));
  enterCode();
  expect(routes()).toEqual(['MainScreen', 'SalesHistory']);
  expect(store.getState().app.pinReenterNeeded).toBeUndefined();

  away(601);
  act(() => {
    // Both routes are sign-in screens, so nothing is left once they are taken out, and the gate
    // has to put the home there itself.
    reset('LoginWithPassword');
    push('SetPassword');
  });
  enterCode();
  expect(routes()).toEqual(['MainScreen']);
});

test('who leaves with the back key is asked again', () => {
  openTabs();
  away(601);
  const timesLeft = phone('lifecycle').timesLeft;
  act(() => {
    expect(phone('lifecycle').pressBack()).toBe(true);
  });
  expect(phone('lifecycle').timesLeft).toBe(timesLeft + 1);
  // Being signed out is what keeps the code due when the home is opened next.
  expect(store.getState().persist.isAuthenticated).toBe(false);
  act(() => reset('MainScreen'));
  expect(routes()).toEqual(['MainScreen', 'LoginWithPin']);
});

test('before the code of the start an absence asks for nothing more', () => {
  openTabs();
  // Without a sign-in the gate's askAgain dispatches nothing, though 1000 seconds exceed the limit
  // of 600.
  act(() => store.dispatch(requestReAuthAction()));
  away(1000);
  expect(appLifecycle.current()).toBe('active');
  expect(store.getState().app.pinReenterNeeded).toBeUndefined();
});
