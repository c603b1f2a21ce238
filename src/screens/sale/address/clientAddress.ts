import type { DadataSuggestion } from '../model/addressSuggestion';
import type { StampAddress } from '../model/readerResults';
import type { ClientAddress } from '../model/saleRecord';

const joined = (...parts: (string | undefined)[]) => parts.filter(Boolean).join(' ');

/**
 * The contract knows a region, a city and a street. So a settlement stands for the street where there
 * is none, else with the city; a district stands with the region where there is a city, else for it.
 */
export function addressOfSuggestion(suggestion: DadataSuggestion) {
  const { data } = suggestion;
  const { area_with_type: area, city_with_type: ownCity, settlement_with_type: settlement } = data;
  const ownStreet = data.street_with_type;
  const street = ownStreet || settlement;
  const city = joined(ownCity, ownStreet && settlement, ownCity ? '' : area);
  const [frame, building] = data.block?.split(' стр ') ?? [];
  const clientAddress: ClientAddress = {
    zipCode: data.postal_code,
    region: joined(data.region_with_type, ownCity && area),
    city,
    street: street ?? '',
    house: data.house,
    building,
    frame,
    flat: data.flat,
    addressForMappingByVSM: {
      regionName: data.region?.trim() ?? null,
      kladrId: data.region_kladr_id ?? '',
      cityName: data.city?.trim() ?? '',
      streetName: data.street?.trim() ?? '',
      houseName: data.house?.trim() ?? '',
    },
  };
  const adjusted = { ...data, street_with_type: street, city_with_type: city };
  return { clientAddress, suggestion: { ...suggestion, data: adjusted } };
}

/** With what the search begins for an address that the sale has already. */
export const searchTextOf = ({ city, street, house, building, flat }: ClientAddress = {}) =>
  joined(city, street, house, building, flat);

/** The typed form, in the record's own names: `building` is the "Строение", `frame` the "Корпус". */
export const typedAddressOf = (stamp: StampAddress = {}) => ({
  zipCode: '',
  region: stamp.area ?? '',
  city: stamp.city ?? '',
  street: stamp.street ?? '',
  house: stamp.house ?? '',
  building: '',
  frame: stamp.building ?? '',
  flat: stamp.flat ?? '',
});

export type TypedAddress = ReturnType<typeof typedAddressOf>;

export const addressOfTyped = (typed: TypedAddress): ClientAddress => ({
  ...typed,
  addressForMappingByVSM: {
    regionName: typed.region.trim(),
    kladrId: null,
    cityName: typed.city.trim(),
    streetName: typed.street.trim(),
    houseName: typed.house.trim(),
  },
});

/** Two fields or fewer are no help. */
export const isStampOfUse = (stamp: StampAddress) =>
  Object.values(stamp).filter(Boolean).length > 2;
