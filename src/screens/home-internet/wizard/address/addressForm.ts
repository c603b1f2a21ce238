/*
 * Converts between the address model and what the address screens show or send. A sale's address
 * is flattened once by descriptionOf, and both the order's address record and the preset
 * suggestions are built from that. Those suggestions have the same shape as searched ones, so
 * labelOf and narrowingOf treat both alike. The other half turns the state of an address check
 * into a type and a text, from which isConnectable tells whether connection is possible.
 */
import {
  type AddressDescription,
  type AddressLevel,
  AddressMainFields,
  type AddressRecord,
  AddressTypeIds,
  DadataSearchProperties,
  type LevelLists,
  type Suggestion,
} from '../../model/address';
import {
  type CheckResult,
  checkTypeOf,
  DefaultCheckResult,
  offerOf,
  PelorinCheckResultType,
  type PelorinCheckState,
} from '../../model/addressCheck';
import type { SaleAddress } from '../../model/saleCheck';
import { propertiesOf } from '../../store/rules/address';
import { levelScope } from '../../store/rules/suggestions';

/**
 * Taken out of the enum so that they can serve below as plain values and as computed keys.
 */
const { NotAvailable, Available, Warning } = PelorinCheckResultType;

/** Streets of one name are told apart by their settlement, or else their district. */
function getStreetLabel({ Value, SearchAccuracy }: Suggestion) {
  // An empty string is passed over just like null. The street "Лесная" with the settlement "д
  // Ивановка" reads "Лесная | д Ивановка"; with neither settlement nor district the name stands
  // alone.
  const place = SearchAccuracy.LocalityWithType || SearchAccuracy.DistrictWithType;
  return place ? `${Value} | ${place}` : Value;
}

/**
 * An unchosen level gives an empty string, which a field can show directly.
 */
export function labelOf(level: AddressLevel, suggestion?: Suggestion) {
  if (!suggestion) return '';
  return level === 'Street' ? getStreetLabel(suggestion) : suggestion.Value;
}

/** What narrows a search to the inside of the level that is chosen above it. */
export const narrowingOf = (above?: Suggestion) =>
  Object.fromEntries(
    Object.entries(above?.SearchAccuracy ?? {})
      .filter(
        ([name, value]) => value !== null && DadataSearchProperties.includes(name.toLowerCase()),
      )
      .map(([name, value]) => [name.replace(/name/i, ''), value]),
  );

export function prepareCheckResult({ data, isError, message }: PelorinCheckState): CheckResult {
  // Without data there are two cases: a failed check shows the message it came with, or the
  // general one if that is empty, and counts as not available. Anything else without data yields
  // the default result.
  if (!data) {
    const text = message || 'При выполнении операции произошла ошибка';
    return isError ? { type: NotAvailable, text } : DefaultCheckResult;
  }
  // From here on the answer itself decides. A type with no entry in the table, or a warning
  // without a StatusName, ends with a null text, and the screen then shows no notice.
  const type = checkTypeOf(data);
  const texts: Record<number, string | undefined> = {
    [NotAvailable]: 'Техническая возможность подключения отсутствует',
    [Available]: `Есть возможность подключения: ${offerOf(data)}`,
    [Warning]: data.StatusName,
  };
  return { type, text: texts[type] ?? null };
}

/**
 * A warning counts as connectable too, so its notice gets the good tone.
 */
export const isConnectable = ({ type }: CheckResult) => type === Available || type === Warning;

/**
 * Every name is present in the result, with null where the sale lacks the part. For a house in a
 * village LocalityName is filled while CityName and CityId are null, and narrowingOf later drops
 * such nulls from a search.
 */
const descriptionOf = ({ value, unrestricted_value, data }: SaleAddress): AddressDescription =>
  Object.fromEntries(
    Object.entries({
      FullAddress: unrestricted_value,
      ShortAddress: value,
      DistrictName: data.area,
      DistrictId: data.area_fias_id,
      DistrictType: data.area_type,
      LocalityName: data.settlement,
      LocalityId: data.settlement_fias_id,
      LocalityType: data.settlement_type,
      PostIndex: data.postal_code,
      RegionCode: data.region_iso_code,
      RegionName: data.region,
      RegionId: data.region_fias_id,
      RegionType: data.region_type,
      CityName: data.city,
      CityId: data.city_fias_id,
      CityType: data.city_type,
      StreetName: data.street,
      StreetId: data.street_fias_id,
      StreetType: data.street_type,
      HouseName: data.house,
      HouseId: data.house_fias_id,
      HouseType: data.house_type,
      BuildingType: data.block_type,
      BuildingName: data.block,
    }).map(([name, part]) => [name, part ?? null]),
  );

/** A sale knows neither entrance nor floor: the seller asks for them, and checks again. */
export const prepareInstallationAddress = (
  address: SaleAddress,
  { data }: PelorinCheckState,
): AddressRecord => ({
  ...descriptionOf(address),
  AddressTypeId: [AddressTypeIds.Installation],
  FlatName: address.data.flat ?? null,
  Intercom: address.data.flat ?? null,
  Comment: '',
  OrponId: data?.OrponId,
});

/** One suggestion for each level of a sale's address, as if the seller had tapped it. */
export function prepareSuggestions(address: SaleAddress): LevelLists {
  // The lookups below build their keys from the level: Region reads RegionId and RegionName. A
  // level's name must therefore stay the prefix of its keys in the description. A level that the
  // sale lacks still gets a suggestion, with an empty Value.
  const description = descriptionOf(address);
  const suggestionFor = (level: AddressLevel): Suggestion => ({
    Key: description[`${level}Id`],
    Value: description[`${level}Name`] ?? '',
    SearchAccuracy: {
      ...propertiesOf(description, levelScope(level)),
      LocalityWithType: address.data.settlement_with_type ?? null,
      DistrictWithType: address.data.area_with_type ?? null,
    },
  });
  // Each list holds exactly one entry, wrapped in an array because the store keeps lists of
  // suggestions per level.
  return Object.fromEntries(AddressMainFields.map((level) => [level, [suggestionFor(level)]]));
}
