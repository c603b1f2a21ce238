import { addEventListener, getInitialURL } from 'expo-linking';
import { AppState, Platform } from 'react-native';
import type { AppLinks } from './index';

let isTold = false;

// Out of sight Android may end the activity and keep the process; the next one has its own link.
if (Platform.OS === 'android') {
  AppState.addEventListener('change', (state) => {
    if (state === 'background') isTold = false;
  });
}

export const appLinks: AppLinks = {
  async startingLink() {
    const url = isTold ? null : await getInitialURL();
    isTold = true;
    return url ? { url } : null;
  },
  onLink(handler) {
    const subscription = addEventListener('url', ({ url }) => handler({ url }));
    return () => subscription.remove();
  },
};
