import { View, type ViewProps } from 'react-native';
import { usePopupFocus } from './PopupFocus';

interface PopupLayerProps extends ViewProps {
  isOpen?: boolean;
  /** The user closes it with the Escape key, or with a screen reader's gesture. */
  onEscape?: () => void;
}

/** What lies over a whole screen, and keeps everybody from what is beneath. */
export function PopupLayer({ isOpen = true, onEscape, ...view }: PopupLayerProps) {
  const layer = usePopupFocus(isOpen, onEscape);
  return (
    <View
      {...view}
      // iOS reads this one, a browser the other; Android knows neither.
      accessibilityViewIsModal={isOpen}
      aria-modal={isOpen}
      onAccessibilityEscape={onEscape}
      ref={layer}
      role="dialog"
      tabIndex={-1}
    />
  );
}
