/*
 * Opens the popup twice through the real store, first with a refusal that has a description and
 * then with a timeout, to see which texts and buttons each one gets.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { TIMEOUT_ERROR } from '@/api/requestParts';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { showPopupAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { openScreen } from '@/testing/openScreen';
import { VsmAddressErrorPopup } from './VsmAddressErrorPopup';

const report = (vsmAddressError: unknown) =>
  act(() => {
    const name = POPUP_NAMES.VSM_ACTIVATION_IS_NOT_AVAILABLE;
    store.dispatch(showPopupAction({ name, vsmAddressError }));
  });

test('only a refusal that describes itself offers to check again', () => {
  const retryCheck = jest.fn();
  openScreen(() => <VsmAddressErrorPopup retryCheck={retryCheck} />);

  report({ resultTitle: 'Нет сети', resultBody: { address: 'Арбат, 1', description: 'Далеко' } });
  for (const words of ['Нет сети', 'Арбат, 1', 'Далеко']) screen.getByText(words);
  fireEvent.press(screen.getByText('Проверить'));
  expect(retryCheck).toHaveBeenCalledTimes(1);
  // Pressing the button must only call `retryCheck`; the popup stays in the store.
  expect(store.getState().app.popup).toBeDefined();

  // The second failure replaces the first in the open popup, so the retry button has to disappear.
  report(TIMEOUT_ERROR);
  screen.getByText('Что-то пошло не так');
  screen.getByText(/^Услуга временно недоступна/);
  expect(screen.queryByText('Проверить')).toBeNull();
});
