/*
 * Checks the order screen in a sale against a played back end, from the choice of numbers to the
 * step towards the client's document. `open` sets up the answers, the sale and the screen, and
 * gives back the sale and the requests for the tests to look into. A test makes requests fail by
 * listing words in `failing`, and lets them succeed by taking the words out again. The store
 * outlives a single test, so the outlet and the site are set anew before each one.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { deleteValue, setValue } from '@/api/protectedStore';
import { SOMETHING_WENT_WRONG } from '@/api/requestParts';
import { pop } from '@/app/navigation/navigationService';
import { store } from '@/app/store/store';
import { setOutletCode } from '@/app/store/userSlice';
import { playBackEnd } from '@/testing/backEnd';
import { ORDINARY_NUMBERS, shop } from '@/testing/catalogue';
import { openScreen, whereabouts } from '@/testing/openScreen';
import { inSale } from '@/testing/sale';
import { tokenOf } from '@/testing/token';
import { clearSiteIdData, setSiteIdData } from '../model/sellSimSlice';
import type { SimInOrder } from '../model/simCards';
import { SimType } from '../model/simVocabulary';
import { ESimDataContextProvider, useESimDataContext } from '../shared/ESimDataContext';
import { SimsInOrderScreen } from './SimsInOrderScreen';
import { useOrderCatalogue } from './useOrderCatalogue';

/**
 * The screen gives out the shop's numbers in this order, which the expectations below rely on.
 */
const [FIRST, SECOND, THIRD] = ORDINARY_NUMBERS;
/**
 * Has neither number nor tariff, so the screen has to fill them in before the order is complete.
 */
const card = (icc: string): SimInOrder => ({ type: SimType.NonTemplated, simTypeId: 1, icc });

const Order = () => (
  <ESimDataContextProvider>
    <SimsInOrderScreen />
  </ESimDataContextProvider>
);

/**
 * Answers only the search, so this number in an order would show that search results had leaked
 * into it.
 */
const SEARCHED = [{ categorySlug: 'normal', numbersList: ['79000000555'] }];

const RIGHTS = { readsServices: true, readsInstallments: true };
/**
 * The hook runs at each render, and only the handler it returns waits for the press.
 */
const AddESim = () => <Text onPress={useOrderCatalogue(RIGHTS).addESim}>Add</Text>;

/** Another client's search, and then an order. */
function OrderAfterSearch() {
  // The search and the later order share one provider around this component, so whatever the
  // search left in the context is still there when `AddESim` appears.
  const { requestData, searchNumbers } = useESimDataContext();
  const [isOver, setOver] = useState(false);
  if (isOver) return <AddESim />;
  // The catalogue is loaded before the search, and "Add" replaces "Search" only when both are
  // over. A test that finds "Add" therefore knows that the search results have arrived.
  const search = async () => {
    await requestData();
    await searchNumbers('555');
    setOver(true);
  };
  return <Text onPress={search}>Search</Text>;
}

/**
 * Puts the number of loaded tariffs on the screen, where a test can read it and press it to load
 * them.
 */
function Tariffs() {
  const { tariffs, requestData } = useESimDataContext();
  return <Text onPress={requestData}>{`${tariffs.length} tariffs`}</Text>;
}

/** Requests whose path or body holds one of `failing` get no answer. */
function open(sims: SimInOrder[], failing: string[] = [], params: object = {}, Screen = Order) {
  // `failing` is read at each request, so a test can change the array while the screen is open.
  // One body serves all paths: each reader picks out its own fields, and only `categoryNumbers`
  // depends on the path.
  const sent = playBackEnd((request) =>
    failing.some((words) => JSON.stringify(request).includes(words))
      ? 'no answer'
      : {
          body: {
            tariffsList: shop.tariffs,
            categoryNumbers: request.path.includes('/Search') ? SEARCHED : shop.numbers,
            installments: [],
            additionalServiceCategories: [],
            channelName: 'FD',
            statusId: 1,
            simCardId: sent.length,
          },
        },
  );
  const { ScreenInSale, keeper } = inSale(Screen, {}, sims);
  openScreen(ScreenInSale, {
    name: 'SimsInOrder',
    params,
    above: ['ScanSIM'],
    leadsTo: ['PassportInput'],
  });
  // The numbers that were asked for, in the order of sending, failed requests included. It is a
  // function because requests go on being added after `open` returns.
  const preSales = () => sent.filter(({ path }) => path.endsWith('/Sell')).map(({ body }) => body);
  return { sale: keeper.current(), sent, preSales };
}

