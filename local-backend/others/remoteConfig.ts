import { call } from '../core/call';
import { anybody } from '../core/headers';
import type { Service } from '../core/service';
import { memory } from '../core/world';

/** What is switched from outside without a new release; each value is a text. */
const START = {
  infoBlock: 'disabled',
  isBroadbandOffersEnabled: 'disabled',
  checkSimCardStatusFrequencyOfRunning: '5',
  checkSimCardStatusErrorLimit: '30',
};

export type RemoteKey = keyof typeof START;

export const REMOTE_KEYS = Object.keys(START) as RemoteKey[];

export const remoteValues = memory(() => ({ ...START }));

export const remoteConfig: Service = {
  addresses: ['/remote-config'],
  refusal: (_status, reason) => ({ message: reason }),
  calls: [call('GET /', anybody, {}, ({ world }) => remoteValues(world))],
};
