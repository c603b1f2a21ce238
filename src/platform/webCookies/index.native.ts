import { Platform } from 'react-native';
import type { WebCookies } from './index';

/** The library looks its native module up as it is loaded; few runs need either. */
const manager = async () => (await import('@preeternal/react-native-cookie-manager')).default;

/**
 * The library's `set` would name the host as the cookie's domain. Then its subdomains get the cookie
 * too, and it stays beside one of the same name by which the site means to replace it.
 */
async function setOnAndroid(address: string, name: string, value: string, secure: boolean) {
  if (value.includes(';')) return false;
  const header = `${name}=${value}; Path=/; HttpOnly${secure ? '; Secure' : ''}`;
  return (await manager()).setFromResponse(address, header);
}

/** iOS has two stores: a view's first request takes the app's cookies, all later ones its own. */
async function setOnIos(address: string, name: string, value: string, secure: boolean) {
  const cookies = await manager();
  const cookie = { name, value, path: '/', httpOnly: true, secure };
  return (
    (await cookies.set(address, cookie, { iosCookieStore: 'foundation' })) &&
    cookies.set(address, cookie, { iosCookieStore: 'webKit' })
  );
}

export const webCookies: WebCookies = {
  async clearAll() {
    await (await manager()).clearAllStores();
  },
  async set(address, name, value) {
    const setHere = Platform.OS === 'ios' ? setOnIos : setOnAndroid;
    const isSet = await setHere(address, name, value, address.startsWith('https:'));
    if (!isSet) throw new Error(`The cookie ${name} was refused`);
  },
};
