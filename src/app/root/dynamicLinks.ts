import { UserRole } from '@/app/config/userRole';
import { navigate } from '@/app/navigation/navigationService';
import { closePopups } from '@/app/navigation/useNoPopupOnFocus';
import { getConfig } from '@/app/store/activeConfig';
import { toggleIsQivRecoveryPassword } from '@/app/store/appSlice';
import {
  changeUserRoleAction,
  setRedirectByDynamicPortalLinkAction,
} from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import { type AppLink, appLinks } from '@/platform/appLinks';
import { log } from '@/platform/log';
import { getUuidFromDynamicDealerLink } from '@/screens/dealer/model/dealerLink';
import { laterScreensLoaded } from './later';

/** Leads to where a link points: a dealer's or the training portal's new password. */
function follow(link: AppLink, isRegistered: boolean, isAuthenticated: boolean) {
  if (link.url.includes('reset-password') && !isRegistered) {
    closePopups();
    store.dispatch(setRedirectByDynamicPortalLinkAction(true));
    store.dispatch(changeUserRoleAction(UserRole.DEALER));
    const dealerUuid = getUuidFromDynamicDealerLink(link);
    // In a browser the dealer's screens may be long in coming.
    laterScreensLoaded.then(() => {
      navigate('SetPasswordScreen', { type: 'RECOVERY', dealerUuid });
    });
  } else if (link.url.includes(getConfig().qivHost)) {
    if (isAuthenticated) {
      closePopups();
      navigate('Qiv');
      navigate('QivSetPasswordScreen', { link });
    } else {
      store.dispatch(toggleIsQivRecoveryPassword({ value: true, link }));
    }
  }
}

export const DynamicLinksHandler = {
  /** The link that started the app, judged by who was signed in at this moment. */
  enableRedirectFromBackground() {
    const { isRegistered, isAuthenticated } = store.getState().persist;
    appLinks.startingLink().then(
      (link) => link && follow(link, isRegistered, isAuthenticated),
      (error) => log.warn('The link that started the app cannot be read', error),
    );
  },
  /** Links that arrive while the app runs; answers how to stop listening. */
  enableRedirectFromForeground: () =>
    appLinks.onLink((link) => {
      const { isRegistered, isAuthenticated } = store.getState().persist;
      follow(link, isRegistered, isAuthenticated);
    }),
};
