/** The named fields that a record has, also those that it holds without a value. */
export function pick<Source extends object, Name extends keyof Source>(
  source: Source,
  names: readonly Name[],
) {
  const picked: Partial<Pick<Source, Name>> = {};
  for (const name of names) if (name in source) picked[name] = source[name];
  return picked;
}

/** The names of a table that is written out in the code. */
export const namesOf = <Name extends string>(table: Record<Name, unknown>) =>
  Object.keys(table) as Name[];
