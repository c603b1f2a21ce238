import { standIn } from '../shared/standIn';
import type { SupportChat } from './index';

declare module '../shared/standIn' {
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
