/*
 * Checks how a picture is fitted into bounds: one side given, both, neither, or a height of zero.
 */
import { sizeWithin } from './ScalableImage';

// With both sides given the smaller factor wins: 300 / 1200 is 0.25 and 100 / 800 is 0.125, so the
// result is 150 by 100. A zero counts as no bound.
test.each([
  { bounds: { width: 300 }, size: { width: 300, height: 200 } },
  { bounds: { height: 400 }, size: { width: 600, height: 400 } },
  { bounds: { width: 300, height: 100 }, size: { width: 150, height: 100 } },
  { bounds: { width: 300, height: 0 }, size: { width: 300, height: 200 } },
  { bounds: {}, size: { width: 1200, height: 800 } },
])('within $bounds a picture of 1200 by 800 is shown as $size', ({ bounds, size }) => {
  expect(sizeWithin(bounds, { width: 1200, height: 800 })).toEqual(size);
});
