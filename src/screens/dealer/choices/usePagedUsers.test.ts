/*
 * Drives the paging hook under fake timers, with answers given by hand, to check which requests
 * are sent and whose answers count.
 */
import { act, renderHook } from '@testing-library/react-native';
import { phone } from '@/testing/phone';
import { type UsersPage, usePagedUsers } from './usePagedUsers';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** Requests that are answered when the test says so. */
function server<Answer>() {
  // Keyed by text and page. Keys stay after an answer, so asked lists the requests in the order
  // they were first made.
  const waiting = new Map<string, (answer: Answer) => void>();
  return {
    asked: () => [...waiting.keys()],
    ask: (name: string) => new Promise<Answer>((resolve) => waiting.set(name, resolve)),
    answer: (name: string, answer: Answer) => act(async () => waiting.get(name)?.(answer)),
  };
}

/**
 * Even a pass of 0 is needed after a change, as the hook sends each request from a timeout.
 */
const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));

test('only the latest search counts, and further pages go on with it to its end', async () => {
  const { asked, ask, answer } = server<UsersPage>();
  const users = (...ids: number[]) => ({
    content: ids.map((userId) => ({ userId })),
    totalPages: 2,
  });
  const { result } = renderHook(() => usePagedUsers((page, text) => ask(`${text} ${page}`), 500));
  await pass(0);
  await answer(' 0', users(1));
  act(() => result.current.loadMore());
  await pass(0);

  act(() => result.current.search('Бык'));
  // One millisecond short of the pause, so the next search cancels this one before it is sent.
  await pass(499);
  act(() => result.current.search('Быко'));
  await pass(500);
  await answer('Быко 0', users(5, 6));
  // This answer belongs to the replaced empty search, so user 2 must not appear.
  await answer(' 1', users(2));
  act(() => result.current.loadMore());
  await pass(0);
  await answer('Быко 1', users(6, 7));
  // Page 1 was the last of two, so this asks for nothing.
  act(() => result.current.loadMore());
  await pass(0);

  expect(asked()).toEqual([' 0', ' 1', 'Быко 0', 'Быко 1']);
  expect(result.current.users).toEqual(users(5, 6, 7).content);
});

test('what a lost connection kept back comes with its return', async () => {
  const ask = jest.fn(async (): Promise<UsersPage> => ({ content: [{ userId: 1 }] }));
  ask.mockRejectedValueOnce(new Error('no connection'));
  const { result } = renderHook(() => usePagedUsers(ask, 500));
  await pass(0);
  expect(result.current).toMatchObject({ hasFailed: true, users: undefined });

  act(() => phone('network').report());
  await pass(0);
  expect(result.current).toMatchObject({ hasFailed: false, users: [{ userId: 1 }] });
  // Nothing is pending or failed by now, so a second return must not ask again.
  act(() => phone('network').report());
  await pass(0);
  expect(ask).toHaveBeenCalledTimes(2);
});
