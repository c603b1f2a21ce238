/*
 * Holds the state of the registration form and sends it. Each edit goes through changeField into
 * the state; a submit marks the wrong fields, and only a form without marks is turned into a
 * request and sent under the loader. The outcome chooses the next screen, while the component that
 * is rendered only draws the form and reports what the user does.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { apiCatalogue } from '@/api/apiCatalogue';
import { trackEvent } from '@/app/analytics/analytics';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { useQuestionBeforeBack } from '@/app/navigation/useQuestionBeforeBack';
import { hidePopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { underLoader } from '@/app/store/underLoader';
import { type DealerRegistrationRequest, dealerFailure } from '../model/dealerRecords';
import { type AuthorizationNavigation, useAuthorizationNavigation } from '../routes';
import {
  type ApplicantKind,
  changeField,
  EMPTY_FORM,
  requestOf,
  validateFields,
} from './applicationForm';
import { DealerProfileScreenComponent } from './DealerProfileScreenComponent';

/** With this status the gateway says that the address has an account. */
const ACCOUNT_EXISTS = 400;

/**
 * A refused registration is handled here and not thrown on, so the caller gets no rejection from
 * it.
 */
async function apply(request: DealerRegistrationRequest, navigation: AuthorizationNavigation) {
  const email = request.contactEMail;
  try {
    await apiCatalogue.dealerAuth.registration(request);
  } catch (failure) {
    const { status, message } = dealerFailure(failure);
    // Reported before the focus check, so a failure is counted even when the user is not taken to
    // another screen.
    trackEvent('Auth', 'dealer_register_submit', 'error', message);
    // A version that is no longer served has been told so, and has no way on.
    if (!navigation.isFocused()) return;
    if (status === ACCOUNT_EXISTS)
      navigation.navigate('DealerAccountAlreadyExistScreen', { email });
    else navigation.navigate('DealerFailedRegistrationScreen');
    return;
  }
  // Reached only when the request succeeded, because the catch branch returns. The form is
  // replaced, so going back from the accepted screen doesn't lead to it again; after a failure it
  // stays underneath.
  trackEvent('Auth', 'dealer_register_submit', 'success');
  navigation.replace('DealerRegistrationApplicationAcceptedScreen', { email });
}

/** A dealer or an agent applies for an account of the portal. */
export function DealerProfileScreenContainer() {
  const dispatch = useAppDispatch();
  const navigation = useAuthorizationNavigation();
  const [form, setForm] = useState(EMPTY_FORM);
  const [kind, setKind] = useState<ApplicantKind>('DealerB2C');
  const isDealer = kind === 'DealerB2C';
  useQuestionBeforeBack(POPUP_NAMES.CANCEL_AUTHORIZATION);

  const handleSubmit = () => {
    Keyboard.dismiss();
    const { isValidFields, result } = validateFields(form, isDealer);
    setForm(result);
    // The unmarked form will do for the request, since the check changes only the marks and not
    // the values.
    if (isValidFields) underLoader(() => apply(requestOf(form, isDealer), navigation));
    // The state set above is seen only at the next render, so the marks are also handed straight
    // to the caller.
    return result;
  };

  return (
    <DealerProfileScreenComponent
      form={form}
      handleChange={(name, text) => setForm((last) => changeField(last, name, text))}
      handleCloseRegistationScreen={() => {
        dispatch(hidePopupAction());
        trackEvent('Auth', 'dealer_register_cancel');
        navigation.popTo('DealerAuthorizationScreen');
      }}
      handlePressSelectionBtn={setKind}
      handlePressTermsOfUseBtn={() => {
        trackEvent('Auth', 'dealer_register_agreement');
        navigation.navigate('DocumentScreen', { mainTitle: 'Правила использования' });
      }}
      handleSubmit={handleSubmit}
      kind={kind}
    />
  );
}
