import { View, type ViewProps } from 'react-native';

/** Buttons, links and switches answer to the space key by themselves. */
const PRESSED_WITH_SPACE = ['checkbox', 'radio', 'tab'];

const spaceKey = {
  onKeyDown(event: Pick<KeyboardEvent, 'key' | 'preventDefault' | 'repeat' | 'target'>) {
    const { key, repeat, target } = event;
    if (key !== ' ' || !(target instanceof HTMLElement)) return;
    if (!PRESSED_WITH_SPACE.includes(target.getAttribute('role') ?? '')) return;
    event.preventDefault();
    if (!repeat) target.click();
  },
};

/**
 * A browser needs no root for gestures, so the first screen does without the gesture library. It
 * needs one for the space key, with which a keyboard's user expects to tick a box.
 */
export const GestureRoot = (props: ViewProps) => <View {...props} {...spaceKey} />;
