/** Stands around everything that takes gestures; phones tell of none without it. */
export { GestureHandlerRootView as GestureRoot } from 'react-native-gesture-handler';
