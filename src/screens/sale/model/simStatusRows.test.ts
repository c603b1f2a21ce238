/*
 * Feeds back-end answers into the row builders and checks the statuses, then passes the rows on to
 * the colours, hints and summaries. Two fixtures, stock cards and new numbers, are shared by the
 * tests and joined for the summary.
 */
import { type SimBindingResult, simStatusResponse, stockCardsAnswer } from './saleAnswers';
import type { SellSimClientData } from './saleRecord';
import { handOutSummaryOf, summaryOf } from './saleSummary';
import {
  getSimStatusIconColor,
  getSimStatusText,
  getSingleSimStatusText,
  REGISTRATION_ERROR,
} from './simStatusLook';
import { processHandOutStatuses, processSimStatuses, type SaleProgress } from './simStatusRows';
import { SimStatusIconColor, SimType, SimSellStatus as Status } from './simVocabulary';

/**
 * Each is 7 and ten more digits, the form that the summary looks for when it cuts up the error
 * text.
 */
const [A, B, C, D] = ['79580000001', '79580000002', '79580000003', '79580000004'] as const;
const stock: SellSimClientData = {
  infoData: [{ phoneNumber: A, rate: 'Круг' }, { phoneNumber: B }],
};
/**
 * C's card id is the one that `polled` answers for; D was refused at the pre-sale, so it has no id
 * and counts as failed throughout.
 */
const newNumbers: SellSimClientData = {
  untemplatedSimData: [
    { type: SimType.ESim, msisdn: C, simCardId: 1, isError: false },
    { type: SimType.NonTemplated, msisdn: D, isError: true },
  ],
};
const bound = (msisdn: string, result: boolean, message?: string): SimBindingResult => ({
  msisdn,
  result,
  response: { message },
});
const statuses = (data: SellSimClientData, progress: SaleProgress) =>
  processSimStatuses(data, progress).map(({ status }) => Status[status]);

// A null or empty body means that all are sold, a missing one that none is. 7900 is neither card's
// number, so only B fails there.
test.each([
  [undefined, ['Register', 'Register']],
  [{ resultType: 'OK', resultBody: null }, ['Registered', 'Registered']],
  [{ resultType: 'OK', resultBody: {} }, ['Registered', 'Registered']],
  [{ resultType: 'OK', resultBody: { errorResultNumbers: `7900, ${B}` } }, ['Registered', 'Error']],
  [{ resultType: 'OK' }, ['Error', 'Error']],
  [{ resultType: 'ERROR', resultBody: null }, ['Error', 'Error']],
  ['<html>', ['Error', 'Error']],
])('stock cards after %j are %j', (answer, expected) => {
  // Undefined stands for an answer still awaited and must skip the reader: an unreadable answer
  // such as the HTML text fails the cards instead.
  const stockAnswer = answer === undefined ? undefined : stockCardsAnswer(answer);
  expect(statuses(stock, { stockAnswer })).toEqual(expected);
});

const polled = (entry: object) => simStatusResponse({ simCards: [{ simCardId: 1, ...entry }] });

// A successful binding alone leaves C in creation. Once a status answer is there it outweighs the
// binding: status 5 turns a refused C into PaymentSuccess, and the unknown 99 into Failed.
test.each([
  [{}, ['CreatingOrder', 'Error']],
  [{ bindings: [bound(C, true)] }, ['CreatingOrder', 'Error']],
  [{ bindings: [bound(C, false)] }, ['Error', 'Error']],
  [
    { bindings: [bound(C, false)], statusResponse: polled({ statusId: 5 }) },
    ['PaymentSuccess', 'Failed'],
  ],
  [{ statusResponse: polled({ statusId: 99 }) }, ['Failed', 'Failed']],
])('new numbers after %j are %j', (progress, expected) => {
  expect(statuses(newNumbers, progress)).toEqual(expected);
});

