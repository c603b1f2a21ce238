/*
 * Exercises the intake screens with a played back end, a played scanner and a real store. `open`
 * mounts a screen inside a sale, `scan` feeds it codes and waits for the loader, and `top` and
 * `banner` read where the seller ended up and what was said. The store outlives each test, so what
 * one leaves behind is cleared before the next. Only the first table calls `refusalOf` directly,
 * with no screen.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { setValue } from '@/api/protectedStore';
import { NOT_ENOUGH_PERMISSIONS, SOMETHING_WENT_WRONG } from '@/api/requestParts';
import { hideErrorMessageAction, hidePopupAction } from '@/app/store/appSlice';
import { signInWFMAction } from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import { clearUserDataAction } from '@/app/store/userSlice';
import {
  addScannedSIMAction,
  forgetOrdersAction,
  setCurrentOrderAction,
} from '@/screens/eshop-orders/model/internetOrdersSlice';
import { playBackEnd } from '@/testing/backEnd';
import { openScreen, whereabouts } from '@/testing/openScreen';
import { phone } from '@/testing/phone';
import { inSale } from '@/testing/sale';
import { tokenOf } from '@/testing/token';
import type { SellSimClientData } from '../model/saleRecord';
import { saveAgreementsAction } from '../model/sellSimSlice';
import type { SimInOrder } from '../model/simCards';
import { MAX_SIM_COUNT, SimType } from '../model/simVocabulary';
import { ALREADY_IN_SALE, refusalOf } from './admission';
import { CheckSIMdataScreen } from './CheckSIMdataScreen';
import { ManualInputSIMscreen } from './ManualInputSIMscreen';
import { ScanSIMscreen } from './ScanSIMscreen';

// The browser's reader needs a browser; the codes come from its stand-in.
jest.mock('barcode-detector', () => ({ prepareZXingModule() {} }));

/**
 * Twenty digits. The first scanning test cuts one off and adds one to get codes that must be
 * ignored.
 */
const ICC = '89701580000000000013';
/**
 * Party type 1 passes `refusalOf` even with no rights and no outlet site, as the first row of its
 * table shows, so tests that use this card need not set those up.
 */
const stockCard = { icc: ICC, msisdn: '79582000001', partyTypeId: 1 };
const other: SimInOrder = { type: SimType.Templated, icc: 'other' };
/**
 * Each place holds the same object, which is enough because only its fields are read.
 */
const fullOrder: SimInOrder[] = Array(MAX_SIM_COUNT).fill(other);
const leadsTo = [
  'SimsInOrder',
  'ScanSIM',
  'HeadClientAccountRequestScreen',
  'CheckSIMdata',
  'AmountSIMInOrderScreen',
];

function open(
  Screen: ComponentType,
  data: SellSimClientData = {},
  sims: SimInOrder[] = [],
  params = {},
) {
  const { ScreenInSale, keeper } = inSale(Screen, data, sims);
  openScreen(ScreenInSale, { name: 'Intake', params, leadsTo });
  return {
    // A function rather than a value, because the cards have to be read afresh after each scan.
    cards: () =>
      keeper
        .current()
        .sims()
        .map(({ icc }) => icc),
    keeper,
  };
}

async function scan(...codes: string[]) {
  // All codes arrive within one `act`, as when a camera reads the same barcode several times
  // before the screen can render again.
  act(() => codes.forEach(phone('barcodeScanner').read));
  await waitFor(() => expect(store.getState().app.isLoading).toBe(false));
}

const top = () => whereabouts().routes.at(-1);
const banner = () => store.getState().app.errorMessage;

// The token without permissions is the default here; tests that need rights set their own before
// they open a screen.
beforeEach(async () => {
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  store.dispatch(hidePopupAction());
  store.dispatch(hideErrorMessageAction());
  store.dispatch(forgetOrdersAction());
  await setValue('token', tokenOf({}));
});

/**
 * Lets a card with `simTypeId` 1 through but not one with 2, which needs a right of its own.
 */
const SIM_RIGHT = ['DV:UntemplatedSIMSell'];

