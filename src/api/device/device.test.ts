import { waitFor } from '@testing-library/react-native';
import { Platform } from 'react-native';
import * as navigation from '@/app/navigation/navigationService';
import { registeredAction, signInAction, signOutAction } from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import { files } from '@/platform/files';
import type { PermissionAnswer } from '@/platform/permissions';
import { playBackEnd } from '@/testing/backEnd';
import { makeCall, sendTemplateSMSmessage } from './callsAndMessages';
import { debounce } from './debounce';
import { getGeolocation, getLocation } from './location';
import { requestCameraPermission } from './permissions';
import { logUserDidScreenshot } from './screenshotReport';
import { downloadFile, getImageAttachmentFromBlob } from './storedFiles';
import { getFullUserName } from './text';

/** The stand-ins are all there once their modules are loaded. */
const phone = globalThis.dolvenikPhone as Required<NonNullable<typeof globalThis.dolvenikPhone>>;

beforeEach(() => {
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  phone.otherApps.alerts.length = 0;
  phone.otherApps.opened.length = 0;
  phone.otherApps.refused.length = 0;
});
afterEach(() => jest.restoreAllMocks());

/**
 * The replaced property is put back by restoreAllMocks above, so the choice of a system ends with
 * its test.
 */
const on = (system: 'ios' | 'android') => jest.replaceProperty(Platform, 'OS', system);
const alerts = () => phone.otherApps.alerts.map(({ title, text }) => text ?? title);

// The state is what a check finds before asking, the answer what a request yields. On iOS only
// "denied" leads to a request; Android asks without a check.
test.each<
  [system: 'ios' | 'android', state: PermissionAnswer, answer: PermissionAnswer, alerted: boolean]
>([
  ['ios', 'granted', 'granted', false],
  ['ios', 'denied', 'granted', false],
  ['ios', 'blocked', 'blocked', true],
  ['android', 'denied', 'never_ask_again', true],
])('on %s a camera that is %s ends as %s', async (system, state, answer, isAlerted) => {
  on(system);
  Object.assign(phone.permissions.camera, { state, answer });
  expect(await requestCameraPermission('Зачем', false)).toBe(answer);
  expect(alerts()).toEqual([]);
  // Set anew, because the first call may have changed the state by its request.
  Object.assign(phone.permissions.camera, { state, answer });
  expect(await requestCameraPermission('Зачем')).toBe(answer);
  expect(alerts()).toEqual(isAlerted ? ['Зачем'] : []);
});

test('a message keeps its text whole on both systems', async () => {
  on('ios');
  await sendTemplateSMSmessage('900', 'Код & ключ');
  on('android');
  await sendTemplateSMSmessage('900', 'a&b');
  expect(phone.otherApps.opened).toEqual([
    `sms:900&body=${encodeURIComponent('Код & ключ')}`,
    'sms:900?body=a%26b',
  ]);
});

test('a phone that cannot call says so', async () => {
  phone.otherApps.refused.push('tel');
  await makeCall('900');
  expect(alerts()).toEqual(['Номер телефона не может быть набран.']);
});

test('the position is told where it is allowed, and a screenshot is reported with it', async () => {
  const sent = playBackEnd(() => ({}));
  const routes = [{ name: 'SetPin' }];
  jest.spyOn(navigation, 'getRootState').mockImplementation(() => ({ routes }) as never);
  phone.location.position = { latitude: 55.7, longitude: 37.6 };

  phone.location.answer = 'never_ask_again';
  expect(await getGeolocation()).toBeNull();
  expect(alerts()).toHaveLength(1);
  // Asks only whether the permission is there, so a refusal gives an empty text and no second
  // alert.
  expect(await getLocation()).toBe('');

  phone.location.answer = 'granted';
  expect(await getGeolocation()).toEqual(phone.location.position);
  await logUserDidScreenshot();
  // The last route counts as the screen shown. On SetPin nothing is reported; with MainScreen on
  // top the one expected report goes out.
  routes.push({ name: 'MainScreen' });
  await logUserDidScreenshot();
  // The report is sent without being awaited, so it gets a moment to arrive.
  await new Promise((resolve) => setTimeout(resolve, 5));
  expect(sent.map(({ body }) => body)).toEqual([
    { eventType: 'SCREENSHOT', geolocation: '55.7, 37.6', addInformationField: 'MainScreen' },
  ]);
});

