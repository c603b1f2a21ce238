/*
 * Holds the shapes by which answers of the home-internet services are read at run time, with the
 * static types derived from them at the end. Small shapes are nested into larger ones, and the
 * field tables of order.ts are spread in, so a stored order or document is read by the same rules
 * as the order being filled in. Fields ending in `OrNull` keep a null from the service, because in
 * a later save null and absent differ.
 */
import {
  flag,
  list,
  needed,
  number,
  orElse,
  type Read,
  record,
  text,
  textOrNumber,
} from '@/platform/shapes';
import { addressDescription } from './address';
import { agreement, contact, copiedFields, documentFields, personFields } from './order';
import { filledText, flagOrNull, idOrNull, textOrNull } from './serviceResponse';

/**
 * For entries that are picked or sent back by their id; it may be a text or a number and isn't
 * converted.
 */
const id = needed(textOrNumber);
/**
 * A missing name becomes an empty text, so a list can be drawn without checking for it.
 */
const name = orElse(text, '');

export const personalInfo = record({
  /** "KmrCustomer" for a subscriber of the operator. */
  AppMode: text,
  SubscriberId: idOrNull,
  BillingBranchId: idOrNull,
});

export const regionIsoCode = record({ RegionIsoCode: idOrNull });

/**
 * A plain table rather than a record, so that it can be spread both into `tariff` and into the
 * subscriber's own tariff. Retyping the last key with a Latin letter would name a different field,
 * and the cost would no longer be found.
 */
const tariffFields = {
  BillingRateId: textOrNumber,
  BillingRateName: text,
  Description: text,
  CostMonthWithTax: number,
  // The services spell this name with a Cyrillic first letter.
  СhangeTrplCost: number,
};

const tariff = record(tariffFields);

/** The subscriber's own tariff, and those that can take its place. */
export const availableTariffs = record({
  ...tariffFields,
  RateName: text,
  IsAvailableBroadbandAccess: flag,
  AvailableTariffs: list(tariff),
});

export const orderSaveResult = record({
  OrderId: textOrNumber,
  OrderStatusId: number,
  OrderStatusName: text,
  IsPersonalDocument: flag,
});

export const speedToTechnology = record({
  SpeedToTechnologyId: id,
  SpeedId: textOrNumber,
  SpeedName: name,
  TechnologyId: textOrNumber,
  TechnologyName: name,
  ServicePrice: number,
});

const purchaseType = record({
  PurchaseTypeId: id,
  PurchaseTypeName: name,
  SegmentId: textOrNumber,
  EquipmentTypeId: textOrNumber,
  VsmCode: needed(text),
  ServiceRentPrice: number,
});

/**
 * Both lists fall back to empty ones, so code can walk through them without a check.
 */
export const equipmentType = record({
  EquipmentTypeId: id,
  EquipmentTypeName: name,
  Segments: orElse(list(record({ SegmentId: id, SegmentName: name })), []),
  PurchaseTypes: orElse(list(purchaseType), []),
});

/**
 * `TimeSlotTime` goes through `filledText`, which refuses an empty text as well as a missing one;
 * `TimeSlotTimeEnd` has no such demand.
 */
const visitInterval = record({
  Id: id,
  /** Without it there is nothing to tell the client. */
  TimeSlotTime: needed(filledText),
  TimeSlotTimeEnd: text,
  Duration: idOrNull,
});

export const visitSlot = record({
  Id: id,
  /** "DD.MM.YYYY"; it goes back to the services as it came. */
  TimeSlotDate: needed(text),
  IsTimeSlotReserveCRM: flagOrNull,
  VsmOrderNum: idOrNull,
  Intervals: orElse(list(visitInterval), []),
});

export const timeslotReservation = record({
  TimeSlotId: idOrNull,
  VsmTimeSlotId: textOrNull,
  VsmOrderNum: idOrNull,
});

/**
 * The id is strictly a number here, like `ContactTypeId` in an order's contact, with which it has
 * to compare equal.
 */
const contactType = record({ Id: needed(number), Name: name });

export const handbooks = record({ ContactTypes: list(contactType) });

/** A refusal tells the time to wait as well. */
export const smsCodeAnswer = record({ waitingTime: number });

export const documentType = record({ Id: id, Name: name });

export const storedDocument = record({
  ...documentFields,
  RegistrationAddress: addressDescription,
});

/**
 * Not the same form as `OrderRecord`: contacts come as `Contacts` instead of `Contact`, and
 * `Person` has a `PersonalDataId` that the record lacks. Only the names in `copiedFields` match on
 * both sides.
 */
export const loadedOrder = record({
  ...copiedFields,
  TimeSlotDuration: idOrNull,
  Contacts: list(contact),
  Agreement: agreement,
  Person: record({ ...personFields, PersonalDataId: textOrNumber }),
  Address: addressDescription,
  Equipments: list(
    record({
      TypeId: textOrNumber,
      SegmentId: textOrNumber,
      PurchaseTypeId: textOrNumber,
      VsmCode: text,
      Cost: number,
    }),
  ),
  StatusId: number,
  StatusName: text,
  CallDateStart: text,
  CallDateEnd: text,
  VsmTechnologyId: textOrNumber,
  TechnologyId: textOrNumber,
});

/**
 * Change a shape and its type follows; none of these is written by hand.
 */
export type PersonalInfo = Read<typeof personalInfo>;
export type RegionIsoCode = Read<typeof regionIsoCode>;
export type Tariff = Read<typeof tariff>;
export type AvailableTariffs = Read<typeof availableTariffs>;
export type OrderSaveResult = Read<typeof orderSaveResult>;
export type SpeedToTechnology = Read<typeof speedToTechnology>;
export type PurchaseType = Read<typeof purchaseType>;
export type EquipmentType = Read<typeof equipmentType>;
export type VisitInterval = Read<typeof visitInterval>;
export type VisitSlot = Read<typeof visitSlot>;
export type TimeslotReservation = Read<typeof timeslotReservation>;
export type ContactType = Read<typeof contactType>;
export type Handbooks = Read<typeof handbooks>;
export type SmsCodeAnswer = Read<typeof smsCodeAnswer>;
export type StoredDocument = Read<typeof storedDocument>;
export type LoadedOrder = Read<typeof loadedOrder>;
