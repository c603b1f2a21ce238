import { answer, asItCame, list } from '@/platform/shapes';
import { appendParamsToUrl } from '../requestParts';
import { dealerQuiet } from './dealerCalls';

/** The news for dealers. So far only their list is asked for. */
export const dealerNewsApi = {
  fetchAllDealerNews: (filters: object[] = [], page = 0, searchString = '') =>
    dealerQuiet.post(
      answer({ content: list(asItCame) }),
      appendParamsToUrl('/gw/secured/cms/articles', {
        page,
        ...(searchString && { searchString }),
      }),
      filters,
    ),
};
