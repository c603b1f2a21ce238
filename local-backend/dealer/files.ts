import { call } from '../core/call';
import { memory, type World } from '../core/world';
import { refusal, signedIn, signedInForFile } from './doors';

export interface GatewayFile {
  fileUuid: string;
  /** The section of the store: "cms", "task", "report" or "profile_photo". */
  source: string;
  filename: string;
  fileExtension: string;
  fileMimeType: string;
  /** Made when it is asked for. */
  content(): Uint8Array;
}

/** A file that every system can open. */
export const textFile = (source: string, fileUuid: string, filename: string, text: string) => ({
  fileUuid,
  source,
  filename,
  fileExtension: 'txt',
  fileMimeType: 'text/plain',
  content: () => new TextEncoder().encode(text),
});

const kept = memory(() => new Map<string, GatewayFile>());

/** Puts a file into the store while the back end runs. */
export const keepFile = (world: World, file: GatewayFile) => kept(world).set(file.fileUuid, file);

/** The gateway's file store, with the files that are there from the start. */
export function fileStore(starting: GatewayFile[]) {
  function find(world: World, { source, id }: { source: string; id: string }) {
    const file = kept(world).get(id) ?? starting.find(({ fileUuid }) => fileUuid === id);
    if (file?.source !== source) throw refusal(404, 'Файл не найден');
    return file;
  }
  return [
    call('GET /gw/secured/fs/files/:source/file/:id', signedIn, {}, ({ path, world }) => {
      const { content, ...facts } = find(world, path);
      return { ...facts, size: content().byteLength };
    }),
    call(
      'GET /gw/secured/fs/files/:source/file/:id/download',
      signedInForFile,
      {},
      ({ path, world }) => {
        const { content, fileMimeType } = find(world, path);
        return new Response(Buffer.from(content()), { headers: { 'Content-Type': fileMimeType } });
      },
    ),
  ];
}
