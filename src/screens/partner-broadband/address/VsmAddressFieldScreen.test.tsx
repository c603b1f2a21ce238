/*
 * Checks that the search screen ignores answers which come late or out of order, using faked
 * timers and a back end whose replies the test releases by hand.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { playBackEnd } from '@/testing/backEnd';
import { openScreen } from '@/testing/openScreen';
import { emptyFields } from './addressFields';
import { VsmAddressFieldScreen } from './VsmAddressFieldScreen';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('only the answer to the newest search is shown, and none in an emptied field', async () => {
  // Each request stays open under its search text until `answer` releases it, which lets the test
  // choose the order of the replies.
  const waiting = new Map<string | null, () => void>();
  playBackEnd(({ path }) => {
    const search = new URLSearchParams(path.split('?')[1]).get('searchString');
    const body = { resultBody: [{ kladrId: '1', regionName: `найдено ${search}` }] };
    return new Promise((resolve) => waiting.set(search, () => resolve({ body })));
  });
  const params = { level: 'region', chosen: emptyFields, onSelected: jest.fn() };
  openScreen(VsmAddressFieldScreen, { params });

  // 300 ms outlasts the debounce, so the text typed last has been searched by then.
  const rest = () => act(() => jest.advanceTimersByTimeAsync(300));
  const type = async (...texts: string[]) => {
    for (const text of texts) fireEvent.changeText(screen.getByLabelText('Регион'), text);
    await rest();
  };
  const answer = (search: string) => {
    // Without this, a request that was never sent would pass for an answer that was rightly
    // ignored.
    expect(waiting.has(search)).toBe(true);
    waiting.get(search)?.();
    waiting.delete(search);
    return rest();
  };
  const shown = () => screen.queryAllByText(/найдено|Ничего/).map(({ props }) => props.children);

  await type('м');
  await type('м & о');
  // The older answer comes second and must not replace the newer one.
  await answer('м & о');
  await answer('м');
  expect(shown()).toEqual(['найдено м & о']);

  await type('к');
  await type('');
  await answer('к');
  expect(shown()).toEqual([]);

  // The first 'у' passes at once and its search is dropped by the emptying; the second must start
  // a search of its own.
  await type('у', '', 'у');
  await answer('у');
  expect(shown()).toEqual(['найдено у']);
});
