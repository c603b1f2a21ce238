/*
 * Checks, on Android with storage and camera refused, which buttons of the two popups still reach
 * the photo's steps. The steps are mocks, so nothing is picked and only the calls and the popup
 * left in the store count.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { Provider } from 'react-redux';
import type { PopupName } from '@/app/config/popupNames';
import { showPopupAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { phone } from '@/testing/phone';
import { PhotoPopups } from './PhotoPopups';

const steps = { onGalery: jest.fn(), onCamera: jest.fn(), deletePhoto: jest.fn() };

// Android is set because the permission for files is asked for there only. `refused` is a function
// so that storage and camera each get an object of their own.
beforeEach(() => {
  jest.clearAllMocks();
  jest.replaceProperty(Platform, 'OS', 'android');
  const refused = () => ({ state: 'denied', answer: 'denied' }) as const;
  Object.assign(phone('permissions'), { storage: refused(), camera: refused() });
});
afterEach(() => jest.restoreAllMocks());

// Only the last case gets through: `CHANGE_PHOTO` without `asksBeforeChange` goes to the gallery
// without asking, so the refusal never comes into play.
test.each<{ name: PopupName; button: string; asksBeforeChange?: boolean; isChosen?: boolean }>([
  { name: 'CAMERA', button: 'Выбрать из галереи' },
  { name: 'CAMERA', button: 'Сфотографировать' },
  { name: 'CHANGE_PHOTO', button: 'Выбрать из галереи', asksBeforeChange: true },
  { name: 'CHANGE_PHOTO', button: 'Выбрать из галереи', isChosen: true },
])('without permission $name "$button" $asksBeforeChange', async (example) => {
  const { name, button, asksBeforeChange, isChosen = false } = example;
  render(
    <Provider store={store}>
      <PhotoPopups
        asksBeforeChange={asksBeforeChange}
        onPress={jest.fn()}
        photo={{ current: steps }}
      />
    </Provider>,
  );
  act(() => {
    store.dispatch(showPopupAction({ name }));
  });
  await act(async () => fireEvent.press(screen.getByText(button)));
  expect(steps.onGalery).toHaveBeenCalledTimes(isChosen ? 1 : 0);
  expect(steps.onCamera).not.toHaveBeenCalled();
  // The photo's own steps close the popup when there is one.
  expect(store.getState().app.popup === undefined).toBe(!isChosen);
});
