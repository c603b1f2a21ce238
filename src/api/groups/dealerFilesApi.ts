import { needed, number, orElse, type Read, record, text } from '@/platform/shapes';
import type { SOURCES } from '../requestParts';
import { path } from './calls';
import { dealerQuiet } from './dealerCalls';

const dealerFileInfo = record({
  fileUuid: needed(text),
  /** Without its extension. */
  filename: orElse(text, ''),
  fileExtension: orElse(text, ''),
  fileMimeType: orElse(text, ''),
  /** In bytes. */
  size: orElse(number, 0),
});

export type DealerFileInfo = Read<typeof dealerFileInfo>;

/** The gateway's file store. */
export const dealerFilesApi = {
  fetchFullFileInfo: (source: (typeof SOURCES)[keyof typeof SOURCES], fileId: string) =>
    dealerQuiet.get(dealerFileInfo, path`/gw/secured/fs/files/${source}/file/${fileId}`),
};
