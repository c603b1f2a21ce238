/*
 * Fetches the configuration from the local back end and keeps the last answer in memory and in
 * key-value storage. Call setDefaults before fetching: it also loads the stored record, whose time
 * decides whether a fetch is due.
 */
import { keyValueStorage } from '../keyValueStorage';
import { localBackEndAddress } from '../localBackEnd';
import { log } from '../log';
import { dictionary, json, needed, number, orElse, type Read, record, text } from '../shapes';
import type { RemoteConfigService } from './index';

type Values = Record<string, string>;

const values = dictionary(text);
const storedConfig = json(record({ fetchedAt: orElse(number, 0), active: needed(values) }));

const RECORD = 'remoteConfig';

let minimumFetchInterval = 0;
let defaults: Values = {};
let stored: Read<typeof storedConfig> = { fetchedAt: 0, active: {} };

async function readStored() {
  try {
    stored = storedConfig(await keyValueStorage.read(RECORD)) ?? stored;
  } catch (error) {
    log.warn('The stored remote configuration cannot be read', error);
  }
}

/**
 * Keys of both sides are compared, so a key that disappeared counts as a change too.
 */
const isSame = (one: Values, other: Values) =>
  Object.keys({ ...one, ...other }).every((key) => one[key] === other[key]);

export const remoteConfigService: RemoteConfigService = {
  async setMinimumFetchInterval(milliseconds) {
    minimumFetchInterval = milliseconds;
  },
  async setDefaults(values) {
    defaults = values;
    await readStored();
  },
  async fetchAndActivate() {
    // With an interval of 60000, a fetch 20000 milliseconds ago means no request and false.
    if (Date.now() - stored.fetchedAt < minimumFetchInterval) return false;
    const answer = await fetch(`${localBackEndAddress()}/remote-config`);
    const active = answer.ok && values(await answer.json());
    // Thrown before anything is replaced, so the earlier values stay active and the next call may
    // fetch again.
    if (!active) throw new Error(`No remote configuration, status ${answer.status}`);
    const isNew = !isSame(active, stored.active);
    stored = { fetchedAt: Date.now(), active };
    await keyValueStorage.write(RECORD, JSON.stringify(stored));
    return isNew;
  },
  // An active empty text wins over the default, since only a missing value falls through.
  text: (key) => stored.active[key] ?? defaults[key] ?? '',
};
