/*
 * Lists, opens and filters the news at the gateway. The filter entries that a caller holds go in
 * the body of both list calls, which is why these are POSTs although they only read. Images are
 * the exception to the usual path: only an address is built, and the caller fetches it.
 */
import { getConfig } from '@/app/store/activeConfig';
import { answer, list, orElse } from '@/platform/shapes';
import {
  type DealerFilterEntry,
  dealerFilterDescriptor,
  dealerFilterValue,
} from '@/screens/dealer/model/dealerFilters';
import { type FoundSubunit, foundSubunit } from '@/screens/dealer/model/dealerRecords';
import { dealerArticle, dealerNewsListItem } from '@/screens/news/model/dealerArticles';
import { appendParamsToUrl } from '../requestParts';
import { path } from './calls';
import { dealerQuiet } from './dealerCalls';

type Id = string | number;

/**
 * This is no default of `fetchDealerAdjacentNews`, which takes its count from the caller.
 */
export const ADJACENT_NEWS_COUNT = 4;

/** Where the values of one of the news filters are asked for. */
export const newsFilterPath = (key: string) =>
  path`/gw/secured/cms/article/search-filters/${key}/data`;

/** The news for dealers. */
export const dealerNewsApi = {
  fetchAllDealerNews: (filters: DealerFilterEntry[] = [], page = 0, searchString = '') =>
    dealerQuiet.post(
      answer({ content: list(dealerNewsListItem) }),
      appendParamsToUrl('/gw/secured/cms/articles', {
        page,
        ...(searchString && { searchString }),
      }),
      filters,
    ),
  /** An address, to be fetched with the headers of `getDealerApiHeadersWithToken`. */
  fetchDealerNewsImage: (imageId: string) =>
    getConfig(true).host + path`/gw/secured/fs/files/cms/file/${imageId}/download`,
  fetchDealerNewsDetailsInfo: (id: Id) =>
    dealerQuiet.get(dealerArticle, path`/gw/secured/cms/article/${id}`),
  // For article 5 and a count of 4 the address ends in `/articles/5/adjacent?adjNumber=4`. The
  // same filters as for the list have to be given, or the neighbours are chosen from another
  // selection.
  fetchDealerAdjacentNews: (id: Id, count: number, filters: DealerFilterEntry[]) =>
    dealerQuiet.post(
      list(dealerNewsListItem),
      path`/gw/secured/cms/articles/${id}/adjacent?adjNumber=${count}`,
      filters,
    ),
  /** Null for a unit that is no more. */
  fetchSubunitByTypeAndId: (id: Id, type: string) =>
    dealerQuiet.get(
      orElse<FoundSubunit | null>(foundSubunit, null),
      path`/gw/secured/subunit/subunit/search/${type}/id/${id}`,
    ),
  // Categories are simply the values of the filter `category`, asked for with no other filter set.
  fetchDealerNewsCategories: () =>
    dealerQuiet.post(list(dealerFilterValue), newsFilterPath('category'), []),
  fetchAvailableSearchFilters: () =>
    dealerQuiet.get(list(dealerFilterDescriptor), '/gw/secured/cms/article/search-filters'),
};
