import { moveTo } from '../appLifecycle/index.web';
import { listeners } from '../shared/listeners';
import { standIn } from '../shared/standIn';
import type { AppLink, AppLinks } from './index';

declare module '../shared/standIn' {
  interface PhoneControls {
    appLinks: {
      /** The address of the link that started the app. */
      startedBy: string | null;
      /** The user opens a link while the app runs, which brings it to the front. */
      open(url: string): void;
    };
  }
}

const opened = listeners<AppLink>();

/** A page is started by the link that its address names after "?link=". A reload is not. */
function takeLinkOfAddress() {
  const link = new URLSearchParams(globalThis.location?.search).get('link');
  if (link) history.replaceState(history.state, '', location.pathname);
  return link;
}

const controls = standIn('appLinks', {
  startedBy: takeLinkOfAddress(),
  open(url) {
    moveTo('active');
    opened.tell({ url });
  },
});

export const appLinks: AppLinks = {
  async startingLink() {
    const url = controls.startedBy;
    controls.startedBy = null;
    return url ? { url } : null;
  },
  onLink: opened.add,
};
