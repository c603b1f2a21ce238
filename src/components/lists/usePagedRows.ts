import { useEffect, useEffectEvent, useState } from 'react';
import { whileWanted } from '@/api/latestOnly';

/** How long the refresh indicator stays after the load. */
const LINGERING_TIME = 1000;

interface PageAnswer {
  content?: unknown;
  resultBody?: { content?: unknown };
}

/**
 * Asks for one page. A seller's call gets the filters and the page number, a dealer's call the
 * search text as well; the search for a task gets the text alone and answers the items themselves.
 * Written as a method, so that a call may name the kind of filters that it takes.
 */
export type PageSource = {
  ask(...parameters: unknown[]): Promise<PageAnswer | unknown[]>;
}['ask'];

/** What the rows are asked for with; any change begins anew with page 0. */
interface Inputs {
  api: PageSource;
  filters: object;
  searchText?: string;
  isDealerApi: boolean;
}

interface Load {
  page: number;
  /** Loading rows stand in place of the rows. */
  hidesRows: boolean;
  isReload: boolean;
  isRefresh: boolean;
}

interface PagedRows<Item> {
  inputs: Inputs;
  isUpdateNeeded: boolean;
  rows: readonly Item[];
  /** The last page among the rows. */
  page: number;
  isEndReached: boolean;
  /** A further page held no list, so none is asked for until the inputs change. */
  hasFailed?: boolean;
  /** The first page did not come: that there are no rows says nothing about the list. */
  isMissing?: boolean;
  /** The one load whose answer counts: a newer one takes its place, and the answer is dropped. */
  load?: Load;
  /** A refresh has ended, and its indicator stays a little longer. */
  isLingering: boolean;
}

const endLoad = <Item>(state: PagedRows<Item>): PagedRows<Item> => ({
  ...state,
  load: undefined,
  isLingering: state.isLingering || Boolean(state.load?.isRefresh),
});

/** Page 0 anew. Whoever waits for the load that it replaces now waits for this one. */
function beginAnew<Item>(state: PagedRows<Item>, wanted: Partial<Load>): PagedRows<Item> {
  const { load } = state;
  return {
    ...state,
    page: 0,
    isEndReached: false,
    isLingering: state.isLingering && !wanted.isRefresh,
    load: {
      page: 0,
      hidesRows: Boolean(load?.hidesRows || wanted.hidesRows),
      isReload: Boolean(load?.isReload || wanted.isReload),
      isRefresh: Boolean(load?.isRefresh || wanted.isRefresh),
    },
  };
}

function reload<Item>(state: PagedRows<Item>): PagedRows<Item> {
  const { filters, isDealerApi } = state.inputs;
  const next = { ...state, hasFailed: false };
  if (isDealerApi || Object.keys(filters).length > 0) {
    return beginAnew(next, { isReload: true, hidesRows: state.page === 0 });
  }
  // Held back until the filters are known; no page of the new inputs may follow the old rows.
  return { ...endLoad(next), isEndReached: true };
}

function loadMore<Item>(state: PagedRows<Item>, isTaskSearch: boolean): PagedRows<Item> {
  if (state.hasFailed || state.rows.length === 0) return state;
  if (isTaskSearch) return { ...state, isEndReached: true };
  if (state.load || state.isEndReached) return state;
  const load = { page: state.page + 1, hidesRows: false, isReload: false, isRefresh: false };
  return { ...state, load };
}

interface Outcome<Item> {
  /** Missing when the answer held no list. */
  items?: Item[];
  isRefused?: boolean;
}

/** Takes the answer of a load. */
function settle<Item>(
  state: PagedRows<Item>,
  load: Load,
  { items, isRefused }: Outcome<Item>,
): PagedRows<Item> {
  if (state.load !== load) return state;
  const next = endLoad(state);
  if (load.page === 0) return { ...next, rows: items ?? [], isMissing: isRefused || !items };
  if (!items) return { ...next, hasFailed: true };
  if (items.length === 0) return { ...next, isEndReached: true };
  return { ...next, rows: [...state.rows, ...items], page: load.page };
}

