/*
 * Signs a dealer in and orders a report, then returns the app to the foreground to see which proxy
 * ports the requests went through.
 */
import { act } from '@testing-library/react-native';
import { AppState, Platform } from 'react-native';
import { backEnd, press, see, signInAsDealer } from './phone';

test(`a dealer signs in through the local proxy and has a report formed on ${Platform.OS}`, async () => {
  await signInAsDealer('belkin@dealer.example');
  await press('Отчеты');
  await press(/^Переносы номеров/);
  await press('Сформировать отчет за месяц');
  await press('Формирование отчетов');

  // Only iOS ends the proxy while the app is away.
  await act(async () => {
    for (const [event, tell] of jest.mocked(AppState.addEventListener).mock.calls) {
      if (event === 'change') tell('active');
    }
  });
  await press('Удалить: Переносы номеров');
  await see('Название и описание');
  // Paths without a port drop out. Port 1500 gives way to 1501 on iOS, where the proxy starts
  // anew; Android keeps 1500.
  const ports = (await backEnd().requests()).flatMap(
    ({ path }) => /^\/dealer\/proxy\/(\d+)\//.exec(path)?.[1] ?? [],
  );
  expect([...new Set(ports)]).toEqual(Platform.OS === 'ios' ? ['1500', '1501'] : ['1500']);
});
