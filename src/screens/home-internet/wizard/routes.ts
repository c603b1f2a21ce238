import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useRouteParams } from '@/app/navigation/useRouteParams';
import type { AddressLevel, Suggestion } from '../model/address';
import type { ContactType, Tariff } from '../model/answers';
import type { OrderContact } from '../model/order';
import type { PelorinAddressParams } from '../model/saleCheck';
import type { EquipmentChoice } from './equipment/equipment';
import type { CheckStatus } from './number/subscriberChecks';

/**
 * A parameter that begins with "on" takes the seller's choice back to the screen beneath. It is as
 * old as its route, so it reads the order from the store when it is called.
 */
export type WizardRoutes = {
  PelorinJournal: undefined;
  PelorinAddress: PelorinAddressParams | undefined;
  PelorinAddressSuggestion: {
    fieldName: AddressLevel;
    fieldValue: string;
    /** Without a suggestion the level is emptied. */
    onChangeAddressField: (suggestion?: Suggestion) => void;
  };
  PelorinMsisdn: Pick<PelorinAddressParams, 'phoneNumbers' | 'nickname' | 'tariffs'>;
  PelorinPassport: { isTariffOk?: CheckStatus };
  PelorinCurrentTariff: undefined;
  PelorinChooseTariff: { onSaveTariff: (tariff: Tariff) => void };
  PelorinEquipment: undefined;
  PelorinAddEquipment: { onSaveEquipment: (choice: EquipmentChoice) => void };
  PelorinContacts: undefined;
  PelorinAddContact: { onSaveContact: (contact: OrderContact) => void };
  PelorinContactType: { selectedType?: ContactType; onSetType: (type: ContactType) => void };
  PelorinConfirm: undefined;
  PelorinSmsScreen: undefined;
  PelorinTimeslots: undefined;
  PelorinSuccess: undefined;
};

export const useWizardNavigation = () => useNavigation<NativeStackNavigationProp<WizardRoutes>>();

export const useWizardParams = <Name extends keyof WizardRoutes>() =>
  useRouteParams<WizardRoutes[Name]>();

/** For a screen that picks a value: hands it over and goes back, once however often it is tapped. */
export function useHandBack() {
  const navigation = useWizardNavigation();
  return (handOver?: () => void) => {
    if (!navigation.isFocused()) return;
    handOver?.();
    navigation.goBack();
  };
}

/**
 * From the confirmation on there is no way back: the next step stands alone, and no swipe leaves the
 * order. Only the step that sends the order waits beneath the result, for it may have to send again.
 * Unlike a navigation, this leaves an access code that has come up in front.
 */
export function useGoOnForGood() {
  const navigation = useWizardNavigation();
  return (name: 'PelorinSmsScreen' | 'PelorinTimeslots' | 'PelorinSuccess') => {
    navigation.getParent()?.setOptions({ gestureEnabled: false });
    const key = navigation.getState().routes[0]?.key;
    const beneath = name === 'PelorinSuccess' ? [{ key, name: 'PelorinTimeslots' as const }] : [];
    navigation.reset({ index: beneath.length, routes: [...beneath, { name }] });
  };
}
