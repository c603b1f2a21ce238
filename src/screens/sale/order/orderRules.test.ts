/*
 * Checks the rules of the order as plain functions, with no screen and no request sent. The tables
 * lay small changes over one usual card and the shop fixture, so a row shows what a single
 * condition does to the outcome. The last test follows one card along the whole path, from cardOf
 * through preSaleRequestOf to the record that prepareUntemplatedSimData makes.
 */
import { ORDINARY_NUMBERS, shop } from '@/testing/catalogue';
import type { SimInOrder } from '../model/simCards';
import { SimType } from '../model/simVocabulary';
import { completeOrder } from './completeOrder';
import { canBeSubmitted, cardOf } from './orderCards';
import { prepareUntemplatedSimData, preSaleRequestOf } from './preSale';

const [FIRST, SECOND, THIRD] = ORDINARY_NUMBERS;
const blank: SimInOrder = { type: SimType.NonTemplated, simTypeId: 1, icc: '891' };
/**
 * The tariffId and slug must name the same tariff: completeOrder looks up plans by tariffId, while
 * cardOf finds the tariff by slug.
 */
const usual: SimInOrder = { ...blank, msisdn: FIRST, tariffId: '2', slug: 'usual' };
const allRights = { readsServices: true, readsInstallments: true };

test('cards get the default tariff and ordinary numbers that nobody has, while there are any', () => {
  const stock = { type: SimType.Templated, msisdn: '79581111111' };
  const catalogue = { ...shop, takenNumbers: ORDINARY_NUMBERS.slice(0, 1) };
  const order = completeOrder([blank, stock, blank, blank], catalogue);
  // FIRST is taken in the catalogue, so the first blank card gets SECOND. That joins the taken
  // numbers, so the next blank gets THIRD, and the last finds none but still gets its tariff. The
  // stock card passes through untouched.
  expect(order.map(({ msisdn, slug }) => [msisdn, slug])).toEqual([
    [SECOND, 'usual'],
    [stock.msisdn, undefined],
    [THIRD, 'usual'],
    [undefined, 'usual'],
  ]);
  // Identity matters, not just equality: useOrderCatalogue runs this after every render and writes
  // when the list is another one, so a fresh copy of an unchanged order would keep it rendering.
  expect(completeOrder(order, catalogue)).toBe(order);
});

// The balances sit on the edges: 300 earns the five-day plan, one rouble less falls to the ten-day
// plan, and 249 gets none. In the last row 300 would earn five days, but a plan already on the
// card is kept.
test.each([
  [300, undefined, 'INSTALLATION_5_DAYS'],
  [299, undefined, 'INSTALLATION_10_DAYS'],
  [249, undefined, undefined],
  [undefined, undefined, undefined],
  [300, { name: 'INSTALLATION_10_DAYS' }, 'INSTALLATION_10_DAYS'],
])('a balance of %s and the plan %j give the plan %s', (balance, installmentPlan, picked) => {
  const [sim] = completeOrder([{ ...usual, balance, installmentPlan }], shop);
  expect(sim?.installmentPlan?.name).toBe(picked);
});

const cheap = { tariffId: '1', slug: 'cheap' };

// The two flags are tariffNotAvailable and readiness, and they are not opposites: in the last
// three rows both are false. Null plans count as loaded but empty, which blocks a card with a
// balance; an empty record means they are still awaited.
test.each<[string, Partial<SimInOrder>, Partial<typeof shop>, boolean, boolean]>([
  ['a plan fits its balance', { balance: 300 }, {}, false, true],
  ['it has no balance', { balance: 0 }, {}, false, true],
  ['its balance covers the fee', { ...cheap, balance: 300 }, {}, true, false],
  ['no plan fits its balance', { balance: 249 }, {}, true, false],
  ['its plans failed', { balance: 300 }, { installments: { 2: null } }, true, false],
  ['plans that it cannot use failed', {}, { installments: { 2: null } }, false, true],
  ['its plans have not come', { balance: 300 }, { installments: {} }, false, false],
  ['it has no number', { msisdn: undefined }, {}, false, false],
  ['its number was refused', { numberNotAvailable: true }, {}, false, false],
])('a card when %s', (_, sim, catalogue, tariffNotAvailable, isReady) => {
  const card = cardOf({ ...usual, ...sim }, { ...shop, ...catalogue }, allRights);
  expect([card.tariffNotAvailable, canBeSubmitted([card])]).toEqual([tariffNotAvailable, isReady]);
});

test('a seller who does not see installments is not bound by them', () => {
  const rights = { readsServices: false, readsInstallments: false };
  const card = cardOf({ ...usual, ...cheap, balance: 300 }, shop, rights);
  expect([card.servicesData, card.installmentsData]).toEqual([undefined, undefined]);
  // The same card is blocked in the table above, where the seller reads installments.
  expect(canBeSubmitted([card])).toBe(true);
});

test('a paid number keeps its price after the catalogue has lost it, into the record', () => {
  const sim: SimInOrder = {
    ...usual,
    type: SimType.ESim,
    simTypeId: 2,
    icc: undefined,
    msisdnCategory: 3,
    numberTerms: { categorySlug: 'gold', price: 1000, salePrice: 700 },
    additionalServices: [{ billingId: '21', name: 'Антивирус', price: 99 }],
    installmentPlan: { name: 'INSTALLATION_5_DAYS', billingId: '31' },
  };
  // With no numbers in the catalogue, the price can only come from the numberTerms kept on the
  // card.
  const card = cardOf(sim, { ...shop, numbers: [] }, allRights);
  const sites = {
    sim: { branchId: 1, siteId: 'cards' },
    eSim: { branchId: 2, siteId: 'profiles' },
  };
  const request = preSaleRequestOf(card, sites);
  // The icc and canPassSell of the request are undefined here, and toEqual treats such fields as
  // absent.
  expect(request).toEqual({
    msisdn: FIRST,
    msisdnCategory: 3,
    branchId: '2',
    tariffSlug: 'usual',
    simTypeId: 2,
    siteId: 'profiles',
    rate: { name: 'Обычный', billingId: '2', slug: 'usual', price: 500 },
    additionalServices: sim.additionalServices,
    additionalServicesPrice: 99,
    installmentPlan: sim.installmentPlan,
  });

  const ids = { simCardId: 7, eShopOrderId: '70', price: 1200, msisdnPrice: 700 };
  const named = { type: SimType.ESim, simTypeId: 2, msisdn: FIRST, tariffName: 'Обычный' };
  // The same request is answered twice. Status 8 is the refusal, so that record drops the ids and
  // prices its answer carried. In the sold one, price 1200 is the answer's and orderPrice 1250 the
  // card's.
  expect(
    prepareUntemplatedSimData([
      { card, request, answer: { statusId: 1, ...ids } },
      { card, request, answer: { statusId: 8, ...ids } },
    ]),
  ).toEqual([
    {
      ...named,
      ...ids,
      isError: false,
      branchId: '2',
      balance: 0,
      orderPrice: 1250,
      needPayment: false,
      msisdnCategory: 3,
      services: [
        { id: 21, name: 'Антивирус', cost: 99 },
        { id: 31, name: 'INSTALLATION_5_DAYS', cost: 0 },
      ],
    },
    { ...named, isError: true },
  ]);
});
