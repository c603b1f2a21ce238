/*
 * Copies a text and reports the outcome in the app's message bar, in the caller's colour when it
 * worked.
 */
import { type Color, colors } from '@/app/config/colors';
import { hidePopupAction, showErrorMessageAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { clipboard } from '@/platform/clipboard';
import { internalMessage } from '../requestParts';

/** Puts a text on the clipboard and says so. */
export async function copyText(text: string, message: string, color: Color = colors.infoMessage) {
  try {
    await clipboard.copy(text);
    // Comes after the copy, so a failed one leaves the popup open.
    store.dispatch(hidePopupAction());
    store.dispatch(showErrorMessageAction({ errorMessage: message, errorMessageColor: color }));
  } catch {
    store.dispatch(showErrorMessageAction(internalMessage));
  }
}
