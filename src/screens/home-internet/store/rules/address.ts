import {
  type AddressChange,
  type AddressDescription,
  AddressExtraFields,
  type AddressLevel,
  AddressMainFields,
  AddressProperties,
  type AddressProperty,
  type AddressRecord,
  type AddressType,
  AddressTypes,
  AllAddressFields,
  type ChosenLevels,
  checkAddressType,
  getAddressByType,
  getAddressTypeId,
  type SuggestionAnswer,
} from '../../model/address';
import type { OrderRecord } from '../../model/order';
import type { OrderStoreState } from '../state';
import { pick } from './fields';

/** These properties of an address, null where it lacks one. */
export const propertiesOf = (source: AddressDescription, names: readonly AddressProperty[]) =>
  Object.fromEntries(names.map((name) => [name, source[name] ?? null]));

export const filterSuggestionData = (description: AddressDescription) =>
  pick(description, AddressProperties);

export const parseAddressData = (
  source: AddressDescription,
  typeId: number,
  names: readonly AddressProperty[],
): AddressRecord => ({ ...propertiesOf(source, names), AddressTypeId: [typeId] });

/** The order's addresses, with this one last and in place of that of its type. */
export const withAddress = (
  order: OrderRecord,
  type: AddressType,
  address: Partial<AddressRecord>,
) => {
  const typeId = getAddressTypeId(type);
  return [
    ...(order.Address ?? []).filter((other) => !checkAddressType(other, typeId)),
    { ...address, AddressTypeId: [typeId] },
  ];
};

/** The lowest suggestion chosen above a level: it narrows that level's search. */
export const chosenAbove = (chosen: ChosenLevels, level: AddressLevel) =>
  AddressMainFields.slice(0, AddressMainFields.indexOf(level))
    .map((upper) => chosen[upper])
    .findLast(Boolean);

/** The levels after a change; each one that changes takes those beneath it along. */
export function processChosenLevels(chosen: ChosenLevels, change: AddressChange = {}) {
  const highest = AddressMainFields.findIndex((level) => level in change);
  if (highest < 0) return chosen;
  const next: ChosenLevels = {};
  AddressMainFields.forEach((level, index) => {
    const suggestion = index < highest ? chosen[level] : change[level]?.suggestion;
    if (suggestion) next[level] = suggestion;
  });
  return next;
}

/** The lowest level describes the whole address, and no earlier check is of that address. */
function levelProperties(chosen: ChosenLevels, type: AddressType) {
  const lowest = chosen.House ?? chosenAbove(chosen, 'House');
  return {
    ...propertiesOf(lowest?.SearchAccuracy ?? {}, AddressProperties),
    ...(type === AddressTypes.Installation && { OrponId: null }),
  };
}

/** The order's addresses after a change of a form. */
export function processAddress(
  { orderState, chosenSuggestions }: OrderStoreState,
  change: { [Type in AddressType]?: AddressChange },
  type: AddressType,
) {
  const part = change[type];
  if (!part || !AllAddressFields.some((field) => field in part)) return orderState.Address;
  const holdsLevel = AddressMainFields.some((level) => level in part);
  return withAddress(orderState, type, {
    ...getAddressByType(orderState, type),
    ...(holdsLevel && levelProperties(processChosenLevels(chosenSuggestions[type], part), type)),
    ...pick(part, AddressExtraFields),
  });
}

export function parseRecheckAddressToState(
  { orderState }: OrderStoreState,
  answer: SuggestionAnswer | null,
  type: AddressType,
): OrderRecord {
  const found = answer?.DaData?.[0];
  if (!found) return orderState;
  const address = {
    ...getAddressByType(orderState, type),
    ...filterSuggestionData(found.SearchAccuracy),
    OrponId: null,
  };
  return { ...orderState, Address: withAddress(orderState, type, address) };
}
