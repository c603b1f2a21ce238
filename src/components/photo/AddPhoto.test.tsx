/*
 * Drives the photo row against the real store, with a played back end and a played photo picker,
 * and checks which requests go out, which avatar id stays and which message is set. The tests
 * reach the component through its handle, as a host's popups do, and by pressing the row. The
 * store is shared by the tests, so `beforeEach` brings it back to a signed-in seller with the
 * photo `old`.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Provider } from 'react-redux';
import { setValue } from '@/api/protectedStore';
import { hideErrorMessageAction } from '@/app/store/appSlice';
import { requestReAuthAction, signInAction } from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import { savePhotoAction } from '@/app/store/userSlice';
import { playBackEnd } from '@/testing/backEnd';
import { AddPhoto } from './AddPhoto';
import type { ImagePickerHandle } from './useImagePicker';

/** The stand-ins are all there once their modules are loaded. */
const phone = globalThis.dolvenikPhone as Required<NonNullable<typeof globalThis.dolvenikPhone>>;

const picker = createRef<ImagePickerHandle>();
/**
 * The size is 5 × 1024 × 1024 bytes, the largest that the tests expect to be sent.
 */
const photo = { path: 'file:///cache/me.jpg', mime: 'image/jpeg', size: 5_242_880 };
const STORE = '/kordealer/secured/fs/DOLVENIK_PHOTO_PROFILE';
const PUBLIC_STORE = '/kordealer/public/fs/DOLVENIK_PHOTO_PROFILE';

/**
 * Without a number the requests are expected under `STORE`, with one under `PUBLIC_STORE`.
 */
function open(phoneNumber?: string) {
  render(
    <Provider store={store}>
      <AddPhoto phoneNumber={phoneNumber} ref={picker} />
    </Provider>,
  );
}

/**
 * The answer must be in place before `onGalery` runs. The async `act` then waits for the handle's
 * promise, so the checks that follow see the settled state.
 */
const pick = (answer: typeof phone.photoPicker.answer) => {
  phone.photoPicker.answer = answer;
  return act(async () => picker.current?.onGalery());
};
const state = () => ({
  avatarId: store.getState().user.avatarId,
  message: store.getState().app.errorMessage,
});
/** What went to the file store, without the look at the picked file. */
const calls = (sent: ReturnType<typeof playBackEnd>) =>
  sent
    .filter(({ path }) => path !== '/cache/me.jpg')
    .map(({ method, path }) => `${method} ${path}`);

// The list of alerts is emptied in place, because it belongs to the phone that all tests share.
beforeEach(() => {
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  phone.otherApps.alerts.length = 0;
  store.dispatch(hideErrorMessageAction());
  store.dispatch(savePhotoAction('old'));
  store.dispatch(signInAction());
});
afterEach(() => jest.restoreAllMocks());

// The limit itself passes, and one byte more is refused with a message and without a POST. An
// empty file is dropped without a message.
test.each([
  { size: 5_242_880, isSent: true },
  {
    size: 5_242_881,
    message: 'Фото слишком большое или неверного типа: до 200 пикселей, до 5 Мб, JPG или PNG',
  },
  { size: 0 },
])('a photo of $size bytes', async ({ size, isSent = false, message }) => {
  const sent = playBackEnd(() => ({ body: { fileUuid: 'new' } }));
  open();
  await pick({ ...photo, size });
  expect(calls(sent)).toEqual(isSent ? [`POST ${STORE}/file/`] : []);
  expect(state()).toEqual({ avatarId: isSent ? 'new' : 'old', message });
});

test.each([
  {
    name: 'refused',
    answer: { body: { resultType: 'ERROR', resultInfo: 'Это не фото' } },
    message: 'Это не фото',
  },
  {
    name: 'lost on the way',
    answer: 'no answer' as const,
    message: 'Произошла ошибка при отправке запроса',
  },
])('a $name photo leaves the old one', async ({ answer, message }) => {
  // The picked file is itself read by a request, to `/cache/me.jpg`. It gets an ordinary answer,
  // so that only the upload fails.
  const sent = playBackEnd(({ path }) => (path === '/cache/me.jpg' ? {} : answer));
  open('9991234567');
  await pick(photo);
  expect(calls(sent)).toEqual([`POST ${PUBLIC_STORE}/file/9991234567`]);
  expect(state()).toEqual({ avatarId: 'old', message });
});

