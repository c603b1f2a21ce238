/*
 * Holds the two fields of the dealer's sign-in form, checks them on entering and hands valid ones
 * to the sign-in. Drawing is left to the component, which reports typing and presses back through
 * callbacks. Marks are set only when entering; typing can merely remove them.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { clearLastSession } from '@/api/sessionClearing';
import { useSingleStep } from '@/api/singleStep';
import { trackEvent } from '@/app/analytics/analytics';
import { formatEmail, validateEmail } from '@/components/text/textFormatters';
import { useAuthorizationNavigation } from '../routes';
import { DealerAuthorizationScreenComponent } from './DealerAuthorizationScreenComponent';
import { changedField, EMPTY_FIELD } from './inputField';
import { signIn } from './signIn';

/** Dealer staff sign in with the address and the password of their portal account. */
export function DealerAuthorizationScreenContainer() {
  const navigation = useAuthorizationNavigation();
  const [email, setEmail] = useState(EMPTY_FIELD);
  const [password, setPassword] = useState(EMPTY_FIELD);
  // The button and the keyboard's key share this one step, so a second press during a running
  // sign-in sends nothing.
  const entering = useSingleStep();

  const enter = async () => {
    Keyboard.dismiss();
    // True means that the address is wrong.
    const isEmailWrong = validateEmail(email.value);
    const isPasswordMissing = password.value === '';
    setEmail({ ...email, isError: isEmailWrong });
    setPassword({ ...password, isError: isPasswordMissing });
    // Runs even if a field is wrong, and is awaited so that the clearing cannot touch the session
    // that the sign-in begins.
    await clearLastSession();
    // Uses the local results, because the state set above is not visible until the next render.
    if (!isEmailWrong && !isPasswordMissing) await signIn(email.value, password.value, navigation);
  };

  return (
    <DealerAuthorizationScreenComponent
      email={email}
      handleChangeEmail={(text) => {
        const value = formatEmail(text);
        // A marked address stays marked only while it is empty; its format is checked again on the
        // next entering.
        setEmail(changedField(email, value, value === ''));
      }}
      handleChangePassword={(text) => setPassword(changedField(password, text))}
      handleEnter={() => entering.run(enter)}
      handleForgotDealerPassword={() => {
        trackEvent('Auth', 'dealer_pass_recover');
        navigation.navigate('DealerRecoveryPasswordScreen');
      }}
      handlePressRegistrationBtn={() => {
        trackEvent('Auth', 'dealer_register');
        navigation.navigate('DealerProfileScreen');
      }}
      password={password}
    />
  );
}
