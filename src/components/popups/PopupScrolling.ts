/** On phones whoever scrolls takes the touch away from the sheet. */
export function isOnScroller(_x: number, _y: number) {
  'worklet';
  return false;
}
