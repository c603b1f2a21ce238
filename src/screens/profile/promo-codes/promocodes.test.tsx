/*
 * Checks the lines of text on the two faces first, as plain functions, then the whole screen
 * against a played back end. The screen tests share the global store, so the phone number and the
 * message are reset before each test. playBackEnd answers the requests, and the tests then look at
 * what the user sees, at the store and at the clipboard.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { colors } from '@/app/config/colors';
import { hideErrorMessageAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { loadUserDataAction } from '@/app/store/userSlice';
import { clipboard } from '@/platform/clipboard';
import { playBackEnd } from '@/testing/backEnd';
import { openScreen } from '@/testing/openScreen';
import { PromocodesScreen } from './PromocodesScreen';
import { reasonOf, validityOf } from './promocodeTexts';

const NONE = 'Промокоды пока отсутствуют';
const CLIENT = { clientMsisdn: '79582000004' };
const CLIENT_LINE = 'Номер +7 958 200-00-04';
const transfer = { id: 2, name: 'За перенос номера' };
const internet = { id: 3, name: 'За интернет' };

/** With plain blanks, so that a line can be read here. */
const plain = (lines: string[]) => lines.map((line) => line.replaceAll('\u00a0', ' '));

// An unreadable creation date gives no line, whereas a period of 0 is still a number and keeps its
// line.
test.each([
  [{ creationDate: '2024-03-05' }, ['Получен 05.03.2024 г.']],
  [
    { creationDate: '2024-03-05T12:00:00.1234567', expirePeriod: 30 },
    ['Получен 05.03.2024 г.', 'Период действия 30 д.'],
  ],
  [{ creationDate: 'вчера', expirePeriod: 0 }, ['Период действия 0 д.']],
  [{}, []],
])('the front of %j', (known, lines) => {
  expect(validityOf({ value: 'A', ...known })).toEqual(lines);
});

// A transfer ignores the order id, and internet ignores the transferred number. Without a client
// the last line is empty but present, hence the '' even where there is no type at all.
test.each([
  [{ ...CLIENT, promoCodeType: { id: 1, name: 'За SIM' } }, ['За SIM', CLIENT_LINE]],
  [
    { ...CLIENT, promoCodeType: transfer, mnpMsisdn: '79161234567' },
    [transfer.name, 'Переносимый номер +7 916 123-45-67', CLIENT_LINE],
  ],
  [{ promoCodeType: transfer, broadbandOrderId: '4001' }, [transfer.name, '']],
  [
    { ...CLIENT, promoCodeType: internet, broadbandOrderId: '4001', mnpMsisdn: '79161234567' },
    [internet.name, 'Номер заявки ШПД 4001', CLIENT_LINE],
  ],
  [{ ...CLIENT, promoCodeType: internet }, [internet.name, CLIENT_LINE]],
  [{ mnpMsisdn: '79161234567', broadbandOrderId: '4001' }, ['']],
])('the back of %j', (known, lines) => {
  expect(plain(reasonOf({ value: 'A', ...known }))).toEqual(lines);
});

beforeEach(() => {
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  // The store outlives a test, so a message left by the one before would spoil the checks on
  // errorMessage.
  store.dispatch(hideErrorMessageAction());
  store.dispatch(loadUserDataAction({ phoneNumber: '9580000001' }));
});

test.each([
  { answer: { body: { promocodes: [] } } },
  { answer: { body: {} } },
  { answer: { status: 500, body: { message: 'Сбой' } } },
  { answer: 'no answer' as const },
])('$answer leaves the list empty, without a message', async ({ answer }) => {
  const sent = playBackEnd(() => answer);
  openScreen(PromocodesScreen);
  // The note must not flash up before the answer is in; until then the list is undefined, not
  // empty.
  expect(screen.queryByText(NONE)).toBeNull();
  expect(await screen.findByText(NONE)).toBeOnTheScreen();
  expect(sent[0]?.path).toBe('/simsalesdiscountservice/api/v1/Promocodes/seller/9580000001');
  expect(store.getState().app.errorMessage).toBeUndefined();
});

test('another phone number has other codes; those from before stay when they cannot be had', async () => {
  // The code is the last digit of the phone number asked for, so the card itself tells whose
  // answer is shown; a number ending in 2 fails.
  playBackEnd(({ path }) =>
    path.endsWith('2') ? { status: 500 } : { body: { promocodes: [{ value: path.slice(-1) }] } },
  );
  openScreen(PromocodesScreen);
  expect(await screen.findByText('1')).toBeOnTheScreen();
  act(() => store.dispatch(loadUserDataAction({ phoneNumber: '9580000003' })));
  expect(screen.queryByText('1')).toBeNull();
  expect(await screen.findByText('3')).toBeOnTheScreen();
  act(() => store.dispatch(loadUserDataAction({ phoneNumber: '9580000002' })));
  expect(screen.queryByText('3')).toBeNull();
  // The load for the number ending in 2 has failed, so the code 3 from before returns once the
  // loader goes.
  expect(await screen.findByText('3')).toBeOnTheScreen();
});

test('a card turns alone, and gives its code from either side as it came', async () => {
  const copy = jest.spyOn(clipboard, 'copy').mockResolvedValue();
  const promocodes = ['first', 'Second'].map((value) => ({ value, promoCodeType: transfer }));
  playBackEnd(() => ({ body: { promocodes } }));
  openScreen(PromocodesScreen);
  await screen.findByText('FIRST');
  const cards = () => screen.getAllByTestId(/PromocodesScreen\.key\d\$\w+$/);
  const second = () => within(cards()[1] ?? screen.root);

  fireEvent.press(second().getByLabelText('Скопировать промокод'));
  fireEvent.press(second().getByLabelText('За что получен промокод'));
  // Both cards have the same type name, so finding it once proves that the other card kept its
  // front up. The query skips faces that are out of sight.
  expect(screen.getAllByText(transfer.name)).toHaveLength(1);
  expect(second().getByText(transfer.name)).toBeOnTheScreen();
  fireEvent.press(second().getByLabelText('Скопировать промокод'));
  // Copied once from the front and once from the back, both times as Second and not as the SECOND
  // on the card.
  await waitFor(() => expect(copy.mock.calls).toEqual([['Second'], ['Second']]));
  await waitFor(() =>
    expect(store.getState().app).toMatchObject({
      errorMessage: 'Промокод скопирован',
      errorMessageColor: colors.blue,
    }),
  );
  fireEvent.press(second().getByLabelText('Срок действия промокода'));
  expect(screen.queryByText(transfer.name)).toBeNull();

  // What is out of sight takes no touches either.
  const hidden = { includeHiddenElements: true };
  fireEvent.press(second().getByLabelText('Срок действия промокода', hidden));
  expect(screen.queryByText(transfer.name)).toBeNull();
});
