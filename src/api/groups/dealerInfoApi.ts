/*
 * Makes two independent look-ups by office id, neither of which needs the other first. Both go
 * quietly, so the caller has to deal with a failure itself.
 */
import { answer, list, needed, number, record, text } from '@/platform/shapes';
import { path, securedQuiet } from './calls';

/** The branches and the sales channel of an outlet. */
export const dealerInfoApi = {
  getBranches: (officeId: string | number) =>
    securedQuiet.get(
      answer({ branches: list(record({ id: needed(number) })) }),
      path`/dealerinfoservice/api/v1/Branches/${officeId}`,
    ),
  getChannelName: (officeId: string | number) =>
    securedQuiet.get(
      answer({ channelName: text }),
      path`/dealerinfoservice/api/v1/Channel/byOfficeId/${officeId}`,
    ),
};
