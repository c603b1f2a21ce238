import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useRouteParams } from '@/app/navigation/useRouteParams';

/** For what an SMS code is asked: the first sign-in of a number, or a new password. */
export type CodeType = 'ENTER' | 'RECOVERY';

/** What the questionnaire has found out about a new seller. */
export interface SellerRegistrationData {
  firstName: string;
  surname: string;
  patronymicName: string;
  outletCode: string;
  /** The 10 digits after "+7". */
  phoneNumber: string;
  /** As `phoneNumber`, or empty. */
  phoneNumberBonus: string;
  email: string | null;
  userPhotoUuid: string | null;
}

/** Every route to which the sign-in screens lead, in whatever stack they stand, with its parameters. */
export type SignInRoutes = {
  // Not registered on this phone
  LoadingScreen: undefined;
  Authorization: undefined;
  PreAuthScreen: undefined;
  SupportScreenNoAuth: undefined;
  BecomeSeller: undefined;
  ApplicationSent: { description?: string };
  ApplicationSendingFailed: undefined;
  SellerProfile: undefined;
  LoginQIVScreen: { phoneNumber: string };
  RegistrationSignature: SellerRegistrationData;
  SuccessfulRegistration: undefined;
  Document: { mainTitle: string };

  // Not registered, or signing in anew
  ConfirmationCode: { phoneNumber: string; sentTime: number; type?: CodeType };
  NumberBlocked:
    | { type: 'blocked' | 'noDealer' }
    | { type: 'tryLater'; title?: string; description?: string; passwordRecovery?: boolean };
  SetPassword: { phoneNumber: string; smsUuid?: string; type: 'RECOVERY' } | undefined;
  SetPin: { navigator?: 'registration' | 'main' } | undefined;
  LoginWithBiometry: undefined;

  // Registered
  LoginWithPin: undefined;
  LoginWithPassword: undefined;
  TooManyLoginAttemptsScreen: { phoneNumber: string };
  MainScreen: undefined;

  // On the dealer's side
  DealerAuthorizationScreen: undefined;
  SetPasswordScreen: { type: 'RECOVERY'; dealerUuid?: string };
  SuccessfulRegistrationScreen: undefined;
  DealerMainScreen: undefined;
};

export const useSignInNavigation = () => useNavigation<NativeStackNavigationProp<SignInRoutes>>();

/** The parameters of the screen's own route, which may have been opened without them. */
export const useSignInParams = <Name extends keyof SignInRoutes>() =>
  useRouteParams<SignInRoutes[Name] | undefined>();
