import { Platform } from 'react-native';
import { trackEvent } from '@/app/analytics/analytics';
import { dealerPortalProdConfig } from '@/app/store/activeConfig';
import { setCryptoProInitializedAction, setCurrentLocalHostPortAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { type AppPhase, appLifecycle } from '@/platform/appLifecycle';
import { cryptoPro } from '@/platform/cryptoPro';
import { log } from '@/platform/log';

/** A proxy that has not come up by then is not waited for. */
const LONGEST_START = 5000;

let starting: Promise<unknown> | undefined;

async function startProxy(host: string, port: number) {
  try {
    await cryptoPro.init();
  } catch (error) {
    trackEvent('CryptoPro_init-error', String(error));
    log.warn('The TLS proxy cannot be initialised', error);
    return;
  }
  await cryptoPro.startProxy(host, port, store.getState().app.currentLocalHostPort).then(
    () => store.dispatch(setCryptoProInitializedAction(true)),
    (error) => log.warn('The TLS proxy did not start', error),
  );
}

/** Starts the proxy on this phone through which the dealer portal is reached. */
export function initializationCryptoPro(host: string, port: number) {
  starting = new Promise((resolve) => {
    const timer = setTimeout(resolve, LONGEST_START);
    startProxy(host, port)
      .then(resolve)
      .finally(() => clearTimeout(timer));
  });
}

/** iOS ends the proxy while the app is away: each return starts a new one on the next port. */
export function retryInitCryptoPro(phase: AppPhase) {
  if (Platform.OS !== 'ios' || phase !== 'active') return;
  store.dispatch(setCurrentLocalHostPortAction(store.getState().app.currentLocalHostPort + 1));
  const { cryptoProHost, port } = dealerPortalProdConfig();
  initializationCryptoPro(cryptoProHost, port);
}

/**
 * What a call to the gateway waits for. Polls come due the moment the app wakes, and Face ID is
 * followed by a renewal of the token: both would find nobody on the port.
 */
export async function untilProxyListens() {
  if (Platform.OS === 'ios' && appLifecycle.current() === 'background') {
    await new Promise<void>((resolve) => {
      const stop = appLifecycle.onChange((phase) => {
        if (phase !== 'active') return;
        stop();
        resolve();
      });
    });
  }
  await starting;
}
