import { path } from './calls';
import { dealerOpen, dealerQuiet } from './dealerCalls';

/** The dealer's session at the gateway. So far it can be renewed and ended. */
export const dealerAuth = {
  /** The answer lacks a token when the gateway keeps to the old one. */
  refreshToken: (token: string) =>
    dealerOpen.post<{ token?: string }>('/gw/public/auth/user/token/refresh', { token }),
  logout: (reason: string) => dealerQuiet.post(path`/gw/secured/auth/user/logout/${reason}`, {}),
};
