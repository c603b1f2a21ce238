import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useRouteParams } from '@/app/navigation/useRouteParams';

/** For what a letter with a link was sent, as its notice words it. */
export type RecoveryText = 'восстановления' | 'смены';

/** The routes to which a dealer's screens lead before the sign-in, with their parameters. */
export type DealerAuthorizationRoutes = {
  DealerAuthorizationScreen: undefined;
  SetPinScreen: undefined;
  DocumentScreen: { mainTitle: string };

  DealerRecoveryPasswordScreen: undefined;
  DealerPasswordExpiredScreen: { email: string };
  DealerSendRecoveryLetterScreen: { email: string; recoveryText: RecoveryText };
  DealerNotAvailableRecoveryPasswordScreen: undefined;

  DealerProfileScreen: undefined;
  DealerRegistrationApplicationAcceptedScreen: { email: string };
  DealerAccountAlreadyExistScreen: { email: string };
  DealerFailedRegistrationScreen: undefined;
};

export type AuthorizationNavigation = NativeStackNavigationProp<DealerAuthorizationRoutes>;

export const useAuthorizationNavigation = () => useNavigation<AuthorizationNavigation>();

/** The parameters of the screen's own route. */
export const useAuthorizationParams = <Name extends keyof DealerAuthorizationRoutes>() =>
  useRouteParams<DealerAuthorizationRoutes[Name]>();
