import CookieManager from '@preeternal/react-native-cookie-manager';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { lockAsync } from 'expo-screen-orientation';
import { Platform } from 'react-native';
import { press, see, signIn, type } from './phone';

jest.mock('@preeternal/react-native-cookie-manager', () => ({
  __esModule: true,
  default: {
    clearAllStores: async () => true,
    set: jest.fn(async () => true),
    setFromResponse: jest.fn(async () => true),
  },
}));
jest.mock('expo-screen-orientation', () => ({
  OrientationLock: { DEFAULT: 'free', PORTRAIT_UP: 'upright' },
  lockAsync: jest.fn(async () => undefined),
}));

const openTab = async (name: string) => fireEvent.press(await see(name));

test(`an article, the portal and a chat without its module on ${Platform.OS}`, async () => {
  await signIn();
  await see('Торговая точка 1042');
  await openTab('Новости');
  fireEvent.press(await see('Новая линейка тарифов'));
  const { props: article } = await screen.findByLabelText('Текст новости');
  expect(article.source.html).toContain('Что изменилось');
  const mayLoad = (url: string) => article.onShouldStartLoadWithRequest({ url });
  expect(['about:blank', 'https://evil.example/about:blank'].map(mayLoad)).toEqual([true, false]);
  await press('Назад');

  await openTab('Развитие');
  await type('Логин', 'smirnova');
  await type('Пароль', 'Dolvenik-1');
  await press('Войти');
  const { props: portal } = await screen.findByLabelText('Портал обучения');
  const { set, setFromResponse } = jest.mocked(CookieManager);
  // On Android `set` would share the cookies with the portal's subdomains.
  const cookies =
    Platform.OS === 'ios'
      ? set.mock.calls.map(([, { name, value }]) => `${name}=${value}`)
      : setFromResponse.mock.calls.map(([, header]) => header.split(';')[0]);
  const page = await fetch(portal.source.uri, {
    headers: { Cookie: [...new Set(cookies)].join('; ') },
  });
  expect(await page.text()).toContain('Мои курсы');

  await openTab('Поддержка');
  await waitFor(() => expect(lockAsync).toHaveBeenLastCalledWith('upright'));
  await type('Сообщение', 'Добрый день');
  await press('Отправить');
  await see('Не отправлено. Проверьте связь');
  expect(screen.getByLabelText('Сообщение')).toHaveDisplayValue('Добрый день');
});
