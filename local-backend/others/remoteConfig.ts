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

/** Stands in a value for the address under which the caller knows this back end. */
export const BACK_END = '{backEnd}';

export type RemoteKey = keyof typeof START;

export const REMOTE_KEYS = Object.keys(START) as RemoteKey[];

export const remoteValues = memory(() => ({ ...START }));

export const remoteConfig: Service = {
  addresses: ['/remote-config'],
  refusal: (_status, reason) => ({ message: reason }),
  calls: [
    call('GET /', anybody, {}, ({ world, origin }) =>
      Object.fromEntries(
        Object.entries(remoteValues(world)).map(([key, value]) => [
          key,
          value.replaceAll(BACK_END, origin),
        ]),
      ),
    ),
  ],
};