test('a row has the first payment with a code, and is green only once the seller is done', () => {
  // The first payment has no code, so the second is taken, along with its own reason.
  const payments = [{ rejectionReason: 'old' }, { paymentQr: 'QR', rejectionReason: 'new' }];
  const statusResponse = polled({ statusId: Status.PaymentSuccess, payments });
  const [waiting] = processSimStatuses(newNumbers, { statusResponse });
  const [installed] = processSimStatuses(newNumbers, { statusResponse, installedNumbers: [C] });
  if (!waiting || !installed) throw new Error('There is no row');
  expect(waiting).toMatchObject({ paymentQr: 'data:image/png;base64,QR', rejectionReason: 'new' });
  // Blue while the eSIM is not installed, green once it is, and blue again when a payment is
  // needed but not marked completed, even though the status is PaymentSuccess.
  expect(
    [waiting, installed, { ...installed, needPayment: true }].map(getSimStatusIconColor),
  ).toEqual([SimStatusIconColor.Blue, SimStatusIconColor.Green, SimStatusIconColor.Blue]);
  expect(getSimStatusText(installed.status, installed.eSimInstalled)).toBe(
    'SIM-карта установлена, баланс пополнен',
  );
});

test('the summary names what failed and why, and counts no card that is on its way', () => {
  const summary = (progress: SaleProgress) =>
    summaryOf(processSimStatuses({ ...stock, ...newNumbers }, progress), progress);

  // The heading line is skipped. A's message has a comma of its own, which must not cut it, as no
  // number follows.
  const resultInfo = `Не зарегистрированы:\n${A}: Занята, выбери другую, ${B}: Нет на складе`;
  // Four cards fail but three are named: D has no binding to take a message from.
  expect(
    summary({
      stockAnswer: { resultType: 'ERROR', resultInfo },
      bindings: [bound(C, false, 'Нет')],
    }),
  ).toMatchObject({
    successSimCount: 0,
    unsuccessSimCount: 4,
    simErrors: [
      { msisdn: A, message: 'Занята, выбери другую' },
      { msisdn: B, message: 'Нет на складе' },
      { msisdn: C, message: 'Нет' },
    ],
  });

  // A is sold, B and D have failed, and C, bound but still in creation, is in neither count.
  const stockAnswer = { resultType: 'OK', resultBody: { errorResultNumbers: B } };
  expect(summary({ stockAnswer, bindings: [bound(C, true)] })).toEqual({
    successNumbers: [A],
    successSimCount: 1,
    unsuccessSimCount: 2,
    tariffs: [{ msisdn: A, tariff: 'Круг' }],
    simErrors: [{ msisdn: B, message: REGISTRATION_ERROR }],
  });
});

test('handed-out cards of one name each keep their own outcome', () => {
  const cards = [{ phoneNumber: 'Круг' }, { phoneNumber: 'Круг' }];
  // Looking an outcome up by name would give both cards the same one. The summary then drops the
  // refusal's text and keeps the name.
  const rows = processHandOutStatuses(cards, [bound('Круг', true), bound('Круг', false, 'Нет')]);
  expect(handOutSummaryOf(rows)).toEqual({
    successSimCount: 1,
    unsuccessSimCount: 1,
    simErrors: [{ msisdn: 'Круг', message: '' }],
  });
});

test('the one card of a single sale says that it has failed, not that it takes its time', () => {
  // Without the check for failure, both calls would fall through to the hint that registration
  // takes a few minutes.
  expect(getSingleSimStatusText(SimType.Templated, Status.Error, '')).toBe(REGISTRATION_ERROR);
  expect(getSingleSimStatusText(SimType.ESim, Status.Failed, '')).toBe(REGISTRATION_ERROR);
});

test('a plastic card for a new number does not wait for an eSIM profile', () => {
  expect(getSingleSimStatusText(SimType.NonTemplated, Status.Register, '')).not.toContain('eSIM');
  expect(getSingleSimStatusText(SimType.ESim, Status.Register, '')).toContain('eSIM');
});
