/*
 * Checks when the offer to cancel appears on the loader and what pressing it does, with the app's
 * own store and navigation container around it. Fake timers replace the waiting. Both tests use
 * one store, so what the first dispatches is still there in the second.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { navigationRef } from '@/app/navigation/navigationService';
import {
  saveControllerAction,
  showVsmHintAction,
  toggleAppLoadingAction,
} from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { FullScreenLoader } from '@/components/progress/FullScreenLoader';
import { VSMCheckAddressHint } from './VSMCheckAddressHint';

const Stack = createNativeStackNavigator();

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * Mounts a navigator whose single screen bears the given name, so that this is the current route
 * when loading starts.
 */
function loadOn(routeName: string) {
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigationRef}>
        <Stack.Navigator>
          <Stack.Screen name={routeName}>{() => null}</Stack.Screen>
        </Stack.Navigator>
        <FullScreenLoader addressCheckHint={<VSMCheckAddressHint />} />
      </NavigationContainer>
    </Provider>,
  );
  act(() => {
    store.dispatch(showVsmHintAction(true));
    store.dispatch(toggleAppLoadingAction(true));
  });
}

/**
 * `act` lets the state change made by a timer reach the screen before the next check.
 */
const later = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

test('a long address check can be cancelled after ten seconds', () => {
  const controller = new AbortController();
  store.dispatch(saveControllerAction(controller));
  loadOn('VsmClientAddress');
  // One millisecond short of the hint's wait of 10 000; the next step of 1 completes it.
  later(9999);
  expect(screen.queryByText('Отменить проверку')).toBeNull();
  later(1);
  fireEvent.press(screen.getByText('Отменить проверку'));
  expect(controller.signal.aborted).toBe(true);
  expect(store.getState().app).toMatchObject({ isLoading: false, controller: undefined });
});

test('no other screen offers that', () => {
  loadOn('VsmConfirmation');
  later(20_000);
  // The loader has to be there, or the absent button would prove nothing.
  expect(screen.getByLabelText('Загрузка')).toBeOnTheScreen();
  expect(screen.queryByText('Отменить проверку')).toBeNull();
});