const submitButton = () => screen.getByRole('button', { name: 'Оформить' });

/**
 * The button is disabled until the order is complete, so a press without the wait could do
 * nothing. The asynchronous `act` lets the promises that the press starts run on before the test
 * continues.
 */
async function submit() {
  await waitFor(() => expect(submitButton()).toBeEnabled(), { timeout: 5000 });
  await act(async () => fireEvent.press(submitButton()));
}

const knowSite = () => store.dispatch(setSiteIdData({ type: 'sim', branchId: 1, siteId: 'site' }));
/**
 * The route is added only after the requests are answered, hence the wait.
 */
const reachesDocument = () =>
  waitFor(() => expect(whereabouts().routes).toContain('PassportInput'));

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  store.dispatch(setOutletCode('1042'));
  // Without this the site of an earlier test would still be known, and a sale that should lack it
  // would go through.
  store.dispatch(clearSiteIdData());
});
afterEach(async () => {
  jest.useRealTimers();
  // A token left behind would lend its permissions to the next test.
  await deleteValue('token');
});

test('a number without an answer stops the order; only its successor is asked for again', async () => {
  knowSite();
  // The failing word is the second number itself, so the request for the first one is answered as
  // usual.
  const { sale, preSales } = open([card('891'), card('892')], [`${SECOND}`]);
  await submit();
  await screen.findByText('Номер недоступен, выбери другой');
  expect(submitButton()).toBeDisabled();
  // The record of the first card as it stood after the failed attempt; the end of the test expects
  // it unchanged.
  const kept = sale.sellSimClientData().untemplatedSimData?.[0];

  // Keeps the ICC of the refused card and brings its own tariff, so the order is complete again at
  // once.
  const another = { ...card('892'), msisdn: THIRD, tariffId: '2', slug: 'usual' };
  act(() => sale.setSims((sims) => sims.with(1, another)));
  await submit();
  await reachesDocument();
  // Three requests in all: `FIRST` appears once, so the second attempt didn't take it again.
  expect(preSales()).toMatchObject([{ msisdn: FIRST }, { msisdn: SECOND }, { msisdn: THIRD }]);
  expect(sale.sellSimClientData().untemplatedSimData).toEqual([
    kept,
    expect.objectContaining({ msisdn: THIRD, isError: false }),
  ]);
});

test('no number is taken while the sales channel, and so the sum to pay, is unknown', async () => {
  knowSite();
  // Kept in a variable because `open` holds this same array, and the `pop` below changes what it
  // answers.
  const failing = ['Channel'];
  const { preSales } = open([card('891')], failing);
  await submit();
  await screen.findByText(SOMETHING_WENT_WRONG);
  // The channel is asked for before any number, so its failure leaves nothing taken.
  expect(preSales()).toEqual([]);

  failing.pop();
  await submit();
  await reachesDocument();
  expect(store.getState().sellSim.channelName).toBe('FD');
});

test('an eSIM sale begins empty, and gets its eSIM from a catalogue that came late', async () => {
  const failing = ['ShopNumbers'];
  // The sale starts with a physical card, which has to be gone at the end: the final order holds
  // the eSIM alone.
  const { sale } = open([card('891')], failing, { addFirstSim: true, freshStart: true });
  await screen.findByText('Повторить загрузку');
  // Knowing the site doesn't make up for the missing numbers: an error is still reported, and the
  // catalogue has to be loaded again by hand.
  act(() => void knowSite());
  await waitFor(() => expect(store.getState().app.errorMessage).toBeTruthy());
  failing.pop();
  fireEvent.press(await screen.findByText('Повторить загрузку'));
  await screen.findByText('Обычный');
  expect(sale.sims()).toMatchObject([{ type: SimType.ESim, msisdn: FIRST }]);

  // The site that is known was stored under the type 'sim', and the sale of an eSIM still reports
  // that it has none.
  await submit();
  await screen.findByText('Ошибка. Нет данных: branchId, siteId');
});

