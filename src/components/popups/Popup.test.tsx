/*
 * Tests popups from the outside: a request is dispatched to the real store, and the tests look at
 * what is rendered, what the store holds and whom a tap informs. The store has two layers, the
 * main popup and the secondary one. Closing takes time, so the clock is a fake one that later
 * moves forward, and much of what is checked is the order of events between a tap and the end of
 * the slide.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Keyboard } from 'react-native';
import { Provider } from 'react-redux';
import { POPUP_NAMES, POPUP_TYPES } from '@/app/config/popupNames';
import {
  hidePopupAction,
  hideSecondaryPopupAction,
  type PopupRequest,
  showPopupAction,
  showSecondaryPopupAction,
} from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { TextStyled } from '../text/TextStyled';
import { Popup } from './Popup';
import { PopupFullScreen } from './PopupFullScreen';

const { SUPPORT, LOGOUT, CAMERA } = POPUP_NAMES;
const { FULLSCREEN } = POPUP_TYPES;

// The store is shared by the tests in this file, so both layers are emptied before each one; a
// popup left open would otherwise show in the next.
beforeEach(() => {
  jest.useFakeTimers();
  store.dispatch(hidePopupAction());
  store.dispatch(hideSecondaryPopupAction());
});
afterEach(() => jest.useRealTimers());

const show = (request: PopupRequest) => act(() => store.dispatch(showPopupAction(request)));
const showSecondary = (request: PopupRequest) =>
  act(() => store.dispatch(showSecondaryPopupAction(request)));
const hide = () => act(() => store.dispatch(hidePopupAction()));
/**
 * Inside act, so that state set by a timer is rendered before the next expectation.
 */
const later = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

/**
 * Popup and PopupFullScreen both listen to SUPPORT here, which lets the tests see which of them
 * answers a request.
 */
function mount(onCancel?: () => void) {
  render(
    <Provider store={store}>
      <Popup name={SUPPORT} onCancel={onCancel} testID="Support">
        <TextStyled>Sheet</TextStyled>
      </Popup>
      <Popup name={LOGOUT}>
        <TextStyled>Other sheet</TextStyled>
      </Popup>
      <PopupFullScreen name={SUPPORT}>
        <TextStyled>Card</TextStyled>
      </PopupFullScreen>
    </Provider>,
  );
  // Sheets slide as soon as their height is known.
  later(0);
}

const button = { text: 'Понятно', onPress: jest.fn() };
const buttons = { primaryButton: button, secondaryButton: button };

/**
 * Hidden elements count too: this tells whether a body is in the tree, not whether it can be seen.
 * The order is that of this list, not of the layers.
 */
const shown = () =>
  ['Sheet', 'Other sheet', 'Card'].filter((text) =>
    screen.queryByText(text, { includeHiddenElements: true }),
  );
/**
 * No layout happens in tests, so the sheet is told its height of 200 by hand.
 */
const layOut = () =>
  fireEvent(screen.getByTestId(/^Support\.Sheet/), 'layout', {
    nativeEvent: { layout: { x: 0, y: 0, width: 390, height: 200 } },
  });
const tapBackdrop = () => fireEvent.press(screen.getByTestId(/^Support\.Backdrop/));

// Only the main layer brings up the full-screen card; the same type in the secondary layer shows
// the sheet alone. CAMERA belongs to no mounted popup, so nothing appears.
test.each([
  { main: { name: SUPPORT }, expected: ['Sheet'] },
  { secondary: { name: SUPPORT }, expected: ['Sheet'] },
  { main: { name: LOGOUT }, secondary: { name: SUPPORT }, expected: ['Sheet', 'Other sheet'] },
  { main: { name: SUPPORT, type: FULLSCREEN }, expected: ['Sheet', 'Card'] },
  { secondary: { name: SUPPORT, type: FULLSCREEN }, expected: ['Sheet'] },
  { main: { name: CAMERA }, expected: [] },
])('$main and $secondary in the store show $expected', ({ main, secondary, expected }) => {
  mount();
  if (main) show(main);
  if (secondary) showSecondary(secondary);
  expect(shown()).toEqual(expected);
});

