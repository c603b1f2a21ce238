/*
 * Turns a table of route names into a native stack, one Stack.Screen for each entry, and lays
 * three context providers around it. As the providers stand outside the navigator, what they hold
 * outlives any single screen and is shared along a whole sale, until the stack itself is
 * unmounted. Many steps of a sale are entered under two names, one plain and one beginning with
 * Mnp, that lead to the same component. The table holds functions and not components, and the
 * navigator calls one when it has to draw that route.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import type { SellerRoutes } from '@/app/navigation/sellerRoutes';
import { useStackOptions } from '@/app/navigation/stackOptions';
import {
  InternetOrdersStack,
  OrdersHistoryStack,
} from '@/screens/eshop-orders/InternetOrdersStack';
import { InfoScreen } from '@/screens/home/InfoScreen';
import { MainScreen } from '@/screens/home/MainScreen';
import { InternetChooseScreen } from '@/screens/home-internet/InternetChooseScreen';
import { PelorinStackNavigator } from '@/screens/home-internet/PelorinStackNavigator';
import { PelorinCheckContextProvider } from '@/screens/home-internet/shared/PelorinCheckContext';
import { VsmStackNavigator } from '@/screens/partner-broadband/VsmStackNavigator';
import { ConfirmCurrentPinScreen } from '@/screens/profile/access-code/ConfirmCurrentPinScreen';
import { SetNewPinScreen } from '@/screens/profile/access-code/SetNewPinScreen';
import { ChangeOutletScreen } from '@/screens/profile/outlet-change/ChangeOutletScreen';
import { FailedChangeOutletScreen } from '@/screens/profile/outlet-change/FailedChangeOutletScreen';
import { SuccessfulChangeOutletScreen } from '@/screens/profile/outlet-change/SuccessfulChangeOutletScreen';
import { ChangePersonalData } from '@/screens/profile/own-data/ChangePersonalData';
import { PromocodesScreen } from '@/screens/profile/promo-codes/PromocodesScreen';
import { PersonalAreaScreen } from '@/screens/profile/settings/PersonalAreaScreen';
import { AutoInputRegistrationScreen } from '@/screens/sale/address/AutoInputRegistrationScreen';
import { ManualInputRegistrationScreen } from '@/screens/sale/address/ManualInputRegistrationScreen';
import { SimIntallmentScreen } from '@/screens/sale/choices/installment/SimIntallmentScreen';
import { PhoneNumbersScreen } from '@/screens/sale/choices/number/PhoneNumbersScreen';
import { SimServicesScreen } from '@/screens/sale/choices/services/SimServicesScreen';
import { TariffsScreen } from '@/screens/sale/choices/tariff/TariffsScreen';
import { AdditionalAgreementsScreen } from '@/screens/sale/contract/AdditionalAgreementsScreen';
import { AgreementsScreen } from '@/screens/sale/contract/AgreementsScreen';
import { ContractViewScreen } from '@/screens/sale/contract/ContractViewScreen';
import { DataConfirmationRequiredScreen } from '@/screens/sale/contract/DataConfirmationRequiredScreen';
import { DocumentsByMailScreen } from '@/screens/sale/contract/DocumentsByMailScreen';
import { FailedToSellSIMScreen } from '@/screens/sale/contract/FailedToSellSIMScreen';
import { SignatureScreen } from '@/screens/sale/contract/SignatureScreen';
import { PassportInputScreen } from '@/screens/sale/document/PassportInputScreen';
import { SelectDocumentTypeScreen } from '@/screens/sale/document/SelectDocumentTypeScreen';
import { HeadClientAccountRequestScreen } from '@/screens/sale/head-account/HeadClientAccountRequestScreen';
import { CheckSIMdataScreen } from '@/screens/sale/intake/CheckSIMdataScreen';
import { ManualInputSIMscreen } from '@/screens/sale/intake/ManualInputSIMscreen';
import { ScanSIMscreen } from '@/screens/sale/intake/ScanSIMscreen';
import { SimCardSummary } from '@/screens/sale/intake/SimCardSummary';
import { SimsInOrderScreen } from '@/screens/sale/order/SimsInOrderScreen';
import { PaymentScreen } from '@/screens/sale/payment/PaymentScreen';
import { QrScreen } from '@/screens/sale/payment/QrScreen';
import { BroadbandQuestionnaireScreen } from '@/screens/sale/questionnaire/BroadbandQuestionnaireScreen';
import { LossInternetScreen } from '@/screens/sale/registration/LossInternetScreen';
import { SimSalesRequest } from '@/screens/sale/registration/SimSalesRequest';
import { SimSalesResult } from '@/screens/sale/registration/SimSalesResult';
import { ESimDataContextProvider } from '@/screens/sale/shared/ESimDataContext';
import { SellSimClientDataContextProvider } from '@/screens/sale/shared/SellSimClientDataContextProvider';
import { SingleSimSaleScreen } from '@/screens/sale/single-sale/SingleSimSaleScreen';
import { MnpErrorScreen } from '@/screens/sale/transfer/MnpErrorScreen';
import { MnpResultScreen } from '@/screens/sale/transfer/MnpResultScreen';
import { MnpSignatureScreen } from '@/screens/sale/transfer/MnpSignatureScreen';
import { PhoneNumberForSmsScreen } from '@/screens/sale/transfer/PhoneNumberForSmsScreen';
import { TransferCalendarScreen } from '@/screens/sale/transfer/TransferCalendarScreen';
import { TransferredNumberScreen } from '@/screens/sale/transfer/TransferredNumberScreen';
import { TransferTimeScreen } from '@/screens/sale/transfer/TransferTimeScreen';

/**
 * Made once, outside the component: a navigator created during a render would be a new component
 * type each time, and React would throw away the open screens. It is given no list of routes, so
 * it takes any string as a name, which the keys from Object.entries need.
 */
