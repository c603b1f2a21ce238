/*
 * Checks the QR screen and the rules that pick the button of a single sale. The tables vary one
 * base row: the first asks `buttonOf` directly, the second renders the screen and looks at the
 * button under a payment code. The remaining tests cover a picture that does not load and status
 * polling that first gets no answer and then learns that the card failed.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { playBackEnd } from '@/testing/backEnd';
import { openScreen, whereabouts } from '@/testing/openScreen';
import { inSale } from '@/testing/sale';
import type { SimStatusRow } from '../model/simStatusRows';
import { SimSellStatus, SimType, StatusScreenButton } from '../model/simVocabulary';
import { buttonOf, singleESimCode, singlePaymentCode } from '../single-sale/singleSale';
import { QrScreen } from './QrScreen';

/**
 * An eSIM with a payment code and no eSIM code yet. The tests spread their changes over it, so a
 * key given as `undefined` takes a value away, as `paymentQr: undefined` does.
 */
const awaitingPayment: SimStatusRow = {
  simId: 7,
  type: SimType.ESim,
  msisdn: '79000000001',
  status: SimSellStatus.AwaitPayment,
  paymentQr: 'data:image/png;base64,CODE',
  needPayment: false,
  paymentCompleted: false,
  eSimInstalled: false,
};

const { Payment, ESim, Finish } = StatusScreenButton;

// The columns are the changes to the base row, the expected button and whether it waits. An eSIM
// code alone turns a waiting payment into one that is ready, while with `Failed` the same code
// leads to `Finish`.
test.each<[Partial<SimStatusRow>, StatusScreenButton, boolean]>([
  [{ type: SimType.Templated, status: SimSellStatus.Register }, Finish, true],
  [{ type: SimType.Templated, status: SimSellStatus.Error }, Finish, false],
  [{ status: SimSellStatus.Register, paymentQr: undefined }, Payment, true],
  [{ eSimQr: 'code' }, Payment, false],
  [{ status: SimSellStatus.PaymentFailed, eSimQr: 'code' }, ESim, false],
  [{ status: SimSellStatus.Failed, eSimQr: 'code' }, Finish, false],
  [{ status: SimSellStatus.PaymentSuccess }, Finish, false],
])('the button of a single sale for %j', (row, buttonType, isWaiting) => {
  expect(buttonOf({ ...awaitingPayment, ...row })).toEqual({ buttonType, isWaiting });
});

test.each<[string, Partial<SimStatusRow>, string, boolean]>([
  ['an eSIM that awaits its payment', {}, 'Получить eSIM', false],
  ['an eSIM with its code', { eSimQr: 'code' }, 'Получить eSIM', true],
  ['an eSIM that never got a code', { status: SimSellStatus.Registered }, 'Завершить', true],
  [
    'a card that is being registered',
    { type: SimType.NonTemplated, status: SimSellStatus.Register },
    'Завершить',
    false,
  ],
  ['a card that awaits its payment', { type: SimType.NonTemplated }, 'Завершить', true],
])('under the payment code of %s', (_, row, title, isEnabled) => {
  // Without a `simId` the screen polls an empty list, so the button follows from the given row
  // alone.
  const { ScreenInSale } = inSale(QrScreen);
  openScreen(ScreenInSale, {
    params: singlePaymentCode({ ...awaitingPayment, simId: undefined, ...row }),
  });
  const button = screen.getByRole('button', { name: title });
  if (isEnabled) expect(button).toBeEnabled();
  else expect(button).toBeDisabled();
});

test('a code whose picture fails says so, and is tried again', () => {
  const { ScreenInSale } = inSale(QrScreen);
  openScreen(ScreenInSale, { params: singleESimCode({ ...awaitingPayment, eSimQr: 'code' }) });
  // No picture is really loaded here, so the error event is fired by hand.
  fireEvent(screen.getByLabelText('QR-код eSIM'), 'error');
  expect(screen.queryByLabelText('QR-код eSIM')).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'Повторить' }));
  expect(screen.getByLabelText('QR-код eSIM')).toBeOnTheScreen();
});

// Fake timers left on would stall any later test that waits for real time.
afterEach(() => jest.useRealTimers());

test('a failed poll leaves the code; a card that fails under it ends as a failed sale', async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  // The reply depends on the requests recorded so far: the first one gets no answer, and each
  // later one gets status 7 for card 7. `sent` may be read inside its own initialiser because the
  // callback runs only once a request is made.
  const sent = playBackEnd(() =>
    sent.length === 1 ? 'no answer' : { body: { simCards: [{ simCardId: 7, statusId: 7 }] } },
  );
  // The card was already counted as sold. Finishing has to move it: successes go from 1 to 0,
  // failures become 1, and its number leaves `successNumbers`.
  const soldBefore = { successNumbers: [awaitingPayment.msisdn], successSimCount: 1 };
  const { ScreenInSale, sale } = inSale(QrScreen, { resultScreenData: soldBefore });
  openScreen(ScreenInSale, {
    params: singlePaymentCode(awaitingPayment, 500),
    leadsTo: ['SimSalesResultScreen'],
  });

  // Two seconds are enough for exactly one poll, the one without an answer.
  await act(() => jest.advanceTimersByTimeAsync(2000));
  expect(sent).toHaveLength(1);
  expect(screen.getByLabelText('QR-код для оплаты')).toHaveProp('source', {
    uri: awaitingPayment.paymentQr,
  });
  expect(screen.getByRole('button', { name: 'Получить eSIM' })).toBeDisabled();

  // Twelve more seconds leave room for a poll that brings the failed status, after which the
  // button changes from getting the eSIM to finishing.
  await act(() => jest.advanceTimersByTimeAsync(12_000));
  fireEvent.press(await screen.findByRole('button', { name: 'Завершить' }));
  expect(whereabouts().routes.at(-1)).toBe('SimSalesResultScreen');
  expect(sale.sellSimClientData().resultScreenData).toEqual({
    successNumbers: [],
    successSimCount: 0,
    unsuccessSimCount: 1,
    tariffs: [],
    simErrors: [{ msisdn: awaitingPayment.msisdn, message: 'Ошибка при регистрации SIM-карты' }],
  });
});
