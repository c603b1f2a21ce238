import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { hidePopupAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { appLifecycle } from '@/platform/appLifecycle';

function closePopup() {
  if (!store.getState().app.popup) return false;
  store.dispatch(hidePopupAction());
  return true;
}

/** For a screen with popups: the hardware back key closes an open one, and leads back only then. */
export const usePopupBeforeBack = () =>
  useFocusEffect(useCallback(() => appLifecycle.onBackKey(closePopup), []));
