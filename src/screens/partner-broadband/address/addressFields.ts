/*
 * Defines the address form's fields and the pure functions that fill, change and read them. Stored
 * data enters through `startingFields`, each choice from a picker goes through `withChoice`, and
 * `addressOf` turns complete fields into the address for the order. The items keep their ids as
 * they were received; comparing and completing use the ids that `idsOf` brings to one type.
 */
import type {
  SavedVsmAddress,
  VsmCityItem,
  VsmHouseItem,
  VsmRegionItem,
  VsmStreetItem,
} from '../model/directories';
import { NO_FLAT, type VsmAddress } from '../model/order';

export interface ChosenItems {
  region: VsmRegionItem;
  city: VsmCityItem;
  street: VsmStreetItem;
  house: VsmHouseItem;
}

export type AddressLevel = keyof ChosenItems;

/** One item, under the name of its level. */
export type AddressChoice = Partial<ChosenItems>;

export interface AddressFields extends ChosenItems {
  flat: string;
  isNoFlat: boolean;
}

/**
 * From the widest to the narrowest: `withChoice` takes whatever stands later as lying within.
 */
export const ADDRESS_LEVELS: AddressLevel[] = ['region', 'city', 'street', 'house'];

export const VSM_TITLES = {
  region: 'Регион',
  city: 'Населенный пункт',
  street: 'Улица',
  house: 'Дом',
  flat: 'Квартира',
};

/**
 * Empty items instead of undefined, so names can be read without a guard. Their ids become '' or 0
 * in `idsOf`, which count as not chosen.
 */
export const emptyFields: AddressFields = {
  region: { kladrId: '', regionName: '' },
  city: { cityId: '', cityName: '' },
  street: { streetId: '', streetName: '' },
  house: { houseId: 0, house: '' },
  flat: '',
  isNoFlat: false,
};

export const emptyChoice = (level: AddressLevel): AddressChoice => ({
  [level]: emptyFields[level],
});

/**
 * Street, house and flat start empty, whatever was stored.
 */
export const startingFields = ({ vsmRegion, vsmCity }: SavedVsmAddress): AddressFields => ({
  ...emptyFields,
  region: vsmRegion ?? emptyFields.region,
  city: vsmCity ?? emptyFields.city,
});

export const namesOf = ({ region, city, street, house }: ChosenItems) => ({
  region: region.regionName,
  city: city.cityName,
  street: street.streetName,
  house: house.house,
});

/** The same id may come as a number once and as a text the next time. */
const idsOf = ({ region, city, street, house }: ChosenItems) => ({
  region: region.kladrId,
  city: Number(city.cityId),
  street: Number(street.streetId),
  house: Number(house.houseId),
});

/** Another item than before empties all that lies within it. */
export function withChoice(fields: AddressFields, choice: AddressChoice): AddressFields {
  const next = { ...fields, ...choice };
  // Finds the widest level whose id differs: city 9 in place of 2 gives index 1, while 2 in place
  // of '2' gives -1.
  const changed = ADDRESS_LEVELS.findIndex((level) => idsOf(next)[level] !== idsOf(fields)[level]);
  // The same item again keeps everything below it, though its name is taken from the new choice.
  if (changed < 0) return next;
  // For index 1 the region and the new city are copied over empty fields, so street, house, flat
  // and the switch are reset. `Object.assign` writes into its target, hence the copy of
  // `emptyFields`.
  return ADDRESS_LEVELS.slice(0, changed + 1).reduce(
    (kept, level) => Object.assign(kept, { [level]: next[level] }),
    { ...emptyFields },
  );
}

/** Nothing while the address is not complete. */
export function addressOf(fields: AddressFields): VsmAddress | undefined {
  const ids = idsOf(fields);
  const names = namesOf(fields);
  const flat = fields.isNoFlat ? NO_FLAT : fields.flat;
  // The house is judged by its name, so one with the id 0 still passes. A flat of spaces counts as
  // empty.
  if (!ids.region || !ids.city || !ids.street || !names.house || !flat.trim()) return undefined;
  return {
    kladrId: ids.region,
    regionName: names.region,
    cityId: ids.city,
    cityName: names.city,
    streetId: ids.street,
    streetName: names.street,
    houseId: ids.house,
    houseName: names.house,
    flat,
  };
}
