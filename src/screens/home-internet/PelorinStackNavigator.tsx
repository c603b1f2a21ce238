/*
 * Puts the journal and the steps of a home-internet order into one native stack. The context
 * provider stands outside the navigator, so all screens read and change the same state, and moving
 * between them doesn't reset it. The entries only tie names to components: the way from step to
 * step is decided where a screen navigates, and the place in the list matters just for the first
 * entry, which opens when no screen is named. The success screen switches off the back gesture, so
 * a swipe doesn't lead from it into the steps before.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useStackOptions } from '@/app/navigation/stackOptions';
import { JournalScreen } from './journal/JournalScreen';
import { PelorinContextProvider } from './store/PelorinContext';
import { AddressScreen } from './wizard/address/AddressScreen';
import { AddressSuggestionScreen } from './wizard/address/AddressSuggestionScreen';
import { ConfirmScreen } from './wizard/confirmation/ConfirmScreen';
import { AddContactScreen } from './wizard/contacts/AddContactScreen';
import { ContactsScreen } from './wizard/contacts/ContactsScreen';
import { ContactTypeScreen } from './wizard/contacts/ContactTypeScreen';
import { AddEquipmentScreen } from './wizard/equipment/AddEquipmentScreen';
import { EquipmentScreen } from './wizard/equipment/EquipmentScreen';
import { MsisdnScreen } from './wizard/number/MsisdnScreen';
import { PassportScreen } from './wizard/passport/PassportScreen';
import { SuccessScreen } from './wizard/result/SuccessScreen';
import type { WizardRoutes } from './wizard/routes';
import { SmsScreen } from './wizard/sms-code/SmsScreen';
import { ChooseTariffScreen } from './wizard/tariff/ChooseTariffScreen';
import { CurrentTariffScreen } from './wizard/tariff/CurrentTariffScreen';
import { TimeslotsScreen } from './wizard/visit/TimeslotsScreen';

/**
 * The navigator is created once, outside the component. Created during a render, it would be a new
 * component type each time, and the screens would be mounted afresh and lose their state.
 * `WizardRoutes` limits the names, so a new step needs its route there as well as its entry below.
 */
const { Navigator, Screen } = createNativeStackNavigator<WizardRoutes>();

/** The journal, and the steps of one order: that order lives as long as this stack. */
export const PelorinStackNavigator = () => (
  <PelorinContextProvider>
    <Navigator screenOptions={useStackOptions()}>
      <Screen getComponent={() => JournalScreen} name="PelorinJournal" />
      <Screen getComponent={() => AddressScreen} name="PelorinAddress" />
      <Screen getComponent={() => AddressSuggestionScreen} name="PelorinAddressSuggestion" />
      <Screen getComponent={() => MsisdnScreen} name="PelorinMsisdn" />
      <Screen getComponent={() => PassportScreen} name="PelorinPassport" />
      <Screen getComponent={() => CurrentTariffScreen} name="PelorinCurrentTariff" />
      <Screen getComponent={() => ChooseTariffScreen} name="PelorinChooseTariff" />
      <Screen getComponent={() => EquipmentScreen} name="PelorinEquipment" />
      <Screen getComponent={() => AddEquipmentScreen} name="PelorinAddEquipment" />
      <Screen getComponent={() => ContactsScreen} name="PelorinContacts" />
      <Screen getComponent={() => AddContactScreen} name="PelorinAddContact" />
      <Screen getComponent={() => ContactTypeScreen} name="PelorinContactType" />
      <Screen getComponent={() => ConfirmScreen} name="PelorinConfirm" />
      <Screen getComponent={() => SmsScreen} name="PelorinSmsScreen" />
      <Screen getComponent={() => TimeslotsScreen} name="PelorinTimeslots" />
      <Screen
        getComponent={() => SuccessScreen}
        name="PelorinSuccess"
        options={{ gestureEnabled: false }}
      />
    </Navigator>
  </PelorinContextProvider>
);
