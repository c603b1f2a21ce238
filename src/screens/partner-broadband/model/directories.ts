/*
 * Describes the region, city, street and house records, each an id with a name, and the pair of
 * them that is kept between orders.
 */
import { answer, orElse, type Read, record, text, textOrNumber } from '@/platform/shapes';

const word = orElse(text, '');
/**
 * Falls back to an empty text, whereas `VsmAddress` holds its city, street and house ids as
 * numbers.
 */
const id = orElse(textOrNumber, '');

export const regionItem = record({ kladrId: word, regionName: word });
export const cityItem = record({ cityId: id, cityName: word });
export const streetItem = record({ streetId: id, streetName: word });
export const houseItem = record({ houseId: id, house: word });

export type VsmRegionItem = Read<typeof regionItem>;
export type VsmCityItem = Read<typeof cityItem>;
export type VsmStreetItem = Read<typeof streetItem>;
export type VsmHouseItem = Read<typeof houseItem>;

/** What one order leaves for the next. */
export const savedVsmAddress = answer({ vsmRegion: regionItem, vsmCity: cityItem });

export type SavedVsmAddress = Read<typeof savedVsmAddress>;
