import { path } from './calls';
import { dealerOpenQuiet, dealerQuiet } from './dealerCalls';

/** The dealer's session at the gateway, as far as the app needs it yet. */
export const dealerAuth = {
  logout: (reason: string) => dealerQuiet.post(path`/gw/secured/auth/user/logout/${reason}`, {}),
  /** The reset id comes with the link in a letter of the portal. */
  createPassword: (resetId: string, newPassword: string) =>
    dealerOpenQuiet.post<{ hasErrors?: boolean; errors?: string[] }>(
      '/gw/public/auth/user/password/reset',
      { uuid: resetId, newPassword },
    ),
};
