import { asItCame, list, record } from '@/platform/shapes';
import { envelope } from '../requestParts';
import { path, securedQuiet } from './calls';

/** The news for sellers. So far only their list is asked for. */
export const news = {
  pullNews: (filters: object = {}, page = 0) =>
    securedQuiet.post(
      envelope(record({ content: list(asItCame) })),
      path`/kordealer/secured/cms/articles/?page=${page}`,
      filters,
    ),
};
