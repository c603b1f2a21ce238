/*
 * Lets the screens handle sellers' and dealers' news alike. newsService picks one of two objects
 * with the same methods, and each of them calls its own back end and brings the answers into the
 * shared Article and Summary shapes. Differences such as tags in one text or missing lists end
 * here.
 */
import { apiCatalogue } from '@/api/apiCatalogue';
import { getDealerApiHeadersWithToken } from '@/api/groups/dealerCalls';
import { ADJACENT_NEWS_COUNT } from '@/api/groups/dealerNewsApi';
import { appendTokenToRequestHeaders, type Headers, SOURCES } from '@/api/requestParts';
import { ownDayOf } from '@/app/config/dateTexts';
import { store } from '@/app/store/store';
import type { ArticleId, StoredFileInfo } from './model/articles';
import type { DealerArticle } from './model/dealerArticles';
import { dealerSummary, type Summary, sellerSummary } from './shared/summaries';

export interface Article
  extends Summary,
    Pick<DealerArticle, 'displayAreas' | 'displayAreaFilters'> {
  /** HTML. */
  content?: string;
  /**
   * Empty when there are none, so screens can map over it without a check; the same goes for the
   * attachments.
   */
  tags: string[];
  attachments: string[];
}

/** All in which the news of sellers and of dealers differ behind the screen. */
interface NewsService {
  articleRoute: 'NewsDetails' | 'DealerNewsDetails';
  article(id: ArticleId): Promise<Article>;
  adjacent(id: ArticleId): Promise<Summary[]>;
  fileInfo(id: string): Promise<StoredFileInfo>;
  pictureAddress(id: string): string;
  pictureHeaders(): Promise<Headers>;
}

const { news, dealerNewsApi, dealerFilesApi } = apiCatalogue;

/**
 * The file, picture and header calls are handed over as bare functions, so they run without their
 * API object as `this`.
 */
const sellerNews: NewsService = {
  articleRoute: 'NewsDetails',
  async article(id) {
    const answer = await news.getArticle(id);
    // A refusal may come with the status of a success.
    if (!answer.resultBody) throw answer;
    const { content, tags = [], attachments = [] } = answer.resultBody;
    return { ...sellerSummary(answer.resultBody), content, tags, attachments };
  },
  // Unlike an article, neighbours may be missing: an answer without a body gives an empty list and
  // no error.
  async adjacent(id) {
    const { resultBody = [] } = await news.getAdjacentArticles(id, {
      adjNumber: ADJACENT_NEWS_COUNT,
    });
    return resultBody.map(sellerSummary);
  },
  fileInfo: news.getFileDetails,
  pictureAddress: news.getNewsImage,
  pictureHeaders: appendTokenToRequestHeaders,
};

/**
 * The default steps in for undefined, so a missing date becomes today.
 */
const dayOf = (date = new Date()) => ownDayOf(date);

const dealerNews: NewsService = {
  articleRoute: 'DealerNewsDetails',
  // The details carry no id, so the requested one is added for the summary. Tags come as one text:
  // "a,b" gives two, and an empty text is caught first, as splitting it would give one empty tag.
  async article(id) {
    const article = await dealerNewsApi.fetchDealerNewsDetailsInfo(id);
    const { content, tags, attachments = [], displayAreas, displayAreaFilters } = article;
    return {
      ...dealerSummary({ ...article, id }),
      content,
      tags: tags ? tags.split(',') : [],
      attachments,
      displayAreas,
      displayAreaFilters,
    };
  },
  // Neighbours are sought within the period chosen in the dealers' filter, read from the store at
  // the moment of the call. With no period chosen, both ends are today.
  async adjacent(id) {
    const { fromDate, toDate } =
      store.getState().dealerFilter.filtersPanels.news?.selectedPeriod ?? {};
    const entries = await dealerNewsApi.fetchDealerAdjacentNews(id, ADJACENT_NEWS_COUNT, [
      { key: 'publishDate', type: 'dateRange', from: dayOf(fromDate), to: dayOf(toDate) },
    ]);
    return entries.map(dealerSummary);
  },
  fileInfo: (id) => dealerFilesApi.fetchFullFileInfo(SOURCES.CMS, id),
  pictureAddress: dealerNewsApi.fetchDealerNewsImage,
  pictureHeaders: getDealerApiHeadersWithToken,
};

/**
 * Returns the same object on each call, so its functions can serve as stable dependencies of
 * hooks.
 */
export const newsService = (isDealerNews: boolean) => (isDealerNews ? dealerNews : sellerNews);
