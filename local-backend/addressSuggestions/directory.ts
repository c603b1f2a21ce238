import { createHash } from 'node:crypto';

/** A name, and the short word for what it names. */
type Named = [name: string, type: string];

interface Street {
  postalCode: string;
  region: [...Named, kladrId: string, isoCode: string];
  area?: Named;
  city?: Named;
  settlement?: Named;
  /** A village may have none. */
  street?: Named;
  /** Each with its block, where it has one. */
  houses: [house: string, block?: string][];
}

const MOSCOW: Street['region'] = ['Москва', 'г', '7700000000000', 'RU-MOW'];
const AROUND_MOSCOW: Street['region'] = ['Московская', 'обл', '5000000000000', 'RU-MOS'];
const TATARSTAN: Street['region'] = ['Татарстан', 'Респ', '1600000000000', 'RU-TA'];

const inMoscow = (street: Named, ...houses: Street['houses']): Street => ({
  postalCode: '125009',
  region: MOSCOW,
  city: ['Москва', 'г'],
  street,
  houses,
});

const STREETS: Street[] = [
  inMoscow(['Тверская', 'ул'], ['1'], ['7'], ['12', '2 стр 1']),
  inMoscow(['Арбат', 'ул'], ['10'], ['24', '1']),
  {
    postalCode: '420111',
    region: TATARSTAN,
    city: ['Казань', 'г'],
    street: ['Баумана', 'ул'],
    houses: [['5'], ['36']],
  },
  {
    postalCode: '143005',
    region: AROUND_MOSCOW,
    area: ['Одинцовский', 'р-н'],
    city: ['Одинцово', 'г'],
    settlement: ['Отрадное', 'мкр'],
    street: ['Молодежная', 'ул'],
    houses: [['3']],
  },
  {
    postalCode: '143050',
    region: AROUND_MOSCOW,
    area: ['Одинцовский', 'р-н'],
    settlement: ['Малые Вяземы', 'д'],
    houses: [['8']],
  },
];

const withType = (named?: readonly [string, string, ...string[]]) => {
  if (!named) return null;
  const [name, type] = named;
  return ['обл', 'р-н'].includes(type) ? `${name} ${type}` : `${type} ${name}`;
};

/** The same for the same place at every start. */
const fiasIdOf = (...names: (string | null | undefined)[]) =>
  names.at(-1)
    ? createHash('md5')
        .update(names.join())
        .digest('hex')
        .replace(/(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-')
    : null;

/** As the real service does, it sends null for each part that an address lacks. */
function suggestionOf(place: Street, house?: string, block?: string, flat?: string) {
  const { region, area, city, settlement, street } = place;
  const names = [region, area, city, settlement, street].map(withType);
  const value = [
    // A city that is a region of its own is named once.
    ...new Set(names),
    house && `д ${house}${block ? ` к ${block}` : ''}`,
    flat && `кв ${flat}`,
  ]
    .filter(Boolean)
    .join(', ');
  const parts = Object.entries({ region, area, city, settlement, street }).flatMap(
    ([part, named], index) => [
      [part, named?.[0] ?? null],
      [`${part}_type`, named?.[1] ?? null],
      [`${part}_with_type`, withType(named)],
      [`${part}_fias_id`, fiasIdOf(...names.slice(0, index + 1))],
    ],
  );
  return {
    value,
    unrestricted_value: `${place.postalCode}, ${value}`,
    data: {
      postal_code: place.postalCode,
      region_kladr_id: region[2],
      region_iso_code: region[3],
      ...Object.fromEntries(parts),
      house: house ?? null,
      house_type: house ? 'д' : null,
      house_fias_id: fiasIdOf(...names, house),
      block: block ?? null,
      block_type: block ? 'к' : null,
      flat: flat ?? null,
    },
  };
}

const wordsOf = (text: string) =>
  text
    .toLowerCase()
    .split(/[\s,.]+/)
    .filter(Boolean);

/** Each typed word begins a word of its own in the address. */
function fits(typed: string[], { value }: { value: string }) {
  const left = wordsOf(value);
  return typed.every((word) => {
    const index = left.includes(word)
      ? left.indexOf(word)
      : left.findIndex((one) => one.startsWith(word));
    return index >= 0 && left.splice(index, 1);
  });
}

/** Streets and their houses; a last number that no house explains is a flat, and every house has it. */
export function addressesFor(query: string) {
  const typed = wordsOf(query);
  if (typed.length === 0) return [];
  const found = STREETS.flatMap((place) => [
    suggestionOf(place),
    ...place.houses.map(([house, block]) => suggestionOf(place, house, block)),
  ]).filter((address) => fits(typed, address));
  const flat = typed.at(-1) ?? '';
  if (found.length > 0 || !/^\d{1,3}$/.test(flat)) return found;
  return STREETS.flatMap((place) =>
    place.houses
      .filter(([house]) => typed.slice(0, -1).includes(house))
      .map(([house, block]) => suggestionOf(place, house, block, flat)),
  ).filter((address) => fits(typed, address));
}
