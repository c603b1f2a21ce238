import type { VsmHouseItem } from '../model/directories';

/** "д. 12А, стр. 2" has the number 12 and the suffix "А". A house without a number comes last. */
function keysOf({ house }: VsmHouseItem) {
  const digits = /\d+/.exec(house)?.[0];
  if (!digits) return { number: Number.MAX_SAFE_INTEGER, suffix: house };
  const number = Number(digits);
  const [beforeComma = ''] = house.split(',');
  const part = beforeComma.split('.')[1] ?? beforeComma;
  const place = part.indexOf(String(number));
  return { number, suffix: place < 0 ? '' : part.slice(place + String(number).length) };
}

export const sortHouses = (houses: VsmHouseItem[]) =>
  [...houses].sort((one, other) => {
    const [a, b] = [keysOf(one), keysOf(other)];
    return a.number - b.number || Number(a.suffix > b.suffix) - Number(a.suffix < b.suffix);
  });
