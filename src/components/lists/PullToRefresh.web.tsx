import { type PropsWithChildren, useEffect, useEffectEvent, useRef } from 'react';
import { ActivityIndicator, type RefreshControlProps, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { colors } from '@/app/config/colors';

const INDICATOR_SIZE = 40;
/** How far down the indicator rests, and how far it must be pulled. */
const RESTING_PLACE = 64;
/** The indicator follows half as fast as the finger, which makes it a pull. */
const RESISTANCE = 0.5;

const placeOf = (event: TouchEvent | MouseEvent) => {
  const { clientX = 0, clientY = 0 } = ('touches' in event ? event.touches[0] : event) ?? {};
  return { x: clientX, y: clientY };
};

/** Browsers have no such control: here an indicator is pulled over the list, by touch or mouse. */
export function PullToRefresh({
  refreshing,
  onRefresh,
  children,
}: PropsWithChildren<RefreshControlProps>) {
  const view = useRef<View>(null);
  const pulled = useSharedValue(0);
  const refresh = useEffectEvent(() => onRefresh?.());

  useEffect(() => {
    pulled.set(withTiming(refreshing ? RESTING_PLACE : 0));
    const element = view.current;
    if (refreshing || !(element instanceof HTMLElement)) return;
    let start: { x: number; y: number } | undefined;
    let distance = 0;

    const grab = (event: TouchEvent | MouseEvent) => {
      const isAtTop = !element.firstElementChild?.scrollTop;
      start = isAtTop ? placeOf(event) : undefined;
      distance = 0;
    };
    const pull = (event: TouchEvent | MouseEvent) => {
      if (start === undefined) return;
      const { x, y } = placeOf(event);
      // A level swipe is for what lies in the list, until it has turned into a pull.
      if (distance === 0 && Math.abs(x - start.x) > Math.abs(y - start.y)) return;
      distance = (y - start.y) * RESISTANCE;
      // Upwards the list scrolls, and the pull is over.
      if (distance < 0) start = undefined;
      else event.preventDefault();
      pulled.set(Math.max(distance, 0));
    };
    const letGo = () => {
      if (start === undefined) return;
      start = undefined;
      pulled.set(withTiming(0));
      if (distance >= RESTING_PLACE) refresh();
    };
    /** A mouse that pulls selects no text, and presses no row when it is let go. */
    const selectNothing = (event: Event) => {
      if (start !== undefined) event.preventDefault();
    };
    const pressNothing = (event: Event) => {
      if (distance > 0) event.stopPropagation();
    };

    const listening = new AbortController();
    const { signal } = listening;
    for (const name of ['touchstart', 'mousedown'] as const) {
      element.addEventListener(name, grab, { signal, passive: true });
    }
    for (const name of ['touchmove', 'mousemove'] as const) {
      element.addEventListener(name, pull, { signal, passive: false });
    }
    for (const name of ['touchend', 'touchcancel', 'mouseup', 'mouseleave'] as const) {
      element.addEventListener(name, letGo, { signal });
    }
    element.addEventListener('selectstart', selectNothing, { signal });
    element.addEventListener('click', pressNothing, { signal, capture: true });
    return () => listening.abort();
  }, [refreshing, pulled]);

  const place = useAnimatedStyle(() => ({
    opacity: Math.min(pulled.get() / RESTING_PLACE, 1),
    transform: [{ translateY: pulled.get() - INDICATOR_SIZE }],
  }));

  return (
    <View ref={view} style={styles.list}>
      {children}
      <Animated.View aria-hidden={!refreshing} style={[styles.indicator, place]}>
        <ActivityIndicator
          accessibilityLabel="Загрузка"
          animating={refreshing}
          color={colors.blue}
          hidesWhenStopped={false}
        />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1, overflow: 'hidden' },
  indicator: {
    position: 'absolute',
    alignSelf: 'center',
    justifyContent: 'center',
    width: INDICATOR_SIZE,
    height: INDICATOR_SIZE,
    borderRadius: INDICATOR_SIZE / 2,
    backgroundColor: colors.white,
    boxShadow: `0 2px 8px ${colors.veryLightGray2}`,
    pointerEvents: 'none',
  },
});
