import { standIn } from '../shared/standIn';
import type { Biometry, BiometryKind } from './index';

declare module '../shared/standIn' {
  interface PhoneControls {
    biometry: {
      kind: BiometryKind | null;
      /** Whether the sensor knows the user; while nobody says so, the person at the browser is asked. */
      passes?: boolean;
    };
  }
}

const controls = standIn('biometry', { kind: 'fingerprint' });

export const biometry: Biometry = {
  kind: async () => controls.kind,
  async confirm(promptText) {
    if (!controls.kind) return false;
    return controls.passes ?? globalThis.confirm?.(promptText) ?? false;
  },
};
