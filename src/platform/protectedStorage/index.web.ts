import { log } from '../log';
import { fromBase64, toBase64 } from '../shared/base64';
import { standIn } from '../shared/standIn';
import { browserKey } from './browserKey';
import type { ProtectedStorage } from './index';

declare module '../shared/standIn' {
  interface PhoneControls {
    /** What the storage holds, in clear; entries put here before the app starts are found by it. */
    protectedStorage: { entries: Record<string, string> };
  }
}

const PREFIX = 'protected.';
const START_VALUE_LENGTH = 12;

const { entries } = standIn('protectedStorage', { entries: {} });

// Each text is bound to its name, so that one entry cannot be put in the place of another.
const cipher = (name: string, iv: Uint8Array<ArrayBuffer>) => ({
  name: 'AES-GCM',
  iv,
  additionalData: new TextEncoder().encode(name),
});

async function seal(key: CryptoKey, name: string, text: string) {
  const iv = crypto.getRandomValues(new Uint8Array(START_VALUE_LENGTH));
  const sealed = await crypto.subtle.encrypt(cipher(name, iv), key, new TextEncoder().encode(text));
  return toBase64(new Uint8Array([...iv, ...new Uint8Array(sealed)]));
}

async function unseal(key: CryptoKey, name: string, text: string) {
  const bytes = fromBase64(text);
  const iv = bytes.slice(0, START_VALUE_LENGTH);
  const sealed = bytes.slice(START_VALUE_LENGTH);
  return new TextDecoder().decode(await crypto.subtle.decrypt(cipher(name, iv), key, sealed));
}

/** Brings back what an earlier page left; answers the key, or nothing where memory must do. */
async function restore(): Promise<CryptoKey | null> {
  const key = await browserKey().catch((error) => {
    log.warn('The browser keeps no key; secrets end with this page', error);
    return null;
  });
  if (!key) return null;
  const names = Object.keys(localStorage).filter((name) => name.startsWith(PREFIX));
  await Promise.all(
    names.map(async (storedName) => {
      const name = storedName.slice(PREFIX.length);
      try {
        const text = await unseal(key, name, localStorage.getItem(storedName) ?? '');
        entries[name] ??= text;
      } catch (error) {
        log.warn(`The protected entry ${name} cannot be read`, error);
      }
    }),
  );
  return key;
}

const restoring = restore();

async function store(name: string, text: string) {
  const key = await restoring;
  entries[name] = text;
  if (!key) return;
  const sealed = await seal(key, name, text);
  // What was written or removed meanwhile is newer.
  if (entries[name] === text) localStorage.setItem(PREFIX + name, sealed);
}

export const protectedStorage: ProtectedStorage = {
  async read(name) {
    await restoring;
    return entries[name] ?? null;
  },
  write: store,
  async remove(name) {
    const key = await restoring;
    delete entries[name];
    if (key) localStorage.removeItem(PREFIX + name);
  },
};
