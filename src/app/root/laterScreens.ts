/*
 * Maps a name to a function that returns the component of that name. The later helper looks a name
 * up here once the script has loaded, calls the function and renders what it gets. The two routers
 * at the top lead to the main parts of the app; the rest are single screens for signing in,
 * registration, support and a required update. Nothing here is run or rendered by the map itself.
 */
import { HardUpdateRequired } from '@/screens/shared/HardUpdateRequired';
import { LoginWithBiometry } from '@/screens/sign-in/access-code/LoginWithBiometry';
import { SetPin } from '@/screens/sign-in/access-code/SetPin';
import { ApplicationSendingFailedScreen } from '@/screens/sign-in/become-seller/ApplicationSendingFailedScreen';
import { ApplicationSentScreen } from '@/screens/sign-in/become-seller/ApplicationSentScreen';
import { BecomeSellerScreen } from '@/screens/sign-in/become-seller/BecomeSellerScreen';
import { NumberBlockedScreen } from '@/screens/sign-in/blocked/NumberBlockedScreen';
import { SetPassword } from '@/screens/sign-in/password/SetPassword';
import { AuthorizationScreen } from '@/screens/sign-in/phone/AuthorizationScreen';
import { PreAuthScreen } from '@/screens/sign-in/phone/PreAuthScreen';
import { DocumentScreen } from '@/screens/sign-in/policy/DocumentScreen';
import { LoginQIVScreen } from '@/screens/sign-in/questionnaire/LoginQIVScreen';
import { RegistrationSignatureScreen } from '@/screens/sign-in/questionnaire/RegistrationSignatureScreen';
import { SellerProfileScreen } from '@/screens/sign-in/questionnaire/SellerProfileScreen';
import { SuccessfulRegistrationScreen } from '@/screens/sign-in/questionnaire/SuccessfulRegistrationScreen';
import { ConfirmationCode } from '@/screens/sign-in/sms-code/ConfirmationCode';
import { SupportScreenNoAuth } from '@/screens/support/SupportScreen';
import { GuardedMainStack } from './BlockedUserGate';
import { DealerRouter } from './DealerRouter';

/**
 * All that a new phone shows after its very first screen. For browsers this is one script: they load
 * what two scripts share before the first screen, and that would soon be the whole kit. On phones
 * each function reads its screen's own file when it is first called.
 */
export const laterScreens = {
  // Functions and not the components themselves, because the helper calls each entry. A plain
  // component put here would be called as a function instead of being rendered. The keys are also
  // the type of the names the helper accepts, so renaming one breaks its callers at compile time.
  DealerRouter: () => DealerRouter,
  GuardedMainStack: () => GuardedMainStack,

  // The helper casts each result to the props its caller names, so a change to a screen's props
  // isn't reported through this map; its callers have to be checked by hand.
  ApplicationSendingFailedScreen: () => ApplicationSendingFailedScreen,
  ApplicationSentScreen: () => ApplicationSentScreen,
  AuthorizationScreen: () => AuthorizationScreen,
  BecomeSellerScreen: () => BecomeSellerScreen,
  ConfirmationCode: () => ConfirmationCode,
  DocumentScreen: () => DocumentScreen,
  HardUpdateRequired: () => HardUpdateRequired,
  LoginQIVScreen: () => LoginQIVScreen,
  LoginWithBiometry: () => LoginWithBiometry,
  NumberBlockedScreen: () => NumberBlockedScreen,
  PreAuthScreen: () => PreAuthScreen,
  RegistrationSignatureScreen: () => RegistrationSignatureScreen,
  SellerProfileScreen: () => SellerProfileScreen,
  SetPassword: () => SetPassword,
  SetPin: () => SetPin,
  SuccessfulRegistrationScreen: () => SuccessfulRegistrationScreen,
  SupportScreenNoAuth: () => SupportScreenNoAuth,
};
