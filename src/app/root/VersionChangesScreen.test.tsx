/*
 * Drives the pager of what is new through a real navigator and store, with the navigation service
 * spied on so that no reset or navigate takes place. The slides are built by hand, then opened as
 * route params, pressed and swiped through fired events. What is checked is the outcome: the
 * navigation calls, the onClose callback, and the analytics reports gathered by the phone double.
 * The mocks and the report list are shared by both tests and emptied before each.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Dimensions } from 'react-native';
import { Provider } from 'react-redux';
import * as navigation from '@/app/navigation/navigationService';
import { store } from '@/app/store/store';
import { phone } from '@/testing/phone';
import { VersionChangesScreen } from './VersionChangesScreen';

const Stack = createNativeStackNavigator();
const reset = jest.spyOn(navigation, 'reset').mockImplementation();
/**
 * A slide's path goes through byName, while closing goes through the plain reset, so each has its
 * own spy.
 */
const resetByName = jest.spyOn(navigation.byName, 'reset').mockImplementation();
const navigateByName = jest.spyOn(navigation.byName, 'navigate').mockImplementation();

const slide = (outputOrder: number, path?: string) => ({
  outputOrder,
  path,
  notificationTitle: `Новинка ${outputOrder}`,
  notificationText: 'Текст',
  buttonTitle: `Кнопка ${outputOrder}`,
});

async function openPager(versionChanges: unknown) {
  const onClose = jest.fn();
  // biome-ignore lint/correctness/noComponentHookFactories: one pager a test
  const Pager = () => <VersionChangesScreen route={{ params: { versionChanges, onClose } }} />;
  render(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen component={Pager} name="VersionChanges" />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  // Lets the promise of the request headers settle inside act, so that its state update doesn't
  // land in the middle of a test.
  await act(async () => undefined);
  return onClose;
}

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
/**
 * Page 1 at a width of 750 gives an offset of 750, which the screen divides by the same width to
 * get 1 again.
 */
const swipeTo = (page: number) =>
  fireEvent(screen.getByTestId('VersionChangesPager'), 'momentumScrollEnd', {
    nativeEvent: { contentOffset: { x: page * Dimensions.get('window').width } },
  });
const reported = () =>
  phone('analytics').reports.flatMap(({ values }) => {
    const [, parameters] = values as [string, { level1?: string; level2?: string }?];
    return parameters?.level1 === 'Whats_new' ? [parameters.level2] : [];
  });

beforeEach(() => {
  jest.clearAllMocks();
  // Clearing the mocks doesn't touch this plain array, so it is emptied in place.
  phone('analytics').reports.length = 0;
});

test('the slides stand in their order; the last button closes', async () => {
  const onClose = await openPager([slide(2), slide(1)]);
  expect(screen.getAllByText(/Новинка/).map(({ children }) => children[0])).toEqual([
    'Новинка 1',
    'Новинка 2',
  ]);
  press('Кнопка 1');
  expect(onClose).not.toHaveBeenCalled();
  swipeTo(1);
  // The pager now stands on page 1, so page 0 is lower and counts as swipe_left.
  swipeTo(0);
  press('Кнопка 2');
  expect(onClose).toHaveBeenCalled();
  expect(reset).toHaveBeenCalledWith('MainScreen');
  // Reaching a slide by the button is no swipe.
  expect(reported()).toEqual(['action_button_next_tap', 'swipe_left', 'action_button_finish_tap']);
});

test('a path leads on from the last slide, and a broken one leaves the pager open', async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  const onClose = await openPager([
    slide(1, JSON.stringify({ url: 'MainScreen/News', params: { tag: 'eSIM' } })),
  ]);
  press('Кнопка 1');
  expect(resetByName).toHaveBeenCalledWith('MainScreen');
  // The routes after the first are opened from timers, so News is asked for only once these have
  // run.
  act(() => jest.runOnlyPendingTimers());
  expect(navigateByName.mock.calls).toEqual([['News', { tag: 'eSIM' }]]);
  expect(onClose).not.toHaveBeenCalled();
  screen.unmount();

  resetByName.mockClear();
  // A lone brace is no JSON, so the path is given up before any reset.
  await openPager([slide(1, '{')]);
  press('Кнопка 1');
  expect(resetByName).not.toHaveBeenCalled();
  jest.useRealTimers();
});
