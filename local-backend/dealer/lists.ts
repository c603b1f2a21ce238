/*
 * Shared tools for lists: reading numbers from a query, cutting pages, and reading and applying
 * filters. `filtersOf` checks the entries of a body against the keys that a call allows, and
 * `passes` then holds a thing's facts against them.
 */
import {
  either,
  list,
  number,
  oneOf,
  record,
  type Shape,
  text,
  textLike,
  WrongRequest,
} from '../core/shapes';

/** A number in a query. */
export const count: Shape<number> = (value, place) =>
  Number(textLike(/^\d+$/, 'a whole number')(value, place));

/**
 * Pages count from 0. Five items by two make three pages, page 2 holds the last item, and page 3
 * is empty.
 */
export const pageOf = <Item>(items: Item[], page: number, size: number) => ({
  content: items.slice(page * size, (page + 1) * size),
  number: page,
  totalPages: Math.ceil(items.length / size),
});

const day = textLike(/^\d{4}-\d\d-\d\d$/, 'a date as YYYY-MM-DD');
const textOrNumber = either(text, number);

const ENTRIES = {
  multiSelect: record({ key: text, type: oneOf('multiSelect'), values: list(textOrNumber) }),
  select: record({ key: text, type: oneOf('select'), value: textOrNumber }),
  selectWithSearch: record({ key: text, type: oneOf('selectWithSearch'), value: number }),
  dateRange: record({ key: text, type: oneOf('dateRange'), from: day, to: day }),
  monthRange: record({ key: text, type: oneOf('monthRange'), from: day, to: day }),
};

type FilterType = keyof typeof ENTRIES;

export type FilterEntry = ReturnType<(typeof ENTRIES)[FilterType]>;

/** The body of a filtered list: entries of these keys, each of its own type. */
export const filtersOf = (types: Record<string, FilterType>) =>
  list<FilterEntry>((value, place) => {
    // Reads the key alone at first, since the key decides which shape the whole entry must have.
    const { key } = record({ key: text }, { others: true })(value, place);
    const type = Object.hasOwn(types, key) && types[key];
    if (!type) throw new WrongRequest(`${place}.key: there is no such filter`);
    return ENTRIES[type](value, place);
  });

type Fact = string | number | null | undefined;

/** Whether a thing passes all filters; one without values lets everything through. */
export const passes = (filters: FilterEntry[], facts: Record<string, Fact | Fact[]>) =>
  filters.every((entry) => {
    // A fact may be one value or several; either way it becomes a list, and one match is enough.
    // Matching is strict, so "16" doesn't find 16.
    const own = [facts[entry.key]].flat();
    if ('values' in entry) {
      return entry.values.length === 0 || entry.values.some((value) => own.includes(value));
    }
    if ('value' in entry) return own.includes(entry.value);
    // Days as YYYY-MM-DD sort as text in calendar order, both ends included. A missing date
    // becomes "undefined", which sorts after the digits and fails.
    return own.some((date) => entry.from <= String(date) && String(date) <= entry.to);
  });

export const contains = (whole: string, sought = '') =>
  whole.toLowerCase().includes(sought.toLowerCase());
