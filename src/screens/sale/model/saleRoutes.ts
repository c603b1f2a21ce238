import type { CardTarget } from '@/screens/eshop-orders/model/handOut';
import type { StampAddress } from './readerResults';
import type { ScannedSimCard, SimSummaryItem } from './simCards';
import type { SimStatusRow } from './simStatusRows';
import type { SimQrScreenType } from './simVocabulary';

/** The screen begins a new sale, and with `mnpStart` a number transfer. */
export interface FreshStartParams {
  freshStart?: boolean;
  mnpStart?: boolean;
}

export interface SimIntakeParams extends FreshStartParams, CardTarget {
  /** These three are only handed on from one intake screen to the next. */
  SIMcards?: ScannedSimCard[];
  addMore?: boolean;
  fromOrder?: boolean;
}

export interface SimsInOrderParams extends FreshStartParams {
  /** An empty order gets an eSIM as soon as the catalogue is there. */
  addFirstSim?: boolean;
  mainClientName?: string;
}

export interface PassportInputParams {
  /** 0, as none, means the Russian passport. */
  documentTypeId?: number;
  isStartScannerImmideately?: boolean;
}

/** A file of the operator's store; `source` is the section that holds it. */
export interface ContractDocument {
  filename?: string;
  fileUuid?: string;
  source?: string;
}

export interface QrScreenParams {
  type: SimQrScreenType;
  /** The picture's address. */
  image?: string;
  msisdn: string;
  /** Of a payment, in roubles. */
  price?: number;
  /** Of an eSIM. */
  tariff?: string;
  paymentCompleted?: boolean;
  eSimInstalled?: boolean;
  /** The confirmations, for the registration screen that lies beneath. */
  onCompletePaymentPress?: (msisdn: string) => void;
  onESimInstalledPress?: (msisdn: string) => void;
  /** Of a single card's sale, whose status the QR screen follows itself. */
  singleSimData?: { simStatus: SimStatusRow };
}

/** Each of these has a twin for the number transfer, whose name begins with "Mnp". */
export type TwinRoutes = {
  ScanSIM: SimIntakeParams | undefined;
  ManualInputSIM: SimIntakeParams | undefined;
  CheckSIMdata: { SIMcards: ScannedSimCard[] };
  PassportInput: PassportInputParams | undefined;
  SelectDocumentType: { documentTypeId: number };
  AutoInputRegistration: undefined;
  ManualInputRegistration: { scannedFields?: StampAddress } | undefined;
  DocumentsByMail: undefined;
  Agreements: undefined;
  AdditionalAgreements: undefined;
  ContractView: ContractDocument;
};

type MnpTwins = { [Name in keyof TwinRoutes as `Mnp${Name}`]: TwinRoutes[Name] };

/** The routes of a sale, with their parameters. */
export type SaleRoutes = TwinRoutes &
  MnpTwins & {
    SimsInOrder: SimsInOrderParams;
    SimTariffs: { simIndex: number };
    SimPhoneNumbers: { simIndex: number };
    SimServicesScreen: { simIndex: number; tariffId?: string | number };
    SimIntallmentScreen: {
      simIndex: number;
      simBalance?: number;
      installmentSet: boolean;
      tariffData: { id: string | number; name?: string; price?: number };
    };
    HeadClientAccountRequestScreen: { icc?: string };

    Signature: undefined;
    SimCardSummary: { simCards: SimSummaryItem[] };
    FailedToSellSIM: undefined;
    DataConfirmationRequiredScreen: { isMnp?: boolean } | undefined;
    BroadbandQuestionnaire: undefined;

    SimPaymentScreen: undefined;
    SingleSimSaleScreen: undefined;
    QrScreen: QrScreenParams;

    SimSalesRequest: { isInternetOrders?: boolean } | undefined;
    LossInternet: { tryAgainAction: () => void };
    SimSalesResultScreen: undefined;

    MnpTransferredNumberScreen: undefined;
    MnpTransferTimeScreen: undefined;
    MnpTransferCalendarScreen: { earliestDate: string };
    MnpPhoneNumberForSmsScreen: undefined;
    MnpSignatureScreen: undefined;
    MnpResultScreen: { success: boolean; resultTitle?: string | null; resultInfo?: string | null };
    MnpErrorScreen: { text?: string };
  };
