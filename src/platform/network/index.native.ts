import { addNetworkStateListener, getNetworkStateAsync, type NetworkState } from 'expo-network';
import { listeners } from '../shared/listeners';
import type { Network } from './index';

const isOn = ({ isConnected }: NetworkState) => isConnected === true;

const changes = listeners<boolean>();
let isListening = false;

/** One for all who want to know, as each row of a list may: the systems hear of it only once. */
function listen() {
  if (isListening) return;
  isListening = true;
  // The systems report every change of a network's abilities, and the first state too.
  let last: boolean | undefined;
  addNetworkStateListener((state) => {
    const before = last;
    last = isOn(state);
    if (last !== (before ?? true)) changes.tell(last);
  });
  network.isConnected().then((isConnected) => {
    last ??= isConnected;
  });
}

export const network: Network = {
  isConnected: () => getNetworkStateAsync().then(isOn, () => false),
  onChange(handler) {
    listen();
    return changes.add(handler);
  },
};
