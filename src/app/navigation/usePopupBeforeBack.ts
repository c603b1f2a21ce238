import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { hidePopupAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { appLifecycle } from '@/platform/appLifecycle';

/** Closes the popup that lies above the screen; answers whether there was one. */
export function closePopup() {
  if (!store.getState().app.popup) return false;
  store.dispatch(hidePopupAction());
  return true;
}

/** On the screen in front the hardware back key closes an open popup; only the next press leads back. */
export const usePopupBeforeBack = () =>
  useFocusEffect(useCallback(() => appLifecycle.onBackKey(closePopup), []));
