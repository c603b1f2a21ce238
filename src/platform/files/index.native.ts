import { randomUUID } from 'expo-crypto';
import { Directory, File, FileMode } from 'expo-file-system';
import { Image } from 'expo-image';
import { startActivityAsync } from 'expo-intent-launcher';
import { shareAsync } from 'expo-sharing';
// biome-ignore lint/correctness/useReactNativePlatformComponents: asked on Android only
import { PermissionsAndroid, Platform } from 'react-native';
import { downloadedFile, foldersOfUser, passingFile } from '../shared/ownFolders';
import type { Files } from './index';
import { refusePage, START_LENGTH } from './pageInstead';

const FLAG_GRANT_READ_URI_PERMISSION = 1;
const ANDROID_11 = 30;
/** Leads to the folder of whichever user or work profile runs the app. */
const DOWNLOADS = 'file:///sdcard/Download';

/** In bytes. Android stores up to 255; the rest is for the number that a later copy gets. */
const LONGEST_NAME = 240;

/** Android's shared storage refuses some of these signs in a name, and its addresses the others. */
function storable(fileName: string) {
  const name = fileName.replace(/["*:<>?[\]^`{|}]/g, '_');
  const [ending = ''] = name.match(/\.[^.]{1,10}$/) ?? [];
  const letters = [...name.slice(0, name.length - ending.length)];
  const stored = () => letters.join('') + ending;
  while (new TextEncoder().encode(stored()).length > LONGEST_NAME) letters.pop();
  return stored();
}

/** Two reports of one month have the same name; the later one gets a number. */
function freeName(folder: Directory, fileName: string) {
  let name = fileName;
  for (let number = 1; new File(folder, name).exists; number++) {
    name = fileName.replace(/(\.[^.]*)?$/, ` (${number})$1`);
  }
  return name;
}

function startOf(file: File) {
  const handle = file.open(FileMode.ReadOnly);
  try {
    return new TextDecoder().decode(handle.readBytes(START_LENGTH));
  } finally {
    handle.close();
  }
}

async function removeIfThere(entry: File | Directory) {
  if (entry.exists) entry.delete();
}

export const files: Files = {
  async download(address, headers, fileName) {
    // Android writes as it receives. In a place of its own, a download that breaks off neither
    // leaves half a file behind nor harms the whole one from an earlier time.
    const received = passingFile(randomUUID());
    try {
      // A task of Android's bears a minute of silence, `downloadFileAsync` ten seconds. iOS's own kind
      // would wait for a connection for days.
      const task = File.createDownloadTask(address, received, {
        headers,
        sessionType: 'foreground',
      });
      await task.downloadAsync();
      refusePage(startOf(received), fileName);
      await received.move(downloadedFile(storable(fileName)), { overwrite: true });
      return received.uri;
    } catch (error) {
      await removeIfThere(received);
      throw error;
    }
  },
  async copyToDownloads(uri) {
    if (Platform.OS !== 'android') return;
    if (Platform.Version < ANDROID_11) {
      const { WRITE_EXTERNAL_STORAGE } = PermissionsAndroid.PERMISSIONS;
      if ((await PermissionsAndroid.request(WRITE_EXTERNAL_STORAGE)) !== 'granted') return;
    }
    const file = new File(uri);
    const folder = new Directory(DOWNLOADS);
    // Outside the app's own folders the library writes only to a file that is there.
    const copy = folder.createFile(freeName(folder, file.name), null);
    try {
      await file.copy(copy, { overwrite: true });
    } catch (error) {
      if (copy.exists) copy.delete();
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
  remove: async (uri) => removeIfThere(new File(uri)),
  async removeAll() {
    await Promise.all([
      ...foldersOfUser().map(removeIfThere),
      // A cached picture is found by its address alone, without the token that it was fetched with.
      Image.clearMemoryCache(),
      Image.clearDiskCache(),
    ]);
  },
};
