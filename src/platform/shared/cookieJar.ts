import { standIn } from './standIn';

declare module './standIn' {
  interface PhoneControls {
    webCookies: {
      cookies: { origin: string; name: string; value: string }[];
      /** No cookie can be set. */
      isBroken: boolean;
    };
  }
}

/** Stands in for a phone's cookie store: a browser lets no script set another site's cookies. */
export const cookieJar = standIn('webCookies', { cookies: [], isBroken: false });
