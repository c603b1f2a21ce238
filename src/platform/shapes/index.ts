/**
 * The words in which the shape of anything from outside is stated: an answer, a refusal, a stored
 * record, a page's message. Reading forgives: what doesn't fit counts as missing, and never throws.
 */

/** Gives the value as the app wants it, or nothing when it doesn't fit. */
export type Shape<Value> = (outside: unknown) => Value | undefined;

/** A shape that gives something whatever came. */
export type SureShape<Value> = (outside: unknown) => Value;

/** The type of what a shape gives. */
export type Read<Of extends Shape<unknown>> = Exclude<ReturnType<Of>, undefined>;

const isFiniteNumber = (outside: unknown): outside is number => Number.isFinite(outside);

const isRecord = (outside: unknown): outside is Record<string, unknown> =>
  typeof outside === 'object' && outside !== null && !Array.isArray(outside);

/** A text, or a number as its text. */
export const text: Shape<string> = (outside) => {
  if (typeof outside === 'string') return outside;
  return isFiniteNumber(outside) ? String(outside) : undefined;
};

/** A number, or a text that is one. */
export const number: Shape<number> = (outside) => {
  const isWritten = typeof outside === 'string' && /^\s*[-+]?\d+(\.\d+)?\s*$/.test(outside);
  const value = isWritten ? Number(outside) : outside;
  return isFiniteNumber(value) ? value : undefined;
};

export const flag: Shape<boolean> = (outside) =>
  typeof outside === 'boolean' ? outside : undefined;

/** Stays the one that it is: for an id that goes back to a server. */
export const textOrNumber: Shape<string | number> = (outside) =>
  typeof outside === 'string' || isFiniteNumber(outside) ? outside : undefined;

/** For what the app only hands on. */
export const asItCame: Shape<unknown> = (outside) => outside;

export const oneOf =
  <const Value extends string | number | boolean>(...values: Value[]): Shape<Value> =>
  (outside) =>
    values.find((value) => value === outside);

/** Keeps null apart from what is absent; any other shape takes both for missing. */
export const nullable =
  <Value>(shape: Shape<Value>): Shape<Value | null> =>
  (outside) =>
    outside === null ? null : shape(outside);

export const either =
  <First, Second>(first: Shape<First>, second: Shape<Second>): Shape<First | Second> =>
  (outside) => {
    const value = first(outside);
    return value === undefined ? second(outside) : value;
  };

/** Gives the substitute for what is missing. */
export const orElse =
  <Value>(shape: Shape<Value>, substitute: NoInfer<Value>): SureShape<Value> =>
  (outside) => {
    const value = shape(outside);
    return value === undefined ? substitute : value;
  };

/** A field without which its whole record is of no use. */
export const needed = <Value>(shape: Shape<Value>) =>
  Object.assign((outside: unknown) => shape(outside), { isNeeded: true as const });

/** An entry that is of no use leaves the list. */
export const list =
  <Value>(entry: Shape<Value>): Shape<Value[]> =>
  (outside) =>
    Array.isArray(outside)
      ? outside.map((one) => entry(one)).filter((value) => value !== undefined)
      : undefined;

/** A record whose names are data. */
export const dictionary =
  <Value>(entry: Shape<Value>): Shape<Record<string, Value>> =>
  (outside) =>
    isRecord(outside)
      ? Object.fromEntries(
          Object.entries(outside).flatMap(([name, one]) => {
            const value = entry(one);
            return value === undefined ? [] : [[name, value]];
          }),
        )
      : undefined;

export type Fields = Record<string, Shape<unknown>>;

type SureNames<Of extends Fields> = {
  [Name in keyof Of]: Of[Name] extends { isNeeded: true }
    ? Name
    : undefined extends ReturnType<Of[Name]>
      ? never
      : Name;
}[keyof Of];

type Joined<Parts> = { [Name in keyof Parts]: Parts[Name] } & {};

export type RecordOf<Of extends Fields> = Joined<
  { [Name in SureNames<Of>]: Read<Of[Name]> } & {
    [Name in Exclude<keyof Of, SureNames<Of>>]?: Read<Of[Name]>;
  }
>;

/**
 * Each field may be missing, unless it is `needed` or has a substitute. Fields that the shape
 * doesn't name stay as they came, for a record may go back to its server.
 */
export function record<Of extends Fields>(fields: Of): Shape<RecordOf<Of>> {
  const named = Object.entries(fields);
  return (outside) => {
    if (!isRecord(outside)) return undefined;
    const read = { ...outside };
    for (const [name, shape] of named) {
      const value = shape(outside[name]);
      if (value !== undefined) read[name] = value;
      else if ('isNeeded' in shape) return undefined;
      else if (name in read) delete read[name];
    }
    return read as RecordOf<Of>;
  };
}

/** A record that is there whatever came: anything else reads as one without fields. */
export function answer<Of extends Record<string, Shape<unknown> & { isNeeded?: never }>>(
  fields: Of,
): SureShape<RecordOf<Of>> {
  const shape = record(fields);
  // Without a needed field every record fits.
  return (outside) => shape(isRecord(outside) ? outside : {}) as RecordOf<Of>;
}

/** What a JSON text holds; a text that is none doesn't fit. */
export const json =
  <Value>(shape: Shape<Value>): Shape<Value> =>
  (outside) => {
    try {
      return typeof outside === 'string' ? shape(JSON.parse(outside)) : undefined;
    } catch {
      return undefined;
    }
  };
