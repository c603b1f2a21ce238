import { useFocusEffect } from '@react-navigation/native';
import { hidePopupAction, hideSecondaryPopupAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';

function hidePopup() {
  store.dispatch(hideSecondaryPopupAction());
  store.dispatch(hidePopupAction());
}

/** A popup left open on a screen above would stay in the store, and keep the tab bar away. */
export const useNoPopupOnFocus = () => useFocusEffect(hidePopup);
