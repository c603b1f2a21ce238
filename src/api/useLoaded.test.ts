/*
 * Drives the loading hook with a loader whose promises stay open until a test settles them, so
 * answers can come late or out of order. Requests are numbered from 0 as they are asked, and the
 * simulated network's report makes the hook ask again. No provider of kept answers surrounds it,
 * so a repeated key calls the loader anew.
 */
import { act, renderHook } from '@testing-library/react-native';
import { phone } from '@/testing/phone';
import { useLoaded } from './useLoaded';

/** Loads what the latest key names; each request is answered when the test says so. */
function open(first: string) {
  const asked: { key: string; resolve(value: string): void; reject(reason: string): void }[] = [];
  const load = (key: string) =>
    new Promise<string>((resolve, reject) => asked.push({ key, resolve, reject }));
  const onFailure = jest.fn();
  const { result, rerender } = renderHook((key: string) => useLoaded(key, load, onFailure), {
    initialProps: first,
  });
  return {
    asked: () => asked.map(({ key }) => key),
    answer: (request: number, value: string) => act(async () => asked[request]?.resolve(value)),
    refuse: (request: number, reason: string) => act(async () => asked[request]?.reject(reason)),
    connectionReturns: () => act(async () => phone('network').report()),
    onFailure,
    result,
    rerender,
  };
}

test('the value always belongs to the present key', async () => {
  const { answer, result, rerender } = open('Вера');
  await answer(0, 'фото Веры');
  expect(result.current.value).toBe('фото Веры');

  rerender('Глеб');
  expect(result.current).toMatchObject({ value: undefined, last: 'фото Веры', isLoading: true });
  rerender('Илья');
  // Request 2 settles first and ends the wait, so the late answer to request 1 finds nothing
  // awaited and is dropped.
  await answer(2, 'фото Ильи');
  await answer(1, 'фото Глеба');
  expect(result.current).toMatchObject({ value: 'фото Ильи', isLoading: false });
});

test('a failure is told with its reason, and the connection’s return asks once more', async () => {
  const { asked, answer, refuse, connectionReturns, onFailure, result } = open('Вера');
  await refuse(0, 'нет связи');
  expect(result.current).toMatchObject({ hasFailed: true, failure: 'нет связи', isLoading: false });
  expect(onFailure).toHaveBeenCalledTimes(1);

  // The new request is another object than the failed one, so loading is true, while the failure
  // stays because the key is the same.
  await connectionReturns();
  expect(result.current).toMatchObject({ hasFailed: true, isLoading: true });
  await answer(1, 'фото Веры');
  expect(result.current).toMatchObject({ value: 'фото Веры', hasFailed: false, isLoading: false });
  await connectionReturns();
  expect(asked()).toEqual(['Вера', 'Вера']);
});

test('a connection that comes and goes keeps no answer back', async () => {
  const { answer, refuse, connectionReturns, onFailure, result } = open('Вера');
  // A return while loading begins another request, so 0, 1 and 2 ask for the same key. The refusal
  // of 1 is ignored because 2 is newer, yet the answer to 0 counts and settles the wait for 2 as
  // well.
  await connectionReturns();
  await connectionReturns();
  await refuse(1, 'нет связи');
  await answer(0, 'фото Веры');
  expect(result.current).toMatchObject({ value: 'фото Веры', isLoading: false });

  await refuse(2, 'нет связи');
  expect(result.current).toMatchObject({ value: 'фото Веры', hasFailed: false });
  expect(onFailure).not.toHaveBeenCalled();
});
