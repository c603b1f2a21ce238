import { standIn } from '../shared/standIn';
import type { AlertButton, OtherApps } from './index';

interface ShownAlert {
  title: string;
  text?: string;
  buttons: AlertButton[];
}

declare module '../shared/standIn' {
  interface PhoneControls {
    otherApps: {
      /** Every address that was handed to another app. */
      opened: string[];
      /** Beginnings of addresses that no app on this phone takes, such as "sms:". */
      refused: string[];
      alerts: ShownAlert[];
    };
  }
}

const controls = standIn('otherApps', { opened: [], refused: [], alerts: [] });

/** The browser's own dialog has two answers: the cancel button, or else the first of the others. */
function askPerson({ title, text, buttons }: ShownAlert) {
  const message = text ? `${title}\n\n${text}` : title;
  const cancel = buttons.find((button) => button.isCancel);
  if (!cancel) globalThis.alert(message);
  const isAccepted = !cancel || globalThis.confirm(message);
  (isAccepted ? buttons.find((button) => !button.isCancel) : cancel)?.onPress?.();
}

export const otherApps: OtherApps = {
  async open(address) {
    if (controls.refused.some((beginning) => address.startsWith(beginning))) {
      throw new Error('No app takes this address');
    }
    controls.opened.push(address);
    const isPage = address.startsWith('http');
    if (globalThis.document) globalThis.open(address, isPage ? '_blank' : '_self', 'noopener');
  },
  async openAppSettings() {
    controls.opened.push('app-settings:');
  },
  alert(title, text, buttons = []) {
    const shown = { title, text, buttons };
    controls.alerts.push(shown);
    // Later, as on a phone: the caller goes on while the alert is open.
    if (globalThis.document) setTimeout(askPerson, 0, shown);
  },
};
