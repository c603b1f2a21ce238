import { files } from './index.native';

/** The phone's disk: what lies under each path. */
const mockDisk = new Map<string, string>();
let mockServer: (received: { uri: string }) => void;

jest.mock('expo-file-system', () => {
  class File {
    uri: string;
    constructor(...parts: string[]) {
      this.uri = parts.join('/');
    }
    static async downloadFileAsync(_address: string, received: File) {
      mockServer(received);
      return received;
    }
    get exists() {
      return mockDisk.has(this.uri);
    }
    async move(target: File) {
      mockDisk.set(target.uri, mockDisk.get(this.uri) ?? '');
      this.delete();
      this.uri = target.uri;
    }
    delete() {
      if (!mockDisk.delete(this.uri)) throw new Error('There is nothing to delete');
    }
  }
  return { File, Paths: { cache: 'cache', document: 'documents' } };
});
jest.mock('expo-crypto', () => ({ randomUUID: () => 'any' }));
jest.mock('expo-intent-launcher', () => ({}));
jest.mock('expo-sharing', () => ({}));

const download = () => files.download('https://portal/file', {}, 'report.xlsx');

beforeEach(() => {
  mockDisk.clear();
  mockDisk.set('documents/report.xlsx', 'last month');
});

test('a download takes the place of the file from an earlier time', async () => {
  mockServer = ({ uri }) => mockDisk.set(uri, 'this month');
  await expect(download()).resolves.toBe('documents/report.xlsx');
  expect([...mockDisk]).toEqual([['documents/report.xlsx', 'this month']]);
});

test.each([
  ['is refused', () => undefined],
  ['breaks off', ({ uri }: { uri: string }) => mockDisk.set(uri, 'this mo')],
])('a download that %s fails, leaves no half file and keeps the whole one', async (_, receive) => {
  mockServer = (received) => {
    receive(received);
    throw new Error('response has status: 503');
  };
  await expect(download()).rejects.toThrow('503');
  expect([...mockDisk]).toEqual([['documents/report.xlsx', 'last month']]);
});
