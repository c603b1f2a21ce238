/*
 * Signs and sends a questionnaire for each kind of answer, then checks where the seller ends up,
 * which message is shown and what was sent. A press on the empty pad comes first, and must add no
 * request. The photo is saved after the screen has opened, which shows that its id is taken from
 * the store at sending and not from the route.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { configureReanimatedLogger, ReanimatedLogLevel } from 'react-native-reanimated';
import { hideErrorMessageAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { savePhotoAction } from '@/app/store/userSlice';
import { playBackEnd } from '@/testing/backEnd';
import { openScreen, whereabouts } from '@/testing/openScreen';
import { draw, layOutPad, signature } from '@/testing/signature';
import { RegistrationSignatureScreen } from './RegistrationSignatureScreen';

// It warns that gestures take no commands here.
configureReanimatedLogger({ level: ReanimatedLogLevel.error });

/**
 * Two of these values change on the way: the empty `phoneNumberBonus` is sent as null, and the
 * null `userPhotoUuid` gives way to the photo saved later.
 */
const seller = {
  firstName: 'Мария',
  surname: 'Петрова',
  patronymicName: '',
  outletCode: '1042',
  phoneNumber: '9161234567',
  phoneNumberBonus: '',
  email: null,
  userPhotoUuid: null,
};

const here = ['SellerProfile', 'Screen'];

// Of these answers only the success and the status 422 lead away. An ERROR keeps the seller here,
// with the back end's own wording if there is one and a general text if not.
test.each([
  { answer: { text: '' }, routes: ['SuccessfulRegistration'] },
  {
    answer: { body: { resultType: 'ERROR', resultInfo: 'Торговая точка закрыта' } },
    routes: here,
    message: 'Торговая точка закрыта',
  },
  {
    answer: { body: { resultType: 'ERROR' } },
    routes: here,
    message: 'Что-то пошло не так. Попробуй повторить запрос позднее',
  },
  {
    answer: { status: 422, body: { resultInfo: 'Номер не был подтверждён по sms' } },
    routes: ['Authorization'],
    message: 'Номер не был подтверждён по sms',
  },
  {
    answer: 'no answer' as const,
    routes: here,
    message: 'Произошла ошибка при отправке запроса',
  },
])('a registration answered with $answer leads to $routes', async ({ answer, routes, message }) => {
  store.dispatch(hideErrorMessageAction());
  const sent = playBackEnd(() => answer);
  openScreen(RegistrationSignatureScreen, {
    params: seller,
    above: ['SellerProfile'],
    leadsTo: ['SuccessfulRegistration', 'Authorization'],
  });
  const send = () => fireEvent.press(screen.getByText('Отправить анкету'));
  send();
  expect(screen.getByText('Нужна подпись продавца')).toBeOnTheScreen();

  act(() => {
    store.dispatch(savePhotoAction('late-photo'));
  });
  layOutPad();
  draw(...signature);
  // Lets the work set off by the drawing finish. Until the screen has been told that the signature
  // is readable, a press sends nothing.
  await act(async () => {});
  send();
  // Looked at right after the press, so that the wait for the end of loading cannot pass before it
  // has begun.
  expect(store.getState().app.isLoading).toBe(true);
  await waitFor(() => expect(store.getState().app.isLoading).toBe(false));
  await waitFor(() => expect(whereabouts().routes).toEqual(routes));
  expect(store.getState().app.errorMessage).toBe(message);
  expect(sent.map(({ body }) => body)).toEqual([
    {
      ...seller,
      phoneNumberBonus: null,
      userPhotoUuid: 'late-photo',
      userSignature: expect.stringMatching(/^iVBOR/),
    },
  ]);
  // The comparison above ignores the order of keys. This one demands the seller's fields in their
  // order, with the signature last.
  expect(Object.keys(sent[0]?.body ?? {})).toEqual([...Object.keys(seller), 'userSignature']);
});
