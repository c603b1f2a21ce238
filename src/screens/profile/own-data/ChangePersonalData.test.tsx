/*
 * Plays the own-data screen against a scripted back end and the app's own store, from what a save
 * sends to the deletion of the account. A test sets its answers with `play`, mounts the screen
 * with `open`, acts through labels and titles, and reads the outcome from the recorded requests,
 * the store or the routes. The store and the stored token outlive a test, so `beforeEach` puts
 * them back to a known state. The answers and the token have to be in place before the screen
 * opens, because it asks for its bonus data once it is there.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { setValue } from '@/api/protectedStore';
import { reset } from '@/app/navigation/navigationService';
import { hideErrorMessageAction, hidePopupAction } from '@/app/store/appSlice';
import {
  clearQivCredentialsAction,
  noQivCredentials,
  signInAction,
  signInQivAction,
} from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import {
  clearUserDataAction,
  loadUserDataAction,
  savePhotoAction,
  saveSalesChannelAction,
  setOutletCode,
  type UserProfile,
} from '@/app/store/userSlice';
import { playBackEnd } from '@/testing/backEnd';
import { openScreen, whereabouts } from '@/testing/openScreen';
import { phone } from '@/testing/phone';
import { tokenOf } from '@/testing/token';
import { ChangePersonalData } from './ChangePersonalData';

/**
 * The phone number is text here, as the profile holds it, although a save sends it as a number.
 */
const profile = {
  userId: 160000012,
  surname: 'Павлова',
  firstName: 'Вера',
  patronymicName: 'Романовна',
  phoneNumber: '9160000012',
  outletCode: '1042',
  outletAddress: 'Тверская, 12',
  email: 'vera@salon.example',
  userPhotoUuid: 'photo-1',
  phoneNumberBonus: '9580000012',
};

/**
 * Takes the method first, so that the result serves both as a filter over the recorded requests
 * and as a check inside an answer. The path has to match exactly, which keeps photo uploads and
 * number lookups out.
 */
const isOfProfile = (method: string) => (request: { method: string; path: string }) =>
  request.method === method && request.path === '/auth/secured/user';

/**
 * Taken from the signature of `playBackEnd`, so that the answers here follow it when it changes.
 */
type Answering = Parameters<typeof playBackEnd>[0];
type Request = Parameters<Answering>[0];

/** Answers as for a seller with another operator's number, unless the test has an answer. */
const play = (own: (request: Request) => ReturnType<Answering> | undefined = () => undefined) =>
  playBackEnd((request) => {
    // A profile is answered bare, without the `resultType` and `resultBody` around it that the
    // other answers have.
    const isProfile = isOfProfile('GET')(request);
    // With `numberKumra: false` the screen offers the bonus field; the `true` for other requests
    // also says that the sales channel pays a bonus.
    const resultBody = request.path.includes('/whois/') ? { numberKumra: false } : true;
    // A test returns undefined for whatever it leaves to the defaults, so it has to spell out just
    // the requests it is about.
    return own(request) ?? { body: isProfile ? profile : { resultType: 'OK', resultBody } };
  });

/** Lets the answers arrive that are on their way. */
const settle = () => act(() => new Promise<void>((arrived) => setTimeout(arrived, 10)));

/**
 * Without `loaded` the screen starts with the cleared profile, as when the profile is still on its
 * way.
 */
async function open(loaded?: UserProfile) {
  if (loaded) store.dispatch(loadUserDataAction(loaded));
  // The personal area lies beneath in the stack, so that a successful save has somewhere to go
  // back to and the routes can show it.
  openScreen(ChangePersonalData, {
    name: 'ChangePersonalDataScreen',
    above: ['PersonalAreaScreen'],
  });
  // Whether the bonus field is shown depends on two answers; without this pause a test could look
  // for the field too early.
  await settle();
}

const email = () => screen.getByLabelText('Email');
const FIELD = /^Номер Kumra для бонусов/;
const press = (name: string) => fireEvent.press(screen.getByText(name));
const message = () => store.getState().app.errorMessage;

// The photo to be saved is read from `avatarId`, not from the profile, hence its own reset. The
// token lacks the employee permission, which would hide the bonus part.
beforeEach(async () => {
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  store.dispatch(clearUserDataAction());
  store.dispatch(savePhotoAction(undefined));
  store.dispatch(setOutletCode('1042'));
  store.dispatch(saveSalesChannelAction(7));
  store.dispatch(hideErrorMessageAction());
  store.dispatch(hidePopupAction());
  await setValue('token', tokenOf({ permissions: ['DV:PromocodeRead'] }));
});
afterEach(() => jest.restoreAllMocks());

