import { useEffect } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { colors } from '@/app/config/colors';
import { TextStyled } from '../text/TextStyled';
import { useMouseWheel } from './WheelPickerMouse';

const ROW_HEIGHT = 36;
/** In large type the texts grow as far as a row has room. */
const MOST_GROWTH = 1.3;
/** Rows above and below the one that is chosen. */
const ROWS_BESIDE = 2;
/** The finger's way before the wheel follows; a sheet around the wheel waits for a longer one. */
const GRAB_DISTANCE = 4;
/** How many seconds of its speed a wheel still runs when it is let go. */
const RUN = 0.4;
const SHORT_TURN = 200;
/** A finger that has been still for so long gives the wheel no speed. */
const REST = 60;

interface WheelPickerProps {
  accessibilityLabel: string;
  items: string[];
  selectedIndex: number;
  /** Hears of the user's turns alone, not of a wheel that lost the row it stood on. */
  onTurn: (index: number) => void;
  width: number;
  testID?: string;
}

/** A wheel of texts. It tells where it will stop as soon as it is let go. */
export function WheelPicker({
  accessibilityLabel,
  items,
  selectedIndex,
  onTurn,
  width,
  testID,
}: WheelPickerProps) {
  const lastIndex = items.length - 1;
  /** The row in the middle, with a fraction while the wheel turns. */
  const position = useSharedValue(selectedIndex);
  const grabbed = useSharedValue(selectedIndex);
  const movedAt = useSharedValue(0);
  const headingFor = useSharedValue(selectedIndex);

  useEffect(() => {
    if (headingFor.get() === selectedIndex) return;
    headingFor.set(selectedIndex);
    position.set(withTiming(selectedIndex, { duration: SHORT_TURN }));
  }, [selectedIndex, position, headingFor]);

  const stopAt = (index: number) => {
    if (index !== selectedIndex) onTurn(index);
  };
  const step = (rows: number) => {
    const index = Math.min(Math.max(selectedIndex + rows, 0), lastIndex);
    if (index !== selectedIndex) onTurn(index);
  };

  const letGo = (rowsPerSecond: number) => {
    'worklet';
    const from = position.get();
    const index = Math.min(Math.max(Math.round(from + rowsPerSecond * RUN), 0), lastIndex);
    // The curve starts three times as fast as it runs on average: with the finger's own speed.
    const time = rowsPerSecond ? (3000 * Math.abs(index - from)) / Math.abs(rowsPerSecond) : 0;
    const duration = Math.min(Math.max(time, SHORT_TURN), 3000 * RUN);
    position.set(withTiming(index, { duration, easing: Easing.out(Easing.cubic) }));
    headingFor.set(index);
    scheduleOnRN(stopAt, index);
  };

  const turn = Gesture.Pan()
    .activeOffsetY([-GRAB_DISTANCE, GRAB_DISTANCE])
    .onBegin(() => {
      cancelAnimation(position);
      grabbed.set(position.get());
    })
    .onUpdate(({ translationY }) => {
      const row = grabbed.get() - translationY / ROW_HEIGHT;
      const beyond = row - Math.min(Math.max(row, 0), lastIndex);
      position.set(row - beyond / 2);
      movedAt.set(Date.now());
    })
    .onEnd(({ velocityY }) =>
      letGo(Date.now() - movedAt.get() < REST ? -velocityY / ROW_HEIGHT : 0),
    )
    .onFinalize((_, isTurned) => {
      if (!isTurned) letGo(0);
    });

  const choose = Gesture.Tap().onEnd(({ y }) => {
    // A touch on a turning wheel only stops it.
    if (Number.isInteger(grabbed.get())) {
      scheduleOnRN(step, Math.floor(y / ROW_HEIGHT) - ROWS_BESIDE);
    }
  });

  const turning = useAnimatedStyle(() => ({
    transform: [{ translateY: (ROWS_BESIDE - position.get()) * ROW_HEIGHT }],
  }));

  const wheel = useMouseWheel(step);
  const keys = {
    onKeyDown(event: { key: string; preventDefault(): void }) {
      const rows = { ArrowUp: -1, ArrowDown: 1 }[event.key];
      if (!rows) return;
      event.preventDefault();
      step(rows);
    },
  };

  return (
    <GestureDetector gesture={Gesture.Exclusive(turn, choose)}>
      <View
        accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
        accessibilityLabel={accessibilityLabel}
        accessibilityRole="adjustable"
        accessible
        aria-valuemax={lastIndex}
        aria-valuemin={0}
        aria-valuenow={selectedIndex}
        aria-valuetext={items[selectedIndex]}
        onAccessibilityAction={({ nativeEvent }) =>
          step(nativeEvent.actionName === 'increment' ? 1 : -1)
        }
        ref={wheel}
        style={[styles.wheel, { width }]}
        tabIndex={0}
        testID={testID}
        {...keys}
      >
        <Animated.View style={turning}>
          {items.map((text, index) => (
            <TextStyled
              key={index}
              maxFontSizeMultiplier={MOST_GROWTH}
              numberOfLines={1}
              style={styles.row}
            >
              {text}
            </TextStyled>
          ))}
        </Animated.View>
        <View style={[styles.shade, styles.above]} />
        <View style={[styles.shade, styles.below]} />
      </View>
    </GestureDetector>
  );
}

const LINE_COLOR = Platform.select({ ios: colors.monthPickerGray, default: colors.black });

const styles = StyleSheet.create({
  wheel: { height: (2 * ROWS_BESIDE + 1) * ROW_HEIGHT, overflow: 'hidden' },
  row: {
    height: ROW_HEIGHT,
    lineHeight: ROW_HEIGHT,
    fontSize: 20,
    textAlign: 'center',
    userSelect: 'none',
  },
  // Veils what is not chosen, and draws the line between the two.
  shade: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: ROWS_BESIDE * ROW_HEIGHT,
    backgroundColor: 'rgba(255, 255, 255, 0.6)',
    borderColor: LINE_COLOR,
    pointerEvents: 'none',
  },
  above: { top: 0, borderBottomWidth: 1 },
  below: { bottom: 0, borderTopWidth: 1 },
});
