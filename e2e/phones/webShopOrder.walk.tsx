/*
 * Follows a courier from an order number to the route in a map app, with the installed apps
 * decided by a mocked answer.
 */
import { screen, waitFor } from '@testing-library/react-native';
import { Linking, Platform } from 'react-native';
import { press, see, signIn, type } from './phone';

test(`a courier opens the way to a client in an installed map app on ${Platform.OS}`, async () => {
  jest.mocked(Linking.canOpenURL).mockImplementation(async (link) => link.startsWith('dgis:'));
  await signIn('9580000003');
  await press(/Выдать\sзаказ/);
  await type('Номер заказа', '10000004');
  // The typed 10000004 is only the end of the full number on this button.
  await press(/600000010000004/);
  await press(/Адрес доставки/);
  await see('2ГИС');
  expect(screen.queryByText('Яндекс Карты')).toBeNull();
  await press('2ГИС');
  // Longitude comes before latitude in this link, for both ends of the route.
  await waitFor(() =>
    expect(Linking.openURL).toHaveBeenCalledWith(
      'dgis://2gis.ru/routeSearch/rsType/car/from/37.62,55.75/to/37.5894,55.7805',
    ),
  );
});
