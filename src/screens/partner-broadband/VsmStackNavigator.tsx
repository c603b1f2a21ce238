/*
 * Registers the steps of a broadband order as one native stack inside a provider, so that they can
 * all read and write the same order. Four routes, for region, city, street and house, lead to a
 * single search screen, which tells them apart by the `level` in its parameters. The address step
 * is declared first, which makes it the one the stack opens with by default. When the stack
 * unmounts, the provider's state goes with it, and the next order begins from the initial one.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useStackOptions } from '@/app/navigation/stackOptions';
import { VsmAddressFieldScreen } from './address/VsmAddressFieldScreen';
import { VsmClientAddressScreen } from './address/VsmClientAddressScreen';
import { ApplicationCreatedScreen } from './confirmation/ApplicationCreatedScreen';
import { ConfirmApplicationScreen } from './confirmation/ConfirmApplicationScreen';
import { BackCallScreen } from './contact/BackCallScreen';
import type { VsmRoutes } from './routes';
import { ChooseTariffScreen } from './tariff/ChooseTariffScreen';
import { TariffDetailsScreen } from './tariff/TariffDetailsScreen';
import { VsmContextProvider } from './VsmContext';
import { VsmVisitDateScreen } from './visit/VsmVisitDateScreen';

/**
 * Typed by `VsmRoutes`, so a screen name that is not in that map does not compile.
 */
const { Navigator, Screen } = createNativeStackNavigator<VsmRoutes>();

/** The steps of one order of the partner's broadband: that order lives as long as this stack. */
export const VsmStackNavigator = () => (
  <VsmContextProvider>
    <Navigator screenOptions={useStackOptions()}>
      <Screen getComponent={() => VsmClientAddressScreen} name="VsmClientAddress" />
      <Screen getComponent={() => VsmAddressFieldScreen} name="VsmRegion" />
      <Screen getComponent={() => VsmAddressFieldScreen} name="VsmCity" />
      <Screen getComponent={() => VsmAddressFieldScreen} name="VsmStreet" />
      <Screen getComponent={() => VsmAddressFieldScreen} name="VsmHouse" />
      <Screen getComponent={() => ChooseTariffScreen} name="ChooseTariff" />
      <Screen getComponent={() => TariffDetailsScreen} name="TariffDetails" />
      <Screen getComponent={() => BackCallScreen} name="BackCall" />
      <Screen getComponent={() => VsmVisitDateScreen} name="VsmVisitDate" />
      <Screen getComponent={() => ConfirmApplicationScreen} name="VsmConfirmApplication" />
      <Screen getComponent={() => ApplicationCreatedScreen} name="ApplicationCreatedScreen" />
    </Navigator>
  </VsmContextProvider>
);