// The rows also fix the order of the checks. In a transfer without the right, the seller hears of
// the missing permission; only with the right does the text about transfers come up. `simTypeId` 3
// has no right tied to it and passes with none.
test.each([
  [{ partyTypeId: 1 }, { isMnp: true, hasSimSite: false }, undefined],
  [{ partyTypeId: 2, simTypeId: 1 }, { permissions: SIM_RIGHT }, undefined],
  [{ partyTypeId: 4, simTypeId: 3 }, {}, undefined],
  [{ partyTypeId: 4, simTypeId: 2 }, { permissions: SIM_RIGHT }, NOT_ENOUGH_PERMISSIONS],
  [
    { partyTypeId: 2, simTypeId: 1 },
    { permissions: SIM_RIGHT, hasSimSite: false },
    NOT_ENOUGH_PERMISSIONS,
  ],
  [{ partyTypeId: 2, simTypeId: 1 }, { isMnp: true }, NOT_ENOUGH_PERMISSIONS],
  [
    { partyTypeId: 2, simTypeId: 1 },
    { permissions: SIM_RIGHT, isMnp: true },
    expect.stringMatching(/Отсканируйте/),
  ],
])('%j with %j is refused by: %s', (card, sale, refusal) => {
  // A row states only what differs from these circumstances.
  const usual = { permissions: [], hasSimSite: true, isMnp: false, way: 'scanned' as const };
  expect(refusalOf(card, { ...usual, ...sale })).toEqual(refusal);
});

test('a fresh start inherits nothing, happens once, and takes one card however often it is read', async () => {
  // One refusal, then the card. A third request would find the list empty, and the count of
  // requests below would show it.
  const answers = [
    { status: 422, body: { resultInfo: 'SIM-карта уже продана' } },
    { body: stockCard },
  ];
  const sent = playBackEnd(() => answers.shift() ?? 'no answer');
  // Gives the fresh start something to clear: the flag must be false again once the screen is
  // open.
  store.dispatch(
    saveAgreementsAction({ ...store.getState().sellSim.agreements, advertising: true }),
  );
  // The sale begins with a client and a card. Neither may survive the start, and `mnpStart` must
  // leave nothing but the transfer flag.
  const { cards, keeper } = open(ScanSIMscreen, { clientInfo: {} }, [other], {
    freshStart: true,
    mnpStart: true,
  });
  // Kept until the end, where this very sale must still be running; a second fresh start would
  // have replaced it.
  const sale = keeper.current();
  expect(sale.sellSimClientData()).toEqual({ mnp: true });
  expect(store.getState().sellSim.agreements.advertising).toBe(false);

  // Codes of 19 and 21 digits send nothing, and the right one sends a single request although it
  // is read twice. The further scan below sends none either, as the refusal is still on display.
  await scan(ICC.slice(1), `${ICC}0`, ICC, ICC);
  await scan(ICC);
  expect(sent.map(({ body }) => body)).toEqual([{ icc: ICC }]);
  expect(cards()).toEqual([]);

  fireEvent.press(screen.getByRole('button', { name: 'Сканировать еще раз' }));
  await scan(ICC, ICC);
  expect([top(), cards(), sent.length, sale.isRunning()]).toEqual(['SimsInOrder', [ICC], 2, true]);
});

// One card is scanned into sales that differ in contents and rights. Each row ends on the list of
// the order, even when the card is left out, and a row without `told` expects no banner. In the
// last row the ICCs differ and only the number is the same, which is enough to count as a
// duplicate.
test.each([
  { name: 'joins the order', sims: [other], expected: ['other', ICC] },
  { name: 'replaces that of a transfer', mnp: true, sims: [other], expected: [ICC] },
  {
    name: 'replaces that of an employee',
    permissions: ['DV:KumraEmployee'],
    sims: [other],
    expected: [ICC],
  },
  {
    name: 'stays out of a full order',
    sims: fullOrder,
    expected: fullOrder.map(({ icc }) => icc),
    told: 'Максимум - 5 SIM-карт',
  },
  {
    name: 'is not added twice',
    sims: [{ ...other, msisdn: stockCard.msisdn }],
    expected: ['other'],
    told: ALREADY_IN_SALE,
  },
])('a card $name', async ({ mnp, permissions, sims, expected, told }) => {
  await setValue('token', tokenOf({ permissions }));
  playBackEnd(() => ({ body: stockCard }));
  const { cards } = open(ScanSIMscreen, { mnp }, sims);
  await scan(ICC);
  expect([top(), cards(), banner()]).toEqual(['SimsInOrder', expected, told]);
});

