/*
 * Collects the client's number, validates it on the phone and then has the back end check it
 * against the new number of the sale. A good answer writes it into the record and opens the next
 * step; a failure opens the error screen with the back end's text. Any edit of the field drops the
 * check under way, so a verdict is acted on only while the number it was given for is still shown.
 */
import { useState } from 'react';
import { Image, Keyboard, Pressable, StyleSheet } from 'react-native';
import { apiCatalogue } from '@/api/apiCatalogue';
import { useLatestOnly } from '@/api/latestOnly';
import { answerOf } from '@/api/requestParts';
import { trackEvent } from '@/app/analytics/analytics';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { useSellerNavigation } from '@/app/navigation/sellerRoutes';
import { hideErrorMessageAction, showPopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { validatePhoneNumber } from '@/components/fields/validatePhoneNumber';
import { FormPage } from '@/components/page/FormPage';
import { icons } from '@/components/pictures/icons';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { PHONE_DIGITS } from '@/components/text/textFormatters';
import { useSale } from '../model/sellSimClientDataContext';
import { SaleFrame } from '../shared/SaleFrame';
import { useSaleStep } from '../useSaleStep';
import { MNPInfoPopup } from './MNPInfoPopup';
import { PhoneField } from './PhoneField';
import { useMnpInfo } from './useMnpInfo';

const ID = 'TransferredNumberScreen.TransferredNumberComponent';

const track = (event: string, text?: string) =>
  trackEvent('Sell_SIM', 'Client_mnp_number', event, text);

/** Takes the number that the client brings along, and has the back end check it. */
export function TransferredNumberScreen() {
  const dispatch = useAppDispatch();
  const navigation = useSellerNavigation();
  const sale = useSale();
  const { goOn } = useSaleStep('number');
  const { addMnpInfo } = useMnpInfo();
  const checks = useLatestOnly();
  // Stays local until the check succeeds; the record never holds a number from this screen that
  // was merely typed.
  const [portingNumber, setPortingNumber] = useState('');
  const [isPhoneNumberError, setPhoneNumberError] = useState(false);
  const [isChecking, setChecking] = useState(false);

  const onNumberInputChange = (digits: string) => {
    // No loader keeps the field from changing while its number is being checked.
    checks.drop();
    // A dropped check returns early in submit without stopping the loader, so it has to be stopped
    // here.
    setChecking(false);
    setPortingNumber(digits);
    // The error mark stays while digits are still being filled in and goes once the count is
    // complete. Whether the number is valid is decided on the next press.
    if (digits.length === PHONE_DIGITS) setPhoneNumberError(false);
  };

  // The record comes first, for the time step reads portingNumber from it to ask for a slot. The
  // number is the one of the render in which the button was pressed; since each edit drops the
  // check, it still equals the field's.
  const accept = () => {
    addMnpInfo({ portingNumber });
    goOn();
  };

  const refuse = (failure: unknown) => {
    const { warnings, resultInfo } = answerOf(failure);
    // An empty first warning gives way to resultInfo as well. With neither, the error screen still
    // opens, with an empty text.
    const text = warnings?.[0] || resultInfo || '';
    navigation.navigate('MnpErrorScreen', { text });
    track('number_error', text);
  };

  const submit = async () => {
    const isValid = validatePhoneNumber(portingNumber);
    track('next_button_tap');
    if (!isValid) return setPhoneNumberError(true);
    // Begun only after validation, so a press on an invalid number sends nothing and starts no
    // loader.
    const isLatest = checks.begin();
    const newNumber = sale.sellSimClientData().infoData?.[0]?.phoneNumber ?? '';
    // What was said of the last number must not pass for word on this one.
    dispatch(hideErrorMessageAction());
    Keyboard.dismiss();
    setChecking(true);
    // The answer is turned into a step to run, not run at once, so that one test below guards
    // success and failure alike. A resultType other than "OK" gives no step, and then only the
    // loader stops.
    const nextStep = await apiCatalogue.simcard.checkMNP(newNumber, portingNumber).then(
      ({ resultType }) => (resultType === 'OK' ? accept : undefined),
      (failure) => () => refuse(failure),
    );
    // An outdated check must leave the loader alone, as it may belong to a newer one. Once the
    // sale is over nothing may be recorded or opened; refuse navigates by itself, without the test
    // that goOn makes.
    if (!isLatest() || !sale.isRunning()) return;
    setChecking(false);
    nextStep?.();
  };

  const showRequirements = () => {
    dispatch(showPopupAction({ name: POPUP_NAMES.MNP_NUMBER_INFO }));
    track('number_requirements_tap');
  };

  return (
    <SaleFrame
      headerTitle="SIM-карта клиента"
      mainTitle="Какой номер перенести в Kumra?"
      step="number"
      testID={ID}
    >
      <FormPage
        foot={
          <ButtonOneTap
            isLoading={isChecking}
            onPress={submit}
            testID={testId(ID, 'ButtonOneTap')}
            title="Далее"
          />
        }
      >
        <Pressable
          accessibilityRole="button"
          onPress={showRequirements}
          style={styles.requirements}
          testID={testId(ID, 'Requirements')}
        >
          <Image source={icons.InfoIcon} />
          <TextStyled style={styles.requirementsText} title>
            Требования к номеру
          </TextStyled>
        </Pressable>
        <PhoneField
          fieldTitle="Номер клиента"
          isError={isPhoneNumberError}
          onChangeText={onNumberInputChange}
          testID={testId(ID, 'Number')}
          value={portingNumber}
        />
      </FormPage>
      <MNPInfoPopup testID={testId(ID, 'MNPInfoPopup')} />
    </SaleFrame>
  );
}

const styles = StyleSheet.create({
  requirements: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 },
  requirementsText: { fontSize: 15 },
});
