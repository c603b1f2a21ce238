/*
 * Drives the signature field through touches and presses, and checks what its host is told and
 * handed. The host used here keeps the last verdict, so each recorded call shows whether that
 * verdict had arrived before the action ran. Pictures are compared by length with readings made
 * directly from the same strokes.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Dimensions } from 'react-native';
import { configureReanimatedLogger, ReanimatedLogLevel } from 'react-native-reanimated';
import type { Stroke } from '@/platform/drawing/stroke';
import { DOWN, draw, layOutPad, MOVE, SHEET, signature, touch, UP } from '@/testing/signature';
import { SignatureInput } from './SignatureInput';
import { readingOf, readingRules } from './SignatureReading';

// It warns that gestures take no commands here.
configureReanimatedLogger({ level: ReanimatedLogLevel.error });

const dot: Stroke = [{ x: 100, y: 100 }];
const tick: Stroke = [
  { x: 100, y: 100 },
  { x: 111, y: 118 },
  { x: 135, y: 80 },
];

// The bounds leave a margin: a dot stays under half the needed length, a tick under two thirds,
// and a signature goes over twice that length.
test.each([390, 1024])('in a window %d wide only a signature is readable', (windowWidth) => {
  const { readableLength, pixelsAPoint } = readingRules(windowWidth);
  const lengthOf = (strokes: Stroke[]) => readingOf(strokes, SHEET, pixelsAPoint).length;
  expect(lengthOf([dot])).toBeLessThan(readableLength / 2);
  expect(lengthOf([tick])).toBeLessThan(readableLength / 1.5);
  expect(lengthOf(signature)).toBeGreaterThan(readableLength * 2);
});

const action = jest.fn();
afterEach(() => action.mockClear());

/** Like every host, it takes a signature only after it was told that it is readable. */
function Host() {
  // `action` closes over this state, so it records true only if `setSignatureSuccess` has led to a
  // new render before the hand-over.
  const [isReadable, setReadable] = useState(false);
  return (
    <SignatureInput
      action={(picture) => action(isReadable, picture.length)}
      buttonText="Подписать"
      buttonTimeout={5000}
      emptySignatureText="Нужна подпись"
      setSignatureError={() => setReadable(false)}
      setSignatureSuccess={() => setReadable(true)}
    />
  );
}

function open() {
  render(<Host />);
  layOutPad();
}

const press = (text: string) => fireEvent.press(screen.getByText(text));

/** The pad lives on a thread of its own, so its reports arrive later. */
const reports = () => act(async () => {});

/**
 * The component takes its fineness from the same window width, so the expected pictures are as
 * fine as its own.
 */
const { pixelsAPoint } = readingRules(Dimensions.get('window').width);
/** Pictures are told apart by their length, without the data URL's beginning. */
const pictureOf = (...strokes: Stroke[]) =>
  readingOf(strokes, SHEET, pixelsAPoint).length - 'data:image/png;base64,'.length;

// There is no wait for the pen to rest, as the press itself reads the drawing. The second press
// falls into the button's rest of 5000 ms and adds no call.
test('a signature is handed over once, and with the stroke that was just drawn', async () => {
  open();
  draw(...signature);
  press('Подписать');
  await reports();
  press('Подписать');
  expect(action.mock.calls).toEqual([[true, pictureOf(...signature)]]);
});

test('a signature outlasts another screen that covers it before it was read', async () => {
  open();
  draw(...signature);
  // In a browser a covered page has no size.
  layOutPad({ width: 0, height: 0 });
  // The pad ignores a width of 0 and reads with the last real size, so the picture is the same.
  press('Подписать');
  await reports();
  expect(action.mock.calls).toEqual([[true, pictureOf(...signature)]]);
});

test.each([
  { drawn: [], text: 'Нужна подпись', picture: 0 },
  { drawn: [dot], text: 'Подпись неразличима.\nПопробуйте еще раз.', picture: pictureOf(dot) },
])('"$text" stays until the next stroke, and the button does not rest', async (refused) => {
  open();
  draw(...refused.drawn);
  await reports();
  expect(screen.queryByText(refused.text)).toBeNull();
  press('Подписать');
  expect(action).toHaveBeenLastCalledWith(false, refused.picture);
  screen.getByText(refused.text);

  // A refusal keeps the sheet, so the new strokes join the old ones in the picture. It also gave
  // the button a fresh key, which is why the next press works within the 5000 ms.
  draw(...signature);
  await reports();
  expect(screen.queryByText(refused.text)).toBeNull();
  press('Подписать');
  expect(action).toHaveBeenLastCalledWith(true, pictureOf(...refused.drawn, ...signature));
});

// The erasure raises the sheet's number, and a drawing that carries another number reads as empty.
test('nothing erased counts, even when its last stroke is reported after the erasure', async () => {
  open();
  draw(...signature);
  press('Стереть подпись');
  await reports();
  press('Подписать');
  expect(action.mock.calls).toEqual([[false, 0]]);
  const event = { APP: { Sell_SIM: { Signature: { signature_delete: { sell: {} } } } } };
  expect(globalThis.dolvenikPhone?.analytics?.reports.at(-1)?.values).toContainEqual(event);
});

test('a hand that rests on the sheet draws nothing', async () => {
  open();
  touch(DOWN, { x: 300, y: 300 }, 0);
  // A stroke is under way by now, so this second touch starts none, and its moves are ignored as
  // well.
  touch(DOWN, { x: 20, y: 20 }, 1);
  touch(MOVE, { x: 40, y: 40 }, 1);
  touch(UP, { x: 40, y: 40 }, 1);
  touch(UP, { x: 300, y: 300 }, 0);
  await reports();
  press('Подписать');
  expect(action).toHaveBeenLastCalledWith(false, pictureOf([{ x: 300, y: 300 }]));
});
