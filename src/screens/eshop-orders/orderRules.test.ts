/*
 * Checks the rules that lead from an order's raw answer to what is shown or kept of it: its items,
 * their lines, the rows of a hand-out, the record of a card and the grouping by day. Item samples
 * pass through `read`, so a change in parsing or normalising can also break the tests of lines,
 * rows and cards.
 */
import { lineOf } from './details/orderLines';
import { daySections } from './list/daySections';
import { type EshopOrder, normalisedOrder, orderAnswer } from './model/eshopOrder';
import { orderCardOf, orderSimRows } from './model/handOut';

const NUMBER = '79584000001';
/** No line ends behind its hyphens. */
const SHOWN = '+7\u00a0958\u00a0400-\u206000-\u206001';

/**
 * An amount may be text: the '1000' of a sub-item below is read as the number 1000.
 */
const product = (frontName: string, amount: number | string, more = {}) => ({
  frontName,
  price: { amount },
  ...more,
});
const read = (...items: unknown[]) => normalisedOrder(orderAnswer({ id: 6, items }));

/**
 * Here the item is the number and its sub-item the tariff; in ofTariff it is the other way round.
 */
const ofNumber = product(NUMBER, '0.1', {
  msisdn: NUMBER,
  sim: 'STANDARD',
  subItem: product('Круг', 0.2),
});
const ofTariff = product('Круг', 450, {
  sim: 'ESIM',
  subItem: product(NUMBER, '1000', { msisdn: NUMBER }),
});
/**
 * The sub-item has no name, so the item's own name and price replace it and the 7 is lost.
 */
const bare = product('Круг', 450, { sim: 'STANDARD', subItem: product('', 7) });

test('an item takes its number from its sub-item, and stands in for one without a name', () => {
  expect(read(ofTariff, bare)).toEqual({
    id: '6',
    items: [
      { ...ofTariff, msisdn: NUMBER, subItem: product(NUMBER, 1000) },
      { ...bare, subItem: product('Круг', 450) },
    ],
  });
});

test.each([[product('Круг', 450)], [null]])(
  'an order with the item %j is not available',
  (item) => {
    // One item without its other half rejects the whole order, though `bare` beside it is
    // complete.
    expect(read(item, bare)).toBeUndefined();
  },
);

// Plain addition would make 0.1 + 0.2 into 0.30000000000000004, so the first case also guards the
// rounding. The second adds 450 + 1000. In the third the sub-item has taken the item's name, so
// 450 counts once. In the last, "Круг 2" holds a digit and is not shown as a tariff, yet its 5 is
// added to 0.1.
test.each([
  [ofNumber, `Круг, ${SHOWN}, SIM`, 0.3],
  [ofTariff, `Круг, ${SHOWN}, ESIM`, 1450],
  [bare, 'Круг, SIM', 450],
  [{ ...ofNumber, subItem: product('Круг 2', 5) }, `${SHOWN}, SIM`, 5.1],
])('the line of item %#', (item, description, amount) => {
  expect(read(item)?.items?.map(lineOf)).toEqual([{ description, amount }]);
});

test('a card belongs to the row at its position, also among rows that look alike', () => {
  // The second row has this same phoneNumber but stays without a card: only the ":3" decides.
  const card = { phoneNumber: 'Круг', ICC: '13', eshopOrderId: '6:3' };
  expect(orderSimRows(read(ofTariff, bare, bare), [card])).toMatchObject([
    { eshopOrderId: '6:1', ICC: '', canScan: false, phoneNumber: NUMBER, tariff: 'Круг' },
    { eshopOrderId: '6:2', ICC: '', canScan: true, phoneNumber: 'Круг', price: 450 },
    { eshopOrderId: '6:3', ICC: '13' },
  ]);
});

describe('what is kept of a card', () => {
  // The last item costs 0, which counts as no order price, so the card's own balance of 300 is
  // kept.
  const order: EshopOrder | undefined = read(ofTariff, bare, { ...bare, price: { amount: 0 } });
  const [withNumber, withoutName, free] = orderSimRows(order, []);

  // A row's price is a plain number, but that of an item straight from the order is an object, so
  // the fourth case falls back to the card's balance. A typed card drops a name with digits from
  // its rate; a scanned one keeps it.
  test.each([
    ['typed', withNumber, { balance: 1450, rate: '', phoneNumber: NUMBER }],
    ['typed', withoutName, { balance: 450, rate: 'Круг', phoneNumber: 'Круг' }],
    ['typed', free, { balance: 300 }],
    ['typed', order?.items?.[0], { balance: 300 }],
    ['scanned', withNumber, { balance: 300, rate: NUMBER }],
  ] as const)('%s, case %#', (way, simToScan, kept) => {
    expect(orderCardOf({ icc: '13', balance: 300 }, { simToScan }, way)).toMatchObject(kept);
  });
});

test('orders are grouped by day, the newest first and those without a date last', () => {
  // The place in this array becomes the order's id. Orders 1 and 3 lie a year apart but share a
  // section, as a day's title has no year.
  const placed = [
    undefined,
    '2026-03-01T10:00',
    '2026-03-05T09:00',
    '2025-03-01T10:00',
    '2026-03-05T23:00',
  ];
  const orders = placed.map((createdOn, place) => ({ eshopOrderId: String(place), createdOn }));
  expect(
    daySections(orders, new Date(2026, 2, 5, 12)).map(({ title, data }) => [
      title,
      data.map(({ eshopOrderId }) => eshopOrderId).join(),
    ]),
  ).toEqual([
    ['Сегодня', '2,4'],
    ['01 марта', '1,3'],
    ['', '0'],
  ]);
});
