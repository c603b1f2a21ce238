/*
 * Checks the rules behind the choice screens without rendering them: which payment types a balance
 * allows, when the rest of a plan falls due, and which services a search finds and a card saves.
 */
import { PLANS } from '@/testing/catalogue';
import { offeredTypes, planDetails, planOfType } from './installment/installmentChoice';
import { foundIn, servicesToSave } from './services/serviceChoice';

const NONE = 'NOT_INSTALLMENT';
const FIVE = 'INSTALLATION_5_DAYS';
const TEN = 'INSTALLATION_10_DAYS';

// The five-day plan takes 300 today, so 299 rules it out. An unknown balance hides nothing from a
// card without a plan, but counts as 0 for one that has a plan.
test.each([
  [300, false, [NONE, FIVE, TEN]],
  [299, false, [NONE, TEN]],
  [undefined, false, [NONE, FIVE, TEN]],
  [300, true, [FIVE]],
  [undefined, true, []],
])('a balance of %s, with a plan: %s', (balance, hasPlan, types) => {
  expect(offeredTypes(PLANS, balance, hasPlan)).toEqual(types);
});

test('the rest is due in the night after its days; paying at once is no plan', () => {
  const plan = planOfType(PLANS, FIVE);
  // Five days after 28 December is 2 January, so the dates must cross the year.
  expect(plan && planDetails(plan, new Date(2026, 11, 28, 23, 59))).toEqual({
    firstPayment: 300,
    secondPayment: 250,
    remainingDateFrom: '02.01',
    remainingDateTo: '03.01',
  });
  expect(planOfType(PLANS, NONE)).toBeUndefined();
});

const sms = { billingId: 1, name: 'SMS-пакет' };
const music = { billingId: 2, name: 'Музыка' };
const categories = [
  { id: 'a', name: 'Связь', additionalServices: [sms, music] },
  { id: 'b', name: 'Без SMS', additionalServices: [music] },
];

test('services are found by their own name, and saved once in the order of the catalogue', () => {
  expect(foundIn(categories, 'sM')).toEqual([{ ...categories[0], additionalServices: [sms] }]);
  expect(servicesToSave(categories, [2, 1])).toEqual([sms, music]);
});
