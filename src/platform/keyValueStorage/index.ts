import AsyncStorage from '@react-native-async-storage/async-storage';

/** Plain app storage: flags and choices, never a secret. */
export const keyValueStorage = {
  read: (key: string): Promise<string | null> => AsyncStorage.getItem(key),
  write: (key: string, text: string): Promise<void> => AsyncStorage.setItem(key, text),
};
