/** A name, and the short word for what it names. */
export type Named = [name: string, type: string];

/**
 * A part that a place lacks is left out, and `withType` makes null of it. A region begins with a
 * name and its type like the other parts, so it can be handed to `withType` as it is.
 */
export interface Street {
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

/**
 * The annotation keeps this a tuple; without it the array would widen to string[] and fit no
 * region. Streets share this one object, so a change in place would reach them all.
 */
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

/** Where clients live: the directories of the sale and of home internet both tell of these. */
export const STREETS: Street[] = [
  inMoscow(['Тверская', 'ул'], ['1'], ['7'], ['12', '2 стр 1']),
  inMoscow(['Арбат', 'ул'], ['10'], ['24', '1']),
  inMoscow(['Мира', 'пр-кт'], ['5']),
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
  {
    postalCode: '140130',
    region: AROUND_MOSCOW,
    area: ['Раменский', 'р-н'],
    settlement: ['Ивановка', 'д'],
    houses: [['1']],
  },
  {
    postalCode: '142840',
    region: AROUND_MOSCOW,
    area: ['Ступинский', 'р-н'],
    settlement: ['Ивановка', 'д'],
    street: ['Лесная', 'ул'],
    houses: [['13']],
  },
];

/**
 * The type stands before the name, except for "обл" and "р-н": ['Тверская', 'ул'] gives "ул
 * Тверская", but ['Одинцовский', 'р-н'] gives "Одинцовский р-н". Members after the second, such as
 * a region's codes, are ignored.
 */
export const withType = (named?: readonly [string, string, ...string[]]) => {
  if (!named) return null;
  const [name, type] = named;
  return ['обл', 'р-н'].includes(type) ? `${name} ${type}` : `${type} ${name}`;
};
