/*
 * Asks the vsm directory for one address level and wraps each item under that level's own key, so
 * a city comes back as { city }. An answer without a body gives an empty list.
 */
import { apiCatalogue } from '@/api/apiCatalogue';
import type { AddressChoice, AddressLevel, ChosenItems } from './addressFields';
import { sortHouses } from './houseOrder';

/** Searches one level within what is chosen above it. */
export async function searchDirectory(
  level: AddressLevel,
  { region: { kladrId }, city: { cityId }, street: { streetId } }: ChosenItems,
  search: string,
): Promise<AddressChoice[]> {
  const { vsm } = apiCatalogue;
  switch (level) {
    case 'region': {
      const { resultBody = [] } = await vsm.getRegionsList(search);
      return resultBody.map((region) => ({ region }));
    }
    case 'city': {
      const { resultBody = [] } = await vsm.getCitiesList(kladrId, search);
      return resultBody.map((city) => ({ city }));
    }
    case 'street': {
      const { resultBody = [] } = await vsm.getStreetsList(kladrId, cityId, search);
      return resultBody.map((street) => ({ street }));
    }
    case 'house': {
      // Only the first 'д.' is taken out, so 'д.12' is searched as '12'.
      const bare = search.replace('д.', '');
      const { resultBody = [] } = await vsm.getHousesList(kladrId, streetId, bare);
      return sortHouses(resultBody).map((house) => ({ house }));
    }
  }
}
