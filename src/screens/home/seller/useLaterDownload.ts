/*
 * Runs a database download and keeps full-screen popups in step with it. `start` and `repeat`
 * report their own event and share `begin`, which opens the progress popup, starts the download
 * and, once that ends, opens the popup for its outcome. `interrupt` and `goOn` are the ways out
 * and close the popup.
 */
import { useNavigation } from '@react-navigation/native';
import { trackEvent } from '@/app/analytics/analytics';
import { POPUP_NAMES, POPUP_TYPES, type PopupName } from '@/app/config/popupNames';
import { hidePopupAction, showPopupAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { regularAPI } from '@/screens/sale/shared/regularAPI';
import { useDatabaseDownload } from '@/screens/sale/shared/useDatabaseDownload';

const track = (event: string) => trackEvent('Auth', event);
const openPopup = (name: PopupName) =>
  store.dispatch(showPopupAction({ name, type: POPUP_TYPES.FULLSCREEN }));
const closePopup = () => store.dispatch(hidePopupAction());

/**
 * The match is on lower-case words anywhere in the text: "download cancelled" counts as broken off
 * and opens no failure popup, while "no space left" opens one.
 */
const isBrokenOff = (failure: string) => /cancelled|interrupted/.test(failure);

/** The download of the recognition database by a seller who went without it at first. */
export function useLaterDownload() {
  const navigation = useNavigation();
  const { progress = '0', download } = useDatabaseDownload();

  const begin = () => {
    openPopup(POPUP_NAMES.REGULA_REPEAT_DOWNLOAD);
    // The callback gets `undefined` on success. A failure is tracked before the focus check, so it
    // is counted even when the seller has left.
    download((failure) => {
      if (failure !== undefined) track('regula_download_error');
      // The back key has let the seller go on meanwhile. Elsewhere the popup would hide the tabs unseen.
      if (!navigation.isFocused()) return;
      if (failure === undefined) openPopup(POPUP_NAMES.REGULA_DOWNLOAD_SUCCESS);
      else if (!isBrokenOff(failure)) openPopup(POPUP_NAMES.REGULA_DOWNLOAD_FAILED);
    });
  };

  return {
    progress,
    start() {
      track('regula_download_tap');
      begin();
    },
    repeat() {
      track('regula_download_error_repeat');
      begin();
    },
    interrupt() {
      track('regula_download_cancel');
      // A cancelled download opens no popup of its own, so this one has to be closed here.
      closePopup();
      regularAPI.cancelDBUpdate();
    },
    goOn() {
      // Read at the press, not at render, because the download may have ended since.
      const { isRegulaDownloaded } = store.getState().persist;
      track(isRegulaDownloaded ? 'regula_download_success' : 'regula_download_error_skip');
      closePopup();
    },
  };
}
