import type { ProtectedStorage } from './index';

let mockBrowserKey: CryptoKey;
jest.mock('./browserKey', () => ({ browserKey: async () => mockBrowserKey }));

const createKey = () =>
  crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']);

/** As in a browser: the entries are members, the operations are not listed among them. */
const createLocalStorage = (): Record<string, string> =>
  Object.create({
    getItem(this: Record<string, string>, name: string) {
      return this[name] ?? null;
    },
    setItem(this: Record<string, string>, name: string, text: string) {
      this[name] = text;
    },
    removeItem(this: Record<string, string>, name: string) {
      delete this[name];
    },
  });

let kept: Record<string, string>;

/** Another page of the same browser: nothing but its storage is left of the last one. */
function openPage(): ProtectedStorage {
  globalThis.dolvenikPhone = undefined;
  let page: { protectedStorage: ProtectedStorage } | undefined;
  jest.isolateModules(() => {
    page = require('./index');
  });
  if (!page) throw new Error('The page did not load');
  return page.protectedStorage;
}

beforeEach(async () => {
  mockBrowserKey = await createKey();
  kept = createLocalStorage();
  Object.assign(globalThis, { localStorage: kept });
});
afterAll(() => Reflect.deleteProperty(globalThis, 'localStorage'));

test('secrets outlive the page and cannot be read in its storage', async () => {
  const text = `Пароль ${'4711 '.repeat(100_000)}`;
  await openPage().write('pin', text);
  // Neither in clear nor merely encoded. Four digits alone come up in so long a cipher text by chance.
  for (const clear of ['Пароль', '4711 4711', btoa('4711 '.repeat(3))]) {
    expect(JSON.stringify(kept)).not.toContain(clear);
  }
  await expect(openPage().read('pin')).resolves.toBe(text);
});

test('what is removed while it is still being written stays removed', async () => {
  const page = openPage();
  await Promise.all([page.write('sale', 'client'), page.remove('sale')]);
  await expect(openPage().read('sale')).resolves.toBeNull();
});

test('an entry that was put in the place of another, or whose key is lost, reads as none', async () => {
  const warning = jest.spyOn(console, 'warn').mockImplementation();
  await openPage().write('token', 'anna');
  const [name = '', sealed = ''] = Object.entries(kept)[0] ?? [];
  kept[name.replace('token', 'pin')] = sealed;
  await expect(openPage().read('pin')).resolves.toBeNull();
  mockBrowserKey = await createKey();
  await expect(openPage().read('token')).resolves.toBeNull();
  expect(JSON.stringify(warning.mock.calls)).not.toContain(sealed);
});
