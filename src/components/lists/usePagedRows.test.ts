/*
 * Drives usePagedRows against a source of pages that never answers by itself: each call of the
 * hook's api becomes an entry in the shared list of requests, and a test settles it by its place
 * there. Rendering goes through open, which fills in a dealer's options and hands back shortcuts
 * to change them, load more and refresh. A test settles the requests in the order it needs, late
 * ones included, and then checks rows, flags, callbacks or the number of requests. The list is
 * emptied before each test, so places count from 0.
 */
import { act, renderHook } from '@testing-library/react-native';
import { usePagedRows } from './usePagedRows';

/**
 * Taken from the hook itself, as its module does not export the interface of its options.
 */
type Options = Parameters<typeof usePagedRows>[0];

interface Request {
  parameters: unknown[];
  answer(value: unknown): Promise<void>;
  fail(): Promise<void>;
}

/** All that was asked for; a test answers when and in which order it likes. */
let requests: Request[];
/**
 * One function for the whole file: the hook compares api by identity, so a new one on a rerender
 * would count as new inputs and start again at page 0.
 */
const api = (...parameters: unknown[]) =>
  new Promise<object>((resolve, reject) => {
    // Runs within the call itself, so a place in the list tells the order of asking, not of
    // answering.
    requests.push({
      parameters,
      // The async act also lets the hook's promise chain run, so the new state can be read after
      // the await.
      answer: (value) => act(async () => resolve(value as object)),
      fail: () => act(async () => reject(new Error('Network request failed'))),
    });
  });

const sent = (place: number) => {
  const request = requests[place];
  if (!request) throw new Error(`Only ${requests.length} requests were sent`);
  return request;
};

const page = (...content: unknown[]) => ({ content });

function open(options: Partial<Options> = {}) {
  const hooks = { onReload: jest.fn(), onReloaded: jest.fn(), onRefreshed: jest.fn() };
  let current: Options = {
    api,
    filters: {},
    isDealerApi: true,
    isDealerTaskSearchRequest: false,
    isUpdateNeeded: false,
    ...hooks,
    ...options,
  };
  const { result, rerender, unmount } = renderHook((props: Options) => usePagedRows(props), {
    initialProps: current,
  });
  return {
    ...hooks,
    unmount,
    // Read anew at each call, since a render replaces result.current.
    now: () => result.current,
    change(changed: Partial<Options>) {
      // Options that are not named keep their identity, so the same filters object goes in again
      // and does not cause a reload.
      current = { ...current, ...changed };
      rerender(current);
    },
    loadMore: () => act(() => result.current.loadMore()),
    refresh: () => act(() => result.current.refresh()),
  };
}