/** The items in an answer; nothing when it holds no list. */
function itemsOf(answer: PageAnswer | unknown[], isDealerApi: boolean): unknown {
  if (Array.isArray(answer)) return answer;
  if (isDealerApi) return answer.content;
  return answer.resultBody ? answer.resultBody.content : [];
}

async function outcomeOf<Item>(
  api: PageSource,
  parameters: unknown[],
  isDealerApi: boolean,
): Promise<Outcome<Item>> {
  try {
    const items = itemsOf(await api(...parameters), isDealerApi);
    return Array.isArray(items) ? { items } : {};
  } catch {
    // The request layer has written it to the log.
    return { items: [], isRefused: true };
  }
}

interface PagedRowsOptions extends Inputs {
  isDealerTaskSearchRequest: boolean;
  isUpdateNeeded: boolean;
  onReload: () => void;
  /** Gets how many items a reload has brought. */
  onReloaded: (count: number) => void;
  onRefreshed: () => void;
}

/** Rows that come page by page; an answer to older inputs never gets among them. */
export function usePagedRows<Item>({
  api,
  filters,
  searchText,
  isDealerApi,
  isDealerTaskSearchRequest,
  isUpdateNeeded,
  onReload,
  onReloaded,
  onRefreshed,
}: PagedRowsOptions) {
  const isTaskSearch = isDealerApi && isDealerTaskSearchRequest;
  const inputs = { api, filters, searchText, isDealerApi };
  const [state, setState] = useState<PagedRows<Item>>(() =>
    reload({ inputs, isUpdateNeeded, rows: [], page: 0, isEndReached: false, isLingering: false }),
  );
  const { load, isLingering } = state;

  const hasNewInputs =
    api !== state.inputs.api ||
    filters !== state.inputs.filters ||
    searchText !== state.inputs.searchText ||
    isDealerApi !== state.inputs.isDealerApi;
  if (hasNewInputs || isUpdateNeeded !== state.isUpdateNeeded) {
    const next = { ...state, inputs, isUpdateNeeded };
    setState(hasNewInputs || isUpdateNeeded ? reload(next) : next);
  }

  const ask = useEffectEvent((page: number) => {
    const parameters = isDealerApi ? [filters, page, searchText] : [filters, page];
    return outcomeOf<Item>(
      api,
      isTaskSearch && searchText ? [searchText] : parameters,
      isDealerApi,
    );
  });
  const begin = useEffectEvent(onReload);
  const finish = useEffectEvent((ended: Load, outcome: Outcome<Item>) => {
    if (ended.isRefresh) onRefreshed();
    setState((current) => settle(current, ended, outcome));
    if (ended.isReload) onReloaded(outcome.items?.length ?? 0);
  });

  useEffect(() => {
    if (!load) return;
    return whileWanted((isWanted) => {
      if (load.isReload) begin();
      ask(load.page).then((outcome) => {
        if (isWanted()) finish(load, outcome);
      });
    });
  }, [load]);

  useEffect(() => {
    if (!isLingering) return;
    const timer = setTimeout(
      () => setState((current) => ({ ...current, isLingering: false })),
      LINGERING_TIME,
    );
    return () => clearTimeout(timer);
  }, [isLingering]);

  return {
    rows: state.rows,
    isLoadingFirstPage: Boolean(load?.hidesRows),
    isLoadingMore: Boolean(load && !load.hidesRows && (load.isReload || load.page > 0)),
    isRefreshing: isLingering || Boolean(load?.isRefresh),
    isMissing: Boolean(state.isMissing),
    retry: () => setState(reload),
    // A pull makes up for a load that failed, with all that waited for it.
    refresh: () =>
      setState((current) => beginAnew(current, { isRefresh: true, isReload: current.isMissing })),
    loadMore: () => setState((current) => loadMore(current, isTaskSearch)),
  };
}
