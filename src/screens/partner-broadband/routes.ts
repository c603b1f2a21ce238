/*
 * Types the navigation between the partner order's screens: one map from route name to parameters,
 * and two hooks that apply it.
 */
import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useRouteParams } from '@/app/navigation/useRouteParams';
import type { AddressChoice, AddressLevel, ChosenItems } from './address/addressFields';
import type { VsmTariff } from './model/answers';

export type PickerRoute = 'VsmRegion' | 'VsmCity' | 'VsmStreet' | 'VsmHouse';

/**
 * The picker hands its result back through `onSelected` and not through the order.
 */
interface PickerParams {
  level: AddressLevel;
  chosen: ChosenItems;
  onSelected: (choice: AddressChoice) => void;
}

/**
 * A route marked `undefined` takes no parameters; its screen has to find what it needs elsewhere,
 * such as in the order context.
 */
export type VsmRoutes = Record<PickerRoute, PickerParams> & {
  /** The global loader knows this name, and offers to cancel the check there. */
  VsmClientAddress: undefined;
  ChooseTariff: { tariffs: VsmTariff[] };
  TariffDetails: { tariff: VsmTariff };
  BackCall: undefined;
  VsmVisitDate: undefined;
  VsmConfirmApplication: undefined;
  ApplicationCreatedScreen: undefined;
};

export const useVsmNavigation = () => useNavigation<NativeStackNavigationProp<VsmRoutes>>();

/**
 * The caller names its own route, as in `useVsmParams<'TariffDetails'>()`; nothing here compares
 * that name with the current route.
 */
export const useVsmParams = <Name extends keyof VsmRoutes>() => useRouteParams<VsmRoutes[Name]>();
