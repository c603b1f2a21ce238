import { jwtDecode } from 'jwt-decode';
import { wfmAuth } from '@/api/groups/wfmAuth';
import { setValue } from '@/api/protectedStore';
import { getTokenRoles } from '@/api/tokenClaims';
import { rememberWfmSession } from '@/api/wfmSession';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { setWfmUserRoles, signInWFMAction } from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import { underLoader } from '@/app/store/underLoader';
import { log } from '@/platform/log';

/** Signs in for work shifts. The seller's own session stays as it is, whoever's account this is. */
export const loginToWfm = (login: string, password: string) =>
  underLoader(async () => {
    const lasts = rememberWfmSession();
    try {
      // Quiet: every failure gets the one text below.
      const tokens = await wfmAuth.login(login, password, false);
      if (!tokens || !lasts()) return;
      const { access_token: accessToken = '', refresh_token: refreshToken = '' } = tokens;
      // Throws on what is no token, before anything is stored.
      jwtDecode(accessToken);
      await Promise.all([
        setValue('wfmAccessToken', accessToken),
        setValue('wfmRefreshToken', refreshToken),
      ]);
      if (!lasts()) return;
      store.dispatch(setWfmUserRoles(getTokenRoles(accessToken)));
      store.dispatch(signInWFMAction());
    } catch {
      log.warn('The sign-in for work shifts failed');
      if (lasts()) store.dispatch(showErrorMessageAction('Произошла ошибка при авторизации'));
    }
  });
