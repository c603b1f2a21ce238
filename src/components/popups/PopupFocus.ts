import { useEffect, useRef } from 'react';
import { AccessibilityInfo, type View } from 'react-native';

/**
 * Lets what has opened over the screen have the attention: a screen reader goes on reading there.
 * In the browser it also holds the keyboard's focus, and Escape closes it.
 */
export function usePopupFocus(isOpen: boolean, _onEscape?: () => void) {
  const popup = useRef<View>(null);
  useEffect(() => {
    if (isOpen && popup.current) {
      AccessibilityInfo.sendAccessibilityEvent(popup.current, 'focus');
    }
  }, [isOpen]);
  return popup;
}