// Name and ending are joined by a dot before the folders are cut off: "a" with "pdf/../../b" gives
// "a.pdf/../../b", whose last part is "b". An empty name with "./.." leaves "..", and a name of
// nothing but dots becomes "file".
test.each([
  ['Отчет за май', 'pdf', 'Отчет за май.pdf'],
  ['../../databases/x', 'db', 'x.db'],
  ['a', 'pdf/../../b', 'b'],
  ['', './..', 'file'],
])('a file named "%s" with the ending "%s" lies in the documents as "%s"', async (...names) => {
  const [name, ext, fileName] = names;
  const sent = playBackEnd(() => ({}));
  await downloadFile('id 1', name, ext, 'application/pdf', false, 'cms');
  expect(sent[0]?.path).toBe('/kordealer/secured/fs/cms/file/id%201/download');
  expect(phone.files.opened.at(-1)?.uri).toBe(`documents:/${fileName}`);
});

test.each([
  ['xlsx', 0],
  ['html', 1],
])('a page that comes as %s is opened %i times', async (ext, times) => {
  phone.files.opened.length = 0;
  playBackEnd(() => ({ text: '<html>Ведутся работы</html>' }));
  // Settled either way: here only the number of openings counts, not whether the download fails.
  await Promise.allSettled([downloadFile('1', 'Отчет', ext, 'text/html', false, 'cms')]);
  expect(phone.files.opened).toHaveLength(times);
});

test.each([
  ['the code is entered', signInAction(), 1],
  ['its owner signs out', signOutAction(), 0],
])('a file that comes while the access code is due waits until %s', async (_, action, opened) => {
  phone.files.opened.length = 0;
  store.dispatch(registeredAction());
  playBackEnd(() => ({}));
  const arriving = jest.spyOn(files, 'download');
  const downloading = downloadFile('1', 'Отчет', 'csv', 'text/csv', true, 'report');
  await waitFor(() => expect(arriving).toHaveBeenCalled());
  await arriving.mock.results[0]?.value;
  // Lets the steps after the download run as far as the lock, so that the empty list below proves
  // the waiting and not mere slowness.
  await new Promise((resolve) => setTimeout(resolve));
  expect(phone.files.opened).toEqual([]);
  store.dispatch(action);
  await downloading;
  expect(phone.files.opened).toHaveLength(opened);
  // After a sign-out the file is removed as well as left unopened, for the next user must not find
  // it.
  expect(phone.files.kept().includes('documents:/Отчет.csv')).toBe(opened === 1);
  store.dispatch(signOutAction());
});

test('a picture comes as a data address or not at all', async () => {
  playBackEnd(() => ({ text: 'Hi' }));
  expect(await getImageAttachmentFromBlob('https://a/b', {}, 'image/jpeg')).toBe(
    'data:image/jpeg;base64,SGk=',
  );
  playBackEnd(() => ({ status: 404 }));
  await expect(getImageAttachmentFromBlob('https://a/b', {}, 'image/jpeg')).rejects.toBeUndefined();

  // On Android a request that is given up ends with what has come so far.
  jest.useFakeTimers();
  // Plays a body that ends only when the request is aborted, and then hands over two bytes as if
  // they were the whole picture.
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (_, options) => {
    const end = new Promise((resolve) => options?.signal?.addEventListener('abort', resolve));
    return Object.assign(new Response(), { arrayBuffer: () => end.then(() => new ArrayBuffer(2)) });
  });
  const cutOff = getImageAttachmentFromBlob('https://a/b', {}, 'image/jpeg');
  // The expectation is attached before the clock moves; otherwise the rejection would come with
  // nobody handling it.
  const outcome = expect(cutOff).rejects.toBeUndefined();
  await jest.advanceTimersByTimeAsync(60_000);
  await outcome;
  jest.useRealTimers();
});

test('of a burst only the last call runs', () => {
  jest.useFakeTimers();
  const run = jest.fn();
  const later = debounce(run, 250);
  // The calls come at 0, 249 and 498 ms, each cancelling the one before. The loop ends at 747, so
  // one more millisecond reaches 498 + 250.
  for (const text of ['а', 'аб', 'абв']) {
    later(text);
    jest.advanceTimersByTime(249);
  }
  expect(run).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  expect(run.mock.calls).toEqual([['абв']]);
  jest.useRealTimers();
});

test('missing parts of a name leave their places', () => {
  // The two missing parts become empty texts, but the spaces that join them remain.
  expect(getFullUserName({ surname: 'Ким' })).toBe('Ким  ');
  expect(getFullUserName(undefined)).toBeUndefined();
});