test('what was not changed goes back as the profile has it, also when that came late', async () => {
  const sent = play();
  await open();
  // Nothing may go out here: without a `userId` the button is disabled. The single PUT expected at
  // the end proves it.
  press('Сохранить');
  act(() => {
    store.dispatch(loadUserDataAction(profile));
  });
  fireEvent.changeText(email(), ' new@salon.example ');
  // Comes after the profile on purpose: the profile's arrival puts `photo-1` into the store and
  // would overwrite a photo set before it.
  act(() => {
    store.dispatch(savePhotoAction('photo-2'));
  });
  press('Сохранить');
  await waitFor(() => expect(whereabouts().routes).toEqual(['PersonalAreaScreen']));
  expect(sent.filter(isOfProfile('PUT')).map(({ body }) => body)).toEqual([
    {
      ...profile,
      phoneNumber: 9160000012,
      email: 'new@salon.example',
      userPhotoUuid: 'photo-2',
    },
  ]);
});

test('what is empty is sent as none', async () => {
  const sent = play();
  // With no photo in the profile nothing is copied to `avatarId`, which stays undefined from the
  // reset and is sent as null.
  await open({ ...profile, userPhotoUuid: undefined });
  // The blanks are trimmed to an empty text, which still counts as a change and so isn't replaced
  // by the profile's address; the save then turns it into null.
  fireEvent.changeText(email(), '  ');
  fireEvent.press(screen.getByLabelText(FIELD));
  // This changes the form alone; the back end hears of it with the save below.
  press('Удалить номер');
  press('Сохранить');
  await waitFor(() => expect(whereabouts().routes).toEqual(['PersonalAreaScreen']));
  expect(sent.find(isOfProfile('PUT'))?.body).toMatchObject({
    email: null,
    phoneNumberBonus: null,
    userPhotoUuid: null,
  });
});

test('what was saved is known, also when the profile cannot be loaded anew', async () => {
  const sent = play((request) => (isOfProfile('GET')(request) ? { status: 500 } : undefined));
  await open(profile);
  fireEvent.changeText(email(), 'new@salon.example');
  press('Сохранить');
  await waitFor(() => expect(whereabouts().routes).toEqual(['PersonalAreaScreen']));
  // Shows that the reload was tried and failed, so the new address in the store can come from
  // nothing but the data that was sent.
  expect(sent.some(isOfProfile('GET'))).toBe(true);
  expect(store.getState().user.userProfile).toEqual({ ...profile, email: 'new@salon.example' });
});

test('a malformed address is not sent', async () => {
  const sent = play();
  await open(profile);
  fireEvent.changeText(email(), 'vera@salon');
  press('Сохранить');
  expect(screen.getByText('Недействительный формат email')).toBeOnTheScreen();
  // Still malformed, yet the message goes: typing clears it, and the address is judged again at
  // the next save.
  fireEvent.changeText(email(), 'vera@salon.');
  expect(screen.queryByText('Недействительный формат email')).toBeNull();
  expect(sent.filter(isOfProfile('PUT'))).toEqual([]);
});

// Two ways to fail: an answer that carries an error in its body, which the save reads itself, and
// an HTTP error, which the request layer reports.
test.each([
  { answer: { body: { resultType: 'ERROR', resultInfo: 'Адрес занят' } }, told: 'Адрес занят' },
  { answer: { status: 422, body: { message: 'Не вышло' } }, told: 'Не вышло' },
])('a save that fails keeps what was typed: $told', async ({ answer, told }) => {
  const sent = play((request) => (isOfProfile('PUT')(request) ? answer : undefined));
  await open(profile);
  fireEvent.changeText(email(), 'taken@salon.example');
  press('Сохранить');
  await waitFor(() => expect(message()).toBe(told));
  // The loader ends after the message has been shown, so the checks below wait for the save to be
  // over.
  await waitFor(() => expect(store.getState().app.isLoading).toBe(false));
  expect(sent.filter(isOfProfile('GET'))).toEqual([]);
  expect(whereabouts().routes).toEqual(['PersonalAreaScreen', 'ChangePersonalDataScreen']);
  expect(email().props.value).toBe('taken@salon.example');
});

test('the back key closes a sheet before the screen', async () => {
  play();
  await open(profile);
  // `isTaken` is true where an open sheet should use up the key, and false once no sheet is left
  // to close.
  const pressBack = (isTaken: boolean) =>
    act(() => expect(phone('lifecycle').pressBack()).toBe(isTaken));
  fireEvent.press(screen.getByLabelText(FIELD));
  fireEvent.changeText(screen.getByLabelText('Номер'), '958');
  pressBack(true);
  fireEvent.press(screen.getByLabelText(FIELD));
  expect(screen.getByLabelText('Номер').props.value).toMatch(/958/);
  pressBack(true);
  pressBack(false);
});

