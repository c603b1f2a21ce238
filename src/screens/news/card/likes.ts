/*
 * Builds the two thunks that set and remove a like from one curried function: the flag is bound
 * when the module loads, the article and its count at the call. The store changes last, after the
 * answer and the session have both been checked.
 */
import { apiCatalogue } from '@/api/apiCatalogue';
import { rememberSession } from '@/api/rememberSession';
import { failIfRefused } from '@/api/requestParts';
import { trackEvent } from '@/app/analytics/analytics';
import { updateLikedNewsAction } from '@/app/store/newsSlice';
import type { AppDispatch } from '@/app/store/store';
import { log } from '@/platform/log';
import type { ArticleId } from '../model/articles';

const changeLike =
  (userLike: boolean) =>
  (articleId: ArticleId, before: number) =>
  async (dispatch: AppDispatch) => {
    // Taken before the request, so that the later check compares with the session that sent the
    // like.
    const isSameSession = await rememberSession();
    try {
      failIfRefused(await apiCatalogue.news.toggleUserLike({ userLike, articleId }));
    } catch {
      return log.warn('The like was not taken');
    }
    // After a change of session the answer is dropped, neither counted nor stored.
    if (!(await isSameSession())) return;
    trackEvent('News', userLike ? 'news_like' : 'news_like_remove');
    // Reckoned from the caller's number, not from the answer: 7 becomes 8 or 6.
    const likesCount = userLike ? before + 1 : before - 1;
    dispatch(updateLikedNewsAction({ articleId, userLike, likesCount }));
  };

/** Nothing is shown before the back end has accepted it. */
export const likeNewsAction = changeLike(true);
export const unlikeNewsAction = changeLike(false);
