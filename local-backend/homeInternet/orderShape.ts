/*
 * Describes the body that saves an order, down to the address, the client's papers and the lines
 * of the agreement. One shape serves both drafts and final orders, so it demands only what a draft
 * must already have and checks the form of the rest. Whether the values fit each other, the
 * address and the client is decided later, when the order is performed.
 */
import { elevenDigits } from '../core/phones';
import {
  filled,
  flag,
  list,
  nullable,
  number,
  oneOf,
  optional,
  record,
  type Shape,
  text,
  textLike,
} from '../core/shapes';
import { regionCode } from './access';

/** A draft leaves out, or empties, what is not known yet. */
export const maybe = <T>(shape: Shape<T>) => optional(nullable(shape));

/**
 * Object.fromEntries forgets which keys it was given; the cast brings the names back, so that the
 * type of the saved order still knows each field.
 */
const texts = <const Name extends string>(...names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, maybe(text)])) as Record<
    Name,
    Shape<string | null | undefined>
  >;

/**
 * The day stands in the first ten characters, and the check of a reserved visit cuts it out there;
 * a looser form would break that comparison.
 */
const day = maybe(textLike(/^\d{4}-\d\d-\d\dT00:00:00\.000Z$/, 'a day at 00:00 UTC'));

/**
 * Even a draft needs the house, entrance and floor; the fields made by texts may be missing or
 * null.
 */
const address = record({
  AddressTypeId: list(oneOf(10)),
  OrponId: filled,
  RegionCode: regionCode,
  FullAddress: filled,
  ShortAddress: filled,
  HouseName: filled,
  Entrance: filled,
  Floor: filled,
  ...texts('DistrictName', 'DistrictId', 'DistrictType', 'LocalityName', 'LocalityId'),
  ...texts('LocalityType', 'PostIndex', 'RegionName', 'RegionId', 'RegionType', 'CityName'),
  ...texts('CityId', 'CityType', 'StreetName', 'StreetId', 'StreetType', 'HouseId', 'HouseType'),
  ...texts('BuildingType', 'BuildingName', 'FlatName', 'Intercom', 'Comment'),
});

const person = record({
  ...texts('LastName', 'FirstName', 'MiddleName', 'BirthPlace', 'Comment'),
  Sex: maybe(oneOf('1', '2')),
  Birthday: day,
  IsCitizen: flag,
});

/**
 * Series and Number may be empty strings. An empty Number counts as no document when the answer to
 * a save is made.
 */
const document = record({
  DocumentTypeId: maybe(oneOf(1)),
  Series: maybe(textLike(/^(\d{4})?$/, '4 digits or none')),
  Number: maybe(textLike(/^\d*$/, 'digits')),
  UnitCode: maybe(textLike(/^\d*$/, 'digits')),
  ...texts('IssueBy', 'Comment'),
  IssueDate: day,
  EndDate: day,
  IsMain: flag,
  IsApproved: flag,
});

const lineType = oneOf('tariff', 'tariffPackage', 'broadbandDevice', 'broadbandAccess', 'sim');

/**
 * Unlike the fields wrapped in maybe, these may be null but have to be present.
 */
const agreementLine = record({
  Id: nullable(number),
  Name: nullable(text),
  Type: lineType,
  TypeCode: lineType,
  TypeName: text,
  Cost: nullable(number),
  CostMonth: nullable(number),
  FirstPayment: nullable(number),
  PaymentType: nullable(text),
  TotalMonths: nullable(number),
  EquipmentId: nullable(number),
});

/** The whole order, as every save sends it. */
export const savedOrder = record({
  OrderId: optional(number),
  IsDraft: flag,
  isAccept: optional(flag),
  SystemId: oneOf(16),
  ChannelId: filled,
  ContactPoint: filled,
  UserName: filled,
  CreatedBy: textLike(/^\d+#\S/, 'the user name, "#" and the display name'),

  Msisdn: elevenDigits,
  NickName: text,
  SubscriberId: maybe(number),
  SubscriberBranchId: maybe(number),
  BranchId: maybe(number),
  OrderRegionCode: regionCode,
  IsNewSubscriber: flag,
  IsMnp: flag,
  Person: person,
  Document: optional(document),
  Contact: nullable(
    list(record({ ContactTypeId: optional(number), ContactData: filled, ContactOwner: text })),
  ),
  Agreement: optional(record({ Tariff: list(agreementLine), TotalCost: optional(number) })),

  Address: list(address),
  VsmOrderId: number,
  IsBrisel: flag,
  KladrRegion: text,
  AvailableSpeedValue: number,
  AvailableTechnology: text,
  BcTechnologyId: maybe(text),
  BcSpeedId: maybe(number),
  EquipmentCodeList: list(text),

  TimeSlotDate: day,
  ...texts('TimeSlotTime', 'TimeSlotTimeEnd', 'TimeSlotComment', 'VsmTimeSlotId', 'VsmOrderNum'),
  Duration: maybe(number),
  TimeSlotId: maybe(number),
  IsTimeSlotReserveCRM: maybe(flag),
});

/**
 * A shape is a function that returns the checked value, so the type follows from the shape and
 * needs no second description.
 */
export type SavedOrder = ReturnType<typeof savedOrder>;
