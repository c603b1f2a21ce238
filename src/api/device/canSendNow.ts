import { showErrorMessageAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { network } from '@/platform/network';

export const NO_CONNECTION =
  'Возникла проблема с соединением. Попробуй снова, когда соединение будет восстановлено.';

/** Asked before a step whose screen goes with it. Without a connection the seller is told, and stays. */
export async function canSendNow() {
  const isConnected = await network.isConnected();
  if (!isConnected) store.dispatch(showErrorMessageAction(NO_CONNECTION));
  return isConnected;
}
