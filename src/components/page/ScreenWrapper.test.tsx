/*
 * Checks `ScreenWrapper` inside a real native stack and the app's real store: which header buttons
 * appear, what they do, and how the frame treats touches and the keyboard. `open` mounts the
 * frame, after which each test works through `screen`, which follows the latest render. The store
 * is shared by the tests, so whoever reads the popup has to clear it first.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Keyboard, Platform, ScrollView } from 'react-native';
import { Provider } from 'react-redux';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { hidePopupAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { TextStyled } from '../text/TextStyled';
import { ScreenWrapper, type ScreenWrapperProps } from './ScreenWrapper';

const Stack = createNativeStackNavigator();
/**
 * Its text shows that going back really reached the screen below.
 */
const Lower = () => <TextStyled>Lower screen</TextStyled>;

/** Shows the frame on the first screen of a stack, or above another one. */
function open(props: ScreenWrapperProps, isFirst = false) {
  // `slice(1)` leaves only `Frame`, at index 0, with nothing to go back to; `slice(0)` keeps both,
  // with `Frame` on top at index 1.
  const routes = [{ name: 'Lower' }, { name: 'Frame' }].slice(isFirst ? 1 : 0);
  render(
    <Provider store={store}>
      <NavigationContainer initialState={{ index: routes.length - 1, routes }}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen component={Lower} name="Lower" />
          <Stack.Screen name="Frame">
            {() => <ScreenWrapper {...props} testID="Frame" />}
          </Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
}

/**
 * Gives labels in tree order, so expectations list the left button first. `queryAll` is used
 * because no buttons is a valid result, on which `getAll` would throw.
 */
const buttons = () =>
  screen.queryAllByRole('button').map((button) => button.props.accessibilityLabel);

/**
 * Has no button role, so it does not show up in `buttons()`.
 */
const own = <TextStyled>Own</TextStyled>;

// The back button comes by itself only above another screen, `backButton` forces it on the first
// one, and `hideButtons` outweighs both `backButton` and `left`.
test.each<{ props: ScreenWrapperProps; isFirst?: boolean; expected: string[] }>([
  { props: {}, expected: ['Назад', 'Закрыть'] },
  { props: {}, isFirst: true, expected: ['Закрыть'] },
  { props: { backButton: true }, isFirst: true, expected: ['Назад', 'Закрыть'] },
  { props: { isShowRightButton: false }, expected: ['Назад'] },
  { props: { hideBackButton: true }, expected: ['Закрыть'] },
  { props: { hideButtons: true, backButton: true, left: own }, expected: [] },
  { props: { left: own, right: own }, expected: [] },
])('$props, first screen: $isFirst, shows $expected', ({ props, isFirst, expected }) => {
  open(props, isFirst);
  expect(buttons()).toEqual(expected);
});

test('a header without a title is no heading', () => {
  open({ headerTitle: '', mainTitle: 'Данные клиента' });
  // `getByRole` throws on more than one match, so a heading drawn for the empty title would fail
  // here too.
  expect(screen.getByRole('header')).toHaveTextContent('Данные клиента');
});

test('an action counts only for the back button of the frame itself', () => {
  const backButtonAction = jest.fn();
  // Without `backButton` the arrow is the header's own: it leaves the screen and the action is
  // ignored.
  open({ backButtonAction });
  fireEvent.press(screen.getByLabelText('Назад'));
  expect(backButtonAction).not.toHaveBeenCalled();
  expect(screen.getByText('Lower screen')).toBeOnTheScreen();
  expect(screen.queryByTestId('Frame')).toBeNull();

  open({ backButton: true, backButtonAction });
  fireEvent.press(screen.getByLabelText('Назад'));
  // Called with no arguments at all, so the press event must not leak into the action.
  expect(backButtonAction).toHaveBeenCalledWith();
});

const closingPopupName = POPUP_NAMES.CANCEL_VSM;
const rightButtonAction = jest.fn();

// The popup opens only if both its name and its content are given, and `rightButtonAction` goes
// before it: the last row has all three, yet no popup opens.
test.each<{ props: ScreenWrapperProps; opened?: string; presses: number }>([
  { props: { closingPopupName, closingPopup: own }, opened: closingPopupName, presses: 0 },
  { props: { closingPopupName }, presses: 0 },
  { props: { closingPopupName, closingPopup: own, rightButtonAction }, presses: 1 },
])('the close button with $props', ({ props, opened, presses }) => {
  // A popup left in the store by the first row would make the second fail, and the mock would
  // carry its count from row to row.
  store.dispatch(hidePopupAction());
  rightButtonAction.mockClear();
  open(props);
  fireEvent.press(screen.getByLabelText('Закрыть'));
  expect(store.getState().app.popup?.name).toBe(opened);
  expect(rightButtonAction).toHaveBeenCalledTimes(presses);
});

test.each([true, false])('a tap beside the fields, disableTouchable %s', (disableTouchable) => {
  const dismiss = jest.spyOn(Keyboard, 'dismiss');
  // Spying again on the same method returns the existing spy with its old calls, so the count is
  // cleared for the second row.
  dismiss.mockClear();
  open({ disableTouchable });
  // The handler is called directly, and `?.` lets the frame have none when `disableTouchable` is
  // set.
  screen.getByTestId('Frame').props.onStartShouldSetResponder?.();
  expect(dismiss).toHaveBeenCalledTimes(disableTouchable ? 0 : 1);
});

test('nothing above a scroller claims a touch at its start, which would stop it on phones', () => {
  open({ children: <ScrollView testID="Scroller" /> });
  // Collects the answers of each ancestor up to the root, for both the capture and the bubble
  // phase; a view without a handler adds undefined.
  const claims = [];
  for (let view = screen.getByTestId('Scroller').parent; view; view = view.parent) {
    claims.push(
      view.props.onStartShouldSetResponder?.(),
      view.props.onStartShouldSetResponderCapture?.(),
    );
  }
  // Proves that some view does answer; with undefined alone the next check would pass without
  // testing anything.
  expect(claims).toContain(false);
  expect(claims).not.toContain(true);
});

test('on Android a screen that opens under an open keyboard makes room for it', () => {
  // The platform is android only while the frame mounts, and the keyboard's size is given for a
  // single call, as if it were already open.
  const system = jest.replaceProperty(Platform, 'OS', 'android');
  jest
    .spyOn(Keyboard, 'metrics')
    .mockReturnValueOnce({ screenX: 0, screenY: 544, width: 390, height: 300 });
  open({});
  system.restore();
  const room = screen.getByTestId('AboveKeyboard');
  // No real layout happens in a test, so the size is sent by hand. The room ends at 844 and the
  // keyboard starts at 544, which leaves 300 to be padded.
  fireEvent(room, 'layout', { nativeEvent: { layout: { y: 0, height: 844 } } });
  expect(room).toHaveStyle({ paddingBottom: 300 });
});
