export { ScrollView as SheetScrollView } from 'react-native';

/**
 * A browser lets the sheet start and takes the touch away only when it scrolls itself, so the sheet
 * would hop under the finger.
 */
export function isOnScroller(x: number, y: number) {
  let element = document.elementFromPoint(x, y);
  while (element && element.getAttribute('role') !== 'dialog') {
    const isHigher = element.scrollHeight > element.clientHeight;
    if (isHigher && /auto|scroll/.test(getComputedStyle(element).overflowY)) return true;
    element = element.parentElement;
  }
  return false;
}
