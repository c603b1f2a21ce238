import { act } from '@testing-library/react-native';
import { AppState, NativeModules, Platform } from 'react-native';
import { press, see, signInAsDealer } from './phone';

test(`a dealer signs in and has a report formed on ${Platform.OS}`, async () => {
  const startProxy = jest.fn();
  NativeModules.CryptoproTls = { init: jest.fn(), startProxy };
  await signInAsDealer('belkin@dealer.example');
  await press('Отчеты');
  await press(/^Переносы номеров/);
  await press('Сформировать отчет за месяц');
  await press('Формирование отчетов');
  await press('Удалить: Переносы номеров');
  await see('Название и описание');

  // Only iOS ends the proxy while the app is away.
  await act(async () => {
    for (const [event, tell] of jest.mocked(AppState.addEventListener).mock.calls) {
      if (event === 'change') tell('active');
    }
  });
  const localPorts = startProxy.mock.calls.map(([, , localPort]) => localPort);
  expect(localPorts).toEqual(Platform.OS === 'ios' ? [1500, 1501] : [undefined]);
});
