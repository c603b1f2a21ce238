/*
 * Slides a sheet in from the bottom, lets a finger drag it and slides it out again. The first
 * layout measures the height and starts the way in; after that, changes of isOpen and the end of a
 * swipe both go through slide. The shared value position drives the sheet's offset and the
 * backdrop's dimming together. The parent owns isOpen: onClose only asks for closing, and onGone
 * reports that the sheet may be unmounted.
 */
import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import {
  Image,
  type LayoutChangeEvent,
  Pressable,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { colors } from '@/app/config/colors';
import { DoubleTapGuard } from '../buttons/DoubleTapGuard';
import { icons } from '../pictures/icons';
import { testId } from '../testId';
import { PopupLayer } from './PopupLayer';
import { isOnScroller } from './PopupScrolling';

/**
 * Popup waits this long before it empties the store, so the payload is still there while the sheet
 * slides out.
 */
export const SLIDE_TIME = 400;
/** How far a finger moves down before the sheet follows it. */
const SWIPE_START = 10;
/** A longer way down than this part of the sheet's height closes it. */
const SWIPE_TO_CLOSE = 0.2;
const TOP_EDGE = 50;

interface PopupSheetProps {
  isOpen: boolean;
  isSwipedByTopEdgeOnly: boolean;
  onClose: () => void;
  /** The closed sheet is out of sight. */
  onGone: () => void;
  accessibilityLabel?: string;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
  children: ReactNode;
}

/** The moving part of a popup: a sheet that slides over a dimmed screen and follows the finger. */
export function PopupSheet({
  isOpen,
  isSwipedByTopEdgeOnly,
  onClose,
  onGone,
  accessibilityLabel,
  containerStyle,
  testID,
  children,
}: PopupSheetProps) {
  const { top, bottom } = useSafeAreaInsets();
  const isLaidOut = useRef(false);
  const height = useSharedValue(0);
  /** How far the sheet lies below its resting place. */
  const position = useSharedValue(0);
  // Where sheet and finger were at touch-down; undefined while the touch belongs to a scroller,
  // which makes the later steps of the swipe do nothing.
  const grabbed = useSharedValue<{ position: number; finger: number } | undefined>(undefined);

  // Called from React and from the gesture on the UI thread, hence the worklet mark and the
  // scheduled onGone. A slide cut short by a newer one ends with isAtEnd false, so a sheet
  // reopened halfway is not reported gone.
  const slide = (isIn: boolean) => {
    'worklet';
    const place = isIn ? 0 : height.get();
    const motion = { duration: SLIDE_TIME, easing: Easing.out(Easing.cubic) };
    position.set(
      withTiming(place, motion, (isAtEnd) => {
        if (isAtEnd && !isIn) scheduleOnRN(onGone);
      }),
    );
  };

  // An effect event sees the latest onGone while the effect runs only when isOpen changes. A sheet
  // closed before its first layout has nothing to slide and is gone at once.
  const follow = useEffectEvent((isIn: boolean) => {
    if (isLaidOut.current) slide(isIn);
    else if (!isIn) onGone();
  });
  useEffect(() => follow(isOpen), [isOpen]);

  const followLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    height.set(nativeEvent.layout.height);
    // Later layouts only renew the height; sliding in again would make the sheet jump whenever its
    // content grows.
    if (isLaidOut.current) return;
    isLaidOut.current = true;
    position.set(nativeEvent.layout.height);
    slide(true);
  };

  const swipe = Gesture.Pan()
    .activeOffsetY(SWIPE_START)
    .onBegin(({ absoluteX, absoluteY }) => {
      const start = { position: position.get(), finger: absoluteY };
      grabbed.set(isOnScroller(absoluteX, absoluteY) ? undefined : start);
    })
    .onUpdate(({ absoluteY }) => {
      const start = grabbed.get();
      // Counts from the place at touch-down, so a sheet caught halfway at 120 moves on from 120.
      if (start && isOpen) position.set(start.position + absoluteY - start.finger);
    })
    .onEnd(({ absoluteY }, isFinished) => {
      const start = grabbed.get();
      if (!start) return;
      // For a height of 400 the limit is 80: a pull of 70 slides back, one of 90 closes.
      const isFar = absoluteY - start.finger > SWIPE_TO_CLOSE * height.get();
      // A cancelled gesture returns an open sheet to its place, however far it was pulled; one
      // that is already closing goes on its way out.
      const isClosed = !isOpen || (isFinished && isFar);
      slide(!isClosed);
      if (isClosed) scheduleOnRN(onClose);
    });
  if (isSwipedByTopEdgeOnly) swipe.hitSlop({ top: 0, height: TOP_EDGE });

  // Invisible until measured, or it would flash at its resting place. The clamp keeps an upward
  // pull from lifting it off the bottom edge.
  const sheetMotion = useAnimatedStyle(() => ({
    opacity: height.get() ? 1 : 0,
    transform: [{ translateY: Math.min(Math.max(position.get(), 0), height.get()) }],
  }));
  // Fades with the way down: position 100 of height 400 leaves 0.75. The check also avoids a
  // division by zero.
  const dimming = useAnimatedStyle(() => ({
    opacity: height.get() ? 1 - Math.min(Math.max(position.get() / height.get(), 0), 1) : 0,
  }));

  return (
    <PopupLayer
      accessibilityLabel={accessibilityLabel}
      isOpen={isOpen}
      onEscape={onClose}
      style={[StyleSheet.absoluteFill, styles.container, { paddingTop: top }, containerStyle]}
      testID={testId(testID, 'View')}
    >
      <Animated.View style={[StyleSheet.absoluteFill, styles.backdrop, dimming]}>
        <Pressable
          accessibilityLabel="Закрыть"
          accessibilityRole="button"
          onPress={onClose}
          style={StyleSheet.absoluteFill}
          tabIndex={-1}
          testID={testId(testID, 'Backdrop')}
        />
      </Animated.View>
      <GestureDetector gesture={swipe}>
        <Animated.View
          onLayout={followLayout}
          style={[styles.sheet, { paddingBottom: bottom }, sheetMotion]}
          testID={testId(testID, 'Sheet')}
        >
          <Image source={icons.BottomSheetIcon} style={styles.handle} />
          {children}
        </Animated.View>
      </GestureDetector>
      <DoubleTapGuard />
    </PopupLayer>
  );
}

const styles = StyleSheet.create({
  container: { zIndex: 10, justifyContent: 'flex-end' },
  backdrop: { backgroundColor: colors.shadowedBlack },
  sheet: {
    flexShrink: 1,
    backgroundColor: colors.white,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
  },
  handle: { alignSelf: 'center', marginTop: 10, marginBottom: 10 },
});
