import { addNetworkStateListener, getNetworkStateAsync, type NetworkState } from 'expo-network';
import type { Network } from './index';

const isOn = ({ isConnected }: NetworkState) => isConnected === true;

export const network: Network = {
  isConnected: () => getNetworkStateAsync().then(isOn, () => false),
  onChange(handler) {
    // The systems report every change of a network's abilities, and the first state too.
    let last: boolean | undefined;
    const subscription = addNetworkStateListener((state) => {
      const before = last;
      last = isOn(state);
      if (last !== (before ?? true)) handler(last);
    });
    network.isConnected().then((isConnected) => {
      last ??= isConnected;
    });
    return () => subscription.remove();
  },
};
