import type { Device } from './index';
import { keptDeviceId } from './keptDeviceId';

export const device: Device = {
  id: keptDeviceId(async () => null),
  // Nothing is installed, so there is no number; the version line shows this word in its place.
  buildNumber: 'web',
  locale: globalThis.navigator?.language?.replace('-', '_') ?? '',
};