test('a photo that arrives after a sign-out is not the next seller’s', async () => {
  await setValue('token', 'first');
  // Does nothing until the POST is made; from then on it lets the held answer through.
  let arrive = () => {};
  playBackEnd(({ method }) =>
    method === 'POST'
      ? new Promise((answer) => {
          arrive = () => answer({ body: { fileUuid: 'new' } });
        })
      : {},
  );
  open();
  phone.photoPicker.answer = photo;
  const picking = picker.current?.onGalery();
  // Gives the upload time to get as far as its POST. Before that `arrive` would still be the empty
  // function, and the wait for `picking` below would never end.
  await act(() => new Promise<void>((sent) => setTimeout(sent, 10)));
  // Another token, set while the answer is under way, stands for the next seller; the late `new`
  // must then leave `old` in the store.
  await setValue('token', 'second');
  await act(async () => {
    arrive();
    await picking;
  });
  expect(state().avatarId).toBe('old');
});

test('the row opens its popup, and the choice there closes it', async () => {
  const popup = () => store.getState().app.popup?.name;
  open();
  fireEvent.press(screen.getByText('Изменить фото'));
  expect(popup()).toBe('CHANGE_PHOTO');
  await pick('E_PICKER_CANCELLED');
  expect(popup()).toBeUndefined();
  // Without an id the row changes its text and opens `CAMERA` in place of `CHANGE_PHOTO`.
  act(() => store.dispatch(savePhotoAction(undefined)));
  fireEvent.press(screen.getByText('Твое фото'));
  expect(popup()).toBe('CAMERA');
});

test('what kept the user from a photo is told, a change of mind is not', async () => {
  playBackEnd(() => ({ body: { fileUuid: 'new' } }));
  open();
  await pick('E_PICKER_CANCELLED');
  await pick('E_NO_LIBRARY_PERMISSION');
  await pick('E_NO_CAMERA_PERMISSION');
  expect(state().message).toBeUndefined();
  expect(phone.otherApps.alerts.map(({ text }) => text)).toEqual([
    'Для смены фото, пожалуйста, предоставь права на доступ к галерее',
    'Для смены фото, пожалуйста, предоставь права на доступ к камере',
  ]);
  await pick('broken');
  expect(state().message).toBe('Фото с камеры не загружено');

  act(() => store.dispatch(hideErrorMessageAction()));
  // Once a photo has been picked and uploaded, the same failure that gave a message above is
  // expected to stay silent.
  await pick(photo);
  await pick('broken');
  expect(state().message).toBeUndefined();
});

// A case without `avatarId` expects the id to be gone. That holds for an `ERROR` body and, with a
// phone number, for the statuses 500 and 504 too; the 400 and the missing answer keep `old`.
test.each([
  { answer: { body: {} } },
  {
    answer: { body: { resultType: 'ERROR', resultInfo: 'Уже удалено' } },
    message: 'Уже удалено',
  },
  {
    answer: { status: 400, body: { status: 500 } },
    avatarId: 'old',
    message: 'Что-то пошло не так',
  },
  { phoneNumber: '9991234567', answer: { status: 500 } },
  {
    phoneNumber: '9991234567',
    answer: { status: 504 },
    message: 'Превышено время ожидания ответа. Попробуй еще раз',
  },
  { phoneNumber: '9991234567', answer: 'no answer' as const, avatarId: 'old' },
])('a deletion answered with %j', async ({ phoneNumber, answer, avatarId, message }) => {
  if (phoneNumber) store.dispatch(requestReAuthAction());
  const sent = playBackEnd(() => answer);
  open(phoneNumber);
  await act(async () => picker.current?.deletePhoto());
  // The id comes last in the path; with a phone number, the number stands between the store and
  // the id.
  expect(calls(sent)).toEqual([
    `DELETE ${phoneNumber ? `${PUBLIC_STORE}/${phoneNumber}` : STORE}/old`,
  ]);
  expect(state()).toEqual({ avatarId, message });
});
