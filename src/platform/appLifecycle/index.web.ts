import { listeners } from '../shared/listeners';
import { standIn } from '../shared/standIn';
import type { AppLifecycle, AppPhase } from './index';

interface LifecycleControls {
  /** Puts the app into the background, or back in front. */
  moveTo(phase: AppPhase): void;
  /** Presses the hardware back key; true when the app took the key, for a step back too. */
  pressBack(): boolean;
  /** How often the app was left by its own wish. */
  timesLeft: number;
}

declare module '../shared/standIn' {
  interface PhoneControls {
    lifecycle: LifecycleControls;
  }
}

const changes = listeners<AppPhase>();
const backKeyHandlers: (() => boolean)[] = [];
let phase: AppPhase = 'active';

export function moveTo(next: AppPhase) {
  if (next === phase) return;
  phase = next;
  changes.tell(next);
}

const controls = standIn('lifecycle', {
  moveTo,
  // The newest handler is asked first, as on a phone.
  pressBack: () => [...backKeyHandlers].reverse().some((handler) => handler()),
  timesLeft: 0,
});

// A tab that is hidden is an app in the background.
globalThis.document?.addEventListener?.('visibilitychange', () =>
  moveTo(document.visibilityState === 'hidden' ? 'background' : 'active'),
);

/** An entry of our own in the browser's history, from which its Back button comes to the app. */
const IN_APP = 'dolvenik';

function catchBackButton() {
  // Browsers skip an entry that was made before the user touched the page.
  const enter = () => history.state !== IN_APP && history.pushState(IN_APP, '');
  addEventListener('pointerup', enter, true);
  addEventListener('keydown', enter, true);
  addEventListener('popstate', ({ state }) => {
    if (state === IN_APP) return;
    const { timesLeft } = controls;
    const staysInApp = controls.pressBack() && controls.timesLeft === timesLeft;
    history.go(staysInApp ? 1 : -1);
  });
}

if (globalThis.history) catchBackButton();

export const appLifecycle: AppLifecycle = {
  current: () => phase,
  onChange: changes.add,
  onBackKey(handler) {
    backKeyHandlers.push(handler);
    return () => {
      const place = backKeyHandlers.lastIndexOf(handler);
      if (place >= 0) backKeyHandlers.splice(place, 1);
    };
  },
  leaveApp: () => {
    controls.timesLeft += 1;
  },
};
