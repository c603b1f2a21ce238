import { answer, asItCame, flag, list, text } from '@/platform/shapes';
import { path } from './calls';
import { dealerOpen, dealerOpenQuiet, dealerQuiet } from './dealerCalls';

/** The dealer's session at the gateway, as far as the app needs it yet. */
export const dealerAuth = {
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
