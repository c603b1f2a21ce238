import { addNetworkStateListener, getNetworkStateAsync, type NetworkState } from 'expo-network';
import type { Network } from './index';

const isOn = ({ isConnected }: NetworkState) => isConnected === true;

export const network: Network = {
  isConnected: () => getNetworkStateAsync().then(isOn, () => false),
  onChange(handler) {
    const subscription = addNetworkStateListener((state) => handler(isOn(state)));
    return () => subscription.remove();
  },
};
