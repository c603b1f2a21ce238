import { act, render } from '@testing-library/react-native';
import { AppState, NativeModules, Platform } from 'react-native';
import { enterCode, press, see, type } from './phone';

test(`a dealer signs in and has a report formed on ${Platform.OS}`, async () => {
  const startProxy = jest.fn();
  NativeModules.CryptoproTls = { init: jest.fn(), startProxy };
  const { App } = await import('@/app/root/App');
  const { persistor, store } = await import('@/app/store/store');
  const { changeUserRoleAction, switchConfigTypeAction } = await import('@/app/store/persistSlice');
  const { CONFIG_TYPES } = await import('@/app/config/environment');
  await persistor.restoring;
  // No proxy listens here, so the gateway is reached directly.
  store.dispatch(switchConfigTypeAction({ role: 'Dealer', type: CONFIG_TYPES.DEV }));
  store.dispatch(changeUserRoleAction('Dealer'));
  render(<App />);

  await type('Адрес email', 'belkin@dealer.example');
  await type('Пароль', 'Dolvenik-1');
  await press('Войти');
  await enterCode('Придумайте код доступа');
  await enterCode('Повторите код доступа');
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
