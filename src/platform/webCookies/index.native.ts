import { Platform } from 'react-native';
import type { WebCookies } from './index';

/** The library looks its native module up as it is loaded; few runs need either. */
const manager = async () => (await import('@preeternal/react-native-cookie-manager')).default;

export const webCookies: WebCookies = {
  async clearAll() {
    await (await manager()).clearAllStores();
  },
  async set(address, name, value) {
    const cookies = await manager();
    const cookie = { name, value, path: '/', httpOnly: true, secure: address.startsWith('https:') };
    // iOS has two stores: a view's first request takes the app's cookies, all later ones its own.
    const stores = Platform.OS === 'ios' ? (['foundation', 'webKit'] as const) : [undefined];
    for (const iosCookieStore of stores) {
      const isSet = await cookies.set(address, cookie, { iosCookieStore });
      if (!isSet) throw new Error(`The cookie ${name} was refused`);
    }
  },
};
