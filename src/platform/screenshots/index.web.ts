import { listeners } from '../shared/listeners';
import { standIn } from '../shared/standIn';
import type { Screenshots } from './index';

declare module '../shared/standIn' {
  interface PhoneControls {
    screenshots: {
      isForbidden: boolean;
      /** Takes one; false when the screen forbids it. */
      take(): boolean;
    };
  }
}

const taken = listeners<void>();

const controls = standIn('screenshots', {
  isForbidden: false,
  take() {
    // Reads the object that standIn gave back, which may hold a setting made before the load.
    if (controls.isForbidden) return false;
    taken.tell();
    return true;
  },
});

export const screenshots: Screenshots = {
  async forbid() {
    controls.isForbidden = true;
  },
  async allow() {
    controls.isForbidden = false;
  },
  onTaken: taken.add,
};
