import { NativeEventEmitter, type NativeModule } from 'react-native';
import { nativeModule } from '../shared/nativeModule';
import type { DocumentReader, DocumentReaderEvent } from './index';

type Operations = Omit<DocumentReader, 'onCompletion' | 'onDownloadProgress'>;

const reader = () => nativeModule<Operations & NativeModule>('DolvenikDocumentReader');

const eventSource = (name: string) => (handler: (event: DocumentReaderEvent) => void) => {
  const subscription = new NativeEventEmitter(reader()).addListener(name, handler);
  return () => subscription.remove();
};

export const documentReader: DocumentReader = {
  setConfig: async (config) => reader().setConfig(config),
  initializeReader: async () => reader().initializeReader(),
  getDocumentReaderIsReady: async () => reader().getDocumentReaderIsReady(),
  showScanner: async () => reader().showScanner(),
  stopScanner: async () => reader().stopScanner(),
  deinitializeReader: async () => reader().deinitializeReader(),
  runAutoUpdate: async (databaseId) => reader().runAutoUpdate(databaseId),
  cancelDBUpdate: async () => reader().cancelDBUpdate(),
  onCompletion: eventSource('completionEvent'),
  onDownloadProgress: eventSource('prepareDatabaseProgressChangeEvent'),
};
