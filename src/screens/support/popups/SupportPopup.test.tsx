/*
 * Shows SupportPopup as a dealer sees it and checks the wording, the rows and the addresses that
 * both calls open.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { showPopupAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { openScreen } from '@/testing/openScreen';
import { phone } from '@/testing/phone';
import { SupportPopup } from './SupportPopup';

test('the help desk is called by the number for the caller, with its extension', () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  store.dispatch(showPopupAction({ name: POPUP_NAMES.SUPPORT }));
  openScreen(() => <SupportPopup isDealer screenName="Dealer_Authorization_Screen" />);
  expect(screen.getByText(/Обратитесь в службу/)).toBeOnTheScreen();
  // No `becomeSeller` is given, so its row must be missing.
  expect(screen.queryByText(/Ищешь работу/)).toBeNull();
  fireEvent.press(screen.getByText('Позвонить на номер 0000, доб. 0'));
  fireEvent.press(screen.getByText('Для абонентов других операторов РФ'));
  // The popup passes 'number, extension' with a blank after the comma; the opened address has
  // none.
  expect(phone('otherApps').opened).toEqual(['tel:0000,0', 'tel:+70000000000,0']);
});
