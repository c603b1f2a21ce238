/*
 * Defines the order that the app fills in and saves, and the parts of it that stored orders share.
 * The field tables serve twice: answers.ts spreads them into the shapes that read an answer, and
 * the types here are derived from them, so reading and saving can't drift apart. Filling starts
 * from `orderState` and `documentInitialState`, and a save adds its own flags to the record.
 */
import { list, orElse, type Read, type RecordOf, record, text } from '@/platform/shapes';
import type { AddressRecord } from './address';
import { SYSTEM_ID } from './addressCheck';
import { flagOrNull, type Id, idOrNull, numberOrNull, textOrNull } from './serviceResponse';

const agreementLine = record({
  Id: idOrNull,
  Name: textOrNull,
  /** "tariff", "tariffPackage", "broadbandDevice", "broadbandAccess" or "sim", as `TypeCode`. */
  Type: textOrNull,
  TypeCode: textOrNull,
  TypeName: textOrNull,
  Cost: numberOrNull,
  CostMonth: numberOrNull,
  FirstPayment: numberOrNull,
  PaymentType: textOrNull,
  TotalMonths: numberOrNull,
  EquipmentId: idOrNull,
});

/**
 * Without a list of lines the agreement gets an empty one, the same as in `orderState`.
 */
export const agreement = record({
  Tariff: orElse(list(agreementLine), []),
  TotalCost: numberOrNull,
});

export const contact = record({
  ContactTypeId: numberOrNull,
  ContactData: orElse(text, ''),
  ContactOwner: textOrNull,
});

/**
 * Left as a table, not a record, since a loaded order adds `PersonalDataId` to these fields.
 */
export const personFields = {
  FirstName: textOrNull,
  MiddleName: textOrNull,
  LastName: textOrNull,
  /** "1" for a man, "2" for a woman. */
  Sex: textOrNull,
  Birthday: textOrNull,
  BirthPlace: textOrNull,
  IsCitizen: flagOrNull,
  Comment: textOrNull,
};

/**
 * Also a bare table: a stored document adds its registration address to it.
 */
export const documentFields = {
  DocumentTypeId: idOrNull,
  Series: textOrNull,
  Number: textOrNull,
  IssueDate: textOrNull,
  IssueBy: textOrNull,
  UnitCode: textOrNull,
  EndDate: textOrNull,
};

/** The fields that a stored order has under the same names as the record. */
export const copiedFields = {
  VsmOrderId: idOrNull,
  OrderId: idOrNull,
  Msisdn: textOrNull,
  NickName: textOrNull,
  ExpectedDateTime: textOrNull,
  BcSpeedId: idOrNull,
  Comment: textOrNull,
  SystemId: numberOrNull,
  ContactPoint: textOrNull,
  IsBrisel: flagOrNull,
  AvailableSpeedValue: idOrNull,
  AvailableTechnology: textOrNull,
  IsNewSubscriber: flagOrNull,
  IsMnp: flagOrNull,
  ReservedMsisdn: textOrNull,
  MnpMsisdn: textOrNull,
  OrderRegionCode: idOrNull,
  TimeSlotId: idOrNull,
  TimeSlotDate: textOrNull,
  TimeSlotTime: textOrNull,
  TimeSlotTimeEnd: textOrNull,
  TimeSlotComment: textOrNull,
  KladrRegion: idOrNull,
  VsmTimeSlotId: textOrNull,
  IsTimeSlotReserveCRM: flagOrNull,
  ChannelId: textOrNull,
  SubscriberId: idOrNull,
  SubscriberBranchId: idOrNull,
};

export type AgreementLine = Read<typeof agreementLine>;
export type Agreement = Read<typeof agreement>;
export type OrderContact = Read<typeof contact>;
export type Person = RecordOf<typeof personFields>;
export type DocumentValues = RecordOf<typeof documentFields>;

/**
 * The added fields are not read from a stored document, so they have to be supplied when one is
 * put into an order.
 */
export type OrderDocument = DocumentValues & {
  IsMain: boolean;
  IsApproved: boolean;
  Comment: string;
};

/** The order as it is saved, whole: null goes out as null, what is absent is left out. */
export interface OrderRecord extends RecordOf<typeof copiedFields> {
  VsmOrderNum?: Id | null;
  /** The technology's name, not its id. */
  BcTechnologyId?: string;
  /**
   * Required, and empty from the start, so it can be extended without a check.
   */
  EquipmentCodeList: string[];
  /**
   * A list, from which `getAddressByType` picks one by its type, such as the installation address
   * for the check.
   */
  Address?: AddressRecord[];
  Contact?: OrderContact[] | null;
  Person: Person;
  Document?: OrderDocument;
  Agreement?: Agreement;
  Duration?: Id | null;
  UserName?: string;
  CreatedBy?: string;
}

/** The body of a save. */
export interface OrderSave extends OrderRecord {
  /**
   * Required on each save, so a caller has to say whether it is a draft.
   */
  IsDraft: boolean;
  isAccept?: boolean;
  BranchId?: Id | null;
}

/**
 * Null and absent are chosen field by field: `NickName: null` goes out as null, while `OrderId`,
 * not named here, is left out of the body. The nested objects are shared by shallow copies, so
 * replace them instead of changing them in place.
 */
export const orderState: OrderRecord = {
  NickName: null,
  EquipmentCodeList: [],
  SystemId: SYSTEM_ID,
  ChannelId: 'e5d8aa1b-ac89-e811-8110-00155df43732',
  ContactPoint: null,
  IsBrisel: false,
  Contact: null,
  Person: { IsCitizen: true },
  Agreement: { Tariff: [] },
};

/**
 * The values start as null and not absent, so a field left unfilled is still sent, as null.
 */
export const documentInitialState: OrderDocument = {
  DocumentTypeId: null,
  Series: null,
  Number: null,
  IssueDate: null,
  EndDate: null,
  IssueBy: null,
  UnitCode: null,
  IsMain: true,
  IsApproved: true,
  Comment: '',
};
