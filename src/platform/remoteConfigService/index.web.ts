import { keyValueStorage } from '../keyValueStorage';
import { localBackEndAddress } from '../localBackEnd';
import { log } from '../log';
import type { RemoteConfigService } from './index';

type Values = Record<string, string>;

interface StoredConfig {
  fetchedAt: number;
  active: Values;
}

const RECORD = 'remoteConfig';

let minimumFetchInterval = 0;
let defaults: Values = {};
let stored: StoredConfig = { fetchedAt: 0, active: {} };

const isValues = (answer: unknown): answer is Values =>
  typeof answer === 'object' &&
  answer !== null &&
  Object.values(answer).every((value) => typeof value === 'string');

async function readStored() {
  try {
    const record: StoredConfig | null = JSON.parse((await keyValueStorage.read(RECORD)) ?? 'null');
    if (isValues(record?.active)) stored = record;
  } catch (error) {
    log.warn('The stored remote configuration cannot be read', error);
  }
}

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
    if (Date.now() - stored.fetchedAt < minimumFetchInterval) return false;
    const answer = await fetch(`${localBackEndAddress()}/remote-config`);
    const active: unknown = answer.ok && (await answer.json());
    if (!isValues(active)) throw new Error(`No remote configuration, status ${answer.status}`);
    const isNew = !isSame(active, stored.active);
    stored = { fetchedAt: Date.now(), active };
    await keyValueStorage.write(RECORD, JSON.stringify(stored));
    return isNew;
  },
  text: (key) => stored.active[key] ?? defaults[key] ?? '',
};
