import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useRouteParams } from '@/app/navigation/useRouteParams';
import type { AppLink } from '@/platform/appLinks';

export type PortalRoutes = {
  /** After a home page that could not be set up, which would only send the seller back again. */
  QivStart: { staysOnForm: boolean } | undefined;
  QivMain: { fromStartPage: boolean } | undefined;
  QivRegister: undefined;
  Document: { mainTitle: string };
  QivRegistrationResult: { success: boolean; email: string; errors: string[] };
  QivPasswordRecovery: undefined;
  QivPasswordRecoveryResult: { success: boolean; email: string };
  QivSetPasswordScreen: { link?: AppLink } | undefined;
  QivSetPasswordResultScreen: undefined;
};

/** The parameters of the screen's own route. */
export const usePortalParams = <Name extends keyof PortalRoutes>() =>
  useRouteParams<PortalRoutes[Name]>();

export function usePortalNavigation() {
  const navigation = useNavigation<NativeStackNavigationProp<PortalRoutes>>();
  const { key } = useRoute();
  return {
    navigate: navigation.navigate,
    goBack: () => navigation.goBack(),
    toStart: () => navigation.reset({ index: 0, routes: [{ name: 'QivStart' }] }),
    /** Left to itself the library replaces the top screen, which a link may have opened meanwhile. */
    replaceSelf: <Name extends keyof PortalRoutes>(name: Name, params?: PortalRoutes[Name]) =>
      navigation.dispatch({
        ...StackActions.replace(name, params),
        source: key,
        target: navigation.getState().key,
      }),
  };
}
