/*
 * Fetches a question and its answer options by questionnaire id, both on one shared path, and
 * posts the seller's answer to an address of its own.
 */
import { answer, list, text } from '@/platform/shapes';
import { broadbandAnswerOption } from '@/screens/sale/model/broadbandOffersSlice';
import { done } from '../requestParts';
import { path, secured, securedQuiet } from './calls';

interface Questionnaire {
  broadBandQuestionnaireId: number;
}

const questionnaire = ({ broadBandQuestionnaireId }: Questionnaire) =>
  path`/broadbandoffers/api/v1/BroadbandQuestionnaire/${broadBandQuestionnaireId}`;

/** The home-internet question that is asked after a sale. */
export const broadBandQuestionnaireApi = {
  // `salesChannelId` is split off to travel as the query, and `which` fills the path. A failure
  // here is left to the caller.
  getBroadbandQuestionnaire: ({
    salesChannelId,
    ...which
  }: Questionnaire & { salesChannelId: number }) =>
    securedQuiet.get(answer({ questionText: text }), questionnaire(which), { salesChannelId }),
  getAnswerOptions: (which: Questionnaire) =>
    secured.get(list(broadbandAnswerOption), `${questionnaire(which)}/responses`),
  sendBroadbandQuestionnaire: (answer: object) =>
    secured.post(done, '/broadbandoffers/api/v1/BroadbandOffers', answer),
};
