/*
 * Owns the state of the address form and carries out what the form asks for. The address lives in
 * three places: local fields for the form, the persisted store for region and city, and the shared
 * order, which takes the complete address when a check begins. A check that brings tariffs pushes
 * the tariff step and passes them along.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { useQuestionBeforeBack } from '@/app/navigation/useQuestionBeforeBack';
import { showErrorMessageAction, showPopupAction } from '@/app/store/appSlice';
import { clearVsmAddressAction, saveVsmAddressAction } from '@/app/store/persistSlice';
import { store, useAppDispatch } from '@/app/store/store';
import { underLoader } from '@/app/store/underLoader';
import { trackVsm, VsmAnalyticsSteps } from '../frame/steps';
import { initVsmContext } from '../model/order';
import { type PickerRoute, useVsmNavigation } from '../routes';
import { useVsmContext } from '../VsmContext';
import {
  type AddressChoice,
  type AddressLevel,
  addressOf,
  emptyFields,
  startingFields,
  withChoice,
} from './addressFields';
import { ClientAddressVsmScreenComponent } from './ClientAddressVsmScreenComponent';
import { checkAddress } from './checkAddress';

const STEP = VsmAnalyticsSteps.Step1;

/**
 * A record over `AddressLevel`, so a level without a route does not compile.
 */
const PICKERS: Record<AddressLevel, PickerRoute> = {
  region: 'VsmRegion',
  city: 'VsmCity',
  street: 'VsmStreet',
  house: 'VsmHouse',
};

/** The address at which the client wants to be connected. */
export function VsmClientAddressScreen() {
  const dispatch = useAppDispatch();
  const navigation = useVsmNavigation();
  const { setVsmData } = useVsmContext();
  // Read once, at mount and without a subscription, so the saves made below do not reset the form.
  const [addressFields, setAddressFields] = useState(() =>
    startingFields(store.getState().persist.savedVSMaddress),
  );
  // Nothing lies beneath this step: the back key would leave the app.
  useQuestionBeforeBack(POPUP_NAMES.CANCEL_VSM);

  // A picker keeps the callback it was opened with and may call it twice, first to empty the level
  // and then to choose. The functional update makes the second call build on the first.
  const onSelected = (choice: AddressChoice) => {
    setAddressFields((fields) => withChoice(fields, choice));
    // The clearing goes first, or it would take the region just saved with it. An emptied region
    // comes through here too, because `emptyChoice` gives an object, which is truthy.
    if (choice.region) {
      dispatch(clearVsmAddressAction());
      dispatch(saveVsmAddressAction({ vsmRegion: choice.region }));
    }
    if (choice.city) dispatch(saveVsmAddressAction({ vsmCity: choice.city }));
  };

  const checkVsmAddressPressed = () => {
    Keyboard.dismiss();
    trackVsm(STEP, 'continue_tap');
    // Undefined while a level or the flat is missing, so no request is sent for a partial address.
    const installationAddress = addressOf(addressFields);
    if (!installationAddress) {
      dispatch(showErrorMessageAction('Введи адрес полностью'));
      return;
    }
    underLoader(async () => {
      // Written before the answer comes, so the order holds the address when the tariff step
      // opens; it stays there even if the check gives nothing.
      setVsmData((order) => ({ ...order, installationAddress }));
      // Undefined after a failed or cancelled check, and the seller then stays on this step.
      const tariffs = await checkAddress(installationAddress);
      // Unlike a navigation, this leaves an access code that has come up in front.
      if (tariffs) navigation.push('ChooseTariff', { tariffs });
    });
  };

  // All three copies go together: a stored region and city left behind would fill the form again
  // the next time this screen mounts.
  const clearAddress = () => {
    trackVsm(STEP, 'clear_address_tap');
    setAddressFields(emptyFields);
    setVsmData((order) => ({ ...order, installationAddress: initVsmContext.installationAddress }));
    dispatch(clearVsmAddressAction());
  };

  return (
    <ClientAddressVsmScreenComponent
      addressFields={addressFields}
      onChangeFlat={(flat) => setAddressFields((fields) => ({ ...fields, ...flat }))}
      onCheck={checkVsmAddressPressed}
      onClear={clearAddress}
      onOpenLevel={(level) =>
        navigation.navigate(PICKERS[level], { level, chosen: addressFields, onSelected })
      }
      onPressLock={(popupText) => {
        trackVsm(STEP, 'lock_tap');
        dispatch(showPopupAction({ name: POPUP_NAMES.BLOCKED_ADDRESS_FIELD_PRESSED, popupText }));
      }}
    />
  );
}
