/*
 * Defines the state of one home-internet order and the values it starts from. Most server data
 * sits in small request records built from `Loading`, `Fallible` and `Worded`, while `orderState`
 * holds the order that the form rules rewrite and the saves send. Some entries steer others: the
 * selected slot ids and the loaded list of slots together give the visit in the order, and a
 * running reservation freezes that visit. The rules return new values from this state instead of
 * changing it in place.
 */
import type { AddressType, ChosenLevels, LevelLists } from '../model/address';
import type { PelorinCheckState } from '../model/addressCheck';
import type {
  AvailableTariffs,
  EquipmentType,
  Handbooks,
  LoadedOrder,
  OrderSaveResult,
  PersonalInfo,
  RegionIsoCode,
  SmsCodeAnswer,
  SpeedToTechnology,
  StoredDocument,
  TimeslotReservation,
  VisitSlot,
} from '../model/answers';
import { type OrderRecord, orderState } from '../model/order';
import type { SpeedsQuery, VsmKeyQuery } from '../model/queries';
import type { Id } from '../model/serviceResponse';

export type StateStatus = 'NeedAction' | 'Done';
export type NumberModalTypes = 'NewNumber' | 'MnpNumber';
export type OrderLoadingStatus =
  | 'NotLoaded'
  | 'OrderReady'
  | 'DocumentReady'
  | 'SpeedTechnologyReady'
  | 'EquipmentTypesReady'
  | 'Finished';

/**
 * The type doesn't tie the two fields together. `isLoading: false` with `data: null` may mean that
 * nothing was asked yet or that the request failed, so a reader that must tell these apart needs
 * `isError` from `Fallible`.
 */
export interface Loading<Data = unknown> {
  isLoading: boolean;
  data: Data | null;
}

interface Fallible<Data = unknown> extends Loading<Data> {
  isError: boolean;
}

/**
 * With `isError`, a message marks a refusal that was put in words, and its absence a failure
 * without a verdict. `mayRepeatSave` depends on this: an error with a null message and a known
 * `OrderId` may be sent again, while one with a text may not.
 */
interface Worded {
  message: string | null;
}

/** The ids of a day and of an interval in the list of slots. */
export interface SelectedTimeslot {
  /**
   * Matched against `Id` in the list of slots, whereas the field of the same name in the order
   * holds the date itself. Null for both day and interval clears the visit, unless it is fixed.
   */
  TimeSlotDate?: Id | null;
  /**
   * Unique only within its day, so it is dropped when another day is chosen. Id 1 may be 10:00 on
   * one day and 14:00 on the next.
   */
  TimeSlotTime?: Id | null;
  /**
   * A comment that isn't empty is accepted even when the visit is fixed, but `processTimeslots`
   * then ignores a day or an interval in the same change.
   */
  TimeSlotComment?: string | null;
}

/**
 * The initial state has all of these at 'Done', so a new order starts with no action due.
 * `reserveTimeslot` alone may be absent, and readers must allow for that.
 */
export interface AutoActions {
  checkAddress: StateStatus;
  reserveTimeslot?: StateStatus;
  afterPerform: StateStatus;
  reserveMsisdn: StateStatus;
  regionIsoCode: StateStatus;
  fillEquipments: StateStatus;
  recheckAddress: Record<AddressType, StateStatus>;
}