test.each([
  { props: { title: 'Поддержка', children: <TextStyled>Body</TextStyled> }, expected: 'Поддержка' },
  { props: { twoButtonsMode: { ...buttons, mainText: 'Прекратить?' } }, expected: 'Прекратить?' },
  { props: { oneButtonMode: { button } }, expected: 'Сначала заполни город' },
])('a screen reader hears that the dialog "$expected" has opened', ({ props, expected }) => {
  render(
    <Provider store={store}>
      <Popup name={CAMERA} {...props} />
    </Provider>,
  );
  // The text is sent in all three cases, so the first two also prove that a title or a main text
  // goes before it.
  show({ name: CAMERA, popupText: 'Сначала заполни город' });
  const dialog = screen.getByLabelText(expected);
  expect(dialog).toHaveProp('role', 'dialog');
  // On iOS this alone keeps the reader from the screen beneath.
  expect(dialog).toHaveProp('accessibilityViewIsModal', true);
});

test('the keyboard goes when a popup opens or closes, not when its sheet is merely there', () => {
  const dismiss = jest.spyOn(Keyboard, 'dismiss');
  mount();
  expect(dismiss).not.toHaveBeenCalled();
  // No mounted popup bears this name, yet the keyboard must go.
  show({ name: CAMERA });
  expect(dismiss).toHaveBeenCalled();
  dismiss.mockClear();
  hide();
  expect(dismiss).toHaveBeenCalled();
});

test('the body stays while it slides out, and is gone afterwards', () => {
  mount();
  show({ name: SUPPORT });
  layOut();
  later(500);
  hide();
  // 300 ms after hiding the body must still be there, and 500 ms after it must be gone.
  later(300);
  expect(shown()).toEqual(['Sheet']);
  later(200);
  expect(shown()).toEqual([]);
});

test('a name that is opened again while its sheet slides out stays shown', () => {
  mount();
  show({ name: SUPPORT });
  layOut();
  later(500);
  hide();
  later(200);
  show({ name: SUPPORT });
  // Well past the 500 ms after which the first hiding would have removed the body.
  later(1000);
  expect(shown()).toEqual(['Sheet']);
});

test('closing by the backdrop tells the caller at once and empties the layer later', () => {
  const onCancel = jest.fn();
  mount(onCancel);
  show({ name: LOGOUT });
  showSecondary({ name: SUPPORT });
  layOut();
  tapBackdrop();
  // The second tap falls into the slide and must not inform the caller again.
  tapBackdrop();
  expect(onCancel).toHaveBeenCalledTimes(1);
  expect(store.getState().app.secondaryPopup).toBeDefined();
  later(400);
  expect(store.getState().app.secondaryPopup).toBeUndefined();
  // Only the layer that showed the sheet is emptied; the main popup stays.
  expect(store.getState().app.popup?.name).toBe(LOGOUT);
});

// The caller opens the next popup from within onCancel, while the old one is still closing. The
// delayed emptying must spare this newer request, even when it has the same name.
test.each([SUPPORT, LOGOUT])('a popup opened while another closes stays open: %s', (next) => {
  mount(() => store.dispatch(showPopupAction({ name: next })));
  show({ name: SUPPORT });
  tapBackdrop();
  later(1000);
  expect(store.getState().app.popup?.name).toBe(next);
  expect(shown()).toEqual([next === SUPPORT ? 'Sheet' : 'Other sheet']);
});

test('the layer is emptied also when the screen is left meanwhile', () => {
  mount();
  show({ name: SUPPORT });
  tapBackdrop();
  // The unmounting comes before the delayed emptying, which must still reach the store, or the
  // popup would be open again on return.
  screen.unmount();
  later(400);
  expect(store.getState().app.popup).toBeUndefined();
});

test('one button takes its text from whoever opens the popup', () => {
  const onPress = jest.fn();
  render(
    <Provider store={store}>
      <Popup name={CAMERA} oneButtonMode={{ mainText: '', button: { text: 'Понятно', onPress } }} />
    </Provider>,
  );
  show({ name: CAMERA, popupText: 'Сначала заполни город' });
  expect(screen.getByText('Сначала заполни город')).toBeOnTheScreen();
  fireEvent.press(screen.getByText('Понятно'));
  fireEvent.press(screen.getByText('Понятно'));
  // Unlike the backdrop, the button passes on each press, and the popup stays until the caller
  // closes it.
  expect(onPress).toHaveBeenCalledTimes(2);
});
