import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  Gesture,
  GestureDetector,
  type GestureStateManager,
  type GestureTouchEvent,
} from 'react-native-gesture-handler';
import Animated, { useAnimatedProps, useSharedValue } from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { scheduleOnRN } from 'react-native-worklets';
import { colors } from '@/app/config/colors';
import { type Point, pathFrom, pathOnward, pathTo, type Stroke } from '@/platform/drawing/stroke';
import { LINE_WIDTH, readingOf } from './SignatureReading';

const AnimatedPath = Animated.createAnimatedComponent(Path);

/** Lives on the interface's own thread, so that a line keeps up with the finger at all times. */
interface Drawing {
  /** Counts the erasures, so that nothing erased passes for a part of the new drawing. */
  sheet: number;
  strokes: Stroke[];
  /** The stroke being drawn, by one finger; a hand that rests on the sheet draws nothing. */
  stroke: Stroke;
  finger?: number;
  path: string;
}

const blank = (sheet: number): Drawing => ({ sheet, strokes: [], stroke: [], path: '' });

/** Finer places would make a path longer, not smoother. */
function placeOf({ x, y }: Point): Point {
  'worklet';
  return { x: Math.round(x * 10) / 10, y: Math.round(y * 10) / 10 };
}

export interface SignaturePadHandle {
  /** The drawing as a PNG data URL without empty margins; an empty text when nothing is drawn. */
  read(): string;
  erase(): void;
}

interface SignaturePadProps {
  ref: Ref<SignaturePadHandle>;
  /** How fine the picture is. */
  pixelsAPoint: number;
  onBegin: () => void;
  onEnd: () => void;
  accessibilityLabel: string;
  testID: string;
}

/** A white sheet for drawing with a finger. */
export function SignaturePad({
  ref,
  pixelsAPoint,
  onBegin,
  onEnd,
  accessibilityLabel,
  testID,
}: SignaturePadProps) {
  const drawing = useSharedValue(blank(0));
  const sheet = useRef(0);
  const size = useRef({ width: 0, height: 0 });
  const lastReading = useRef({ sheet: 0, strokeCount: 0, picture: '' });

  useImperativeHandle(ref, () => ({
    read() {
      const drawn = drawing.get();
      // The interface's thread may not have heard of the last erasure yet.
      if (drawn.sheet !== sheet.current || drawn.strokes.length === 0) return '';
      const known = lastReading.current;
      const strokeCount = drawn.strokes.length;
      if (known.sheet === drawn.sheet && known.strokeCount === strokeCount) return known.picture;
      const picture = readingOf(drawn.strokes, size.current, pixelsAPoint);
      lastReading.current = { sheet: drawn.sheet, strokeCount, picture };
      return picture;
    },
    erase() {
      sheet.current += 1;
      drawing.set(blank(sheet.current));
    },
  }));

  const lift = (event: GestureTouchEvent, manager: GestureStateManager) => {
    'worklet';
    drawing.modify((drawn) => {
      'worklet';
      const last = drawn.stroke.at(-1);
      if (!last || !event.changedTouches.some(({ id }) => id === drawn.finger)) return drawn;
      drawn.path += pathTo(last);
      drawn.strokes.push(drawn.stroke);
      drawn.stroke = [];
      drawn.finger = undefined;
      scheduleOnRN(onEnd);
      return drawn;
    });
    if (event.numberOfTouches === 0) manager.end();
  };

  const pen = Gesture.Manual()
    .withTestId(testID)
    .onTouchesDown(({ changedTouches: [touch] }, manager) => {
      manager.activate();
      drawing.modify((drawn) => {
        'worklet';
        if (!touch || drawn.stroke.length > 0) return drawn;
        const place = placeOf(touch);
        drawn.finger = touch.id;
        drawn.stroke = [place];
        drawn.path += pathFrom(place);
        scheduleOnRN(onBegin);
        return drawn;
      });
    })
    .onTouchesMove(({ changedTouches }) => {
      drawing.modify((drawn) => {
        'worklet';
        const touch = changedTouches.find(({ id }) => id === drawn.finger);
        const last = drawn.stroke.at(-1);
        if (!touch || !last) return drawn;
        const place = placeOf(touch);
        drawn.stroke.push(place);
        drawn.path += pathOnward(last, place);
        return drawn;
      });
    })
    .onTouchesUp(lift)
    .onTouchesCancelled(lift);

  const ink = useAnimatedProps(() => {
    const { path, stroke } = drawing.get();
    const tip = stroke.at(-1);
    return { d: tip ? path + pathTo(tip) : path };
  });

  return (
    <GestureDetector gesture={pen}>
      <View
        accessibilityLabel={accessibilityLabel}
        accessible
        collapsable={false}
        onLayout={({ nativeEvent: { layout } }) => {
          // A page that another one covers has no size in a browser, and may yet be read.
          if (layout.width > 0) size.current = layout;
        }}
        style={styles.sheet}
        testID={testID}
      >
        <Svg height="100%" width="100%">
          <AnimatedPath
            animatedProps={ink}
            fill="none"
            stroke={colors.black}
            strokeLinecap="round"
            strokeLinejoin="round"
            strokeWidth={LINE_WIDTH}
          />
        </Svg>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  sheet: { flex: 1, overflow: 'hidden', backgroundColor: colors.white },
});
