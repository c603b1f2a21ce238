/*
 * Signs in to the shift portal from within the app, confirms the location and ends the shift, then
 * compares the two requests that the back end received.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { backEnd, press, see, signIn, type } from './phone';

test(`the location is confirmed and the shift ended on ${Platform.OS}`, async () => {
  await signIn('9580000045');
  fireEvent.press(await see('Смены'));
  await see('Вход на портал');
  await type('Пароль', 'Dolvenik-1');
  await press('Авторизоваться');
  await press('Подтвердить местоположение');
  await see('Геолокация в процессе проверки...');

  const end = await screen.findByRole('button', { name: 'Закончить смену' });
  fireEvent.press(end);
  // The second press comes at once on the same button, and the list below, which must match in
  // length, allows just one request to end the shift.
  fireEvent.press(end);
  await see(/^Нет запланированных смен/);

  const here = { employeeCoordinateLatitude: 55.75, employeeCoordinateLongitude: 37.62 };
  const sent = (await backEnd().requests()).filter(({ path }) => path.endsWith('Facts'));
  expect(sent).toMatchObject([
    { status: 200, body: here },
    { status: 200, body: { FactTypeId: 2, ...here } },
  ]);
});
