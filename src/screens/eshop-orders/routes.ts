/*
 * Types the screens of the web-shop orders and gives those screens typed access to navigation and
 * to their own parameters. `OrderRoutes` is the base of both hooks, so a change to a route's
 * parameters is checked wherever the hooks are used.
 */
import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { SellerRoutes } from '@/app/navigation/sellerRoutes';
import { useRouteParams } from '@/app/navigation/useRouteParams';
import type { EshopOrder } from './model/eshopOrder';
import type { CardTarget, OrderSimRow } from './model/handOut';

/**
 * A route marked undefined is opened without parameters.
 */
export type OrderRoutes = {
  OrdersCommonScreen: undefined;
  OrdersHistoryScreen: undefined;
  OrdersSearchScreen: undefined;
  OrderDetailsScreen: { order: EshopOrder };
  OrderIsCancelledScreen: { id: string };
  AmountSIMInOrderScreen: undefined;
  InternetOrderSIMInfoScreen: {
    simCardWithICC: OrderSimRow;
    deleteItemInOrder: (row: OrderSimRow) => void;
    countSIMcards: number;
  };
  InternetOrderManualInputSIMScreen: CardTarget;
};

/** Leads within the orders, and on to the sale's screens, which lie above them. */
export const useOrdersNavigation = () =>
  useNavigation<NativeStackNavigationProp<OrderRoutes & SellerRoutes>>();

/**
 * The name is only a type argument and isn't checked at run time, so a screen must give its own
 * route's name.
 */
export const useOrderParams = <Name extends keyof OrderRoutes>() =>
  useRouteParams<OrderRoutes[Name]>();
