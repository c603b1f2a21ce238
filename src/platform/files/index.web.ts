import { standIn } from '../shared/standIn';
import type { Files } from './index';
import { refusePage, START_LENGTH } from './pageInstead';

declare module '../shared/standIn' {
  interface PhoneControls {
    files: {
      /** Whether the phone has an app that shows files. */
      hasViewer: boolean;
      /** The downloaded files that lie on the phone. */
      kept(): string[];
      opened: { uri: string; mimeType: string }[];
    };
  }
}

const FOLDER = 'documents:/';

const documents = new Map<string, Blob>();
const controls = standIn('files', {
  hasViewer: true,
  opened: [],
  kept: () => [...documents.keys()],
});

/** Saved among the browser's downloads: shown in a page of ours, a foreign file could run script. */
function save(content: Blob, fileName: string) {
  const link = document.createElement('a');
  link.href = URL.createObjectURL(content);
  link.download = fileName;
  link.click();
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
}

export const files: Files = {
  async download(address, headers, fileName) {
    const answer = await fetch(address, { headers });
    if (!answer.ok) throw new Error(`The download ended with status ${answer.status}`);
    const content = await answer.blob();
    refusePage(await content.slice(0, START_LENGTH).text(), fileName);
    const uri = FOLDER + fileName;
    documents.set(uri, content);
    return uri;
  },
  // Opening a file saves it there.
  copyToDownloads: async () => undefined,
  async open(uri, mimeType) {
    const content = documents.get(uri);
    if (!content) throw new Error('There is no such file');
    if (!controls.hasViewer) throw new Error('No app can show the file');
    controls.opened.push({ uri, mimeType });
    if (globalThis.document) save(content, uri.slice(FOLDER.length));
  },
  remove: async (uri) => void documents.delete(uri),
  removeAll: async () => documents.clear(),
};
