/*
 * Covers the news feed: categories, pages of list items, single articles with their neighbours,
 * likes, and the files kept for them. The methods that send pair a shape for the answer with an
 * address and leave the sending to a shared caller. getNewsImage sends nothing and only joins the
 * active host to a path.
 */
import { getConfig } from '@/app/store/activeConfig';
import { list, record } from '@/platform/shapes';
import {
  type ArticleId,
  newsArticle,
  newsCategory,
  newsListItem,
  storedFileInfo,
} from '@/screens/news/model/articles';
import { done, envelope } from '../requestParts';
import { path, secured, securedQuiet } from './calls';

/** The news for sellers. */
export const news = {
  pullNewsCategories: () =>
    secured.get(envelope(list(newsCategory)), '/kordealer/secured/cms/categories'),

  // Only the page number goes into the address; the filters travel as the POST body. Without
  // arguments it asks for page 0 with an empty filter.
  pullNews: (filterParams: object = {}, page = 0) =>
    securedQuiet.post(
      envelope(record({ content: list(newsListItem) })),
      path`/kordealer/secured/cms/articles/?page=${page}`,
      filterParams,
    ),

  /** The address of a picture, which is loaded with the token's header. */
  getNewsImage: (id: string) =>
    getConfig().host + path`/kordealer/secured/fs/cms/file/${id}/download`,

  toggleUserLike: (like: { userLike: boolean; articleId: ArticleId }) =>
    secured.post(done, '/kordealer/secured/cms/like', like),

  getArticle: (id: ArticleId) =>
    secured.get(envelope(newsArticle), path`/kordealer/secured/cms/article/${id}`),

  getAdjacentArticles: (id: ArticleId, body: { adjNumber?: number } = {}) =>
    secured.post(
      envelope(list(newsListItem)),
      path`/kordealer/secured/cms/articles/${id}/adjacent`,
      body,
    ),

  // The answer is read as a bare record here, with no envelope around it, unlike the article calls
  // above.
  getFileDetails: (id: string) =>
    secured.get(storedFileInfo, path`/kordealer/secured/fs/cms/file/${id}`),
};
