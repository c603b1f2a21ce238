import * as SecureStore from 'expo-secure-store';
import type { ProtectedStorage } from './index';

const options: SecureStore.SecureStoreOptions = {
  keychainService: 'dolvenik',
  // Read while the phone is locked too: a push message may start the app then.
  keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
};

export const protectedStorage: ProtectedStorage = {
  read: (key) => SecureStore.getItemAsync(key, options),
  write: (key, text) => SecureStore.setItemAsync(key, text, options),
  remove: (key) => SecureStore.deleteItemAsync(key, options),
};
