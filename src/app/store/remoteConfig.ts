/*
 * Remote switches are fetched here and the active values handed out as text or parsed JSON. The
 * fetch also copies the broadband switch into the store, while the other values are read on demand
 * by key. A failed fetch is logged and not thrown, so callers go on with whatever values the
 * service holds.
 */
import { log } from '@/platform/log';
import { remoteConfigService } from '@/platform/remoteConfigService';
import { getConfig } from './activeConfig';
import { setBroadbandOffersEnabled, toggleIsInfoBlocksFetchedAction } from './appSlice';
import { store } from './store';

export const REMOTE_CONFIG_VALUES = {
  INFO_BLOCK: 'infoBlock',
  IS_BROADBAND_OFFERS_ENABLED: 'isBroadbandOffersEnabled',
  CHECK_SIMCARD_STATUS_FREQ: 'checkSimCardStatusFrequencyOfRunning',
  CHECK_SIMCARD_ERROR_LIMIT: 'checkSimCardStatusErrorLimit',
} as const;

type RemoteConfigKey = (typeof REMOTE_CONFIG_VALUES)[keyof typeof REMOTE_CONFIG_VALUES];

/**
 * Values are texts, numbers included: a caller gets '5', not 5.
 */
export const DefaultRemoteConfigValues: Record<RemoteConfigKey, string> = {
  infoBlock: 'disabled',
  isBroadbandOffersEnabled: 'disabled',
  checkSimCardStatusFrequencyOfRunning: '5',
  checkSimCardStatusErrorLimit: '30',
};

/** Fetches what is switched from outside; the values of an earlier run serve when that fails. */
export async function fetchAndActivateRemoteConfigValues() {
  try {
    // The interval and the defaults are set before the fetch, so they already count when it runs
    // or fails.
    await remoteConfigService.setMinimumFetchInterval(getConfig().remoteConfigDelay);
    await remoteConfigService.setDefaults(DefaultRemoteConfigValues);
    const isSomethingNew = await remoteConfigService.fetchAndActivate();
    if (isSomethingNew) store.dispatch(toggleIsInfoBlocksFetchedAction(true));
  } catch (error) {
    log.warn('The remote configuration was not fetched', error);
  }
  // This stands outside the try so that the flag is set after a failure too. Only the exact text
  // "enabled" switches it on.
  const isEnabled = remoteConfigService.text('isBroadbandOffersEnabled') === 'enabled';
  store.dispatch(setBroadbandOffersEnabled(isEnabled));
}

/** The active value of a key: its text, or what that says as JSON. */
export async function getRemoteConfigValue(key: RemoteConfigKey, asJson?: false): Promise<string>;
export async function getRemoteConfigValue(key: RemoteConfigKey, asJson: true): Promise<unknown>;
export async function getRemoteConfigValue(key: RemoteConfigKey, asJson = false) {
  const text = remoteConfigService.text(key);
  // Text that is not JSON, such as the default of infoBlock, makes the promise reject.
  return asJson ? JSON.parse(text) : text;
}
