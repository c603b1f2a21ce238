/*
 * Runs the first download of the recognition database and leads from it to the sign-in. Both start
 * and repeat give the shared download hook a callback that gets undefined on success and a failure
 * otherwise. Popups go through the store, and the route is replaced, so the back key does not
 * return to the offer.
 */
import { useEffect, useState } from 'react';
import { trackEvent } from '@/app/analytics/analytics';
import { POPUP_NAMES, POPUP_TYPES, type PopupName } from '@/app/config/popupNames';
import { hidePopupAction, showPopupAction } from '@/app/store/appSlice';
import { setRegulaDownloadedAction } from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import { regularAPI } from '@/screens/sale/shared/regularAPI';
import { useDatabaseDownload } from '@/screens/sale/shared/useDatabaseDownload';
import { useSignInNavigation } from '../routes';

const track = (event: string) => trackEvent('Auth', event);
const openPopup = (name: PopupName) =>
  store.dispatch(showPopupAction({ name, type: POPUP_TYPES.FULLSCREEN }));

/** The ways on from the offer of the recognition database; all of them end in the sign-in. */
export function useFirstDownload() {
  const navigation = useSignInNavigation();
  const [isFirstAttempt, setFirstAttempt] = useState(false);
  const { progress, download, forget } = useDatabaseDownload();

  const toSignIn = () => navigation.replace('Authorization');

  // The popup is held in the store and would outlast this screen if the unmount did not hide it.
  useEffect(
    () => () => {
      store.dispatch(hidePopupAction());
    },
    [],
  );

  return {
    isFirstAttempt,
    progress,
    start() {
      track('regula_download_tap');
      setFirstAttempt(true);
      download((failure) => {
        if (failure !== undefined) {
          setFirstAttempt(false);
          openPopup(POPUP_NAMES.REGULA_DOWNLOAD_FAILED);
          // A link to a new password has already led elsewhere.
        } else if (!store.getState().persist.isRedirectByDynamicPortalLink) toSignIn();
      });
    },
    // Unlike start, a success here opens a popup instead of navigating; the user goes on from
    // there through leave.
    repeat() {
      track('regula_download_error_repeat');
      openPopup(POPUP_NAMES.REGULA_REPEAT_DOWNLOAD);
      download((failure) =>
        openPopup(
          failure === undefined
            ? POPUP_NAMES.REGULA_DOWNLOAD_SUCCESS
            : POPUP_NAMES.REGULA_DOWNLOAD_FAILED,
        ),
      );
    },
    // Opens the failure popup itself, so a cancelled download offers the same choices as a failed
    // one.
    interrupt() {
      track('regula_download_cancel');
      forget();
      openPopup(POPUP_NAMES.REGULA_DOWNLOAD_FAILED);
      regularAPI.cancelDBUpdate();
    },
    skip() {
      track('regula_skip');
      store.dispatch(setRegulaDownloadedAction(false));
      toSignIn();
    },
    leave() {
      // One handler serves the end of a good and of a failed download; the stored flag decides
      // which event is tracked, and the way on is the same.
      const { isRegulaDownloaded } = store.getState().persist;
      track(isRegulaDownloaded ? 'regula_download_success' : 'regula_download_error_skip');
      store.dispatch(hidePopupAction());
      toSignIn();
    },
  };
}
