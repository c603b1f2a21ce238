/*
 * Follows a seller through a first sign-in, a return by the access code, a sign-out, and the start
 * of a registration with a new number. Between the screens it looks at the stored token, the
 * recorded analytics calls and the requests that the back end received. The platforms part in two
 * places, the swipe back and the way the SMS code gets in.
 */
import { screen, waitFor } from '@testing-library/react-native';
import { getItemAsync } from 'expo-secure-store';
import { NativeModules, Platform } from 'react-native';
import { ScreenStackItem } from 'react-native-screens';
import { receiveSms } from './libraries';
import { backEnd, press, see, signIn, startAgain, type } from './phone';

const NEW_SELLER = '9991234567';

const canSwipeFromProfile = () =>
  screen
    .UNSAFE_getAllByType(ScreenStackItem)
    .find(({ props }) => props.screenId.startsWith('PersonalAreaScreen'))?.props.gestureEnabled;

test(`a seller signs in, comes back by the code and signs out on ${Platform.OS}`, async () => {
  await signIn();
  await see('Торговая точка 1042');
  // This build has no document reader.
  expect(screen.queryByText('Скачать модуль')).toBeNull();
  expect(await getItemAsync('token')).not.toBeNull();
  await waitFor(async () =>
    expect(await backEnd().requests()).toContainEqual(
      expect.objectContaining({ body: { newPushToken: 'push-token' } }),
    ),
  );
  expect(NativeModules.AppMetrica.activate).toHaveBeenCalledTimes(1);
  expect(NativeModules.AppMetrica.reportEvent).toHaveBeenCalledWith('PROD', expect.anything());
  expect(globalThis.dolvenikPhone).toBeUndefined();

  await startAgain();
  await see('Торговая точка 1042');

  await press('Профиль');
  await see('Выйти из учетной записи');
  expect(canSwipeFromProfile()).toBe(Platform.OS === 'ios');
  await press('Выйти из учетной записи');
  await see('Хочешь выйти из учетной записи?');
  // While the question is open the swipe is off on iOS as well, where it was on a moment ago.
  expect(canSwipeFromProfile()).toBe(false);
  // The button has the same name as the one pressed before, and the search accepts a single match,
  // so the one beneath must be out of reach by now.
  await press('Выйти из учетной записи');
  await see('Авторизация продавца');
  await waitFor(async () => expect(await getItemAsync('token')).toBeNull());

  await type('Номер телефона', NEW_SELLER);
  await press('Далее');
  await see('Введи код подтверждения');
  const code = await backEnd().smsCode(NEW_SELLER);
  if (Platform.OS === 'android') {
    // An SMS arrives only while the app waits for one.
    await waitFor(() => receiveSms('Привет\nFA+9qCX9VSu'));
    // The first message held no code, and the app must still take this one; nothing is typed on
    // Android.
    await waitFor(() => receiveSms(`${code} - код для входа\nFA+9qCX9VSu`));
  } else await type('Код подтверждения', code ?? '');
  await see('Анкета продавца');
});
