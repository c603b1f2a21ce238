import {
  type AddressDescription,
  type AddressLevel,
  AddressMainFields,
  AddressProperties,
  type ChosenLevels,
  joinParts,
  type LevelLists,
  type Suggestion,
  type SuggestionAnswer,
} from '../../model/address';
import { propertiesOf } from './address';
import { pick } from './fields';

/** The properties that give a level its key and its text; a settlement stands in for a city. */
const AddressSuggestionMapping: Record<AddressLevel, { key: string; text: string[] }[]> = {
  Region: [{ key: 'RegionId', text: ['RegionType', 'RegionName'] }],
  City: [
    { key: 'CityId', text: ['CityType', 'CityName'] },
    { key: 'LocalityId', text: ['LocalityType', 'LocalityName'] },
  ],
  Street: [{ key: 'StreetId', text: ['StreetType', 'StreetName'] }],
  House: [{ key: 'HouseId', text: ['HouseName'] }],
};

/** The properties that describe an address down to a level. */
export function levelScope(level: AddressLevel) {
  if (level === 'House') return AddressProperties;
  const lower = [...AddressMainFields.slice(AddressMainFields.indexOf(level) + 1), 'Building'];
  return AddressProperties.filter((name) => !lower.some((word) => name.includes(word)));
}

const forEachLevel = (listOf: (level: AddressLevel) => Suggestion[] | null): LevelLists =>
  Object.fromEntries(AddressMainFields.map((level) => [level, listOf(level)]));

/** One suggestion for each level that an address has. */
export function parseAddressToSuggestions(address?: AddressDescription) {
  if (!address) return null;
  return forEachLevel((level) => {
    const found = AddressSuggestionMapping[level]
      .map(({ key, text }) => ({
        Key: address[key] ?? null,
        Value: joinParts(...text.map((name) => address[name])),
      }))
      .find(({ Value }) => Value);
    return found ? [{ ...found, SearchAccuracy: propertiesOf(address, levelScope(level)) }] : null;
  });
}

export function parseRecheckAddressToSuggestion(
  suggestions: Suggestion[] | undefined,
  level: AddressLevel,
): Suggestion[] {
  return (suggestions ?? []).slice(0, 1).map(({ Key, Value, SearchAccuracy }) => ({
    Key: SearchAccuracy[`${level}Id`] ?? Key,
    Value: SearchAccuracy[`${level}Name`] ?? Value,
    SearchAccuracy,
  }));
}

/** A search of one level drops the lists of the levels beneath it. */
export function mergeSuggestions(
  previous: LevelLists | null,
  answer: SuggestionAnswer | null,
): LevelLists | null {
  if (!answer) return previous;
  const { DaData, SearchType } = answer;
  if (SearchType === null) {
    return forEachLevel((level) => parseRecheckAddressToSuggestion(DaData, level));
  }
  const searched = AddressMainFields.find((level) => level === SearchType);
  if (!searched) return {};
  const above = AddressMainFields.slice(0, AddressMainFields.indexOf(searched));
  return { ...pick(previous ?? {}, above), [searched]: DaData ?? [] };
}

/** The levels of an address that was given whole, with one suggestion for each. */
export const chosenOfLists = (lists: LevelLists | null): ChosenLevels =>
  Object.fromEntries(
    AddressMainFields.flatMap((level) => {
      const [only, another] = lists?.[level] ?? [];
      return only?.Value && !another ? [[level, only]] : [];
    }),
  );