// Both optional catalogues fail in each case, and the offer to load again appears only if the
// order has a use for one. A card with a balance of 300 counts without any permission; a bare card
// without permissions gets no offer.
test.each([
  { permissions: [], times: 0 },
  { permissions: [], balance: 300, times: 1 },
  { permissions: ['DV:AdditionalServicesRead'], times: 1 },
  { permissions: ['DV:InstallmentsRead'], times: 1 },
])(
  'what a complete order lacks is offered again where it counts: $permissions, balance $balance',
  async ({ permissions, balance, times }) => {
    // Has to come before `open`, so that the screen finds the permissions when it first reads
    // them.
    await setValue('token', tokenOf({ permissions }));
    knowSite();
    open([{ ...card('891'), balance }], ['/services', '/installments']);
    // The failed extras don't hold the order back: the button is enabled in each of the four
    // cases.
    await waitFor(() => expect(submitButton()).toBeEnabled());
    const offers = () => screen.queryAllByText('Повторить загрузку');
    await waitFor(() => expect(offers()).toHaveLength(times));
  },
);

test('stock cards go on without the catalogue', async () => {
  knowSite();
  const { sent } = open([{ type: SimType.Templated, icc: '890', msisdn: '79582000001' }]);
  await submit();
  await reachesDocument();
  // Not even a pre-sale is sent, as a stock card brings its own number.
  expect(sent).toEqual([]);
});

test('an eSIM added to stock cards takes no number that another client searched for', async () => {
  knowSite();
  const stock = { type: SimType.Templated, icc: '890', msisdn: '79582000001' };
  const failing: string[] = [];
  const { sale } = open([stock], failing, {}, () => (
    <ESimDataContextProvider>
      <OrderAfterSearch />
    </ESimDataContextProvider>
  ));
  fireEvent.press(screen.getByText('Search'));
  const add = await screen.findByText('Add');
  // From here the request for fresh numbers gets no answer. The search results are still at hand,
  // and the error shows that they are not used instead.
  failing.push('IndexSeed');
  await act(async () => fireEvent.press(add));
  const told = () => store.getState().app.errorMessage;
  await waitFor(() => expect(told()).toBe('Нет доступных тарифов или номеров'));
  // The failed attempt leaves the order as it was, with no half-filled eSIM in it.
  expect(sale.sims()).toEqual([stock]);

  failing.pop();
  await act(async () => fireEvent.press(add));
  // The same button works once the numbers can be had, and takes the first number of the shop, not
  // the one searched for.
  await waitFor(() => expect(sale.sims()).toMatchObject([stock, { msisdn: FIRST }]));
});

test('the tariffs go with the outlet in whose shop they are sold', async () => {
  knowSite();
  open([], [], {}, () => (
    <ESimDataContextProvider>
      <Tariffs />
    </ESimDataContextProvider>
  ));
  fireEvent.press(screen.getByText('0 tariffs'));
  await screen.findByText('2 tariffs');
  // The tariffs have to vanish in the same update, so the next line looks at once and doesn't
  // wait.
  act(() => void store.dispatch(setOutletCode('2077')));
  expect(screen.getByText('0 tariffs')).toBeOnTheScreen();
});

test('a step back takes the last card out of the order', async () => {
  const { sale } = open([card('891'), card('892')]);
  await screen.findByText('ICC 892');
  // The step back is taken by the order itself: one card goes, and the first stays as it was.
  act(pop);
  expect(sale.sims()).toEqual([card('891')]);
});
