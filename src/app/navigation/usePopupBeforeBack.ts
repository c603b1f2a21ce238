import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { hidePopupAction, hideSecondaryPopupAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { appLifecycle } from '@/platform/appLifecycle';

/** Closes the uppermost popup above the screen; answers whether there was one. */
export function closePopup() {
  const { popup, secondaryPopup } = store.getState().app;
  if (!popup) return false;
  store.dispatch(secondaryPopup ? hideSecondaryPopupAction() : hidePopupAction());
  return true;
}

/** On the screen in front the hardware back key closes an open popup; only the next press leads back. */
export const usePopupBeforeBack = () =>
  useFocusEffect(useCallback(() => appLifecycle.onBackKey(closePopup), []));
