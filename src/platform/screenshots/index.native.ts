import {
  addScreenshotListener,
  allowScreenCaptureAsync,
  preventScreenCaptureAsync,
} from 'expo-screen-capture';
import { Platform } from 'react-native';
import type { Screenshots } from './index';

// iOS has no ban of its own; there the cover over a screen in the background must do.
const isBanKnown = Platform.OS === 'android';

export const screenshots: Screenshots = {
  forbid: async () => (isBanKnown ? preventScreenCaptureAsync() : undefined),
  allow: async () => (isBanKnown ? allowScreenCaptureAsync() : undefined),
  onTaken(handler) {
    const subscription = addScreenshotListener(handler);
    return () => subscription.remove();
  },
};
