/*
 * Keeps the entries in the object that standIn returns; a key without an entry reads as null, an
 * empty text as itself.
 */
import type { ProtectedStorage } from './protectedStorage';
import { standIn } from './standIn';

declare module './standIn' {
  interface PhoneControls {
    protectedStorage: { entries: Record<string, string> };
  }
}

const { entries } = standIn('protectedStorage', { entries: {} });

export const protectedStorage: ProtectedStorage = {
  read: async (key) => entries[key] ?? null,
  write: async (key, text) => {
    entries[key] = text;
  },
  remove: async (key) => {
    delete entries[key];
  },
};
