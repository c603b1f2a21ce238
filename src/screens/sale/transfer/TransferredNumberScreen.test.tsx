/*
 * Plays a slow back end to show that a check belongs to the number it was started for. Emptying
 * the field during a check makes its answer void, and only a later number that passes is recorded
 * and opens the next step.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { playBackEnd } from '@/testing/backEnd';
import { openScreen, whereabouts } from '@/testing/openScreen';
import { inSale } from '@/testing/sale';
import { TransferredNumberScreen } from './TransferredNumberScreen';

const ANSWER_TIME = 5000;

// The three functions left real run without the test's clock, which moves only when waitForAnswer
// advances it.
beforeEach(() => {
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] });
  jest.spyOn(console, 'info').mockImplementation();
});
afterEach(() => jest.useRealTimers());

const type = (digits: string) =>
  fireEvent.changeText(screen.getByLabelText('Номер клиента'), digits);
const submit = () => fireEvent.press(screen.getByRole('button', { name: 'Далее' }));
/**
 * Twice the answer's delay, 10000 ms against 5000, so an answer under way has surely arrived.
 */
const waitForAnswer = () => act(() => jest.advanceTimersByTimeAsync(2 * ANSWER_TIME));

test('only the number that the field shows is checked and transferred', async () => {
  const sent = playBackEnd(async () => {
    await new Promise((resolve) => setTimeout(resolve, ANSWER_TIME));
    return { body: { resultType: 'OK' } };
  });
  const newPhoneNumber = '79582000001';
  const { ScreenInSale, sale } = inSale(TransferredNumberScreen, {
    mnp: true,
    infoData: [{ phoneNumber: newPhoneNumber }],
    mnpInfo: { newPhoneNumber },
  });
  openScreen(ScreenInSale, { leadsTo: ['MnpTransferTimeScreen'] });

  type('9160000001');
  submit();
  type('');
  await waitForAnswer();
  submit();
  await waitForAnswer();
  // One request for two presses: the empty field was stopped by validation, and the late OK
  // neither navigated nor wrote a number.
  expect([sent.length, whereabouts().routes]).toEqual([1, ['Screen']]);

  type('9160000005');
  submit();
  await waitForAnswer();
  expect(sent.at(-1)?.body).toEqual({ newNumber: newPhoneNumber, oldNumber: '9160000005' });
  // The number is added beside newPhoneNumber, which must survive the merge.
  expect(sale.sellSimClientData().mnpInfo).toEqual({ newPhoneNumber, portingNumber: '9160000005' });
  expect(whereabouts().routes.at(-1)).toBe('MnpTransferTimeScreen');
});
