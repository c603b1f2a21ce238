import { useEffect, useRef, useState } from 'react';
import { trackEvent } from '@/app/analytics/analytics';
import { POPUP_NAMES, POPUP_TYPES, type PopupName } from '@/app/config/popupNames';
import { hidePopupAction, showPopupAction } from '@/app/store/appSlice';
import { setRegulaDownloadedAction } from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import { regularAPI } from '@/screens/sale/shared/regularAPI';
import { useSignInNavigation } from '../routes';

const track = (event: string) => trackEvent('Auth', event);
const openPopup = (name: PopupName) =>
  store.dispatch(showPopupAction({ name, type: POPUP_TYPES.FULLSCREEN }));
const setDownloaded = (isDownloaded: boolean) =>
  store.dispatch(setRegulaDownloadedAction(isDownloaded));

/** The ways on from the offer of the recognition database; all of them end in the sign-in. */
export function useFirstDownload() {
  const navigation = useSignInNavigation();
  const [isFirstAttempt, setFirstAttempt] = useState(false);
  const [progress, setProgress] = useState<string>();
  // Whoever interrupts an attempt, or leaves the screen, no longer awaits its outcome.
  const awaited = useRef<object>(undefined);

  const toSignIn = () => navigation.replace('Authorization');

  useEffect(
    () => () => {
      awaited.current = undefined;
      store.dispatch(hidePopupAction());
    },
    [],
  );

  const download = async (onOutcome: (isSuccess: boolean) => void) => {
    const attempt = {};
    awaited.current = attempt;
    setDownloaded(false);
    const isSuccess = await regularAPI
      .downloadDatabase(({ msg }) => {
        if (msg && awaited.current === attempt) setProgress(msg.split('.')[0]);
      })
      .then(
        () => true,
        () => false,
      );
    // True also when nobody waits for it any more.
    if (isSuccess) setDownloaded(true);
    if (awaited.current === attempt) onOutcome(isSuccess);
  };

  return {
    isFirstAttempt,
    progress,
    start() {
      track('regula_download_tap');
      setFirstAttempt(true);
      download((isSuccess) => {
        if (!isSuccess) {
          setFirstAttempt(false);
          openPopup(POPUP_NAMES.REGULA_DOWNLOAD_FAILED);
          // A link to a new password has already led elsewhere.
        } else if (!store.getState().persist.isRedirectByDynamicPortalLink) toSignIn();
      });
    },
    repeat() {
      track('regula_download_error_repeat');
      openPopup(POPUP_NAMES.REGULA_REPEAT_DOWNLOAD);
      download((isSuccess) =>
        openPopup(
          isSuccess ? POPUP_NAMES.REGULA_DOWNLOAD_SUCCESS : POPUP_NAMES.REGULA_DOWNLOAD_FAILED,
        ),
      );
    },
    interrupt() {
      track('regula_download_cancel');
      awaited.current = undefined;
      openPopup(POPUP_NAMES.REGULA_DOWNLOAD_FAILED);
      regularAPI.cancelDBUpdate();
    },
    skip() {
      track('regula_skip');
      setDownloaded(false);
      toSignIn();
    },
    leave() {
      const { isRegulaDownloaded } = store.getState().persist;
      track(isRegulaDownloaded ? 'regula_download_success' : 'regula_download_error_skip');
      store.dispatch(hidePopupAction());
      toSignIn();
    },
  };
}
