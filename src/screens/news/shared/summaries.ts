import type { ArticleId, NewsListItem } from '../model/articles';
import { type DealerNewsListItem, getDealerNewsCategoryColor } from '../model/dealerArticles';

export interface CategoryBadge {
  /** Of a dealer's category. */
  code?: string;
  title?: string;
  categoryViewStyle: { backgroundColor?: string };
}

/** What a card shows of an article, whichever back end it came from. */
export interface Summary {
  articleId: ArticleId;
  category?: CategoryBadge;
  newsTitle?: string;
  /** `url` is the picture's id in the file store. */
  image: { url?: string };
  newsSubtitle?: string;
  newsDate?: string;
  likesCount?: number;
  userLike?: boolean;
}

const textsOf = (item: NewsListItem | DealerNewsListItem) => ({
  newsTitle: item.title,
  image: { url: item.headerImageUid },
  newsSubtitle: item.description,
  newsDate: item.publishDate,
});

export const sellerSummary = (item: NewsListItem): Summary => ({
  ...textsOf(item),
  articleId: item.articleId,
  category: {
    title: item.category?.title,
    categoryViewStyle: { backgroundColor: item.category?.color },
  },
  likesCount: item.likesNum,
  userLike: item.userLike,
});

export const dealerSummary = (item: DealerNewsListItem): Summary => ({
  ...textsOf(item),
  articleId: item.id,
  category: {
    ...item.category,
    categoryViewStyle: { backgroundColor: getDealerNewsCategoryColor(item.category?.code) },
  },
});
