/*
 * Builds the identifier from sixteen random bytes, written as 32 hex digits and split by hyphens.
 */
import { randomBytes } from '../random';

/** A UUID of version 4. */
export function newUuid() {
  const digits = Array.from(randomBytes(16), (byte, place) => {
    // The upper bits are fixed and the rest stay random: 0xab becomes 0x4b here, and 0xff becomes
    // 0xbf in byte 8.
    if (place === 6) return (byte & 0x0f) | 0x40;
    return place === 8 ? (byte & 0x3f) | 0x80 : byte;
  }).map((byte) => byte.toString(16).padStart(2, '0'));
  return digits.join('').replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-');
}
