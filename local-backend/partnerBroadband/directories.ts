/*
 * Answers the address search step by step, from region to city, street and house, and turns a full
 * set of ids back into names. No table of ids exists: each is computed from the id of the place
 * above and the position in a list, so the order of those lists is part of the data. Every city
 * has the same streets and every street the same houses, which makes the special houses available
 * everywhere.
 */
import { call } from '../core/call';
import { record, text, WrongRequest } from '../core/shapes';
import { done } from '../seller/answers';
import { signedIn } from '../seller/doors';

/** What is special about a house of this name, in every street. */
export const SPECIAL_HOUSES = {
  withAccounts: 'д. 10',
  refusesOrder: 'д. 13',
  outOfReach: 'д. 21',
  slow: 'д. 30',
};

/** As the partner lists them: in no order. */
const HOUSE_NAMES = [
  ...Object.values(SPECIAL_HOUSES),
  ...['д. 12А', 'д. 12', 'д. 12 к. 1', 'д. 9Б', 'д. 9', 'д. 9А', 'д. 1', 'д. 2', 'д. 5'],
];

const STREET_NAMES = ['ул. Ленина', 'пр-кт Мира', 'ул. Садовая', 'ул. 8 Марта', 'пер. Школьный'];

/**
 * The first two digits of kladrId start all ids of a region, so they must differ between regions.
 * For "77" the first town is 7701, its first street 770101 and the first house there 77010101; for
 * "02" the leading zero is lost and the first town is 201.
 */
const REGIONS = [
  { kladrId: '7700000000000', regionName: 'Москва', towns: ['г. Москва', 'г. Зеленоград'] },
  {
    kladrId: '5000000000000',
    regionName: 'Московская область',
    towns: ['г. Подольск', 'г. Химки', 'пос. Лесной'],
  },
  { kladrId: '0200000000000', regionName: 'Республика Башкортостан', towns: ['г. Уфа'] },
  { kladrId: '4100000000000', regionName: 'Камчатский край', towns: ['г. Елизово'] },
];

/** An id is that of the place above, and two digits more. */
const within = (above: number, names: string[]) =>
  names.map((name, index) => ({ id: above * 100 + index + 1, name }));

function known<Place>(place: Place | undefined, field: string) {
  if (!place) throw new WrongRequest(`${field}: the directory has no such place`, 404);
  return place;
}

const regionOf = (kladrId: string) =>
  known(
    REGIONS.find((region) => region.kladrId === kladrId),
    'kladrId',
  );
const citiesOf = (kladrId: string) => within(Number(kladrId.slice(0, 2)), regionOf(kladrId).towns);
/**
 * Compared as texts, because an id comes as text from a path but as a number from some bodies.
 */
const withId = (places: ReturnType<typeof within>, id: string | number, field: string) =>
  known(
    places.find((place) => String(place.id) === String(id)),
    field,
  );

export interface AddressIds {
  kladrId: string;
  cityId: string | number;
  streetId: string | number;
  houseId: string | number;
}

/** Refuses ids that don't lie within each other. */
export function namesAt({ kladrId, cityId, streetId, houseId }: AddressIds) {
  // Each step searches only inside the place found before it: street 770101 with city 7702 is
  // refused with 404 for streetId.
  const city = withId(citiesOf(kladrId), cityId, 'cityId');
  const street = withId(within(city.id, STREET_NAMES), streetId, 'streetId');
  const house = withId(within(street.id, HOUSE_NAMES), houseId, 'houseId');
  const { regionName } = regionOf(kladrId);
  // The order of these fields matters: inWords joins their values as they stand into the written
  // address.
  return { regionName, cityName: city.name, streetName: street.name, houseName: house.name };
}

const search = { query: record({ searchString: text }) };

/**
 * Ignores case and outer spaces and finds the text anywhere in a name: " мос" finds both "Москва"
 * and "Московская область". A blank search returns all places.
 */
const matching = <Place extends { name: string }>(places: Place[], searchString: string) =>
  places.filter(({ name }) => name.toLowerCase().includes(searchString.trim().toLowerCase()));

export const directoryCalls = [
  call('GET /vsm/secured/vsm/regions', signedIn, search, ({ query }) => {
    const regions = REGIONS.map(({ kladrId, regionName }) => ({ kladrId, name: regionName }));
    const found = matching(regions, query.searchString);
    return done(found.map(({ kladrId, name }) => ({ kladrId, regionName: name })));
  }),

  // The partner writes some ids as texts and others as numbers.
  call('GET /vsm/secured/vsm/cities/:kladrId', signedIn, search, ({ path, query }) => {
    const found = matching(citiesOf(path.kladrId), query.searchString);
    return done(found.map(({ id, name }) => ({ cityId: String(id), cityName: name })));
  }),

  call('GET /vsm/secured/vsm/streets/:kladrId/:cityId', signedIn, search, ({ path, query }) => {
    const city = withId(citiesOf(path.kladrId), path.cityId, 'cityId');
    const found = matching(within(city.id, STREET_NAMES), query.searchString);
    return done(found.map(({ id, name }) => ({ streetId: String(id), streetName: name })));
  }),

  call('GET /vsm/secured/vsm/houses/:kladrId/:streetId', signedIn, search, ({ path, query }) => {
    // The path names no city, so the street is looked for in all cities of the region; its id is
    // unique among them because it begins with the city's.
    const streets = citiesOf(path.kladrId).flatMap(({ id }) => within(id, STREET_NAMES));
    const street = withId(streets, path.streetId, 'streetId');
    const found = matching(within(street.id, HOUSE_NAMES), query.searchString);
    return done(found.map(({ id, name }) => ({ houseId: id, house: name })));
  }),
];
