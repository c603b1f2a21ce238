/*
 * Holds the state and the handlers of the password sign-in and leaves the layout to
 * LoginWithPasswordComponent. A submitted password goes to `signInWithPassword` together with the
 * navigation, which leads on from there; a forgotten one goes to `requestRecoveryCode`. Breaking
 * off clears the user's data.
 */
import { useEffect, useState } from 'react';
import { clearUserData } from '@/api/sessionClearing';
import { trackEvent } from '@/app/analytics/analytics';
import { withExitOnBack } from '@/app/navigation/withExitOnBack';
import { hidePopupAction } from '@/app/store/appSlice';
import { store, useAppDispatch } from '@/app/store/store';
import { requestRecoveryCode } from '../recoveryCode';
import { useSignInNavigation } from '../routes';
import { LoginWithPasswordComponent } from './LoginWithPasswordComponent';
import { show, signInWithPassword } from './passwordSignIn';

/** The password sign-in of a seller who is registered on this phone, but has no access code. */
export const LoginWithPassword = withExitOnBack(function LoginWithPassword() {
  const dispatch = useAppDispatch();
  const navigation = useSignInNavigation();
  const [password, setPassword] = useState('');
  const [isPasswordError, setPasswordError] = useState(false);

  // The screen before may have left one open.
  useEffect(() => {
    dispatch(hidePopupAction());
  }, [dispatch]);

  // Runs for the button and for the keyboard's key alike. The press is tracked even when the field
  // is empty and nothing is sent.
  const submit = () => {
    trackEvent('Auth', 'send_password');
    if (password) {
      signInWithPassword(password, navigation);
    } else {
      setPasswordError(true);
      show('Введи пароль');
    }
  };
  const remind = () => {
    trackEvent('Auth', 'forgot_password');
    // The number is read at the press, not at render, and `replace` takes this screen off the
    // stack.
    requestRecoveryCode(store.getState().persist.phoneNumber, navigation.replace);
  };
  const signOut = () => {
    // Not awaited, so the popup closes at once. No reset follows, because a registered seller's
    // stack gives way by itself, as in `endSession`.
    clearUserData();
    dispatch(hidePopupAction());
  };

  return (
    <LoginWithPasswordComponent
      isPasswordError={isPasswordError}
      password={password}
      remindPasswordHandler={remind}
      setPassword={setPassword}
      signOutHandler={signOut}
      submitPasswordHandler={submit}
      testID="LoginWithPassword"
    />
  );
});
