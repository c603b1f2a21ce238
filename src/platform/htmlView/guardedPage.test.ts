/*
 * Checks through one change of page which messages the hook lets set the height.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useGuardedPage } from './guardedPage';

/**
 * The hook does not give its key out, so it is read from the policy in the page.
 */
const keyOf = (page: string) => page.match(/script-src 'nonce-(\w+)'/)?.[1];

test('a page is heard by its own key alone, and grows no higher than it may', () => {
  const { result, rerender } = renderHook(
    ({ html }: { html: string }) => useGuardedPage({ html, ownFaces: 'file:' }),
    { initialProps: { html: '<p>Первая</p>' } },
  );
  const first = keyOf(result.current.page);
  const tell = (key: string | undefined, height: number) =>
    act(() => result.current.hear(JSON.stringify({ key, height })));

  tell(first, 120);
  expect(result.current.height).toBe(120);
  rerender({ html: '<p>Вторая</p>' });
  // The new page brought a new key, so 500 told under the old one is dropped.
  tell(first, 500);
  expect(result.current.height).toBe(120);
  tell(keyOf(result.current.page), 30_000_000);
  expect(result.current.height).toBe(10_000);
});
