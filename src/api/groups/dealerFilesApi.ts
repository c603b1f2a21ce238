/*
 * Asks the gateway for the description of one stored file, found by its source and id, and leaves
 * failures to the caller.
 */
import { storedFileInfo } from '@/screens/news/model/articles';
import type { SOURCES } from '../requestParts';
import { path } from './calls';
import { dealerQuiet } from './dealerCalls';

/** The gateway's file store. */
export const dealerFilesApi = {
  fetchFullFileInfo: (source: (typeof SOURCES)[keyof typeof SOURCES], fileId: string) =>
    dealerQuiet.get(storedFileInfo, path`/gw/secured/fs/files/${source}/file/${fileId}`),
};
