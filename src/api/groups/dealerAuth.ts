import { path } from './calls';
import { dealerQuiet } from './dealerCalls';

/** The dealer's session at the gateway. So far it can only be ended. */
export const dealerAuth = {
  logout: (reason: string) => dealerQuiet.post(path`/gw/secured/auth/user/logout/${reason}`, {}),
};
