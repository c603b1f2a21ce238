import { useState } from 'react';
import { UserRole } from '@/app/config/userRole';
import { store } from '@/app/store/store';
import { useSignInNavigation, useSignInParams } from '../routes';
import { faultOf, saveDealerPassword, saveSellerPassword } from './newPassword';
import { show } from './passwordSignIn';
import { SetPasswordComponent } from './SetPasswordComponent';

/** The flag of a dealer's link stays when the phone goes back to a seller. */
function isOpenedByDealerLink() {
  const { isRedirectByDynamicPortalLink, userRole } = store.getState().persist;
  return isRedirectByDynamicPortalLink && userRole === UserRole.DEALER;
}

/** A password is made up and repeated: a seller's first or new one, or a dealer's new one. */
export function SetPassword() {
  const navigation = useSignInNavigation();
  const { type, smsUuid = '' } = useSignInParams<'SetPassword'>();
  const { dealerUuid = '' } = useSignInParams<'SetPasswordScreen'>();
  // Whoever breaks off is still seen here when the flag is gone.
  const [isDealer] = useState(isOpenedByDealerLink);
  const [password, setPassword] = useState('');
  const [passwordConfirmation, setPasswordConfirmation] = useState('');
  const [isPasswordError, setPasswordError] = useState(false);

  const save = () => {
    const fault = faultOf(password, passwordConfirmation);
    setPasswordError(fault !== undefined);
    if (fault) show(fault);
    else if (isDealer) saveDealerPassword(dealerUuid, password, navigation);
    else saveSellerPassword(password, type === 'RECOVERY' ? { smsUuid } : undefined, navigation);
  };

  return (
    <SetPasswordComponent
      isDealer={isDealer}
      isPasswordError={isPasswordError}
      password={password}
      passwordConfirmation={passwordConfirmation}
      savePassword={save}
      setPassword={setPassword}
      setPasswordConfirmation={setPasswordConfirmation}
      testID="SetPassword"
    />
  );
}
