import { useEffect, useEffectEvent, useRef } from 'react';
import type { View } from 'react-native';

/** What is open now, the newest last: that one alone has the keyboard. */
const open: HTMLElement[] = [];

/** A name opens its popup in every screen that carries it, also in those that lie out of sight. */
const isSeen = (element: HTMLElement) =>
  element.getClientRects().length > 0 && getComputedStyle(element).visibility === 'visible';

export function usePopupFocus(isOpen: boolean, onEscape?: () => void) {
  const popup = useRef<View>(null);
  const close = useEffectEvent(() => onEscape?.());

  useEffect(() => {
    const element = popup.current;
    if (!isOpen || !(element instanceof HTMLElement) || !isSeen(element)) return;

    let focusedBefore = document.activeElement;
    let isTabbing = false;
    // A code screen may have come over it.
    const hasKeyboard = () => open.at(-1) === element && isSeen(element);
    const keepFocus = ({ target }: FocusEvent) => {
      if (!hasKeyboard() || !(target instanceof Element) || element.contains(target)) return;
      // A screen that has opened beneath names its own first field.
      if (!isTabbing) focusedBefore = target;
      element.focus();
    };
    const followKeys = ({ key }: KeyboardEvent) => {
      isTabbing = key === 'Tab';
      if (hasKeyboard() && key === 'Escape') close();
    };

    open.push(element);
    element.focus({ preventScroll: true });
    document.addEventListener('focusin', keepFocus);
    // On its way down: a text field lets no key go back up.
    document.addEventListener('keydown', followKeys, true);
    return () => {
      open.splice(open.indexOf(element), 1);
      document.removeEventListener('focusin', keepFocus);
      document.removeEventListener('keydown', followKeys, true);
      // One that is gone already has left the focus to nobody.
      const { activeElement, body } = document;
      const hadFocus = element.contains(activeElement) || activeElement === body;
      if (hadFocus && focusedBefore instanceof HTMLElement) {
        focusedBefore.focus({ preventScroll: true });
      }
    };
  }, [isOpen]);

  return popup;
}
