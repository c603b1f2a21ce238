/*
 * Checks the bodies that register a signed contract, for stock cards, new numbers, web-shop
 * hand-outs and transfers, and what a failed transfer tells the seller. The tests share one signed
 * record and spread it where they need a change, so none of them alters it for the next.
 */
import { inTimeZone } from '@/testing/timeZone';
import type { SellSimClientData } from '../model/saleRecord';
import type { UntemplatedSim } from '../model/simCards';
import { SimType } from '../model/simVocabulary';
import { failedTransfer, transferRequest } from '../transfer/transferRequest';
import { clientSaleRequest, handOutBindings, newNumberBindings } from './saleBodies';

/**
 * Gives the body as it travels: fields that are `undefined` vanish, and a `Date` would become a
 * string.
 */
const asSent = (body: unknown) => JSON.parse(JSON.stringify(body));
/**
 * A version 4 UUID in lower case: the third group begins with 4, the fourth with 8, 9, a or b.
 */
const UUID = /^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/;

/**
 * Holds the partner's form, which a stock sale drops while a hand-out and a transfer keep it.
 */
const address = { city: 'г Москва', addressForMappingByVSM: { kladrId: null } };
/**
 * The email and every field of the migration card are empty, so this one record shows what each
 * kind of request leaves out.
 */
const signed: SellSimClientData = {
  clientInfo: { lastName: 'Белова', email: '', signature: 'PNG' },
  clientIdentityCard: { typeId: 1 },
  clientAddress: address,
  clientMigrationCard: { numberMigrationCard: '', validFrom: '', validUntil: '' },
  isInformation: { isNotAcceptDs: true },
  infoData: [{ ICC: 'A', phoneNumber: '79580000001' }],
  subscriberInfo: [{ ICC: 'A', msisdn: '79580000001' }],
  geolocation: '55.7, 37.6',
};

const card = (fields: Partial<UntemplatedSim>): UntemplatedSim => ({
  type: SimType.NonTemplated,
  msisdn: '79583000001',
  isError: false,
  ...fields,
});

test('stock cards go without what is empty or the partner’s', () => {
  expect(asSent(clientSaleRequest(signed))).toEqual({
    requestUuid: expect.stringMatching(UUID),
    clientInfo: { lastName: 'Белова', signature: 'PNG' },
    clientIdentityCard: { typeId: 1 },
    clientAddress: { city: 'г Москва' },
    isInformation: { isNotAcceptDs: true },
    subscriberInfo: [{ ICC: 'A', msisdn: '79580000001' }],
    geolocation: '55.7, 37.6',
    isConfirmData: false,
  });
  // One filled field keeps the whole card, its empty dates included.
  const clientMigrationCard = { numberMigrationCard: '7', validFrom: '', validUntil: '' };
  expect(clientSaleRequest({ ...signed, clientMigrationCard })).toMatchObject({
    clientMigrationCard,
  });
});

// The amount is the price less the balance: 1500 - 500 = 1000, or 100,000 kopecks. A balance above
// the price gives 0, not a negative amount. For a monobrand the price of the order does not count,
// only the services: 19.99 + 0.1 = 20.09, with nothing added for the one without a cost. Sums with
// decimals still have to come out as whole kopecks.
test.each([
  { sim: { orderPrice: 1500, balance: 500 }, isMonobrand: false, amount: 100_000 },
  { sim: { orderPrice: 500.1, balance: 0.2 }, isMonobrand: false, amount: 49_990 },
  { sim: { orderPrice: 300, balance: 500 }, isMonobrand: false, amount: 0 },
  { sim: { orderPrice: 1500 }, isMonobrand: true, amount: 0 },
  { sim: { services: [{ cost: 19.99 }, { cost: 0.1 }, {}] }, isMonobrand: true, amount: 2009 },
])('$sim is bound with $amount kopecks', ({ sim, isMonobrand, amount }) => {
  const data = { untemplatedSimData: [card(sim)] };
  expect(newNumberBindings(data, { isTopUp: false, isMonobrand })).toMatchObject([{ amount }]);
});