const Stack = createNativeStackNavigator();

/** Every route of the seller's area by its name; a screen is asked for when it is first opened. */
const routes: Record<Exclude<keyof SellerRoutes, 'SalesHistory'>, () => ComponentType> = {
  // This entry must stay first. The navigator below gets no initialRouteName, so it opens on the
  // first screen declared, and Object.entries keeps the order in which these keys are written.
  // MainStackNavigator has a route of the same name that leads to the tabs; a navigate sent from a
  // screen of this stack finds this one first.
  MainScreen: () => MainScreen,
  ScanSIM: () => ScanSIMscreen,
  // The same component as under ScanSIM. The two routes are registered alike, so the route's name
  // and its parameters are all that the navigator gives the component to tell them apart. A change
  // to such a shared screen reaches both names, here and in the pairs that follow.
  MnpScanSIM: () => ScanSIMscreen,
  ManualInputSIM: () => ManualInputSIMscreen,
  MnpManualInputSIM: () => ManualInputSIMscreen,
  CheckSIMdata: () => CheckSIMdataScreen,
  MnpCheckSIMdata: () => CheckSIMdataScreen,
  PassportInput: () => PassportInputScreen,
  MnpPassportInput: () => PassportInputScreen,
  SelectDocumentType: () => SelectDocumentTypeScreen,
  MnpSelectDocumentType: () => SelectDocumentTypeScreen,
  AutoInputRegistration: () => AutoInputRegistrationScreen,
  MnpAutoInputRegistration: () => AutoInputRegistrationScreen,
  ManualInputRegistration: () => ManualInputRegistrationScreen,
  MnpManualInputRegistration: () => ManualInputRegistrationScreen,
  DocumentsByMail: () => DocumentsByMailScreen,
  MnpDocumentsByMail: () => DocumentsByMailScreen,
  Agreements: () => AgreementsScreen,
  MnpAgreements: () => AgreementsScreen,
  AdditionalAgreements: () => AdditionalAgreementsScreen,
  MnpAdditionalAgreements: () => AdditionalAgreementsScreen,
  ContractView: () => ContractViewScreen,
  MnpContractView: () => ContractViewScreen,
  Signature: () => SignatureScreen,
  // Here the pairing ends: this route has a component of its own, so a change to SignatureScreen
  // does not reach it.
  MnpSignatureScreen: () => MnpSignatureScreen,
  PersonalAreaScreen: () => PersonalAreaScreen,
  // The key is what navigation goes by, and it need not match the component: PromocodeScreen opens
  // PromocodesScreen, and further down SimTariffs opens TariffsScreen. Renaming a component
  // touches only its import and its entry, while renaming a key also touches SellerRoutes and
  // whoever navigates by that name.
  PromocodeScreen: () => PromocodesScreen,
  ChangeOutletScreen: () => ChangeOutletScreen,
  ChangePersonalDataScreen: () => ChangePersonalData,
  ConfirmCurrentPinScreen: () => ConfirmCurrentPinScreen,
  // The name is repeated in withoutMotion below; if the key changes there must be the same change
  // there, or the screen slides in again.
  SetNewPinScreen: () => SetNewPinScreen,
  SuccessfulChangeOutletScreen: () => SuccessfulChangeOutletScreen,
  FailedChangeOutletScreen: () => FailedChangeOutletScreen,
  LossInternet: () => LossInternetScreen,
  FailedToSellSIM: () => FailedToSellSIMScreen,
  SimCardSummary: () => SimCardSummary,
  BroadbandQuestionnaire: () => BroadbandQuestionnaireScreen,
  WebViewScreen: () => InfoScreen,
  MnpTransferredNumberScreen: () => TransferredNumberScreen,
  MnpPhoneNumberForSmsScreen: () => PhoneNumberForSmsScreen,
  MnpTransferTimeScreen: () => TransferTimeScreen,
  MnpTransferCalendarScreen: () => TransferCalendarScreen,
  MnpResultScreen: () => MnpResultScreen,
  MnpErrorScreen: () => MnpErrorScreen,
  DataConfirmationRequiredScreen: () => DataConfirmationRequiredScreen,
  InternetChooseScreen: () => InternetChooseScreen,
  // An entry only has to be a ComponentType, so a component that brings a navigator of its own is
  // entered like a plain screen. It is still drawn below the three providers.
  Vsm: () => VsmStackNavigator,
  Pelorin: () => PelorinStackNavigator,
  InternetOrders: () => InternetOrdersStack,
  OrdersHistoryScreen: () => OrdersHistoryStack,
  SimSalesResultScreen: () => SimSalesResult,
  SimSalesRequest: () => SimSalesRequest,
  SimServicesScreen: () => SimServicesScreen,
  SimIntallmentScreen: () => SimIntallmentScreen,
  SingleSimSaleScreen: () => SingleSimSaleScreen,
  SimTariffs: () => TariffsScreen,
  SimPhoneNumbers: () => PhoneNumbersScreen,
  SimsInOrder: () => SimsInOrderScreen,
  QrScreen: () => QrScreen,
  SimPaymentScreen: () => PaymentScreen,
  // The Record type keeps the table complete: a name added to SellerRoutes does not compile until
  // it has an entry here, and a name unknown there is refused. SalesHistory is left out of the
  // type, as MainStackNavigator registers it.
  HeadClientAccountRequestScreen: () => HeadClientAccountRequestScreen,
};

/**
 * Route names that appear at once. They are plain strings matched exactly, so the compiler does
 * not notice a misspelt one. SetNewPinScreen is found and gets animation 'none';
 * ConfirmCurrentPinScreen is not, gets undefined, and so keeps what useStackOptions gives the
 * whole stack.
 */
const withoutMotion = ['SetNewPinScreen'];

/** The seller's area: the home screen, and all that is opened from there. */
export const PersonalAreaStackNavigator = () => (
  <SellSimClientDataContextProvider>
    <ESimDataContextProvider>
      <PelorinCheckContextProvider>
        <Stack.Navigator screenOptions={useStackOptions()}>
          {Object.entries(routes).map(([name, screen]) => (
            <Stack.Screen
              getComponent={screen}
              key={name}
              name={name}
              options={withoutMotion.includes(name) ? { animation: 'none' } : undefined}
            />
          ))}
        </Stack.Navigator>
      </PelorinCheckContextProvider>
    </ESimDataContextProvider>
  </SellSimClientDataContextProvider>
);
