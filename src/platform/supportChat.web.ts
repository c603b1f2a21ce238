import { standIn } from './standIn';
import type { SupportChat } from './supportChat';

declare module './standIn' {
  interface PhoneControls {
    supportChat: { timesDestroyed: number };
  }
}

const controls = standIn('supportChat', { timesDestroyed: 0 });

export const supportChat: SupportChat = {
  async destroy() {
    controls.timesDestroyed += 1;
  },
};
