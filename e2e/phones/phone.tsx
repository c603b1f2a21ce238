import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { runInThisContext } from 'node:vm';
import { act, configure, fireEventAsync, render, screen } from '@testing-library/react-native';
import { controlOf } from '../../local-backend/control';

let mockAddress = '';
let server: ChildProcess;

jest.mock('@/platform/localBackEnd', () => ({ localBackEndAddress: () => mockAddress }));

// The first walk compiles the whole app, on a machine that may have much else to do.
jest.setTimeout(600_000);
configure({ asyncUtilTimeout: 120_000 });

const send: typeof fetch = runInThisContext('fetch');
const { normalizeBodyInitAsync, overrideHeaders } = jest.requireActual<
  typeof import('expo/build/winter/fetch/RequestUtils')
>('expo/src/winter/fetch/RequestUtils');

const underWay = new Set<Promise<Response>>();

/** Sends what a phone would: the body is made by the phones' own script, which differs from Node's. */
const fetchAsPhone: typeof fetch = async (address, { headers, ...options } = {}) => {
  const {
    body,
    defaultHeaders = [],
    overriddenHeaders = [],
  } = await normalizeBodyInitAsync(options.body);
  const given = [...new Headers(headers)];
  const sent = overrideHeaders(overrideHeaders(defaultHeaders, given), overriddenHeaders);
  const call = send(address, { ...options, headers: sent, body: body && new Uint8Array(body) });
  underWay.add(call);
  return call.finally(() => underWay.delete(call));
};

beforeAll(async () => {
  const { installFormDataPatch } = jest.requireActual('expo/src/winter/FormData');
  const phonesOwn = {
    fetch: fetchAsPhone,
    FormData: installFormDataPatch(
      jest.requireActual('react-native/Libraries/Network/FormData').default,
    ),
    // The preset's own one doesn't fit Node's `fetch`.
    AbortController: runInThisContext('AbortController'),
  };
  for (const [name, value] of Object.entries(phonesOwn)) {
    Object.defineProperty(globalThis, name, { value, writable: true });
  }
  const started = spawn(process.execPath, ['--import', 'tsx', 'local-backend/main.ts'], {
    env: { ...process.env, PORT: '0' },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  server = started;
  const [printed] = await once(started.stdout, 'data');
  started.stdout.resume();
  mockAddress = /http:\S+/.exec(String(printed))?.[0] ?? '';
});

// The log of a call that fails after its walk would make jest start the worker anew at its end.
afterAll(async () => {
  while (underWay.size > 0) await pass(100);
  if (server.kill()) await once(server, 'exit');
});

/** Steers the back end that this walk has for itself. */
export const backEnd = () => controlOf(mockAddress);

export const see = (words: string | RegExp) => screen.findByText(words);

// Until the code is entered the rehearsed home may suspend at any moment, and a synchronous
// `fireEvent` drops whatever React had still to do behind it.
export const press = async (name: string | RegExp) =>
  fireEventAsync.press(await screen.findByRole('button', { name, disabled: false }));

export const type = async (label: string, typed: string) =>
  fireEventAsync.changeText(await screen.findByLabelText(label), typed);

/** Every shorter timer that the app had set has run after this. */
export const pass = (milliseconds: number) =>
  act(() => new Promise<void>((resolve) => setTimeout(resolve, milliseconds)));

export async function enterCode(heading: string) {
  await see(heading);
  await pass(300);
  for (const digit of '1470') await press(digit);
}

/** Starts the app on a new phone and signs a registered seller in. */
export async function signIn(phoneNumber = '9580000001', answerToDatabase?: string) {
  // Not before: the settings take the back end's address when they are loaded.
  const { App } = await import('@/app/root/App');
  render(<App />);
  // Only a build with the document reader asks first.
  if (answerToDatabase) await press(answerToDatabase);
  await type('Номер телефона', phoneNumber);
  await press('Далее');
  await see('Введи пароль');
  await type('Пароль', 'Dolvenik-1');
  await press('Далее');
  await enterCode('Придумай код доступа');
  await enterCode('Повтори код доступа');
  await see('Поддержка');
}

/** Draws the app anew, as a new activity does, and passes the access code. */
export async function startAgain() {
  const { App } = await import('@/app/root/App');
  screen.unmount();
  render(<App />);
  await enterCode('Введи код доступа');
}

/** Starts the app on the dealer's side and signs in. */
export async function signInAsDealer(email: string) {
  const { App } = await import('@/app/root/App');
  const { persistor, store } = await import('@/app/store/store');
  const { changeUserRoleAction } = await import('@/app/store/persistSlice');
  await persistor.restoring;
  store.dispatch(changeUserRoleAction('Dealer'));
  render(<App />);

  await type('Адрес email', email);
  await type('Пароль', 'Dolvenik-1');
  await press('Войти');
  await enterCode('Придумайте код доступа');
  await enterCode('Повторите код доступа');
}
