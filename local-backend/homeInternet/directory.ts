import { createHash } from 'node:crypto';

export const LEVELS = ['Region', 'City', 'Street', 'House'] as const;
export type Level = (typeof LEVELS)[number];

/** An object of the address directory, described down to its own level. */
export interface Entry {
  level: Level;
  name: string;
  Key: string;
  Value: string;
  SearchAccuracy: Record<string, string | null>;
}

interface Town {
  type: string;
  name: string;
  /** Villages lie in one, cities don't. */
  district?: string;
  postIndex: string;
  /** Without any, the houses stand by themselves. */
  streets: string[];
}

const REGIONS: { type: string; name: string; code: string; towns: Town[] }[] = [
  {
    type: 'г',
    name: 'Москва',
    code: 'RU-MOW',
    towns: [
      {
        type: 'г',
        name: 'Москва',
        postIndex: '125009',
        streets: ['ул Тверская', 'ул Арбат', 'пр-кт Мира', 'пер Тверской'],
      },
    ],
  },
  {
    type: 'обл',
    name: 'Московская',
    code: 'RU-MOS',
    towns: [
      { type: 'г', name: 'Химки', postIndex: '141400', streets: ['ул Мира', 'ул Московская'] },
      { type: 'д', name: 'Ивановка', district: 'Раменский', postIndex: '140130', streets: [] },
      {
        type: 'д',
        name: 'Ивановка',
        district: 'Ступинский',
        postIndex: '142840',
        streets: ['ул Лесная'],
      },
    ],
  },
  {
    type: 'Респ',
    name: 'Татарстан',
    code: 'RU-TA',
    towns: [
      { type: 'г', name: 'Казань', postIndex: '420111', streets: ['ул Баумана', 'ул Пушкина'] },
    ],
  },
];

/** A number, and the block if it has one. */
const HOUSES = [['1'], ['5'], ['5', '2'], ['7'], ['12'], ['13'], ['99']] as const;

/** The same for the same address at every start. */
export const identifierOf = (address: string) =>
  createHash('sha256')
    .update(address)
    .digest('hex')
    .replace(/^(.{8})(.{4})(.{4})(.{4})(.{12}).*/, '$1-$2-$3-$4-$5');

function entry(
  above: Entry | undefined,
  level: Level,
  own: { kind: string; type: string; name: string; written?: string },
  more: Record<string, string | null> = {},
): Entry {
  const { kind, type, name, written = `${type} ${name}` } = own;
  const parts = [above?.SearchAccuracy.ShortAddress, more.DistrictWithType, written];
  const ShortAddress = [...new Set(parts.filter(Boolean))].join(', ');
  const Key = identifierOf(`${level} ${ShortAddress}`);
  const known = { ...above?.SearchAccuracy, ...more };
  return {
    level,
    name,
    Key,
    Value: level === 'House' ? written.slice(type.length + 1) : written,
    SearchAccuracy: {
      ...known,
      [`${kind}Name`]: name,
      [`${kind}Type`]: type,
      [`${kind}Id`]: Key,
      ShortAddress,
      FullAddress: [known.PostIndex, ShortAddress].filter(Boolean).join(', '),
    },
  };
}

const housesIn = (above: Entry) =>
  HOUSES.map(([name, block]) =>
    entry(
      above,
      'House',
      { kind: 'House', type: 'д', name, written: block ? `д ${name} к ${block}` : undefined },
      { BuildingType: block ? 'к' : null, BuildingName: block ?? null },
    ),
  );

function entriesOf(region: Entry, { type, name, district, postIndex, streets }: Town) {
  const town = entry(
    region,
    'City',
    { kind: district ? 'Locality' : 'City', type, name },
    {
      PostIndex: postIndex,
      ...(district && {
        DistrictName: district,
        DistrictType: 'р-н',
        DistrictId: identifierOf(district),
        DistrictWithType: `${district} р-н`,
        LocalityWithType: `${type} ${name}`,
      }),
    },
  );
  const ways = streets.map((written) => {
    const [type = '', name = ''] = written.split(' ');
    return entry(town, 'Street', { kind: 'Street', type, name });
  });
  return [town, ...ways, ...(ways.length > 0 ? ways : [town]).flatMap(housesIn)];
}

export const directory = REGIONS.flatMap(({ type, name, code, towns }) => {
  const region = entry(undefined, 'Region', { kind: 'Region', type, name }, { RegionCode: code });
  return [region, ...towns.flatMap((town) => entriesOf(region, town))];
});
