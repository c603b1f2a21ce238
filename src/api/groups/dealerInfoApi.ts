import { path, securedQuiet } from './calls';

/** The branches and the sales channel of an outlet. */
export const dealerInfoApi = {
  getBranches: (officeId: string | number) =>
    securedQuiet.get<{ branches?: { id: number }[] }>(
      path`/dealerinfoservice/api/v1/Branches/${officeId}`,
    ),
  getChannelName: (officeId: string | number) =>
    securedQuiet.get<{ channelName?: string }>(
      path`/dealerinfoservice/api/v1/Channel/byOfficeId/${officeId}`,
    ),
};
