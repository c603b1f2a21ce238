/*
 * Fetches the pages that the dealer may open and the counters of tasks, and puts them into the
 * store. Both page lists run through one shared loader that differs just in its request and its
 * two actions. Each load remembers the session before its request and drops the answer if the
 * session has changed meanwhile. A failed load leaves the earlier values in place.
 */
import { apiCatalogue } from '@/api/apiCatalogue';
import { getDealerTokenPayload } from '@/api/dealerSession';
import { rememberSession } from '@/api/rememberSession';
import { showErrorMessageAction } from '@/app/store/appSlice';
import type { AppDispatch } from '@/app/store/store';
import { log } from '@/platform/log';
import {
  setMainAvailablePagesAction,
  setRestAvailablePagesAction,
  toggleMainAvailablePagesLoadingAction,
  toggleRestAvailablePagesLoadingAction,
  updateCountersAction,
} from './model/dealerAppSlice';

const PAGES_FAILED = 'При получении списка доступных разделов произошла ошибка';

interface PageList {
  fetchPages: (userId: number) => Promise<{ uniqueName: string }[]>;
  setPages: typeof setMainAvailablePagesAction | typeof setRestAvailablePagesAction;
  setLoading:
    | typeof toggleMainAvailablePagesLoadingAction
    | typeof toggleRestAvailablePagesLoadingAction;
}

/**
 * Takes the parts of one list first and the details of a single load later; the resulting thunk
 * answers true for a failure.
 */
const loadingOf =
  ({ fetchPages, setPages, setLoading }: PageList) =>
  ({ userId, isFetchByRefresh }: { userId: number; isFetchByRefresh: boolean }) =>
  async (dispatch: AppDispatch) => {
    dispatch(setLoading(true));
    const isSameSession = await rememberSession();
    // A rejection becomes undefined, so one failed list cannot reject the Promise.all that waits
    // for both.
    const pages = await fetchPages(userId).catch(() => undefined);
    // The answer belongs to a session that is over: neither the pages nor the loading flag may be
    // touched, and it does not count as a failure.
    if (!(await isSameSession())) return false;
    // An empty list is still an answer and replaces the stored pages.
    if (pages) dispatch(setPages(pages.map(({ uniqueName }) => uniqueName)));
    else if (isFetchByRefresh) dispatch(showErrorMessageAction(PAGES_FAILED));
    dispatch(setLoading(false));
    return !pages;
  };

const getMainAvailablePages = loadingOf({
  fetchPages: apiCatalogue.dealerAuth.fetchMainAvailablePages,
  setPages: setMainAvailablePagesAction,
  setLoading: toggleMainAvailablePagesLoadingAction,
});

const getRestAvailablePages = loadingOf({
  fetchPages: apiCatalogue.dealerAuth.fetchRestAvailablePages,
  setPages: setRestAvailablePagesAction,
  setLoading: toggleRestAvailablePagesLoadingAction,
});

/**
 * Loads the pages that the dealer may see, and answers whether a list has failed. Only who has
 * asked for the load is told of that by a banner.
 */
export const getAvailablePagesAction =
  (isFetchByRefresh = false) =>
  async (dispatch: AppDispatch) => {
    const { userId } = await getDealerTokenPayload();
    if (!userId) return false;
    const failures = await Promise.all([
      dispatch(getMainAvailablePages({ userId, isFetchByRefresh })),
      dispatch(getRestAvailablePages({ userId, isFetchByRefresh })),
    ]);
    // One failed list is enough: [false, true] answers true.
    return failures.includes(true);
  };

/** Loads the counters; after a failure the last ones stay. */
export const updateDealerCountersActions = () => async (dispatch: AppDispatch) => {
  // Must be remembered before the request goes out, or a change of session during it would go
  // unnoticed.
  const isSameSession = await rememberSession();
  try {
    const counters = await apiCatalogue.dealerTasksApi.fetchCounters();
    if (await isSameSession()) dispatch(updateCountersAction(counters));
  } catch (failure) {
    log.warn('The counters did not come', failure);
  }
};
