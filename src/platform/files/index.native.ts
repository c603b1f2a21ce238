import { randomUUID } from 'expo-crypto';
import { File, Paths } from 'expo-file-system';
import { startActivityAsync } from 'expo-intent-launcher';
import { shareAsync } from 'expo-sharing';
import { Platform } from 'react-native';
import type { Files } from './index';

const FLAG_GRANT_READ_URI_PERMISSION = 1;

export const files: Files = {
  async download(address, headers, fileName) {
    // Android writes as it receives. In a place of its own, a download that breaks off neither
    // leaves half a file behind nor harms the whole one from an earlier time.
    const received = new File(Paths.cache, randomUUID());
    try {
      await File.downloadFileAsync(address, received, { headers });
      await received.move(new File(Paths.document, fileName), { overwrite: true });
      return received.uri;
    } catch (error) {
      if (received.exists) received.delete();
      throw error;
    }
  },
  async open(uri, mimeType) {
    if (Platform.OS === 'android') {
      await startActivityAsync('android.intent.action.VIEW', {
        data: new File(uri).contentUri,
        type: mimeType,
        flags: FLAG_GRANT_READ_URI_PERMISSION,
      });
    } else {
      await shareAsync(uri, { mimeType });
    }
  },
};
