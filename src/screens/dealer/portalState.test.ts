/*
 * Checks the dealer's part of the store against a played back end: the loading of pages and
 * counters, the sign-out during a load, the reset of filters and the rows of the menu. The tests
 * share one real store, so the set-up before each of them begins a session and loads known pages
 * and counters. Answers are chosen by the path of the request or held back until the test releases
 * them.
 */
import { beginDealerSession, getDealerUserData, storedDealerUserInfo } from '@/api/dealerSession';
import { clearDealerUserData } from '@/api/sessionClearing';
import { hideErrorMessageAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { playBackEnd } from '@/testing/backEnd';
import { tokenOf } from '@/testing/token';
import { menuRows } from './main/menu';
import {
  resetPanelFiltersByPanelKeyAction,
  resetPanelFiltersExcludePeriodByPanelKeyAction,
  updateFiltersValuesAction,
} from './model/dealerFiltersSlice';
import { getAvailablePagesAction, updateDealerCountersActions } from './portalState';

const { dispatch, getState } = store;
/**
 * Taken before a session begins, so it is the state that a sign-out must bring back, and a neutral
 * base for the menu cases.
 */
const atFirst = getState().dealerApp;

/**
 * The null entry must be dropped on the way, since the loaded list is expected to be just
 * ['TASK']. The other body serves both the counters and the user data.
 */
const answerTo = ({ path }: { path: string }) => ({
  body: path.includes('allowed') ? [{ uniqueName: 'TASK' }, null] : { userId: 1, taskToDoCount: 3 },
});
const load = (isFetchByRefresh = false) =>
  Promise.all([
    dispatch(getAvailablePagesAction(isFetchByRefresh)),
    dispatch(updateDealerCountersActions()),
  ]);

beforeEach(async () => {
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  // A banner left by the test before would spoil the check that a quiet load shows none.
  dispatch(hideErrorMessageAction());
  // The session has to come before the load: without a user id in the token the pages are not
  // asked for.
  await beginDealerSession(tokenOf({ userId: 1 }));
  playBackEnd(answerTo);
  await load();
});

test.each([
  { answer: { text: '' }, isPulled: false },
  { answer: { text: 'null' }, isPulled: true },
  { answer: { status: 500 }, isPulled: true },
])(
  'pages and counters stay after $answer; only a pull tells of it',
  async ({ answer, isPulled }) => {
    const loaded = getState().dealerApp;
    expect(loaded).toMatchObject({ mainAvailablePages: ['TASK'], counters: { taskToDoCount: 3 } });
    playBackEnd(() => answer);
    await load(isPulled);
    // Equality with the whole earlier state also proves that the loading flags have gone back.
    expect(getState().dealerApp).toEqual(loaded);
    expect(Boolean(getState().app.errorMessage)).toBe(isPulled);
  },
);

test('answers that come after the sign-out are nobody’s', async () => {
  const waiting: (() => void)[] = [];
  const allSent = new Promise<void>((tell) =>
    playBackEnd(
      (request) =>
        new Promise((resolve) => {
          // push returns the new length, so the fourth request settles allSent: two page lists,
          // the counters and the user data. Signing out earlier could miss a request that was not
          // yet sent.
          if (waiting.push(() => resolve(answerTo(request))) === 4) tell();
        }),
    ),
  );
  const loading = Promise.all([load(), getDealerUserData(1)]);
  await allSent;
  await clearDealerUserData();
  // Another dealer is signed in before the old answers are released, so a mere check that some
  // session exists would not pass.
  await beginDealerSession(tokenOf({ userId: 2 }));
  for (const answer of waiting) answer();
  await loading;
  expect(getState().dealerApp).toEqual(atFirst);
  expect(await storedDealerUserInfo()).toEqual({});
});

test('a reset empties only its own filter panel, and may spare the period', () => {
  const values = [{ name: 'Волга', value: 1 }];
  const period = { filterKind: 'fromDate', values: '2024-01-01' } as const;
  dispatch(updateFiltersValuesAction({ panelKey: 'monobrandKPI', ...period }));
  dispatch(updateFiltersValuesAction({ panelKey: 'monobrandKPI', filterKind: 'region', values }));
  dispatch(updateFiltersValuesAction({ panelKey: 'news', filterKind: 'selectedRegions', values }));
  dispatch(updateFiltersValuesAction({ panelKey: 'tasks', filterKind: 'status', values }));
  // One panel loses its values, another keeps its fromDate but loses its region, and the third
  // shows that neither reset reaches beyond its key.
  dispatch(resetPanelFiltersByPanelKeyAction('news'));
  dispatch(resetPanelFiltersExcludePeriodByPanelKeyAction('monobrandKPI'));
  expect(getState().dealerFilter.filtersPanels).toEqual({
    monobrandKPI: { fromDate: '2024-01-01' },
    news: {},
    tasks: { status: values },
  });
});

test.each([
  [['MB_KPI', 'TASK', 'REPORT'], false, false, 'Отчеты, MB KPI'],
  [['MB_KPI', 'REPORT'], true, true, '…, …'],
  [['MB_KPI', 'REPORT'], false, true, 'Отчеты, …'],
  [['MB_KPI'], true, false, '…, …, MB KPI'],
  [['REPORT'], false, true, 'Отчеты, …'],
  [[], true, false, '…, …'],
])('the menu of %j, with the main list loading: %s, the other: %s', (pages, main, rest, rows) => {
  const menu = menuRows({
    ...atFirst,
    restAvailablePages: pages,
    isLoadingMainAvailableDealerPages: main,
    isLoadingRestAvailableDealerPages: rest,
  });
  // A row without an item is one still loading and reads '…'. In the first case TASK adds no row,
  // so three pages give two titles.
  expect(menu.map((item) => item?.title ?? '…').join(', ')).toBe(rows);
});
