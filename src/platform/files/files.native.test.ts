/*
 * Runs the phone's file code against a disk that is a map from paths to text, so a test can
 * compare the whole disk with what it expects. `mockServer` plays the download: a test sets what
 * it writes and whether it throws. The mocked classes throw where the code has to check or prepare
 * first, as when deleting what is not there.
 */
import { Platform } from 'react-native';
import { files } from './index.native';

/** The phone's disk: what lies under each path. */
const mockDisk = new Map<string, string>();
let mockServer: (received: { uri: string }) => void;

// Jest lifts this call above the imports and lets its factory use variables of the file only if
// their names begin with `mock`. They are read when a method runs, by which time they have values.
jest.mock('expo-file-system', () => {
  class Entry {
    uri: string;
    constructor(...parts: (string | Entry)[]) {
      this.uri = parts.map((part) => (typeof part === 'string' ? part : part.uri)).join('/');
    }
  }
  class Directory extends Entry {
    create() {}
    createFile(name: string) {
      const file = new File(this, name);
      // A file that is there keeps its content; a new one is stored empty, which is enough for
      // `exists`.
      if (!file.exists) mockDisk.set(file.uri, '');
      return file;
    }
    get content() {
      // Folders are not stored: one exists as long as some path lies under it. The slash keeps a
      // folder from claiming a neighbour whose name merely begins alike.
      return [...mockDisk.keys()].filter((path) => path.startsWith(`${this.uri}/`));
    }
    get exists() {
      return this.content.length > 0;
    }
    delete() {
      if (!this.exists) throw new Error('There is nothing to delete');
      for (const path of this.content) mockDisk.delete(path);
    }
  }
  class File extends Entry {
    static createDownloadTask(_address: string, received: File) {
      // As the function is async, an error thrown by `mockServer` becomes a rejection of the
      // download.
      return { downloadAsync: async () => mockServer(received) };
    }
    get exists() {
      return mockDisk.has(this.uri);
    }
    open() {
      const content = new TextEncoder().encode(mockDisk.get(this.uri));
      return { readBytes: (length: number) => content.slice(0, length), close() {} };
    }
    get name() {
      return this.uri.split('/').at(-1);
    }
    async copy(target: File) {
      if (!target.exists) throw new Error('Missing permission to write');
      mockDisk.set(target.uri, mockDisk.get(this.uri) ?? '');
    }
    async move(target: File) {
      mockDisk.set(target.uri, mockDisk.get(this.uri) ?? '');
      // The old path must go before `uri` changes, or this would delete the file just moved.
      // `download` returns the changed `uri`.
      this.delete();
      this.uri = target.uri;
    }
    delete() {
      if (!mockDisk.delete(this.uri)) throw new Error('There is nothing to delete');
    }
  }
  return { Directory, File, FileMode: {}, Paths: { cache: 'cache', document: 'documents' } };
});
jest.mock('expo-crypto', () => ({ randomUUID: () => 'any' }));
jest.mock('expo-intent-launcher', () => ({}));
jest.mock('expo-image', () => ({ Image: { clearMemoryCache() {}, clearDiskCache() {} } }));
jest.mock('expo-sharing', () => ({}));

const download = () => files.download('https://portal/file', {}, 'report.xlsx');

beforeEach(() => {
  mockDisk.clear();
  mockDisk.set('documents/Received/report.xlsx', 'last month');
});

test('a download takes the place of the file from an earlier time', async () => {
  mockServer = ({ uri }) => mockDisk.set(uri, 'this month');
  await expect(download()).resolves.toBe('documents/Received/report.xlsx');
  expect([...mockDisk]).toEqual([['documents/Received/report.xlsx', 'this month']]);
});

// The refused download writes nothing, so cleaning up must cope with a missing file. The page of
// maintenance arrives without an error and has to be recognised behind a byte order mark and an
// empty line; with `undefined`, `toThrow` accepts any error.
test.each([
  ['is refused', undefined, 'response has status: 503'],
  ['breaks off', 'this mo', 'connection abort'],
  ['brings a page of maintenance', '\ufeff\n<!DOCTYPE html>', undefined],
])('a download that %s fails, and keeps the file from an earlier time', async (...received) => {
  const [, content, failure] = received;
  mockServer = ({ uri }) => {
    if (content) mockDisk.set(uri, content);
    if (failure) throw new Error(failure);
  };
  await expect(download()).rejects.toThrow(failure);
  // Comparing the whole disk also shows that no partly received file stays behind.
  expect([...mockDisk]).toEqual([['documents/Received/report.xlsx', 'last month']]);
});

test('all that a user has left is removed, and nothing that the libraries need', async () => {
  mockServer = ({ uri }) => mockDisk.set(uri, 'this month');
  await download();
  // These lie directly in the two root folders, so emptying either root as a whole would fail the
  // test.
  const others = ['documents/recognition.db', 'cache/ExponentAsset-1.ttf'];
  for (const path of [...others, 'cache/ImagePicker/1.jpg', 'cache/DocumentPicker/2.pdf']) {
    mockDisk.set(path, '');
  }
  await files.removeAll();
  expect([...mockDisk.keys()]).toEqual(others);
});

test('on Android each download has a public copy of its own', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  // From version 30 on the code asks for no permission, so none needs to be mocked.
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(34);
  for (const content of ['Волга', 'Сибирь']) {
    mockServer = ({ uri }) => mockDisk.set(uri, content);
    await files.copyToDownloads(await files.download('https://portal/file', {}, 'v1.2 [a].csv'));
  }
  // The second download replaces the first in the app's own folder, yet the public copies stay
  // apart. The number goes before '.csv', not before the earlier dot in 'v1.2'.
  expect([...mockDisk].filter(([uri]) => uri.includes('Download'))).toEqual([
    ['file:///sdcard/Download/v1.2 _a_.csv', 'Волга'],
    ['file:///sdcard/Download/v1.2 _a_ (1).csv', 'Сибирь'],
  ]);
});

test('a name too long for Android loses its last letters, and keeps its ending', async () => {
  mockServer = ({ uri }) => mockDisk.set(uri, 'any');
  const uri = await files.download('https://portal/file', {}, `${'Договор'.repeat(30)}.pdf`);
  // A Cyrillic letter takes two bytes: 16 words of 14 bytes, 12 bytes of 'Догово' and 4 of '.pdf'
  // make exactly the 240 allowed.
  expect(uri).toBe(`documents/Received/${'Договор'.repeat(16)}Догово.pdf`);
});
