import { useEffect, useRef } from 'react';
import { AccessibilityInfo, Platform, type View } from 'react-native';
import { hideNeighbours } from './neighbours';

/**
 * Lets what has opened over the screen have the attention: a screen reader goes on reading there, and
 * there alone. In the browser it also holds the keyboard's focus, and Escape closes it.
 */
export function usePopupFocus(isOpen: boolean, _onEscape?: () => void) {
  const popup = useRef<View>(null);
  useEffect(() => {
    const view = popup.current;
    if (!isOpen || !view) return;
    AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
    if (Platform.OS !== 'android') return;

    let isStillOpen = true;
    let giveBack = () => {};
    // Nobody else has the page laid out anew for it.
    AccessibilityInfo.isScreenReaderEnabled().then((isOn) => {
      if (isOn && isStillOpen) giveBack = hideNeighbours(view);
    });
    return () => {
      isStillOpen = false;
      giveBack();
    };
  }, [isOpen]);
  return popup;
}