// Only a party type of null leads to the account request; undefined does not, though the check
// would succeed. A code stops the card only together with a 404: code 1 with a 500 lets it in, and
// so does a 404 with code 2. Code 4 has no text of its own, so the card is stopped without a
// banner.
test.each([
  { partyTypeId: undefined, check: { status: 200 }, route: 'SimsInOrder' },
  { partyTypeId: null, check: { status: 200 }, route: 'HeadClientAccountRequestScreen' },
  { partyTypeId: null, check: { status: 500, body: { bCode: 1 } }, route: 'SimsInOrder' },
  { partyTypeId: null, check: { status: 404, body: { bCode: 2 } }, route: 'SimsInOrder' },
  {
    partyTypeId: null,
    check: { status: 404, body: { bCode: 1 } },
    route: 'Intake',
    told: 'Номер не найден',
  },
  { partyTypeId: null, check: { status: 404, body: { bCode: 4 } }, route: 'Intake' },
])('party $partyTypeId with the business check $check leads to $route', async (given) => {
  store.dispatch(signInWFMAction());
  const card = { ...stockCard, partyTypeId: given.partyTypeId };
  // The path tells the two requests apart: the business check gets the row's answer, and the rest
  // get the card.
  playBackEnd(({ path }) => (path.startsWith('/b2b') ? given.check : { body: card }));
  const { cards } = open(ScanSIMscreen);
  await scan(ICC);
  // "Intake" is the route the test opened, so ending there means that the card was not taken.
  const taken = given.route === 'Intake' ? [] : [ICC];
  expect([top(), cards(), banner()]).toEqual([given.route, taken, given.told]);
});

test('a card for a new number waits until the active outlet is known', async () => {
  await setValue('token', tokenOf({ permissions: SIM_RIGHT }));
  // Removes the known outlet, so that it has to be fetched while the card waits.
  store.dispatch(clearUserDataAction());
  // Each answer carries the id that the next one is found by: office 1042 has branch 501, and
  // branch 501 has site "a". The card needs both the right and a site, so it would be refused if
  // it were judged before the chain had ended.
  playBackEnd(({ path }) => {
    if (path.endsWith('/ActiveSalesOffice')) return { body: { salesOfficeId: 1042 } };
    if (path.endsWith('/Branches/1042')) return { body: { branches: [{ id: 501 }] } };
    if (path.includes('ShopRegions')) return { body: { data: [{ branchId: 501, siteId: 'a' }] } };
    return { body: { icc: ICC, partyTypeId: 2, simTypeId: 1 } };
  });
  const { cards } = open(ScanSIMscreen);
  await scan(ICC);
  expect([top(), cards()]).toEqual(['SimsInOrder', [ICC]]);
});

test('a check whose answer is no record admits no scanned card, and says so', async () => {
  // The request itself succeeds, but plain text is no record. It must not pass for a card whose
  // fields all happen to be missing.
  playBackEnd(() => ({ text: 'OK' }));
  const { cards } = open(ScanSIMscreen);
  await scan(ICC);
  expect([top(), cards()]).toEqual(['Intake', []]);
  // Scanning tells this on the screen itself, whereas the typing test below looks for the same
  // text in the banner.
  expect(screen.getByText(SOMETHING_WENT_WRONG)).toBeOnTheScreen();
});

