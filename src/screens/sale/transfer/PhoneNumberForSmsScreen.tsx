/*
 * Asks for an optional second number for messages about the transfer and then moves on to the
 * client's document. A submit checks the number, saves it in the transfer record and either opens
 * a popup with the choice between scanning and typing, or goes straight to typing where
 * recognition is not possible. Both ways end in goOn and differ in the flag that starts the
 * scanner.
 */
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { trackEvent } from '@/app/analytics/analytics';
import { POPUP_NAMES } from '@/app/config/popupNames';
import {
  hideErrorMessageAction,
  showErrorMessageAction,
  showPopupAction,
} from '@/app/store/appSlice';
import { useAppDispatch, useAppSelector } from '@/app/store/store';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { validatePhoneNumber } from '@/components/fields/validatePhoneNumber';
import { FormPage } from '@/components/page/FormPage';
import { afterClosing } from '@/components/popups/afterClosing';
import { Popup } from '@/components/popups/Popup';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { formatToPhoneNumber, PHONE_DIGITS, unbroken } from '@/components/text/textFormatters';
import { ScanDocumentHintPopup } from '../popups/ScanDocumentHintPopup';
import { canRecognise } from '../shared/recognition';
import { SaleFrame } from '../shared/SaleFrame';
import { useSaleStep } from '../useSaleStep';
import { PhoneField } from './PhoneField';
import { useMnpInfo } from './useMnpInfo';

const ID = 'PhoneNumberForSmsScreen.PhoneNumberForSmsComponent';

const track = (event: string) => trackEvent('Sell_SIM', 'Client_mnp_contact_number', event);

/** Lets the client name one more number that hears of the transfer, and leads to the document. */
export function PhoneNumberForSmsScreen() {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const { goOn } = useSaleStep('contact');
  const { portingNumber = '', newPhoneNumber = '', addMnpInfo } = useMnpInfo();
  const canScan = useAppSelector(canRecognise);
  // Kept on the screen while it is typed; the transfer record gets it from submit, after the
  // checks.
  const [phoneForNotify, setPhoneForNotify] = useState('');
  const [isPhoneNumberError, setPhoneNumberError] = useState(false);

  const onNumberInputChange = (digits: string) => {
    setPhoneForNotify(digits);
    // Reported whenever the number becomes complete, so taking off a digit and typing it again
    // reports it twice.
    if (digits.length === PHONE_DIGITS) track('insert_number');
  };

  const scanDocument = () => {
    goOn({ documentTypeId: 0, isStartScannerImmideately: true });
    track('scan_docs_start');
  };

  // Reached from the popup, and directly from submit when there is nothing to scan with.
  const typeDocument = () => {
    goOn({ documentTypeId: 0 });
    track('scan_docs_manually');
  };

  // The order matters: both checks return before anything is saved, so a refused number leaves the
  // record as it was. An empty field skips them, since the number is optional.
  const submit = () => {
    if (phoneForNotify) {
      // The new number is stored with one leading digit more than the field holds, so that digit
      // is cut off first: "79000000000" is compared as "9000000000". A missing number becomes an
      // empty string, which can't equal the filled field.
      if ([portingNumber, newPhoneNumber.slice(1)].includes(phoneForNotify)) {
        return dispatch(showErrorMessageAction('Нельзя отправить SMS на этот номер'));
      }
      if (!validatePhoneNumber(phoneForNotify)) return setPhoneNumberError(true);
    }
    // Typing does not take the error mark away; a submit that passes the checks does. The message
    // of an earlier refusal goes with it.
    setPhoneNumberError(false);
    dispatch(hideErrorMessageAction());
    // An emptied field takes away the number that was saved before.
    addMnpInfo({ phoneForNotify: phoneForNotify || undefined });
    Keyboard.dismiss();
    // With the popup the step is not left yet: goOn runs once a button in it has been pressed and
    // the popup has closed.
    if (canScan) dispatch(showPopupAction({ name: POPUP_NAMES.SCAN_DOCUMENT }));
    else typeDocument();
    // Tracked just for an empty field; a typed number has been reported by insert_number.
    if (!phoneForNotify) track('next_button_tap');
  };

  return (
    <SaleFrame
      headerTitle="Контактный номер"
      mainTitle="На какой номер отправить SMS о статусе переноса?"
      step="contact"
      testID={ID}
    >
      <FormPage
        foot={<ButtonOneTap onPress={submit} testID={testId(ID, 'ButtonOneTap')} title="Далее" />}
      >
        <TextStyled>
          {`SMS о ходе переноса поступит на номер ${unbroken(formatToPhoneNumber(portingNumber))}. Хочет ли клиент указать дополнительный номер для информирования?`}
        </TextStyled>
        <PhoneField
          fieldTitle="Дополнительный номер"
          isError={isPhoneNumberError}
          onChangeText={onNumberInputChange}
          testID={testId(ID, 'Number')}
          value={phoneForNotify}
        />
      </FormPage>
      {/* The document step has a popup of the same name. */}
      {isFocused && (
        <Popup accessibilityLabel="Документ клиента" name={POPUP_NAMES.SCAN_DOCUMENT}>
          <ScanDocumentHintPopup
            isMnp
            onManualInputButtonPress={afterClosing(typeDocument)}
            onStartScanButtonPress={afterClosing(scanDocument)}
            testID={testId(ID, 'ScanDocumentHintPopup')}
          />
        </Popup>
      )}
    </SaleFrame>
  );
}
