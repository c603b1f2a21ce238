import { memory, type World } from '../core/world';

const series = (count: number, first: number, step: number) =>
  Array.from({ length: count }, (_, index) => String(first + index * step));

/** `code` is the category's number in a sale, `page` how many of its numbers a page shows. */
const CATEGORIES = [
  { categorySlug: 'normal', code: 1, price: 0, page: 20, numbers: series(300, 79583000000, 37) },
  { categorySlug: 'silver', code: 2, price: 1000, page: 8, numbers: series(40, 79583100555, 1000) },
  {
    categorySlug: 'gold',
    code: 3,
    price: 3000,
    salePrice: 1500,
    page: 4,
    numbers: series(12, 79583207777, 10000),
  },
] as const;

const [ORDINARY] = CATEGORIES;

/** Ordinary numbers with which something goes wrong. Only a search finds them: no card gets one unasked. */
export const ILL_FATED = {
  refused: '79583999001',
  failsToRegister: '79583999002',
  paymentRejected: '79583999003',
  neverPaid: '79583999004',
  withoutPaymentCode: '79583999005',
};

const illFated = Object.values(ILL_FATED);

const taken = memory(() => new Set<string>());

const categoryOf = (msisdn: string) =>
  illFated.includes(msisdn) ? ORDINARY : CATEGORIES.find(({ numbers }) => numbers.includes(msisdn));

type Category = (typeof CATEGORIES)[number];

function categorised(world: World, pick: (free: string[], category: Category) => string[]) {
  const categoryNumbers = CATEGORIES.map((category) => {
    const { code, page, numbers, ...terms } = category;
    const all = category === ORDINARY ? [...numbers, ...illFated] : numbers;
    const free = all.filter((msisdn) => !taken(world).has(msisdn));
    return { ...terms, numbersList: pick(free, category) };
  });
  return { categoryNumbers: categoryNumbers.filter(({ numbersList }) => numbersList.length > 0) };
}

export const pageOfNumbers = (world: World, seed: number) =>
  categorised(world, (free, { page }) => {
    const listed = free.filter((msisdn) => !illFated.includes(msisdn));
    const first = (seed * page) % listed.length;
    return [...listed.slice(first), ...listed.slice(0, first)].slice(0, page);
  });

export const numbersWith = (world: World, digits: string) =>
  categorised(world, (free) => free.filter((msisdn) => msisdn.includes(digits)));

/** What a number of the shop costs, and the code of its category. */
export function termsOfNumber(msisdn: string) {
  const category = categoryOf(msisdn);
  return (
    category && {
      code: category.code,
      price: 'salePrice' in category ? category.salePrice : category.price,
    }
  );
}

/** Takes a number out of the shop; false when somebody else was faster. */
export function takeNumber(world: World, msisdn: string) {
  if (taken(world).has(msisdn) || msisdn === ILL_FATED.refused) return false;
  taken(world).add(msisdn);
  return true;
}
