import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { SaleRoutes } from '@/screens/sale/model/saleRoutes';
import { useRouteParams } from './useRouteParams';

/** A page that is shown inside the app. */
interface WebPage {
  url: string;
  pageTitle?: string;
  /** Put after the address as it is. */
  paramsAppendToUrl?: string;
  /** What the page runs once it is loaded. */
  webViewProps?: { injectedScript?: string };
}

/** From where the outlet change was opened; that is where it ends. */
interface OutletChange {
  fromPersonal?: boolean;
}

/** The routes to which the seller's home and settings lead, with their parameters. */
export type SellerRoutes = SaleRoutes & {
  MainScreen: undefined;
  WebViewScreen: WebPage;

  /** Another time than before has the settings load the profile anew. */
  PersonalAreaScreen: { outletChangedAt?: number } | undefined;
  PromocodeScreen: undefined;
  ChangeOutletScreen: OutletChange & { outletCode: string };
  SuccessfulChangeOutletScreen: OutletChange;
  FailedChangeOutletScreen: OutletChange & { errorText?: string };
  ChangePersonalDataScreen: undefined;
  ConfirmCurrentPinScreen: undefined;
  SetNewPinScreen: undefined;

  InternetOrders: { screen: keyof ReactNavigation.RootParamList } | undefined;
  OrdersHistoryScreen: undefined;
  InternetChooseScreen: undefined;
  Vsm: undefined;
  Pelorin: { screen: keyof ReactNavigation.RootParamList };

  // Of the main stack
  SalesHistory: undefined;
};

export const useSellerNavigation = () => useNavigation<NativeStackNavigationProp<SellerRoutes>>();

/** The parameters of the screen's own route. */
export const useSellerParams = <Name extends keyof SellerRoutes>() =>
  useRouteParams<SellerRoutes[Name]>();
