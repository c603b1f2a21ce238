/*
 * Submits an order in two stages: the new numbers are requested first, then stock cards and new
 * ones are saved into the sale together. The answers are also written onto the sale's cards, where
 * the order screen reads refusals and a later submit finds numbers already taken. When nothing
 * could be sent, the sale is left unsaved.
 */
import { SOMETHING_WENT_WRONG } from '@/api/requestParts';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { underLoader } from '@/app/store/underLoader';
import { isBeautifulNumber } from '../catalogue/tariffTexts';
import type { Sale } from '../model/sale';
import { setHasBeautifulNumber } from '../model/sellSimSlice';
import { prepareTemplateSims } from '../model/simCards';
import { learnChannelName } from '../shared/outletSellData';
import { hasNewNumber } from './completeOrder';
import type { SimOrderCardData } from './orderCards';
import {
  isRefused,
  NO_ANSWER,
  type PreSale,
  prepareUntemplatedSimData,
  preSaleRequestOf,
  sellSimRequest,
  siteFor,
} from './preSale';

const say = (message: string) => store.dispatch(showErrorMessageAction(message));

/** Gives nothing when nothing was sent. A number that was taken before is not asked for again. */
async function preSell(sale: Sale, cards: SimOrderCardData[]) {
  try {
    await learnChannelName();
  } catch {
    say(SOMETHING_WENT_WRONG);
    return undefined;
  }
  // The sale may have ended during the wait, and no number may be taken for it then.
  if (!sale.isRunning()) return undefined;
  const { siteIdData } = store.getState().sellSim;
  const preSales = await Promise.all(
    cards.map(async (card): Promise<PreSale> => {
      const request = preSaleRequestOf(card, siteIdData);
      return { card, request, answer: card.sim.preSaleAnswer ?? (await sellSimRequest(request)) };
    }),
  );
  // Matched by msisdn, not by place, because the sale's list also holds stock cards that were not
  // sent. NO_ANSWER marks a card unavailable but is not stored, so it never passes for a real
  // answer.
  sale.setSims((sims) =>
    sims.map((sim) => {
      const answer = preSales.find(({ request }) => request.msisdn === sim.msisdn)?.answer;
      return {
        ...sim,
        canPassSell: true,
        numberNotAvailable: isRefused(answer),
        preSaleAnswer: answer === NO_ANSWER ? undefined : answer,
      };
    }),
  );
  return preSales;
}

/** Takes the order's new numbers and writes its cards into the sale. Answers whether it may go on. */
export async function submitOrder(sale: Sale, cards: SimOrderCardData[]) {
  const { mnp } = sale.sellSimClientData();
  const sims = cards.map(({ sim }) => sim);
  const hasSpecialNumber = sims.some(({ numberTerms }) => isBeautifulNumber(numberTerms));
  store.dispatch(setHasBeautifulNumber(!mnp && hasSpecialNumber));

  const withNewNumbers = cards.filter(({ sim }) => hasNewNumber(sim));
  const { siteIdData } = store.getState().sellSim;
  // Checked for the whole order before anything is sent: one card without a site must not leave
  // the others' numbers taken.
  if (withNewNumbers.some(({ sim }) => !siteFor(sim, siteIdData).siteId)) {
    say('Ошибка. Нет данных: branchId, siteId');
    return false;
  }

  // An order of stock cards alone sends nothing; its empty list is truthy and passes the check
  // below.
  const preSales =
    withNewNumbers.length > 0 ? await underLoader(() => preSell(sale, withNewNumbers)) : [];
  if (!preSales) return false;

  // Saved even when some numbers were refused; those are recorded with isError.
  sale.save({
    infoData: prepareTemplateSims(sims),
    untemplatedSimData: prepareUntemplatedSimData(preSales),
  });
  if (mnp) sale.add({ mnpInfo: { newPhoneNumber: sims[0]?.msisdn } });
  // One refusal among several cards holds back an ordinary order, but not an mnp one.
  return mnp || !preSales.some(({ answer }) => isRefused(answer));
}
