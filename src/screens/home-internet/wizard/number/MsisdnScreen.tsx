/*
 * Connects the number step to the order: number and name live in the order's state, the results
 * come from useSubscriberChecks, and only the two ticks are local. Opening the step fills the
 * order from the route's parameters, an edit voids the results, and a new check brings them back.
 * Going on saves the draft and picks the next step from those results.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { checkPermission, SellerPermissions, useTokenData } from '@/api/tokenClaims';
import { usePelorinContext, usePelorinState } from '../../store/PelorinContext';
import type { MainFormChange } from '../../store/rules/mainForm';
import { MOBILE_PHONE } from '../contacts/contactData';
import { useOnOpening } from '../frame/useOnOpening';
import { saveDraft } from '../order';
import { useWizardNavigation, useWizardParams } from '../routes';
import { MsisdnScreenComponent } from './MsisdnScreenComponent';
import { CheckStatus, needsPassport, prepareMsisdn, stepAfterPassport } from './subscriberChecks';
import { useSubscriberChecks } from './useSubscriberChecks';

const UNTICKED = { isSimNeeded: false, isMnp: false };

/** The client's number: what is known about it decides which steps follow. */
export function MsisdnScreen() {
  const navigation = useWizardNavigation();
  const { phoneNumbers = [], nickname = '', tariffs = [] } = useWizardParams<'PelorinMsisdn'>();
  const order = usePelorinContext();
  const { permissions } = useTokenData();
  // The order keeps the number with a leading 7 and the field works without it: '71234567890'
  // becomes '1234567890'. Each write back to the order must therefore add the 7 again.
  const msisdn = usePelorinState(({ orderState }) => orderState.Msisdn?.slice(1) ?? '');
  const name = usePelorinState(({ orderState }) => orderState.NickName ?? '');
  const [{ isSimNeeded, isMnp }, setTicks] = useState(UNTICKED);
  // What remains in check is spread into the component's props, so the names that the hook returns
  // must match them.
  const { checkMsisdn, voidChecks, ...check } = useSubscriberChecks();
  const { checks } = check;

  useOnOpening(() => {
    // Who went back to the address finds the client still here.
    if (order.getState().orderState.Msisdn) return;
    const Msisdn = `7${prepareMsisdn(phoneNumbers[0] ?? '')}`;
    order.changeMainFormState({ Msisdn, NickName: nickname });
  });

  // Results hold only for the number and name they were made with, so they are voided before
  // either changes. The number's handler skips digits equal to the present ones, so a field that
  // merely repeats its value does not end a check.
  const changeClient = (change: MainFormChange) => {
    voidChecks();
    order.changeMainFormState(change);
  };

  // The contact is put into the order before saveDraft so that the draft can include it. Nothing
  // waits for the saving, and navigation follows at once.
  const goOn = () => {
    const own = { ContactTypeId: MOBILE_PHONE, ContactData: `7${msisdn}`, ContactOwner: name };
    order.changeMainFormState({ Contacts: [own] });
    saveDraft(order);
    const { isTariffOk } = checks;
    if (needsPassport(checks)) navigation.navigate('PelorinPassport', { isTariffOk });
    else navigation.navigate(stepAfterPassport(isTariffOk));
  };

  return (
    <MsisdnScreenComponent
      {...check}
      isCheckboxesVisible={
        check.isCheckOk &&
        checks.isKmrCustomer === CheckStatus.Fail &&
        !checkPermission(permissions, SellerPermissions.KUMRA_EMPLOYEE)
      }
      isCheckDisabled={msisdn.length !== 10 || name === ''}
      isMnp={isMnp}
      isMsisdnSliderVisible={phoneNumbers.length > 1}
      isSimButtonVisible={Object.values(checks).some(
        (status) => status === CheckStatus.Fail || status === CheckStatus.Error,
      )}
      isSimNeeded={isSimNeeded}
      msisdnValue={msisdn}
      nicknameValue={name}
      onCheckPress={() => {
        Keyboard.dismiss();
        // Ticks belong to the answer they were set under, so each new check starts with both
        // cleared.
        setTicks(UNTICKED);
        checkMsisdn();
      }}
      onMsisdnChange={(digits) => digits !== msisdn && changeClient({ Msisdn: `7${digits}` })}
      onNextButtonPress={goOn}
      onNicknameChange={(NickName) => changeClient({ NickName })}
      onPressMnp={() => {
        // The tick drives the checkbox and the order gets the same new value, so the two must be
        // changed together. The other tick is passed along unchanged, because setTicks replaces
        // the whole object.
        setTicks({ isSimNeeded, isMnp: !isMnp });
        order.changeMainFormState({ IsMnp: !isMnp });
      }}
      onPressNeedSim={() => {
        setTicks({ isSimNeeded: !isSimNeeded, isMnp });
        order.changeMainFormState({ IsNewSubscriber: !isSimNeeded });
      }}
      tariffs={tariffs}
    />
  );
}
