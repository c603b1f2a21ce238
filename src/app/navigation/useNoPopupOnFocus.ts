import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { hidePopupAction, hideSecondaryPopupAction, type PopupPayload } from '@/app/store/appSlice';
import { isAccessCodeDue } from '@/app/store/lock';
import { store } from '@/app/store/store';

/**
 * Closes what is open over a screen that is being left: it would stay in the store, and keep the tab
 * bar away. That the outlet is not valid is told wherever the seller goes.
 */
export function closePopups() {
  const { popup } = store.getState().app;
  if (popup?.name === POPUP_NAMES.BLOCKED_OUTLET) return;
  store.dispatch(hideSecondaryPopupAction());
  store.dispatch(hidePopupAction());
}

/** Closes whatever a screen above has left open. The screen's own popup outlasts the code screen. */
export function useNoPopupOnFocus() {
  const own = useRef<PopupPayload>(undefined);
  useFocusEffect(
    useCallback(() => {
      if (own.current !== store.getState().app.popup) closePopups();
      return () => {
        const state = store.getState();
        own.current = isAccessCodeDue(state) ? state.app.popup : undefined;
      };
    }, []),
  );
}
