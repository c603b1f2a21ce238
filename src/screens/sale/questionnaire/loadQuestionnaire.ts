/*
 * Loads the home-internet question and its answer options into the store. The two are fetched
 * separately and fail differently: a missing question is only logged, while missing options are
 * reported to the seller.
 */
import { apiCatalogue } from '@/api/apiCatalogue';
import { rememberSession } from '@/api/rememberSession';
import { SOMETHING_WENT_WRONG } from '@/api/requestParts';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { log } from '@/platform/log';
import {
  awaitAnswerOptions,
  setAnswerOptions,
  setQuestionText,
} from '../model/broadbandOffersSlice';

const THE_ONLY_ONE = { broadBandQuestionnaireId: 1 };

async function questionOf(salesChannelId: string | number | undefined) {
  if (salesChannelId === undefined) return '';
  // The channel may be held as a string, but the request takes a number: "12" goes out as 12.
  const asked = { ...THE_ONLY_ONE, salesChannelId: Number(salesChannelId) };
  try {
    const answer = await apiCatalogue.broadBandQuestionnaireApi.getBroadbandQuestionnaire(asked);
    return answer.questionText ?? '';
  } catch {
    log.warn('The home-internet question is not known');
    return '';
  }
}

/** Each sales channel has a question of its own, or none. */
export async function fetchQuestionnaire() {
  // Has to come before the request: an answer that arrives after the session has changed is then
  // dropped instead of being shown to the next seller.
  const isOfThisSession = await rememberSession();
  const question = await questionOf(store.getState().user.salesChannelId);
  if (await isOfThisSession()) store.dispatch(setQuestionText(question));
}

export async function fetchAnswerOptions() {
  store.dispatch(awaitAnswerOptions());
  const options = await apiCatalogue.broadBandQuestionnaireApi
    .getAnswerOptions(THE_ONLY_ONE)
    .catch(() => {
      // The failure ends here, so the dispatch below still runs, with no options.
      store.dispatch(showErrorMessageAction(SOMETHING_WENT_WRONG));
      return [];
    });
  store.dispatch(setAnswerOptions(options));
}
