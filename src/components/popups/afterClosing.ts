import { hidePopupAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';

/** What a popup's button does: closes the popup, and then takes its step. */
export const afterClosing = (step?: () => void) => () => {
  store.dispatch(hidePopupAction());
  step?.();
};
