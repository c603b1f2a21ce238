import { answer, asItCame, flag, list, needed, record, text } from '@/platform/shapes';
import type { DealerRegistrationRequest } from '@/screens/dealer/model/dealerRecords';
import { path } from './calls';
import { dealerOpen, dealerOpenQuiet, dealerQuiet } from './dealerCalls';

const allowedPages = list(record({ uniqueName: needed(text) }));

/** A dealer's account and session at the gateway. */
export const dealerAuth = {
  login: (username: string, password: string) =>
    dealerOpenQuiet.post(
      answer({ data: answer({ result: text, token: text, resultDescription: text }) }),
      '/gw/public/auth/user/login',
      { username, password },
    ),
  /** Has a letter with a link sent to the address. */
  recoveryPassword: (username: string) =>
    dealerOpenQuiet.post(asItCame, '/gw/public/auth/user/password/recovery', { username }),
  registration: (form: DealerRegistrationRequest) =>
    dealerOpenQuiet.post(asItCame, '/gw/public/task/reg-dealer', form),
  fetchMainAvailablePages: (userId: number) =>
    dealerQuiet.get(allowedPages, path`/gw/secured/auth/user/${userId}/page/allowed/main`),
  fetchRestAvailablePages: (userId: number) =>
    dealerQuiet.get(allowedPages, path`/gw/secured/auth/user/${userId}/page/allowed/visibility`),
  checkSoftUpdateAvailability: () =>
    dealerOpenQuiet.get(answer({ updateNeed: flag }), '/gw/public/auth/check/version/soft'),
  /** The answer lacks a token when the gateway keeps to the old one. */
  refreshToken: (token: string) =>
    dealerOpen.post(answer({ token: text }), '/gw/public/auth/user/token/refresh', { token }),
  logout: (reason: string) =>
    dealerQuiet.post(asItCame, path`/gw/secured/auth/user/logout/${reason}`, {}),
  /** The reset id comes with the link in a letter of the portal. */
  createPassword: (resetId: string, newPassword: string) =>
    dealerOpenQuiet.post(
      answer({ hasErrors: flag, errors: list(text) }),
      '/gw/public/auth/user/password/reset',
      { uuid: resetId, newPassword },
    ),
};
