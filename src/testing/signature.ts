import { fireEvent, screen } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import { getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import type { Point, Stroke } from '@/platform/drawing/stroke';

export const SHEET = { width: 358, height: 358 };

/** Eight loops, no two alike, and a line under them, as large as people sign on a phone. */
export const signature: Stroke[] = [
  Array.from({ length: 97 }, (_, place) => {
    const turn = (place / 12) * 2 * Math.PI;
    return {
      x: Math.round(60 + 2 * place + (20 + place / 9) * Math.sin(turn)),
      y: Math.round(150 - (45 - place / 4) * Math.cos(turn)),
    };
  }),
  [
    { x: 60, y: 200 },
    { x: 280, y: 185 },
  ],
];

const pad = () => screen.getByLabelText('Подпись');

export const layOutPad = (layout = SHEET) =>
  fireEvent(pad(), 'layout', { nativeEvent: { layout } });

export const DOWN = 1;
export const MOVE = 2;
export const UP = 3;

export function touch(eventType: number, place?: Point, finger = 0) {
  const { handlerTag } = getByGestureTestId(pad().props.testID);
  const changedTouches = [{ ...place, id: finger }];
  const event = { handlerTag, eventType, changedTouches, numberOfTouches: 1 };
  DeviceEventEmitter.emit('onGestureHandlerEvent', event);
}

/** Draws on the signature pad of the screen, once that is laid out. */
export function draw(...strokes: Stroke[]) {
  for (const stroke of strokes) {
    touch(DOWN, stroke[0]);
    for (const place of stroke.slice(1)) touch(MOVE, place);
    touch(UP, stroke.at(-1));
  }
}