/** All that is known of one order in progress. What no screen reads is kept as it came. */
export interface OrderStoreState {
  isFormChanged: boolean;
  orderLoadingStatus: OrderLoadingStatus;
  /**
   * The body of a save is built from this record. `OrderId` in it is read again just before
   * sending, so that a save which had to wait carries the id that an earlier one brought.
   */
  orderState: OrderRecord;
  orderStatusState: { statusId?: number; statusName?: string };
  reasonsState: { ReasonId: Id | null; ReasonComment: string | null };
  prices: { fullPrice: number };
  /** Date-times at UTC+03:00. */
  callDate: { start: string | null; end: string | null };
  /**
   * Holds ids, not the visit itself. It supplies the half that a change leaves out: when only an
   * interval comes, the day is taken from here.
   */
  selectedTimeslotData: SelectedTimeslot | null;
  /**
   * One `isLoading` serves both address types, so it doesn't tell which of them is being searched.
   */
  addressSuggestion: Record<AddressType, LevelLists | null> & { isLoading: boolean };
  /** Kept apart from the lists, which every search replaces. */
  chosenSuggestions: Record<AddressType, ChosenLevels>;
  order: Loading<LoadedOrder>;
  vsmKey: Id | null;
  /** The region and brand that the key was last asked for. */
  vsmKeyQuery?: VsmKeyQuery;
  /** With the query that the list belongs to. */
  speedToTechnologyState: Loading<SpeedToTechnology[]> & { query?: SpeedsQuery };
  equipmentTypes: Loading<EquipmentType[]>;
  timeslots: {
    /**
     * The day and interval of a change are looked up in `data`; while it is null, a chosen day
     * resolves to undefined fields in the order.
     */
    get: Fallible<VisitSlot[]> & Worded & { type: number | null };
    /**
     * While `isLoading` is true, `isVisitFixed` holds and changes of day or interval are ignored.
     */
    reserve: Loading<TimeslotReservation> & Worded;
    delete: Loading;
  };
  operationReasons: unknown;
  /**
   * The address screen accepts an address only if `data` here has an `OrponId`.
   */
  checkAddressState: PelorinCheckState;
  broadbandTariffsState: Loading;
  macroRegions: unknown;
  regions: unknown;
  regionIsoCodeState: RegionIsoCode | null;
  vsmStatuses: unknown;
  /** The newest save. */
  perform: Fallible<OrderSaveResult> & Worded;
  handbooks: Handbooks | null;
  orderList: unknown;
  documentData: StoredDocument | null;
  documentTypes: { key: Id; value: Id; label: string }[] | null;
  orderHistory: unknown;
  availableTariffsState: Fallible<AvailableTariffs>;
  servicesForSellState: Fallible;
  invoiceHistoryState: Loading;
  tariffConstructorCosts: Loading;
  subscriberTariffState: Loading<AvailableTariffs>;
  isOrderActionLoading: boolean;
  isTariffModalVisible: boolean;
  isNumberModalVisible: boolean;
  numberModalType: NumberModalTypes;
  msisdnState: Loading;
  reserveMsisdnState: { isLoading: boolean; isSuccess: boolean };
  checkMsisdnState: { isLoading: boolean };
  isEquipmentChangeModalVisible: boolean;
  autoActions: AutoActions;
  /** The number last checked: passport and contacts in the order are those of its client. */
  checkedMsisdn?: string | null;
  personalInfo: Fallible<PersonalInfo>;
  getSmsCodeState: Fallible<SmsCodeAnswer>;
  /**
   * `isSuccess` starts as null and not false, so a check for falsiness would mix up the starting
   * state with a failed one.
   */
  verifySmsCodeState: { isLoading: boolean; isError: boolean; isSuccess: boolean | null };
  formInitData: null;
  isCreating: null;
}

/**
 * Several entries of the initial state refer to this same object, so writing into one in place
 * would change the others too. Replace an entry instead.
 */
const idle = { isLoading: false, data: null };
const faultless = { ...idle, isError: false };

/**
 * `orderState` is the very template that `parseOrderToMainState` uses for fields a stored order
 * lacks, so it must stay unchanged while orders are edited.
 */
export const initialState: OrderStoreState = {
  isFormChanged: false,
  orderLoadingStatus: 'NotLoaded',
  orderState,
  orderStatusState: { statusId: 0, statusName: 'Черновик' },
  reasonsState: { ReasonId: null, ReasonComment: null },
  prices: { fullPrice: 0 },
  callDate: { start: null, end: null },
  selectedTimeslotData: null,
  addressSuggestion: { installationAddress: null, registrationAddress: null, isLoading: false },
  chosenSuggestions: { installationAddress: {}, registrationAddress: {} },
  order: idle,
  vsmKey: null,
  speedToTechnologyState: idle,
  equipmentTypes: idle,
  timeslots: {
    get: { ...faultless, type: null, message: null },
    reserve: { ...idle, message: null },
    delete: idle,
  },
  operationReasons: null,
  checkAddressState: { ...faultless, message: null },
  broadbandTariffsState: idle,
  macroRegions: [],
  regions: null,
  regionIsoCodeState: null,
  vsmStatuses: null,
  perform: { ...faultless, message: null },
  handbooks: null,
  orderList: null,
  documentData: null,
  documentTypes: null,
  orderHistory: null,
  availableTariffsState: faultless,
  servicesForSellState: faultless,
  invoiceHistoryState: idle,
  tariffConstructorCosts: idle,
  subscriberTariffState: idle,
  isOrderActionLoading: false,
  isTariffModalVisible: false,
  isNumberModalVisible: false,
  numberModalType: 'NewNumber',
  msisdnState: idle,
  reserveMsisdnState: { isLoading: false, isSuccess: false },
  checkMsisdnState: { isLoading: false },
  isEquipmentChangeModalVisible: false,
  autoActions: {
    checkAddress: 'Done',
    reserveTimeslot: 'Done',
    afterPerform: 'Done',
    reserveMsisdn: 'Done',
    regionIsoCode: 'Done',
    fillEquipments: 'Done',
    recheckAddress: { installationAddress: 'Done', registrationAddress: 'Done' },
  },
  personalInfo: faultless,
  getSmsCodeState: faultless,
  verifySmsCodeState: { isLoading: false, isError: false, isSuccess: null },
  formInitData: null,
  isCreating: null,
};
