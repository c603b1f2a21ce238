/** Something that the caller did wrong; the reason is written for whoever wrote the call. */
export class WrongRequest extends Error {
  constructor(
    reason: string,
    readonly status = 400,
  ) {
    super(reason);
  }
}

/**
 * Reads a value as what it should be. A fault is told by its place and kind alone: what stood
 * there is never repeated, for it may be a password.
 */
export type Shape<T> = (value: unknown, place: string) => T;

const kindOf = (value: unknown) => {
  if (value === undefined) return 'nothing';
  if (value === null) return 'null';
  if (Array.isArray(value)) return 'a list';
  return { string: 'a text', object: 'a record' }[typeof value as string] ?? `a ${typeof value}`;
};

function refuse(wanted: string, value: unknown, place: string): never {
  throw new WrongRequest(`${place}: ${wanted} is expected, ${kindOf(value)} came`);
}

export const anything: Shape<unknown> = (value) => value;

export const text: Shape<string> = (value, place) =>
  typeof value === 'string' ? value : refuse('a text', value, place);

/** A text of one form; the form is also told in words. */
export const textLike =
  (form: RegExp, words: string): Shape<string> =>
  (value, place) =>
    typeof value === 'string' && form.test(value) ? value : refuse(words, value, place);

export const filled = textLike(/\S/, 'a text that is not empty');
export const digits = textLike(/^\d+$/, 'digits');

export const number: Shape<number> = (value, place) =>
  typeof value === 'number' ? value : refuse('a number', value, place);

export const flag: Shape<boolean> = (value, place) =>
  typeof value === 'boolean' ? value : refuse('true or false', value, place);

export const oneOf =
  <const T extends string | number | boolean | null>(...choices: T[]): Shape<T> =>
  (value, place) =>
    choices.find((choice) => choice === value) ?? refuse(choices.join(' or '), value, place);

export const nullable =
  <T>(shape: Shape<T>): Shape<T | null> =>
  (value, place) =>
    value === null ? null : shape(value, place);

export const optional =
  <T>(shape: Shape<T>): Shape<T | undefined> =>
  (value, place) =>
    value === undefined ? undefined : shape(value, place);

/** One of two forms; when neither fits, both faults are told. */
export const either =
  <A, B>(first: Shape<A>, second: Shape<B>): Shape<A | B> =>
  (value, place) => {
    try {
      return first(value, place);
    } catch (fault) {
      try {
        return second(value, place);
      } catch (otherFault) {
        throw new WrongRequest(`${(fault as Error).message}; or ${(otherFault as Error).message}`);
      }
    }
  };

export const list =
  <T>(shape: Shape<T>): Shape<T[]> =>
  (value, place) =>
    Array.isArray(value)
      ? value.map((element, index) => shape(element, `${place}[${index}]`))
      : refuse('a list', value, place);

type Read<Members> = { [Name in keyof Members]: Members[Name] extends Shape<infer T> ? T : never };

/**
 * A record with these members. Any other is a fault, for it may be one of them misspelt; only
 * where a standard has the receiver ignore what it doesn't know may there be `others`.
 */
export const record =
  <Members extends Record<string, Shape<unknown>>>(
    members: Members,
    { others = false } = {},
  ): Shape<Read<Members>> =>
  (value, place) => {
    if (kindOf(value) !== 'a record') refuse('a record', value, place);
    const given = new Map(Object.entries(value as object));
    const unknown = [...given.keys()].find((name) => !Object.hasOwn(members, name));
    if (unknown && !others) throw new WrongRequest(`${place}.${unknown}: there is no such member`);
    return Object.fromEntries(
      Object.entries(members).map(([name, shape]) => [
        name,
        shape(given.get(name), `${place}.${name}`),
      ]),
    ) as Read<Members>;
  };
