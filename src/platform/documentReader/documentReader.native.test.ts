/*
 * Drives documentReader against a mocked native module: calls end in mockExec, whose fourth
 * argument is the callback for the answer, and events come in through DeviceEventEmitter. Each
 * test starts with an emptied mock and a licence, so it states only what differs.
 */
import Constants from 'expo-constants';
import { DeviceEventEmitter, Platform } from 'react-native';
import { documentReader } from './index.native';

/**
 * Jest lifts jest.mock above the imports and lets its factory use this variable only because the
 * name begins with "mock".
 */
const mockExec = jest.fn();
jest.mock('../shared/nativeModule', () => ({
  nativeModule: () => ({ exec: mockExec, addListener() {}, removeListeners() {} }),
}));
// The object extra has to exist here, or setLicence would write into a throwaway one.
jest.mock('expo-constants', () => ({ expoConfig: { extra: {} } }));

const setLicence = (documentReaderLicence?: string) =>
  Object.assign(Constants.expoConfig?.extra ?? {}, { documentReaderLicence });

/** As the package does: one callback for every outcome, and none for a method without a result. */
const answerWith = (answers: Record<string, unknown>) =>
  mockExec.mockImplementation(
    (_, method, __, answer) => method in answers && answer(answers[method]),
  );

beforeEach(() => {
  // The reset drops the answers too; without answerWith, exec never calls back.
  mockExec.mockReset();
  setLicence('bGljZW5jZQ==');
});

test('a build without a licence says so in Russian and calls nothing', async () => {
  setLicence(undefined);
  await expect(documentReader.runAutoUpdate('Full')).rejects.toThrow(/Введи данные вручную/);
  expect(mockExec).not.toHaveBeenCalled();
});

test('a failure that comes through the callback of the success is one', async () => {
  const initialize = JSON.stringify({ success: false, error: { code: 1, message: 'Expired' } });
  answerWith({ getDocumentReaderIsReady: false, initialize });
  await expect(documentReader.initializeReader()).rejects.toThrow('Expired');
  expect(mockExec.mock.lastCall[2]).toEqual([{ license: 'bGljZW5jZQ==' }]);
});

// No answers are set up, so waiting for one would hang until the test's time limit.
test('methods that never answer are not waited for', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  await documentReader.stopScanner();
  await documentReader.deinitializeReader();
  expect(mockExec.mock.calls.map(([, method]) => method)).toEqual(['stopScanner', 'deinitialize']);
});

test('only a complete recognition is heard, and progress as its per cent', () => {
  const [found, progress] = [jest.fn(), jest.fn()];
  documentReader.onCompletion(found);
  documentReader.onDownloadProgress(progress);
  for (const action of [1, 2, 3, 0, 4]) {
    // Each event repeats its action in the results, so the expected { action: 0 } shows which of
    // the five came through.
    DeviceEventEmitter.emit('completion', { msg: JSON.stringify({ action, results: { action } }) });
  }
  DeviceEventEmitter.emit('completion', {});
  DeviceEventEmitter.emit('database_progress', { msg: '{"totalBytes":50,"progress":42}' });
  expect(found.mock.calls).toEqual([[{ action: 0 }]]);
  // The field progress is passed on as text; totalBytes does not enter, or 42 of 50 would give 84.
  expect(progress.mock.calls).toEqual([[{ msg: '42' }]]);
});
