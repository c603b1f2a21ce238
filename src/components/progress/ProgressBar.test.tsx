/*
 * Checks the fill widths of both progress bars, one in points against a fixed window and the other
 * in percent after its growth has ended.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Dimensions } from 'react-native';
import { CustomProgressBar } from './CustomProgressBar';
import { ProgressBar } from './ProgressBar';

beforeEach(() => {
  const phone = { width: 360, height: 640, scale: 2, fontScale: 1 };
  Dimensions.set({ window: phone, screen: phone });
});

// The margins take 32 points: 3 of 8 is 135 - 32 = 103, and 1 of 12 is 30 - 32, which stops at 0.
test.each([
  { props: {}, width: 328 },
  { props: { step: 3, totalSteps: 8 }, width: 103 },
  { props: { step: 8, totalSteps: 9 }, width: 288 },
  { props: { step: 1, totalSteps: 12 }, width: 0 },
])('on 360 points, $props fill $width', ({ props, width }) => {
  render(<ProgressBar {...props} />);
  expect(screen.getByTestId(/Fill\$/)).toHaveStyle({ width });
});

test.each([
  { currentProgress: 2, totalValue: 8, width: '25%' },
  { currentProgress: 9, totalValue: 8, width: '100%' },
  { currentProgress: 1, totalValue: 0, width: '100%' },
  { currentProgress: 0, totalValue: 0, width: '0%' },
])('$currentProgress of $totalValue grow to $width', ({ width, ...progress }) => {
  // The growth takes 500 ms, so 600 on the fake clock carry it to its end.
  jest.useFakeTimers();
  render(<CustomProgressBar {...progress} />);
  act(() => jest.advanceTimersByTime(600));
  expect(screen.getByTestId(/Fill\$/)).toHaveAnimatedStyle({ width });
  jest.useRealTimers();
});
