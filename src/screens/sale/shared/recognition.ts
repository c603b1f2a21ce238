import type { RootState } from '@/app/store/store';
import { documentReader } from '@/platform/documentReader';

/** The reader lacks its database, which can be downloaded. A build without the reader has no use for it. */
export const isDatabaseOffered = ({ persist }: RootState) =>
  documentReader.isInBuild() && !persist.isRegulaDownloaded;

export const canRecognise = ({ persist }: RootState) =>
  documentReader.isInBuild() && persist.isRegulaDownloaded;
