import { listeners } from '../shared/listeners';
import { standIn } from '../shared/standIn';
import type { SmsRetriever } from './index';

declare module '../shared/standIn' {
  interface PhoneControls {
    smsRetriever: {
      /** An SMS for the app arrives; it is handed over only while the app waits for one. */
      receive(message: string): void;
    };
  }
}

const messages = listeners<{ message: string }>();
let isWaiting = false;

standIn('smsRetriever', {
  receive(message) {
    if (!isWaiting) return;
    isWaiting = false;
    messages.tell({ message });
  },
});

export const smsRetriever: SmsRetriever = {
  async start() {
    isWaiting = true;
    return true;
  },
  onMessage: messages.add,
};
