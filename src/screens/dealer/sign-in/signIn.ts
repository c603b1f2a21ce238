/*
 * Sends the credentials to the gateway under a loader and turns the answer into a next screen or
 * an error message. A success first opens the session, then sets the filters by the person's role
 * level and asks for the available pages.
 */
import { apiCatalogue } from '@/api/apiCatalogue';
import { beginDealerSession } from '@/api/dealerSession';
import { trackEvent } from '@/app/analytics/analytics';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { underLoader } from '@/app/store/underLoader';
import { setRelatedKpiFiltersAction } from '../model/dealerFiltersSlice';
import { getAvailablePagesAction } from '../portalState';
import type { AuthorizationNavigation } from '../routes';

async function beginWork(token: string) {
  // Must come first: the request for pages carries the token, and the filters need the role level.
  const { mainRoleLevel } = await beginDealerSession(token);
  store.dispatch(setRelatedKpiFiltersAction(mainRoleLevel));
  store.dispatch(getAvailablePagesAction());
}

/** Signs in at the gateway, and leads on to the access code or says why not. */
export const signIn = (email: string, password: string, navigation: AuthorizationNavigation) =>
  underLoader(async () => {
    // A failed request becomes undefined and ends in the general message below.
    const answer = await apiCatalogue.dealerAuth.login(email, password).catch(() => undefined);
    const { result, token, resultDescription } = answer?.data ?? {};
    if (result === 'SUCCESS' && token) {
      trackEvent('Auth', 'dealer_login', 'success');
      await beginWork(token);
      // Replaces the sign-in screen, so going back doesn't return to it.
      navigation.replace('SetPinScreen');
    } else if (result === 'USER_PASSWORD_EXPIRED') {
      navigation.navigate('DealerPasswordExpiredScreen', { email });
      trackEvent('Auth', 'dealer_login', 'error', resultDescription);
    } else if (result !== 'SUCCESS' && resultDescription) {
      store.dispatch(showErrorMessageAction(resultDescription));
      trackEvent('Auth', 'dealer_login', 'error', resultDescription);
    } else {
      // Also reached by a success without a token, whose description would be no error text.
      store.dispatch(showErrorMessageAction('Возникла ошибка при авторизации'));
    }
  });
