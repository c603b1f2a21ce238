import { apiCatalogue } from '@/api/apiCatalogue';
import { answerOf, failIfRefused, SOMETHING_WENT_WRONG } from '@/api/requestParts';
import { checkDealerBonusAvailable } from '@/api/tokenClaims';
import { log } from '@/platform/log';

const { auth, qiv } = apiCatalogue;

/** What the sellers of an outlet's sales channel need and get. */
export interface SalesChannel {
  needsPortalAccount: boolean;
  paysDealerBonus: boolean;
}

export interface OutletCheck {
  /** Unknown when there was no answer to go by. */
  outcome: 'open' | 'closed' | 'unknown';
  address?: string;
  /** Missing when the outlet names none. */
  channel?: SalesChannel;
  message?: string;
}

async function askChannel(id: string | number): Promise<SalesChannel> {
  const [answer, paysDealerBonus] = await Promise.all([
    qiv.checkSalesChannelForMonobrand(id),
    checkDealerBonusAvailable(id),
  ]);
  return { needsPortalAccount: failIfRefused(answer).resultBody === true, paysDealerBonus };
}

/** Asks whether a new seller can be registered in an outlet, and what belongs to that. */
export async function checkOutlet(phoneNumber: string, code: string): Promise<OutletCheck> {
  try {
    const outlet = failIfRefused(await auth.getOutletCodeInfoPublic(phoneNumber, code));
    return {
      outcome: outlet.canRegisterUser ? 'open' : 'closed',
      address: outlet.outletAddress,
      channel: outlet.salesChanelId ? await askChannel(outlet.salesChanelId) : undefined,
      message: outlet.message,
    };
  } catch (failure) {
    const { message, resultInfo } = answerOf(failure);
    log.warn('The outlet could not be checked', message, resultInfo);
    return { outcome: 'unknown', message: message || resultInfo || SOMETHING_WENT_WRONG };
  }
}
