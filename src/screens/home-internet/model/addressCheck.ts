/*
 * Describes the address check of the home-internet services from both sides: the query that goes
 * out and the answer that comes back. An order's installation address is flattened into the query
 * by `getCheckAddressParams`; the answer is read with the `addressCheck` shape, and its status and
 * offer are then turned into a kind of outcome and a text. The sale's check in saleCheck.ts builds
 * on the same shape, placeholders and outcome kinds, so a change here reaches both flows.
 */
import { type Read, record, text, textOrNumber } from '@/platform/shapes';
import { type AddressRecord, AddressTypes, getAddressByType, joinParts } from './address';
import { flagOrNull, idOrNull, textOrNull } from './serviceResponse';

/** This app in the home-internet system. */
export const SYSTEM_ID = 16;

/**
 * `checkTypeOf` yields these numbers from `StatusId`, so they must stay equal to what the service
 * sends: "1" parses to 1, which is `Available`.
 */
export const PelorinCheckResultType = {
  NotAvailable: 0,
  Available: 1,
  Warning: 2,
  Error: -1,
} as const;

/** The outcome of an address check as a result block shows it. */
export interface CheckResult {
  /**
   * A plain number, since a parsed status may be none of the listed kinds.
   */
  type: number;
  text: string | null;
}

/**
 * One shared object, returned by reference: copy it rather than change it.
 */
export const DefaultCheckResult: CheckResult = { type: PelorinCheckResultType.Error, text: '' };

export const addressCheck = record({
  StatusId: textOrNumber,
  StatusName: text,
  Technology: textOrNull,
  MaxSpeed: idOrNull,
  OrponId: textOrNull,
  VsmOrderId: idOrNull,
  IsBrisel: flagOrNull,
  KladrRegion: idOrNull,
});

export type AddressCheck = Read<typeof addressCheck>;

/**
 * `isError` and `data` don't exclude each other: an unsuccessful answer that carries data sets
 * both.
 */
export interface PelorinCheckState {
  isLoading: boolean;
  isError: boolean;
  data: AddressCheck | null;
  message: string | null;
}

/** The status may come as a text; one that is no number matches no kind of outcome. */
export const checkTypeOf = ({ StatusId }: AddressCheck) => Number.parseInt(String(StatusId), 10);

/** What the address offers, as "FTTB 500 мбит/с". */
export function offerOf({ Technology, MaxSpeed }: AddressCheck) {
  // A `MaxSpeed` of null or 0 leaves the speed out together with its unit, so "FTTB" alone
  // remains.
  return joinParts(Technology, MaxSpeed ? `${MaxSpeed} мбит/с` : null);
}

type AskedPart =
  | 'District'
  | 'City'
  | 'Locality'
  | 'Street'
  | 'PostCode'
  | 'House'
  | 'OrderRegionCode'
  | 'Entrance'
  | 'Floor'
  | 'Flat'
  | 'FullAddress'
  | 'Settlement'
  | 'Region'
  | 'Area'
  | 'Block'
  | `${'House' | 'Street' | 'City' | 'Region'}FiasId`;

export type AddressCheckQuery = { [Part in AskedPart]?: string | null } & {
  Name?: string;
  Surname?: string;
  Msisdn?: string;
  Channel?: number;
  IsDeleteOrder?: boolean;
  UserName?: string;
};

/** The check wants a client, and there is none yet. */
export const checkPlaceholders: AddressCheckQuery = {
  Name: 'DVCHECK',
  Surname: 'DVCHECK',
  Channel: SYSTEM_ID,
  IsDeleteOrder: false,
  Msisdn: '79058000000',
};

interface CheckedOrder {
  Address?: AddressRecord[];
  SystemId?: number | null;
  UserName?: string;
}

/**
 * `Channel` must follow the spread of the placeholders, or their 16 would replace the order's own
 * `SystemId`. Without an installation address the address parts are undefined, but `Street` is
 * null, as it also is when only a street type is known.
 */
export function getCheckAddressParams(order: CheckedOrder): AddressCheckQuery {
  const address: Partial<AddressRecord> = getAddressByType(order, AddressTypes.Installation) ?? {};
  return {
    District: address.DistrictName,
    City: address.CityName,
    Locality: address.LocalityName,
    Street: address.StreetName ? joinParts(address.StreetType, address.StreetName) : null,
    PostCode: address.PostIndex,
    House: address.BuildingName
      ? joinParts(address.HouseName, address.BuildingType, address.BuildingName)
      : address.HouseName,
    OrderRegionCode: address.RegionCode,
    Entrance: address.Entrance,
    Floor: address.Floor,
    Flat: address.FlatName,
    FullAddress: address.FullAddress,
    Settlement: address.LocalityName,
    Region: address.RegionName,
    Area: address.DistrictName,
    Block: address.BuildingName,
    HouseFiasId: address.HouseId,
    StreetFiasId: address.StreetId,
    CityFiasId: address.CityId,
    RegionFiasId: address.RegionId,
    ...checkPlaceholders,
    Channel: order.SystemId ?? SYSTEM_ID,
    UserName: order.UserName,
  };
}
