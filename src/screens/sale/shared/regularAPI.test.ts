/*
 * Checks how downloads of the recognition database follow, replace and cancel one another. Fake
 * timers move the played reader forward, so a test decides at which moment a cancellation or a
 * second download comes in.
 */
import { phone } from '@/testing/phone';
import { regularAPI } from './regularAPI';

const { alerts } = phone('otherApps');

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
});
afterEach(() => jest.useRealTimers());

test('a cancelled download fails with the text of the reader, which is shown once', async () => {
  // The expectation is attached before time moves, so the rejection finds a handler waiting.
  const download = expect(regularAPI.downloadDatabase(jest.fn())).rejects.toThrow(/cancelled/);
  await jest.advanceTimersByTimeAsync(500);
  regularAPI.cancelDBUpdate();
  await jest.advanceTimersByTimeAsync(500);
  await download;
  expect(alerts).toMatchObject([{ title: 'Error:', text: expect.stringMatching(/cancelled/) }]);
});

test('one that is cancelled while it waits for the end of another never begins', async () => {
  const onProgress = jest.fn();
  const downloads = [jest.fn(), onProgress].map(regularAPI.downloadDatabase);
  const outcomes = Promise.allSettled(downloads);
  // Both downloads were asked for in the same tick. The first gives way because it is no longer
  // the newest, the second because it is marked here, so neither starts to listen for progress.
  regularAPI.cancelDBUpdate();
  await jest.advanceTimersByTimeAsync(3000);
  expect((await outcomes).map(({ status }) => status)).toEqual(['rejected', 'rejected']);
  expect(onProgress).not.toHaveBeenCalled();
});

test('only the latest caller hears of progress', async () => {
  const [earlier, later] = [jest.fn(), jest.fn()];
  const downloads = [regularAPI.downloadDatabase(earlier)];
  await jest.advanceTimersByTimeAsync(500);
  // The count is taken just before the second call, which silences the first listener at once. The
  // first download still runs to its end, and the second waits for it.
  const heard = earlier.mock.calls.length;
  downloads.push(regularAPI.downloadDatabase(later));
  await jest.advanceTimersByTimeAsync(5000);
  expect(await Promise.all(downloads)).toEqual(['success', 'success']);
  expect(earlier).toHaveBeenCalledTimes(heard);
  expect(later).toHaveBeenLastCalledWith({ msg: '100' });
});
