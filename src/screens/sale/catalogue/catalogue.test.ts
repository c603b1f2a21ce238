/*
 * Drives the catalogue's operations against a played back end, and checks both the requests that
 * go out and the state that is left. `open` joins the two sides: it keeps the last published state
 * and the list of sent paths. `gate` holds an answer back, so that a test decides in which order
 * answers arrive. The site id has to be in the store before a list is asked for, because
 * `loadLists` returns without a request when there is none. The closing table needs no catalogue
 * and checks the one-line tariff summary.
 */
import { store } from '@/app/store/store';
import { playBackEnd } from '@/testing/backEnd';
import { ORDINARY_NUMBERS, PLANS, shop } from '@/testing/catalogue';
import { setSiteIdData } from '../model/sellSimSlice';
import { createCatalogue, emptyCatalogue } from './catalogue';
import { getTariffDescription } from './tariffTexts';

/**
 * The query becomes the tail of the number, so '123' gives 7900000123 and a list shows which
 * search it came from.
 */
const found = (query: string) => [{ categorySlug: 'normal', numbersList: [`7900000${query}`] }];

/** A catalogue before a web shop; what `hold` gives for a path is waited for before it is answered. */
function open(hold: (path: string) => Promise<void> | undefined = () => undefined) {
  // One body answers all paths, and an operation picks out the field it needs. The repeated plan,
  // the plan named NEW and the doubled antivirus are there to be dropped by the loaders.
  const sent = playBackEnd(async ({ path }) => {
    await hold(path);
    const query = /Query=(\d+)/.exec(path)?.[1];
    const antivirus = { billingId: 10, price: 99 };
    return {
      body: {
        tariffsList: shop.tariffs,
        categoryNumbers: query ? found(query) : shop.numbers,
        installments: [
          ...PLANS,
          { ...PLANS[1], firstPayment: 1 },
          { name: 'NEW', firstPayment: 1 },
        ],
        additionalServiceCategories: [{ id: 1, additionalServices: [antivirus, antivirus] }],
      },
    };
  });
  let catalogue = emptyCatalogue;
  const operations = createCatalogue((next) => {
    catalogue = next;
  });
  // `splice(0)` empties the list, so a call tells only what was sent since the call before. The
  // pattern keeps the last word of the path, ahead of the query.
  const asked = () => sent.splice(0).map(({ path }) => /(\w+)(\?|$)/.exec(path)?.[1]);
  return { ...operations, state: () => catalogue, asked };
}

function gate() {
  // The promise runs its callback at once, so `release` is already the real one when it is
  // returned.
  let release = () => {};
  const passed = new Promise<void>((resolve) => {
    release = resolve;
  });
  return { passed, release };
}

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  store.dispatch(setSiteIdData({ type: 'eSim', branchId: 1, siteId: 'site' }));
});

test('a page of numbers serves the next sale, unless it was searched in or is used up', async () => {
  const catalogue = open();
  await catalogue.requestData();
  await catalogue.requestData();
  expect(catalogue.asked()).toEqual(['ShopTariffs', 'ShopNumbers']);

  await catalogue.searchNumbers('1234');
  await catalogue.requestData();
  expect(catalogue.asked()).toEqual(['Search', 'ShopNumbers']);
  expect(catalogue.state().numbers).toEqual(shop.numbers);

  // With no ordinary number left free, the page is asked for again, while the tariffs stay as they
  // are.
  catalogue.setTakenNumbers(ORDINARY_NUMBERS);
  await catalogue.requestData();
  expect(catalogue.asked()).toEqual(['ShopNumbers']);
});

test('the list is that of the last search, whichever answer comes last', async () => {
  const { passed, release } = gate();
  // `endsWith` holds the search for 12 alone; the path for 123 ends differently and is answered
  // first.
  const catalogue = open((path) => (path.endsWith('Query=12') ? passed : undefined));
  const slow = catalogue.searchNumbers('12');
  await catalogue.searchNumbers('123');
  release();
  await slow;
  expect(catalogue.state()).toMatchObject({ numbers: found('123'), isLoading: false });
});

test('what was asked for in the outlet before does not reach the new one', async () => {
  const { passed, release } = gate();
  const catalogue = open(() => passed);
  catalogue.setTakenNumbers(ORDINARY_NUMBERS);
  const loads = [catalogue.requestData(), catalogue.getInstallments('2')];
  // Both loads are still waiting here. Their late answers fail the check against the dropped
  // request and the replaced set, so nothing is kept.
  catalogue.clearData();
  release();
  await Promise.all(loads);
  expect(catalogue.state()).toEqual({ ...emptyCatalogue, takenNumbers: ORDINARY_NUMBERS });
});

test('plans and services are kept once each; a failure lasts until the next order', async () => {
  const catalogue = open((path) =>
    path.includes('/1/') ? Promise.reject(new Error()) : undefined,
  );
  await Promise.all([
    catalogue.getInstallments('1'),
    catalogue.getInstallments('2'),
    catalogue.getServices('2'),
  ]);
  expect(catalogue.state().installments).toEqual({ 1: null, 2: PLANS });
  expect(catalogue.state().services[2]?.[0]?.additionalServices).toHaveLength(1);
  // A new order clears the null entries before it loads anything, so tariff 1 goes from null to no
  // entry.
  await catalogue.requestData();
  expect(catalogue.state().installments).toEqual({ 2: PLANS });
});

const packages = { internetPackage: 25, internetPackageUom: 'gb', callsPackageOtherRussia: 600 };

// The second summary is 37 characters long and is cut after 32, in the middle of "50 SMS". In the
// last row a zero fee leaves out the whole fee part, the 150 for services included.
test.each([
  [{ ...packages, abonentFee: 450 }, 150, '600 ₽/месяц; 25 ГБ; 600 минут'],
  [
    { ...packages, abonentFee: 450, smsPackageRussia: 50 },
    0,
    '450 ₽/месяц; 25 ГБ; 600 минут; 5...',
  ],
  [
    { abonentFee: 9, abonentFeePeriod: 'day', internetPackage: 500, internetPackageUom: 'mb' },
    0,
    '9 ₽/день; 500 МБ',
  ],
  [{ abonentFee: 0, smsPackageRussia: 100, internetPackage: 0 }, 150, '100 SMS'],
])('the summary of %j with services for %s', (tariff, extraFee, summary) => {
  expect(getTariffDescription({ billingId: 1, slug: 'any', ...tariff }, extraFee)).toBe(summary);
});