test('the save waits for the photo that is on its way', async () => {
  // Replaced when the upload is requested. Until the test calls it the promise stays open, which
  // holds the upload in flight.
  let arrive = () => {};
  play(({ path }) =>
    path.includes('DOLVENIK_PHOTO_PROFILE/file/')
      ? new Promise((answer) => {
          arrive = () => answer({ body: { fileUuid: 'photo-2' } });
        })
      : undefined,
  );
  phone('photoPicker').answer = { path: 'file:///me.jpg', mime: 'image/jpeg', size: 1000 };
  await open(profile);
  press('Изменить фото');
  press('Выбрать из галереи');
  const save = () => screen.getByRole('button', { name: 'Сохранить' });
  await waitFor(() => expect(save()).toBeDisabled());
  await act(async () => arrive());
  await waitFor(() => expect(save()).toBeEnabled());
  // The save reads the photo from here, so the button may come back only once the new id is
  // stored.
  expect(store.getState().user.avatarId).toBe('photo-2');
});

// A row without `shown` expects neither field nor note. An answer of `{}` counts as another
// number, since only an explicit `true` makes it one of Kumra. The last two rows have a Kumra
// number, so the channel or the permission alone must hide the note.
test.each([
  { about: 'another number', body: { numberKumra: false }, shown: 'field' },
  { about: 'an answer that does not say', body: {}, shown: 'field' },
  { about: 'an own number of Kumra', body: { numberKumra: true }, shown: 'note' },
  { about: 'no answer', body: null },
  { about: 'a channel without bonuses', body: { numberKumra: true }, isPaid: false },
  { about: 'an employee', body: { numberKumra: true }, permissions: ['DV:KumraEmployee'] },
])(
  'what is said of the dealer bonus: $about',
  async ({ body, shown, isPaid = true, ...claims }) => {
    // `claims` is what remains of the row; a row without permissions keeps the token from
    // `beforeEach`.
    if (claims.permissions) await setValue('token', tokenOf(claims));
    play(({ path }) => ({
      body: { resultBody: path.includes('/whois/') ? body : isPaid },
    }));
    await open(profile);
    // Gives the name or null, so that one comparison covers both, such as `['field', null]`.
    const field = screen.queryByLabelText(FIELD) && 'field';
    const note = screen.queryByText(/^На этот номер начисляются/) && 'note';
    expect([field, note]).toEqual([
      shown === 'field' ? shown : null,
      shown === 'note' ? shown : null,
    ]);
  },
);

describe('the deletion of the account', () => {
  const isDeletion = isOfProfile('DELETE');
  // Signed in with these, the tests can tell whether a deletion cleared the credentials or left
  // them alone.
  const account = { ...noQivCredentials, login: 'pavlova', access_token: 'A' };

  /** Asks for the deletion, which is answered when the test says so. */
  async function begin() {
    // Does nothing until the request arrives and puts its own resolver here; the function returned
    // below looks it up when called.
    let finish = (_: { status?: number }) => {};
    const sent = play((request) =>
      isDeletion(request)
        ? new Promise((answer) => {
            finish = answer;
          })
        : undefined,
    );
    store.dispatch(signInAction());
    store.dispatch(signInQivAction(account));
    await open(profile);
    press('Удалить учетную запись');
    // The button on the page merely opens the question; the request needs the second tap.
    expect(sent.filter(isDeletion)).toEqual([]);
    press('Удалить окончательно');
    // The session is remembered before the request goes out, so without this wait there would be
    // nothing to answer yet.
    await settle();
    return { sent, finish: (answer: { status?: number }) => act(async () => finish(answer)) };
  }

  // A failed deletion leaves the account in the store, where later tests would find it.
  afterEach(() => store.dispatch(clearQivCredentialsAction()));

  test('signs the seller out, also when the screen has gone', async () => {
    const { finish } = await begin();
    // Closes the sheet but doesn't call back the request; with the reset below, the sign-out has
    // to work without the component that asked for it.
    press('Отменить');
    act(() => reset('PersonalAreaScreen'));
    await finish({});
    await waitFor(() => expect(store.getState().persist.isAuthenticated).toBe(false));
    await waitFor(() => expect(store.getState().persist.qivCredentials).toEqual(noQivCredentials));
  });

  test('runs once at a time, and leaves everything as it was when it fails', async () => {
    const { finish, sent } = await begin();
    act(() => reset('ChangePersonalDataScreen'));
    await settle();
    // The fresh screen knows nothing of the running deletion and offers the button again. The tap
    // joins the deletion under way, hence the single DELETE counted below.
    press('Удалить окончательно');
    expect(screen.queryByText('Удалить окончательно')).toBeNull();
    await finish({ status: 500 });
    await waitFor(() => expect(screen.getByText('Удалить окончательно')).toBeOnTheScreen());
    expect(message()).toBe('Что-то пошло не так. Попробуй повторить запрос позднее');
    expect(sent.filter(isDeletion)).toHaveLength(1);
    expect(store.getState().persist).toMatchObject({
      isAuthenticated: true,
      qivCredentials: account,
    });
  });
});
