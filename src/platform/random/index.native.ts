import { getRandomValues } from 'expo-crypto';

// Not `getRandomBytes`: in development builds that one falls back to `Math.random`.
export const randomBytes = (count: number) => getRandomValues(new Uint8Array(count));