test('a handed-out card replaces that of its item, and is refused when another item has it', async () => {
  // The answer holds a balance only, so the number and the rate expected at the end can come only
  // from `simToScan`.
  playBackEnd(() => ({ body: { balance: 300 } }));
  // Two items, hence the ids "6:1" and "6:2" for their cards.
  store.dispatch(setCurrentOrderAction({ id: '6', items: [{}, {}] }));
  store.dispatch(addScannedSIMAction({ ICC, phoneNumber: '', eshopOrderId: '6:1' }));
  store.dispatch(addScannedSIMAction({ ICC: 'old', phoneNumber: '', eshopOrderId: '6:2' }));
  const simToScan = { frontName: '79584000002', subItem: { frontName: 'Круг' } };
  open(ScanSIMscreen, { isInternetOrders: true }, [], { simToScan, eshopOrderId: '6:2' });

  // This code is already with item 1, so it is refused for item 2.
  await scan(ICC);
  expect(screen.getByText('Эта SIM уже готова к выдаче клиенту.')).toBeOnTheScreen();
  act(() => void store.dispatch(hidePopupAction()));
  await scan('89701580000000000021');
  expect(top()).toBe('AmountSIMInOrderScreen');
  // Leaves out the card of item 1. Exactly one more may remain, which shows that "old" was
  // replaced and not merely joined by the new card.
  expect(store.getState().orders.scannedSIMcards.slice(1)).toEqual([
    {
      ICC: '89701580000000000021',
      phoneNumber: '79584000002',
      rate: 'Круг',
      balance: 300,
      eshopOrderId: '6:2',
    },
  ]);
});

test('the card of a one-item order is scanned again for that very item', async () => {
  const item = { msisdn: '79584000001', frontName: 'Круг' };
  // The id has no item suffix, as the order has one item. The empty balance must not count as a
  // sum, so its row stays away.
  const card = { ICC, phoneNumber: item.msisdn, balance: '', eshopOrderId: '6' };
  store.dispatch(setCurrentOrderAction({ id: '6', items: [item] }));
  store.dispatch(addScannedSIMAction(card));
  open(CheckSIMdataScreen, { isInternetOrders: true }, [], { SIMcards: [card] });
  expect(screen.queryByText('Баланс')).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'Сканировать повторно' }));
  // The scanner opens only after the camera permission has been answered, hence the wait.
  await waitFor(() => expect(top()).toBe('ScanSIM'));
  expect(whereabouts().params).toEqual({ simToScan: item, eshopOrderId: '6' });
});

test('typing sends the open tab alone, and only when it is complete', async () => {
  // The three that stay real let asynchronous work that relies on them go on while the clock
  // stands still.
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] });
  const answers = [{ text: 'OK' }, { body: stockCard }];
  const sent = playBackEnd(() => answers.shift() ?? 'no answer');
  open(ManualInputSIMscreen);
  const submit = async () => {
    fireEvent.press(screen.getByRole('button', { name: 'Получить данные SIM' }));
    await act(() => jest.advanceTimersByTimeAsync(1000));
  };
  const complaints = () => screen.queryAllByText(/^Укажи/).length;

  await submit();
  // With nothing typed, both texts appear, the one for the closed ICC tab included.
  expect(complaints()).toBe(2);
  fireEvent.press(screen.getByRole('tab', { name: 'ICC' }));
  fireEvent.changeText(screen.getByLabelText('ICC'), ICC);
  fireEvent.press(screen.getByRole('tab', { name: 'Номер и PUK' }));
  fireEvent.changeText(screen.getByLabelText('Номер'), '9582000001');
  await submit();
  // The complete ICC on the closed tab does not help: the PUK is still missing, so one text
  // remains and nothing is sent.
  expect([complaints(), sent]).toEqual([1, []]);

  // The eighth digit completes the field, which clears its mark without another submit.
  fireEvent.changeText(screen.getByLabelText('PUK-код'), '10000001');
  expect(complaints()).toBe(0);
  await submit();
  // The ICC is still typed in but is not sent. The number typed with ten digits goes out with a
  // leading 7.
  expect(sent.map(({ body }) => body)).toEqual([{ msisdn: '79582000001', puk: '10000001' }]);
  // An answer that is no record says nothing of the card.
  expect([top(), banner()]).toEqual(['Intake', SOMETHING_WENT_WRONG]);
  // The fields have kept their digits after the failure, so the same form can be sent again and
  // now gets the card.
  await submit();
  expect(top()).toBe('SimsInOrder');
  jest.useRealTimers();
});
