/*
 * Lets the local help desk play the chat in a browser, and notes every start on the controls.
 */
import { standIn } from '../shared/standIn';
import type { ChatStart, SupportChat } from './index';
import { localHelpDesk } from './localHelpDesk';

declare module '../shared/standIn' {
  interface PhoneControls {
    supportChat: { starts: (ChatStart & { appVersion: string })[] };
  }
}

const controls = standIn('supportChat', { starts: [] });

export const supportChat: SupportChat = {
  ...localHelpDesk,
  // Must follow the spread to replace the help desk's own `resume`; the start is noted first, even
  // if resuming then fails.
  resume(start, appVersion) {
    controls.starts.push({ ...start, appVersion });
    return localHelpDesk.resume(start, appVersion);
  },
};
