/** A browser needs no such root, and so the first screen does without the gesture library. */
export { View as GestureRoot } from 'react-native';