test('each pre-sold card has a binding of its own, and an eSIM no ICC', () => {
  const untemplatedSimData = [
    card({ icc: 'B', eShopOrderId: '70', needPayment: true }),
    card({ msisdn: '79583000002', isError: true }),
    card({ msisdn: '79583000003', type: SimType.ESim }),
  ];
  const bindings = (isTopUp: boolean) =>
    asSent(newNumberBindings({ ...signed, untemplatedSimData }, { isTopUp, isMonobrand: false }));
  const [physical, eSim, ...others] = bindings(false);
  // Three cards give two bindings, as the one whose pre-sale failed is left out.
  expect(others).toEqual([]);
  expect(physical).toMatchObject({ ICC: 'B', isTopUpPhoneBalance: true, msisdnPrice: 0 });
  expect(physical.subscriberInfo).toEqual({ icc: 'B', msisdn: '79583000001', eshopOrderId: '70' });
  expect(eSim.subscriberInfo).toEqual({ msisdn: '79583000003' });
  expect(eSim.requestUuid).not.toBe(physical.requestUuid);
  // The eSIM has no `needPayment`, so `isTopUp` alone decides for it; the first card is topped up
  // by its own flag.
  expect([eSim, bindings(true)[1]].map((one) => one.isTopUpPhoneBalance)).toEqual([false, true]);
});

// The number after the colon picks the item, counted from 1: `6:2` is the standard SIM, type 1,
// and `6:1` the eSIM, type 2. Without it, the only card, at index 0, gets the first item.
test.each([
  { eshopOrderId: '6:2', simTypeId: 1 },
  { eshopOrderId: '6:1', simTypeId: 2 },
  { eshopOrderId: '6', simTypeId: 2 },
])(
  'the card $eshopOrderId of an eSIM and a SIM has type $simTypeId',
  ({ eshopOrderId, simTypeId }) => {
    const order = { id: '6', branchId: 501, items: [{ sim: 'ESIM' }, { sim: 'STANDARD' }] };
    // The empty balance has to be sent as a price of 0, which is why the code uses `||`: `??`
    // would let the empty string through.
    const cards = [{ ICC: 'C', phoneNumber: '79584000001', balance: '', eshopOrderId }];
    expect(handOutBindings(signed, cards, order)).toMatchObject([
      {
        simTypeId,
        branchId: 501,
        msisdnPrice: 0,
        clientAddress: address,
        subscriberInfo: { ICC: 'C', msisdn: '79584000001', eshopOrderId },
      },
    ]);
  },
);

test('a transfer has its own form, and the back end’s time', () => {
  const mnpInfo = { portingNumber: '9160000001', portingDate: '2027-03-05T01:00:00.000Z' };
  // The zone is fixed so that the result does not depend on the machine. The time expected below
  // is two hours before the recorded one, and so falls on the day before.
  const body = inTimeZone('Asia/Yekaterinburg', () =>
    transferRequest({ ...signed, mnpInfo }, 'NEW'),
  );
  // Unlike a sale, it has one object as `subscriberInfo`, is confirmed, keeps the empty email and
  // carries the signature passed in, not the recorded one.
  expect(asSent(body)).toEqual({
    requestUuid: expect.stringMatching(UUID),
    clientInfo: {
      lastName: 'Белова',
      email: '',
      signature: 'NEW',
      portingDate: '2027-03-04T23:00:00.000Z',
      mnpMsisdn: '9160000001',
    },
    clientIdentityCard: { typeId: 1 },
    clientAddress: address,
    isInformation: { isNotAcceptDs: true },
    subscriberInfo: { ICC: 'A', msisdn: '79580000001' },
    geolocation: '55.7, 37.6',
    isConfirmData: true,
  });
});

// `resultTitle` goes before `message`, and `resultInfo` before the first warning: in the second
// row `I` wins over `W`. A failure that is a plain string or `undefined` gives `null` for both.
test.each([
  [{ resultTitle: 'T', message: 'M', warnings: ['W1', 'W2'] }, 'T', 'W1'],
  [{ message: 'M', resultInfo: 'I', warnings: ['W'] }, 'M', 'I'],
  ['Превышено время ожидания', null, null],
  [undefined, null, null],
])('a transfer that fails with %j says %s and %s', (failure, resultTitle, resultInfo) => {
  expect(failedTransfer(failure)).toEqual({ success: false, resultTitle, resultInfo });
});
