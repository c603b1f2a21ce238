import { type ReactNode, useEffect, useRef, useState } from 'react';
import { TouchableOpacity } from 'react-native';
import { Button, type ButtonProps } from './Button';

const LOCK_TIME = 1000;

interface ButtonOneTapProps extends ButtonProps {
  /** How long further presses are ignored, in milliseconds; 0 counts as not given. */
  timeout?: number;
  /** Drawn in place of the button's own face. */
  children?: ReactNode;
  activeOpacity?: number;
}

/** A button that takes one press a second, so that a double tap cannot send or open twice. */
export function ButtonOneTap({
  timeout,
  children,
  activeOpacity,
  disabled = false,
  onPress,
  ...buttonProps
}: ButtonOneTapProps) {
  const [isLocked, setLocked] = useState(disabled);
  const [lastDisabled, setLastDisabled] = useState(disabled);
  const unlocking = useRef<ReturnType<typeof setTimeout>>(undefined);

  // The caller's change of mind counts at once, also in the middle of a lock.
  if (disabled !== lastDisabled) {
    setLastDisabled(disabled);
    setLocked(disabled);
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: each change of `disabled` ends the timer
  useEffect(
    () => () => {
      clearTimeout(unlocking.current);
      unlocking.current = undefined;
    },
    [disabled],
  );

  const press = () => {
    // The timer knows of a press that the face does not show yet.
    if (isLocked || unlocking.current) return;
    setLocked(true);
    unlocking.current = setTimeout(() => {
      unlocking.current = undefined;
      setLocked(false);
    }, timeout || LOCK_TIME);
    onPress?.();
  };

  if (children) {
    return (
      <TouchableOpacity
        accessibilityLabel={buttonProps.accessibilityLabel}
        accessibilityRole="button"
        aria-disabled={disabled}
        activeOpacity={activeOpacity}
        onPress={press}
        style={buttonProps.buttonStyle}
        testID={buttonProps.testID}
      >
        {children}
      </TouchableOpacity>
    );
  }
  return buttonProps.title ? <Button {...buttonProps} disabled={isLocked} onPress={press} /> : null;
}
