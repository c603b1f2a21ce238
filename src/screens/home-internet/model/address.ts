import { dictionary, list, needed, orElse, type Read, record, text } from '@/platform/shapes';
import { textOrNull } from './serviceResponse';

export const AddressTypes = {
  Installation: 'installationAddress',
  Registration: 'registrationAddress',
} as const;

export type AddressType = (typeof AddressTypes)[keyof typeof AddressTypes];

export const AddressTypeIds = { Installation: 10, Registration: 1 } as const;

const AddressTypeToIdMapping = {
  installationAddress: AddressTypeIds.Installation,
  registrationAddress: AddressTypeIds.Registration,
} as const;

/** The levels, from the highest down. */
export const AddressMainFields = ['Region', 'City', 'Street', 'House'] as const;
export const AddressExtraFields = ['FlatName', 'Entrance', 'Floor', 'Intercom', 'Comment'] as const;
export const AllAddressFields = [...AddressMainFields, ...AddressExtraFields] as const;

export const AddressProperties = [
  'FullAddress',
  'ShortAddress',
  'DistrictName',
  'DistrictId',
  'DistrictType',
  'LocalityName',
  'LocalityId',
  'LocalityType',
  'PostIndex',
  'RegionCode',
  'RegionName',
  'RegionId',
  'RegionType',
  'CityName',
  'CityId',
  'CityType',
  'StreetName',
  'StreetId',
  'StreetType',
  'HouseName',
  'HouseId',
  'HouseType',
  'BuildingType',
  'BuildingName',
] as const;

export const InstallationAddressProperties = [
  ...AddressProperties,
  ...AddressExtraFields,
  'OrponId',
] as const;
export const RegistrationAddressProperties = [...AddressProperties, 'FlatName'] as const;

export type AddressLevel = (typeof AddressMainFields)[number];
export type AddressExtraField = (typeof AddressExtraFields)[number];
export type AddressProperty = (typeof InstallationAddressProperties)[number];

export type AddressRecord = { AddressTypeId: number[] } & {
  [Name in AddressProperty]?: string | null;
};

/** An address as the services describe it: its properties by name. */
export const addressDescription = dictionary(textOrNull);

export type AddressDescription = Read<typeof addressDescription>;

const suggestion = record({
  Key: textOrNull,
  Value: needed(text),
  /** The address down to the suggestion's level. */
  SearchAccuracy: orElse(addressDescription, {}),
});

export type Suggestion = Read<typeof suggestion>;

/** A recheck is answered with null as its level. */
export const suggestionAnswer = record({ DaData: list(suggestion), SearchType: textOrNull });

export type SuggestionAnswer = Read<typeof suggestionAnswer>;

export type LevelLists = { [Level in AddressLevel]?: Suggestion[] | null };

/** The suggestions that an address is made of. */
export type ChosenLevels = { [Level in AddressLevel]?: Suggestion };

/** A level is given with the very suggestion that was tapped, and emptied with nothing. */
export type AddressChange = { [Level in AddressLevel]?: { suggestion: Suggestion } | null } & {
  [Field in AddressExtraField]?: string | null;
};

export const cleanAddress: AddressChange = Object.fromEntries(
  AllAddressFields.map((field) => [field, null]),
);

/** What a level search may carry over from the level above, in lower case. */
export const DadataSearchProperties = [
  'name',
  'query',
  'region',
  'regionname',
  'area',
  'city',
  'cityname',
  'settlement',
  'street',
  'streetname',
  'streettype',
  'house',
  'housename',
  'searchtype',
  'locality',
  'localityname',
  'district',
  'districtname',
];

export const getAddressTypeId = (type: AddressType) => AddressTypeToIdMapping[type];

export const checkAddressType = (address: AddressRecord | undefined, typeId: number) =>
  address?.AddressTypeId.includes(typeId) ?? false;

export const getAddressByType = (order: { Address?: AddressRecord[] }, type: AddressType) =>
  order.Address?.find((address) => checkAddressType(address, getAddressTypeId(type)));

/** The parts that say something, joined by a blank. */
export const joinParts = (...parts: (string | null | undefined)[]) =>
  parts
    .map((part) => part?.trim())
    .filter(Boolean)
    .join(' ');
