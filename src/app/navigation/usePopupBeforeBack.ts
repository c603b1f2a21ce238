import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { POPUP_NAMES, type PopupName } from '@/app/config/popupNames';
import { hidePopupAction, hideSecondaryPopupAction } from '@/app/store/appSlice';
import { isLocked } from '@/app/store/lock';
import { store } from '@/app/store/store';
import { appLifecycle } from '@/platform/appLifecycle';

/** Those of the sign-in screens. While the code is due, any other lies beneath them and is not seen. */
const ofSignIn: PopupName[] = [
  POPUP_NAMES.LOGOUT,
  POPUP_NAMES.CANCEL_AUTHORIZATION,
  POPUP_NAMES.RECOVERY_PASSWORD,
];

/** Closes the uppermost popup above the screen; answers whether there was one. */
export function closePopup() {
  const state = store.getState();
  const { popup, secondaryPopup } = state.app;
  if (!popup || (isLocked(state) && !ofSignIn.includes(popup.name))) return false;
  store.dispatch(secondaryPopup ? hideSecondaryPopupAction() : hidePopupAction());
  return true;
}

/**
 * Its name is known to the code screen and to the settings alike. So the question of the one must not
 * come up on the other, as when a finger opens the app while it is asked.
 */
export function closePopupOfSignIn() {
  const { popup } = store.getState().app;
  if (popup && ofSignIn.includes(popup.name)) store.dispatch(hidePopupAction());
}

/** On the screen in front the hardware back key closes an open popup; only the next press leads back. */
export const usePopupBeforeBack = () =>
  useFocusEffect(useCallback(() => appLifecycle.onBackKey(closePopup), []));
