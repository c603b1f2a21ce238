/*
 * Checks that each brand face has its files for phone and page, and that the browser's hook stops
 * waiting for faces that don't load.
 */
import { existsSync } from 'node:fs';
import { act, renderHook } from '@testing-library/react-native';
import { fonts } from './fonts';

test.each(Object.values(fonts))('%s comes with the phone app and with the page', (name) => {
  expect(existsSync(`src/assets/fonts/${name}.ttf`)).toBe(true);
  expect(existsSync(`public/fonts/${name}.woff2`)).toBe(true);
});

// The fake clock and the browser objects must be there before the module is required, because it
// starts its loading and its timer while it is evaluated.
test('a type face that never arrives holds up the browser for a moment only', async () => {
  jest.useFakeTimers();
  const load = () => new Promise(() => undefined);
  Object.assign(globalThis, {
    FontFace: jest.fn(() => ({ load })),
    document: { fonts: new Set() },
  });
  const { useBrandFonts } = jest.requireActual<typeof import('./brandFonts')>('./brandFonts.web');
  const { result } = renderHook(() => useBrandFonts());
  expect(result.current).toBe(false);
  await act(() => jest.advanceTimersByTimeAsync(3000));
  expect(result.current).toBe(true);
  jest.useRealTimers();
});
