import { addEventListener, getInitialURL } from 'expo-linking';
import type { AppLinks } from './index';

let isTold = false;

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
