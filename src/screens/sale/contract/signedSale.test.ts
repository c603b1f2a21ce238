/*
 * Checks the three pure functions behind the signature screen: the text the client signs under,
 * the record that is kept and the choice of the next screen. The tables share a few sample
 * numbers, and each row changes one circumstance, such as a refused number, a permission or the
 * channel.
 */
import type { SellSimClientData } from '../model/saleRecord';
import { signedCardsOf } from '../model/signedCards';
import type { UntemplatedSim } from '../model/simCards';
import { cardsTextOf, routeAfterSigning, signedRecordOf } from './signedSale';

const stock = { phoneNumber: '79582000001', balance: '300.1' };
const fresh: UntemplatedSim = { type: 2, msisdn: '79583000001', isError: false, orderPrice: 650.2 };
/**
 * Same price as the good number, so counting it by mistake would change both the sum and the
 * route.
 */
const refused = { ...fresh, isError: true };
const withService = { ...fresh, services: [{ cost: 90 }] };

test.each<[SellSimClientData, string]>([
  [{ infoData: [stock], untemplatedSimData: [refused] }, '1 SIM на сумму 300.1\u00a0₽.'],
  [
    { infoData: [stock, { phoneNumber: '7' }], untemplatedSimData: [fresh] },
    '3 SIM на общую сумму 950.3\u00a0₽.',
  ],
  [{ isInternetOrders: true, infoData: [stock, stock] }, '1 SIM на сумму 50\u00a0₽.'],
])('the client signs for the cards that are sold: %#', (sale, text) => {
  expect(cardsTextOf(signedCardsOf(sale, [{ phoneNumber: '7', balance: 50 }]))).toBe(text);
});

test('the record that is registered keeps all of the client', () => {
  const client = {
    clientInfo: { firstName: 'Анна' },
    clientIdentityCard: { number: '4510654321' },
    clientAddress: { city: 'Тверь' },
    clientMigrationCard: { numberMigrationCard: '1' },
  };
  // Hides the refused number above within this test; here it means consents that were not given.
  const refused = { connections: false, passInfo: false, advertising: false };
  const agreements = { ...refused, notAcceptDs: false, isNotTariffSms: false };
  const signing = { signature: 'drawn', agreements, geolocation: '' };
  expect(signedRecordOf(client, signing)).toMatchObject(client);
});

const PAYS = ['DV:KmrPaymentCreate'];
/**
 * Holds the payment permission as well, so the employee rows prove that this branch is taken
 * before payment is considered.
 */
const EMPLOYEE = [...PAYS, 'DV:KumraEmployee'];

// In channel MB a price of 650.2 alone asks for no payment, while a service of 90 does. For an
// employee, one good and one refused number count as 1 and lead to the single sale; one stock card
// and one new number count as 2 and do not.
test.each<[SellSimClientData, string[], string, string]>([
  [{ untemplatedSimData: [fresh] }, PAYS, 'DL', 'SimPaymentScreen'],
  [{ untemplatedSimData: [fresh] }, [], 'DL', 'SimSalesRequest'],
  [{ untemplatedSimData: [fresh] }, PAYS, 'MB', 'SimSalesRequest'],
  [{ untemplatedSimData: [fresh, withService] }, PAYS, 'MB', 'SimPaymentScreen'],
  [{ infoData: [stock], untemplatedSimData: [refused] }, PAYS, 'DL', 'SimSalesRequest'],
  [{ untemplatedSimData: [fresh, refused] }, EMPLOYEE, 'DL', 'SingleSimSaleScreen'],
  [{ infoData: [stock], untemplatedSimData: [fresh] }, EMPLOYEE, 'DL', 'SimSalesRequest'],
  [{ isInternetOrders: true, infoData: [stock] }, EMPLOYEE, 'DL', 'SimSalesRequest'],
])(
  'a signed sale goes to the screen that registers it: %#',
  (sale, permissions, channelName, route) => {
    expect(routeAfterSigning(sale, { permissions, channelName })).toBe(route);
  },
);
