import { Platform } from 'react-native';
import { trackEvent } from '@/app/analytics/analytics';
import { dealerPortalProdConfig } from '@/app/store/activeConfig';
import { setCryptoProInitializedAction, setCurrentLocalHostPortAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import type { AppPhase } from '@/platform/appLifecycle';
import { cryptoPro } from '@/platform/cryptoPro';
import { log } from '@/platform/log';

/** Starts the proxy on this phone through which the dealer portal is reached. */
export async function initializationCryptoPro(host: string, port: number) {
  try {
    await cryptoPro.init();
  } catch (error) {
    trackEvent('CryptoPro_init-error', String(error));
    log.warn('The TLS proxy cannot be initialised', error);
    return;
  }
  cryptoPro.startProxy(host, port, store.getState().app.currentLocalHostPort).then(
    () => store.dispatch(setCryptoProInitializedAction(true)),
    (error) => log.warn('The TLS proxy did not start', error),
  );
}

/** iOS ends the proxy while the app is away: each return starts a new one on the next port. */
export async function retryInitCryptoPro(phase: AppPhase) {
  if (Platform.OS !== 'ios' || phase !== 'active') return;
  store.dispatch(setCurrentLocalHostPortAction(store.getState().app.currentLocalHostPort + 1));
  const { cryptoProHost, port } = dealerPortalProdConfig();
  await initializationCryptoPro(cryptoProHost, port);
}
