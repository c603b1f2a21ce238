/**
 * For what scrolls inside a sheet. A plain scroller hears of a move only after the sheet has, so a
 * brisk stroke back up the list would drag the sheet down instead.
 */
export { ScrollView as SheetScrollView } from 'react-native-gesture-handler';

/** On phones whoever scrolls takes the touch away from the sheet. */
export function isOnScroller(_x: number, _y: number) {
  'worklet';
  return false;
}
