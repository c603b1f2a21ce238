/*
 * Unfolds the known streets into one flat list of addresses: region, town, street and houses. Each
 * lower level is built from the entry above it, so it carries its parents' fields and extends
 * their short address. Keys are derived from the level and that address alone, which lets the
 * parents shared by several streets fold into one entry at the end.
 */
import { createHash } from 'node:crypto';
import { type Named, STREETS, type Street, withType } from '../addressSuggestions/streets';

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

/** They stand in every street beside its own, for the number of a house decides its check. */
const HOUSES: Street['houses'] = [['1'], ['5'], ['5', '2'], ['7'], ['12'], ['13'], ['99']];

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
  const parts = [
    above?.SearchAccuracy.ShortAddress,
    more.DistrictWithType,
    more.LocalityWithType,
    written,
  ];
  // The set tells parts written alike once, as when a region and its city share both type and
  // name.
  const ShortAddress = [...new Set(parts.filter(Boolean))].join(', ');
  // The level belongs in the key, because a region and its city may have the same short address.
  const Key = identifierOf(`${level} ${ShortAddress}`);
  const known = { ...above?.SearchAccuracy, ...more };
  // The value of a house omits the type, so "д 5 к 2" gives "5 к 2". An entry's own name, type and
  // id come after the inherited fields and win over them.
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

const housesIn = (above: Entry, houses: Street['houses']) =>
  [...HOUSES, ...houses].map(([name, block]) =>
    entry(
      above,
      'House',
      { kind: 'House', type: 'д', name, written: block ? `д ${name} к ${block}` : undefined },
      { BuildingType: block ? 'к' : null, BuildingName: block ?? null },
    ),
  );

const own = (kind: string, [name, type]: Named | Street['region']) => ({ kind, name, type });

const described = (kind: string, named?: Named) =>
  named && {
    [`${kind}Name`]: named[0],
    [`${kind}Type`]: named[1],
    [`${kind}Id`]: identifierOf(named.join()),
    [`${kind}WithType`]: withType(named),
  };

function entriesOf({ postalCode, region, area, city, settlement, street, houses }: Street) {
  const land = entry(undefined, 'Region', own('Region', region), { RegionCode: region[3] });
  // A settlement stands in for a city; one within a city is told with its streets.
  const locality = described('Locality', settlement);
  const name = city ?? settlement;
  if (!name) return [land];
  // District and settlement are passed here once; lower levels get them through the parent's short
  // address.
  const town = entry(land, 'City', own(city ? 'City' : 'Locality', name), {
    PostIndex: postalCode,
    ...described('District', area),
    ...(!city && locality),
  });
  const way = street && entry(town, 'Street', own('Street', street), city && locality);
  // Without a street the houses hang directly on the town, and flat() swallows the empty list.
  return [land, town, way ?? [], housesIn(way ?? town, houses)].flat();
}

/**
 * A repeated key keeps the place of its first entry and the content of its last.
 */
export const directory = [
  ...new Map(STREETS.flatMap(entriesOf).map((one) => [one.Key, one])).values(),
];
