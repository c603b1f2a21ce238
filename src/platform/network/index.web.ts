import { listeners } from '../shared/listeners';
import { standIn } from '../shared/standIn';
import type { Network } from './index';

declare module '../shared/standIn' {
  interface PhoneControls {
    network: {
      /** Holds in place of the browser's own word as soon as it is set. */
      isConnected?: boolean;
      /** Tells the app of a change; without it only the app's own question finds that out. */
      report(): void;
    };
  }
}

const changes = listeners<boolean>();
const isConnected = () => controls.isConnected ?? globalThis.navigator?.onLine ?? true;

const controls = standIn('network', { report: () => changes.tell(isConnected()) });

globalThis.addEventListener?.('online', controls.report);
globalThis.addEventListener?.('offline', controls.report);

export const network: Network = {
  isConnected: async () => isConnected(),
  onChange: changes.add,
};