beforeEach(() => {
  requests = [];
  // The second for which a refresh lingers passes only when a test moves the clock.
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

const filters = { category: 1 };
const newFilters = { category: 2 };

test.each([
  {
    mode: 'a seller',
    options: { isDealerApi: false, filters },
    asked: [filters, 0],
    answer: { resultBody: page('a') },
  },
  {
    mode: 'a dealer',
    options: { filters, searchText: 'sim' },
    asked: [filters, 0, 'sim'],
    answer: page('a'),
  },
  {
    mode: 'a search for a task',
    options: { isDealerTaskSearchRequest: true, searchText: '12' },
    asked: ['12'],
    answer: ['a'],
  },
  {
    mode: 'a search for a task without a text',
    options: { isDealerTaskSearchRequest: true, searchText: '', filters },
    asked: [filters, 0, ''],
    answer: page('a'),
  },
])('asks for $mode as its call wants it', async ({ options, asked, answer }) => {
  const list = open(options);
  expect(list.now()).toMatchObject({ rows: [], isLoadingFirstPage: true });
  expect(requests.map(({ parameters }) => parameters)).toEqual([asked]);
  await sent(0).answer(answer);
  expect(list.now()).toMatchObject({ rows: ['a'], isLoadingFirstPage: false });
});

test('pages follow each other until one is empty, and a reload begins anew', async () => {
  const list = open({ filters });
  await sent(0).answer(page('a'));
  list.loadMore();
  // Changes nothing while page 1 is under way; otherwise page 1 would be asked for twice.
  list.loadMore();
  expect(list.now()).toMatchObject({ isLoadingMore: true, rows: ['a'] });
  await sent(1).answer(page('b'));
  list.loadMore();
  await sent(2).answer(page());
  list.loadMore();
  expect(requests.map(({ parameters }) => parameters[1])).toEqual([0, 1, 2]);

  // Equal filters in a new object are new inputs, as the hook compares by identity. The last page
  // among the rows is 1, not 0, so the old rows stay in view and isLoadingMore is set.
  list.change({ filters: { ...filters } });
  expect(list.onReload).toHaveBeenCalledTimes(2);
  expect(list.now()).toMatchObject({ rows: ['a', 'b'], isLoadingMore: true });
  await sent(3).answer(page('c'));
  list.loadMore();
  expect(list.now().rows).toEqual(['c']);
  // The reload has set the page back to 0, so the next one is 1 and not 2.
  expect(sent(4).parameters[1]).toBe(1);
});

test.each([
  { name: 'the first page', prepare: async () => {}, late: 0 },
  {
    name: 'a further page',
    prepare: async (list: ReturnType<typeof open>) => {
      await sent(0).answer(page('old'));
      list.loadMore();
    },
    late: 1,
  },
  {
    name: 'a refresh',
    prepare: async (list: ReturnType<typeof open>) => {
      await sent(0).answer(page('old'));
      list.refresh();
    },
    late: 1,
  },
])('$name for older filters never enters the rows', async ({ prepare, late }) => {
  const list = open({ filters });
  await prepare(list);
  list.change({ filters: newFilters });
  await sent(late + 1).answer(page('new'));
  // Its load is no longer the one in the state, so the answer is dropped although it comes last.
  await sent(late).answer(page('late'));
  expect(list.now().rows).toEqual(['new']);
  list.loadMore();
  expect(sent(late + 2).parameters.slice(0, 2)).toEqual([newFilters, 1]);
});

test('a seller without filters is asked for nothing, and gets no page of other ones', async () => {
  const list = open({ isDealerApi: false });
  expect(list.now()).toMatchObject({ isLoadingFirstPage: false });
  expect(requests).toEqual([]);

  list.change({ filters });
  await sent(0).answer({ resultBody: page('a') });
  list.loadMore();
  // Without filters a seller's list starts no load: it gives up the pending page 1, marks the end
  // as reached and keeps its rows.
  list.change({ filters: {} });
  await sent(1).answer({ resultBody: page('b') });
  list.loadMore();
  expect(list.now()).toMatchObject({ rows: ['a'], isLoadingMore: false });
  expect(requests).toHaveLength(2);
});

test('a page without a list ends paging until the inputs change, a refused one until a refresh', async () => {
  const list = open();
  await sent(0).answer(page('a'));
  list.loadMore();
  await sent(1).fail();
  // A refused page counts as an empty one, so the end is reached; the refresh below clears that
  // mark.
  list.loadMore();
  list.refresh();
  await sent(2).answer(page('a'));
  list.loadMore();
  // An answer without content sets hasFailed, which a refresh leaves in place. So the loadMore
  // after request 4 sends nothing, and the count stays at 5.
  await sent(3).answer({});
  list.refresh();
  await sent(4).answer(page('a'));
  list.loadMore();
  expect(requests).toHaveLength(5);

  // New inputs clear hasFailed: request 5 brings page 0 and request 6 is the further page, seven
  // in all.
  list.change({ searchText: 'sim' });
  await sent(5).answer(page('a'));
  list.loadMore();
  expect(requests).toHaveLength(7);
});

test('the refresh indicator stays a second after the answer', async () => {
  const list = open();
  await sent(0).answer(page('a'));
  list.refresh();
  await sent(1).fail();
  expect(list.onRefreshed).toHaveBeenCalledTimes(1);
  act(() => jest.advanceTimersByTime(999));
  expect(list.now()).toMatchObject({ isRefreshing: true, rows: [] });
  act(() => jest.advanceTimersByTime(1));
  expect(list.now()).toMatchObject({ isRefreshing: false });
});

test('a refresh makes up for a first page that did not come', async () => {
  const list = open();
  await sent(0).answer({});
  expect(list.now().isMissing).toBe(true);
  // As the first page is missing, this refresh is a reload too, and onReloaded gets the count of
  // 1.
  list.refresh();
  await sent(1).answer(page('a'));
  expect(list.now().isMissing).toBe(false);
  expect(list.onReloaded).toHaveBeenLastCalledWith(1);
});

test('a wish to load anew is met once, also when the user refreshes meanwhile', async () => {
  const list = open();
  await sent(0).answer(page('a'));
  // The first load has already reported its one item.
  list.onReloaded.mockClear();
  list.change({ isUpdateNeeded: true });
  // Replaces the load of request 1 but takes over its isReload, so the answer to request 2 reports
  // the reload.
  list.refresh();
  await sent(1).answer(page('late'));
  await sent(2).answer(page('b', 'c'));
  expect(list.onReloaded.mock.calls).toEqual([[2]]);
  expect(list.now().rows).toEqual(['b', 'c']);
  // Taking the wish back is merely noted in the state and loads nothing.
  list.change({ isUpdateNeeded: false });
  expect(requests).toHaveLength(3);
});

test('a search for a task has no further pages', async () => {
  const list = open({ isDealerTaskSearchRequest: true });
  await sent(0).answer(page('a'));
  list.loadMore();
  expect(requests).toHaveLength(1);
});

test('an answer after the list was closed does nothing', async () => {
  const list = open();
  list.unmount();
  await sent(0).answer(page('a'));
  expect(list.onReloaded).not.toHaveBeenCalled();
});
