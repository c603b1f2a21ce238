/*
 * Drives the address search hook against a played back end and checks the list, the failure flag
 * and the error after late, failed and repeated requests.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { playBackEnd } from '@/testing/backEnd';
import { useAddressSearch } from './useAddressSearch';

test('a late answer to an earlier text neither replaces the list nor marks the field', async () => {
  // Collects one answering function per request, in the order asked, which lets the test answer
  // the second before the first.
  const answers: ((suggestions: object[]) => void)[] = [];
  playBackEnd(
    () => new Promise((answer) => answers.push((suggestions) => answer({ body: { suggestions } }))),
  );
  const { result } = renderHook(() => useAddressSearch(''));
  act(() => result.current.type('Твеп'));
  act(() => result.current.type('Твер'));
  const [early, late] = answers;

  late?.([{ value: 'Тверская', data: {} }]);
  await waitFor(() => expect(result.current.suggestions).toHaveLength(1));
  // If it counted, this empty answer would clear the list and set the message about an unknown
  // address. The timer lets its promises settle before the check.
  await act(async () => {
    early?.([]);
    await new Promise((resolve) => setTimeout(resolve));
  });
  expect(result.current).toMatchObject({ suggestions: [{ value: 'Тверская' }], error: undefined });
});

test('a list that did not load is told, and what marked the field without a reason goes once it is there', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  playBackEnd(() => 'no answer');
  const { result } = renderHook(() => useAddressSearch(''));
  act(() => result.current.type('Тверская'));
  await waitFor(() => expect(result.current.hasFailed).toBe(true));
  // Nothing was picked, so `accept` marks the field with an empty object, the kind of error that
  // the next filled list clears.
  act(() => void result.current.accept());
  expect(result.current.error).toEqual({});

  playBackEnd(() => ({ body: { suggestions: [{ value: 'Тверская', data: {} }] } }));
  act(result.current.askAgain);
  await waitFor(() => expect(result.current.suggestions).toHaveLength(1));
  expect(result.current).toMatchObject({ hasFailed: false, error: undefined });
});
