import { type ReactNode, useEffect, useState } from 'react';
import { Keyboard, type KeyboardEvent, Platform, StyleSheet, View } from 'react-native';

const isIos = Platform.OS === 'ios';

/** iOS tells what the keyboard is about to do, Android what it has done. */
const [SHOWN, HIDDEN] = isIos
  ? (['keyboardWillShow', 'keyboardWillHide'] as const)
  : (['keyboardDidShow', 'keyboardDidHide'] as const);

/**
 * Android keeps the keyboard open from one screen to the next without a word. iOS reports it anew for
 * every field, and a browser shrinks the page by itself.
 */
const topOfOpenKeyboard = () =>
  Platform.OS === 'android' ? Keyboard.metrics()?.screenY : undefined;

/**
 * Keeps its content clear of the keyboard, for which the system doesn't resize the window. Unlike
 * React Native's own view it also knows of a keyboard that was open before it came.
 */
export function AboveKeyboard({ offset = 0, children }: { offset?: number; children: ReactNode }) {
  const [keyboardTop, setKeyboardTop] = useState(topOfOpenKeyboard);
  const [bottom, setBottom] = useState(0);

  useEffect(() => {
    const follow = (event: KeyboardEvent, top?: number) => {
      Keyboard.scheduleLayoutAnimation(event);
      setKeyboardTop(top);
    };
    const subscriptions = [
      Keyboard.addListener(SHOWN, (event) => follow(event, event.endCoordinates.screenY)),
      Keyboard.addListener(HIDDEN, (event) => follow(event)),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, []);

  // With cross-fades preferred iOS reports a keyboard that leaves as one at the very top.
  const covered = keyboardTop ? Math.max(bottom + offset - keyboardTop, 0) : 0;
  return (
    <View
      onLayout={({ nativeEvent: { layout } }) => setBottom(layout.y + layout.height)}
      style={[styles.whole, { paddingBottom: covered }]}
      testID="AboveKeyboard"
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ whole: { flex: 1 } });
