import { createHash } from 'node:crypto';
import { STREETS, type Street, withType } from './streets';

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
