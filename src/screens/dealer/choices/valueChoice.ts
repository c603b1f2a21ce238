import type { DealerFilterValue } from '../model/dealerFilters';

/** The gateway writes the same value now as a number, now as a text. */
const isSame = (one: DealerFilterValue, other: DealerFilterValue) =>
  String(one.value) === String(other.value);

export const isChosen = (chosen: DealerFilterValue[], item: DealerFilterValue) =>
  chosen.some((one) => isSame(one, item));

/** Answers for many values at once: searching the chosen ones for each would take as long as both lists. */
export function lookUpOf(chosen: DealerFilterValue[]) {
  const values = new Set(chosen.map(({ value }) => String(value)));
  return (item: DealerFilterValue) => values.has(String(item.value));
}

/** The choice after a press on a value. */
export function toggled(chosen: DealerFilterValue[], item: DealerFilterValue, isSingle = false) {
  if (isChosen(chosen, item)) return chosen.filter((one) => !isSame(one, item));
  return isSingle ? [item] : [...chosen, item];
}

export const namesOf = (values: DealerFilterValue[] = []) =>
  values.map(({ name }) => name).join(', ');
