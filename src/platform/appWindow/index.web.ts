import { Dimensions } from 'react-native';

/** A hand that only means to click moves less. */
const LEAST_DRAG = 6;

function stripAround(target: EventTarget | null) {
  // In a field the mouse selects text.
  if (!(target instanceof Element) || target.closest('input, textarea')) return;
  for (let element: Element | null = target; element; element = element.parentElement) {
    const isWider = element.scrollWidth > element.clientWidth;
    if (isWider && getComputedStyle(element).overflowX === 'auto') return element;
  }
}

function follow(press: MouseEvent) {
  const strip = press.button === 0 && stripAround(press.target);
  if (!strip) return;
  const start = strip.scrollLeft;
  const hasPages = getComputedStyle(strip).scrollSnapType !== 'none';
  let isDragged = false;

  const drag = ({ clientX }: MouseEvent) => {
    const distance = press.clientX - clientX;
    if (!isDragged && Math.abs(distance) < LEAST_DRAG) return;
    if (!hasPages) strip.scrollLeft = start + distance;
    // Pages rest nowhere in between, so a drag turns one.
    else if (!isDragged) {
      strip.scrollBy({ left: Math.sign(distance) * strip.clientWidth, behavior: 'smooth' });
    }
    isDragged = true;
  };

  const held = new AbortController();
  const options = { signal: held.signal, capture: true };
  window.addEventListener('mousemove', drag, options);
  window.addEventListener('selectstart', (event) => event.preventDefault(), options);
  window.addEventListener('dragstart', (event) => event.preventDefault(), options);
  window.addEventListener('click', (event) => isDragged && event.stopPropagation(), options);
  // The click comes right after the button is let go.
  window.addEventListener('mouseup', () => setTimeout(() => held.abort()), options);
}

/** Strips and tables show no scroll bar and a wheel only turns up and down: a mouse drags them. */
function letMouseDragSideways() {
  window.addEventListener('mousedown', follow, { capture: true });
}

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
