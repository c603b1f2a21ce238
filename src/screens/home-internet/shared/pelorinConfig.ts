import { useEffect } from 'react';
import { apiCatalogue } from '@/api/apiCatalogue';
import { useConnectionReturn } from '@/api/device/connectionReturn';
import { rememberSession } from '@/api/rememberSession';
import { ERROR_OCCURED } from '@/api/requestParts';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { log } from '@/platform/log';
import { pelorinConfigShape, setPelorinConfig } from '../model/pelorinSlice';

const isMissing = () => store.getState().pelorin.pelorinConfig === null;

/** Fetches what opens the home-internet services, unless it is held already. Never fails. */
export async function getPelorinConfigRequest({ isQuiet = false } = {}) {
  if (!isMissing()) return;
  const isSameSession = await rememberSession();
  try {
    const { status, data } = await apiCatalogue.pelorinApi.getConfig();
    const config = status === 200 ? pelorinConfigShape(data) : undefined;
    if (config && (await isSameSession())) store.dispatch(setPelorinConfig(config));
  } catch (error) {
    log.warn('The home-internet configuration is not known', error);
    if (!isQuiet && (await isSameSession()) && isMissing()) {
      store.dispatch(showErrorMessageAction(ERROR_OCCURED));
    }
  }
}

/** Asks for the configuration as a screen opens, and again whenever the connection is back. */
export function usePelorinConfig() {
  useEffect(() => {
    getPelorinConfigRequest();
  }, []);
  useConnectionReturn(() => getPelorinConfigRequest({ isQuiet: true }));
}
