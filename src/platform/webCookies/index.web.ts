/*
 * Keeps cookies in the shared `cookieJar`; while that is broken, `set` throws and changes nothing.
 */
import { cookieJar } from '../shared/cookieJar';
import type { WebCookies } from './index';

export const webCookies: WebCookies = {
  async clearAll() {
    cookieJar.cookies = [];
  },
  async set(address, name, value) {
    if (cookieJar.isBroken) throw new Error('The cookie store is broken');
    const { origin } = new URL(address);
    // Setting a name again at the same origin replaces its cookie.
    const others = cookieJar.cookies.filter((one) => one.origin !== origin || one.name !== name);
    cookieJar.cookies = [...others, { origin, name, value }];
  },
};
