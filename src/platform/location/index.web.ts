import { standIn } from '../shared/standIn';
import type { LocationService, Position } from './index';

type Answer = Awaited<ReturnType<LocationService['request']>>;

declare module '../shared/standIn' {
  interface PhoneControls {
    /** Takes the place of the browser's own location service as soon as `answer` is set. */
    location: { answer?: Answer; position?: Position };
  }
}

const controls = standIn('location', {});
const service = globalThis.navigator?.geolocation;

const browserPosition = () =>
  new Promise<Position>((resolve, reject) =>
    service.getCurrentPosition(
      ({ coords }) => resolve({ latitude: coords.latitude, longitude: coords.longitude }),
      reject,
      { maximumAge: 300_000, timeout: 15_000 },
    ),
  );

async function browserAnswer(): Promise<Answer> {
  const { state } = await navigator.permissions.query({ name: 'geolocation' });
  if (state === 'prompt') return 'denied';
  return state === 'granted' ? 'granted' : 'never_ask_again';
}

async function currentAnswer(): Promise<Answer> {
  return controls.answer ?? (service ? browserAnswer() : 'denied');
}

export const locationService: LocationService = {
  isGranted: async () => (await currentAnswer()) === 'granted',
  async request() {
    // A browser asks for the permission when it is first asked for the position.
    if (!controls.answer && service) await browserPosition().catch(() => undefined);
    return currentAnswer();
  },
  async latestPosition() {
    if (controls.answer || !service) return controls.position ?? null;
    return browserPosition().catch(() => null);
  },
};
