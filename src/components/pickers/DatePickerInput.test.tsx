/*
 * Presses the calendar of a picked and of a typed field, and checks which popup the store holds at
 * that moment.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { hidePopupAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { DatePickerInput } from './DatePickerInput';

// The cases share one store, so a popup left by the first would spoil the second, which expects
// none.
beforeEach(() => act(() => void store.dispatch(hidePopupAction())));

test.each([
  { showPopup: undefined, opened: POPUP_NAMES.DATEPICKER },
  { showPopup: false, opened: undefined },
])('with showPopup $showPopup the calendar opens $opened', ({ showPopup, opened }) => {
  const popupAtPress = jest.fn();
  // Reading the store inside the handler proves that the popup is asked for before the screen is
  // told.
  const onPress = () => popupAtPress(store.getState().app.popup?.name);
  const field = { name: 'Дата', onPress, showPopup };
  render(
    <Provider store={store}>
      <DatePickerInput {...field} />
      <DatePickerInput {...field} date="0101" name="Срок" onDateManualChanged={jest.fn()} />
    </Provider>,
  );
  fireEvent.press(screen.getByLabelText('Дата'));
  fireEvent.press(screen.getByLabelText('Срок, календарь'));
  expect(popupAtPress.mock.calls).toEqual([[opened], [opened]]);
  expect(screen.getByLabelText('Срок').props.value).toBe('01.01.');
});
