/*
 * Checks what stateOf reports for a sold number with a top-up, first when registration is over and
 * again when the played client has had time to pay. A row holds the number, the two statuses and
 * the payments expected at the later moment.
 */
import { moveClock, now, type World } from '../core/world';
import { ILL_FATED } from './freeNumbers';
import { tariffs } from './shopDirectory';
import { COURSE, stateOf } from './soldNumbers';

const code = { paymentQr: expect.stringMatching(/^iVBORw0KGgo/) };

// An empty list and undefined differ here: a failed payment without a code still has a list of
// payments, while a failed registration has no such field.
test.each([
  ['79583000037', [4, 5], [code]],
  [ILL_FATED.paymentRejected, [4, 6], [{ ...code, rejectionReason: expect.any(String) }]],
  [ILL_FATED.neverPaid, [4, 4], [code]],
  [ILL_FATED.withoutPaymentCode, [6, 6], []],
  [ILL_FATED.failsToRegister, [7, 7], undefined],
])('the top-up of %s goes through the statuses %j', (msisdn, statuses, payments) => {
  const world: World = { say() {}, tokenLifetime: 1, startOver() {} };
  const [tariff] = tariffs;
  if (!tariff) throw new Error('The shop has no tariff');
  const sold = { simCardId: 1, msisdn, tariff, msisdnPrice: 0, boundAt: now(world), topUp: 50_000 };
  // stateOf reads the clock when called, so the early state must be taken before the clock moves
  // on.
  const [early, late] = [COURSE.registered, COURSE.paid].map((seconds) => {
    moveClock(world, seconds);
    return stateOf(world, sold);
  });
  expect([early?.statusId, late?.statusId]).toEqual(statuses);
  expect(late && 'payments' in late ? late.payments : undefined).toEqual(payments);
});
