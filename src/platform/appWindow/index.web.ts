import { Dimensions } from 'react-native';
import { letMouseDragSideways } from './mouseDrag.web';

/** In a wide window the page's style sheet narrows the app to a column of a phone's width. */
export function fitAppWindow() {
  const narrow = () => {
    const window = Dimensions.get('window');
    window.width = Math.min(window.width, document.getElementById('root')?.clientWidth ?? Infinity);
  };
  narrow();
  // The first listener: all others find the narrowed width.
  Dimensions.addEventListener('change', narrow);
  letMouseDragSideways();
}
