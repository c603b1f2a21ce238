/*
 * Runs the address check for a SIM sale, using the client's registration address.
 * `getSaleCheckParams` builds the query, `processCheckReponse` turns the answer into a state, and
 * that state is then judged by `isPelorinCheckSuccess` and put into words by
 * `prepareSimCheckResult`. The last two also take null, for a check that has no state yet. Both go
 * by the status in the data first, and not by `isError`.
 */
import { joinParts } from './address';
import {
  type AddressCheckQuery,
  addressCheck,
  type CheckResult,
  checkPlaceholders,
  checkTypeOf,
  DefaultCheckResult,
  offerOf,
  PelorinCheckResultType,
  type PelorinCheckState,
} from './addressCheck';
import { serviceResponse } from './serviceResponse';

/**
 * The first line stands for 18 names: each of six parts bare, with `_type` and with `_fias_id`,
 * such as "city", "city_type" and "city_fias_id".
 */
type SaleAddressPart =
  | `${'region' | 'area' | 'city' | 'settlement' | 'street' | 'house'}${'' | '_type' | '_fias_id'}`
  | `${'area' | 'settlement' | 'street'}_with_type`
  | 'region_iso_code'
  | 'block'
  | 'block_type'
  | 'flat'
  | 'postal_code';

/** The registration address of a SIM client, as the address-suggestion service gave it. */
export interface SaleAddress {
  value?: string | null;
  unrestricted_value?: string | null;
  data: { [Part in SaleAddressPart]?: string | null };
}

/** With what a sale whose check succeeded opens the order. */
export interface PelorinAddressParams {
  fullAddress?: SaleAddress;
  checkState?: PelorinCheckState;
  /** The numbers that the sale registered, of 11 digits. */
  phoneNumbers?: string[];
  nickname?: string;
  tariffs?: { msisdn: string; tariff?: string }[];
}

/** A sale knows neither entrance nor floor. */
export const getSaleCheckParams = (
  { unrestricted_value, data }: SaleAddress,
  userName: string,
): AddressCheckQuery => ({
  District: data.area,
  City: data.city,
  Locality: data.settlement,
  Street: data.street_with_type,
  PostCode: data.postal_code,
  House: data.block ? joinParts(data.house, data.block_type, data.block) : data.house,
  OrderRegionCode: data.region_iso_code,
  Entrance: '1',
  Floor: '1',
  Flat: data.flat ?? '0',
  FullAddress: unrestricted_value,
  Settlement: data.settlement,
  Region: data.region,
  Area: data.area,
  Block: data.block,
  HouseFiasId: data.house_fias_id,
  StreetFiasId: data.street_fias_id,
  CityFiasId: data.city_fias_id,
  RegionFiasId: data.region_fias_id,
  ...checkPlaceholders,
  UserName: userName,
});

/** An unsuccessful answer keeps its data, and is judged by the status in it. */
export function processCheckReponse(body: unknown): PelorinCheckState {
  // A body that is undefined also gets through: it gives no data, so the state is an error without
  // a message.
  const { IsSuccess, Data, MessageText } = serviceResponse(addressCheck)(body);
  return {
    isLoading: false,
    isError: !(IsSuccess && Data),
    data: Data ?? null,
    message: MessageText ?? null,
  };
}

/**
 * Status 2, a warning, counts as success just as 1 does; only 0 or missing data refuses.
 */
export const isPelorinCheckSuccess = (state: PelorinCheckState | null) =>
  state?.data ? checkTypeOf(state.data) !== PelorinCheckResultType.NotAvailable : false;

const AT_ADDRESS = 'По адресу регистрации абонента:\n';
const CHECK_FAILED =
  'Произошла ошибка проверки адреса на возможность подключения к домашнему интернету от Kumra';

/**
 * Without data, an error is shown as `NotAvailable` with the service's message, or with the
 * general text if there is none. With data, status "1", "FTTB" and 500 give type 1 and a text
 * ending in "FTTB 500 мбит/с".
 */
export function prepareSimCheckResult(state: PelorinCheckState | null): CheckResult {
  if (!state?.data) {
    // No data and no error means that nothing has been answered yet, which is not a refusal.
    if (!state?.isError) return DefaultCheckResult;
    const text = state.message ? AT_ADDRESS + state.message : CHECK_FAILED;
    return { type: PelorinCheckResultType.NotAvailable, text };
  }
  const type = checkTypeOf(state.data);
  const texts: Record<number, string | undefined> = {
    [PelorinCheckResultType.NotAvailable]: `${AT_ADDRESS}Возможность подключения отсутствует`,
    [PelorinCheckResultType.Available]: `По адресу регистрации абонента доступен Домашний интернет от Kumra: ${offerOf(state.data)}`,
    [PelorinCheckResultType.Warning]: state.data.StatusName,
  };
  // A status outside the table, or a warning without a `StatusName`, has no text and gives null.
  return { type, text: texts[type] ?? null };
}
