/*
 * Walks one signed-in seller through a news article, the training portal with its own sign-in, and
 * the support chat with an attached document. Importing the phone helpers also starts a back end,
 * so requests are really answered. Cookies, screen orientation and the document picker are mocked,
 * and the walk reads the calls they recorded. The parts share one running app, so a failure in one
 * stops those after it.
 */
import CookieManager from '@preeternal/react-native-cookie-manager';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { getDocumentAsync } from 'expo-document-picker';
import { File, Paths } from 'expo-file-system';
import { lockAsync } from 'expo-screen-orientation';
import { Platform } from 'react-native';
import { supportChat } from '@/platform/supportChat';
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

jest.mock('expo-document-picker', () => ({ getDocumentAsync: jest.fn() }));

// It would go on asking for news.
afterAll(() => supportChat.pause());

const openTab = async (name: string) => fireEvent.press(await see(name));

test(`an article, the portal and the chat on ${Platform.OS}`, async () => {
  await signIn();
  await see('Торговая точка 1042');
  await openTab('Новости');
  fireEvent.press(await see('Новая линейка тарифов'));
  const { props: article } = await screen.findByLabelText('Текст новости');
  expect(article.source.html).toContain('Что изменилось');
  const mayLoad = (url: string) => article.onShouldStartLoadWithRequest({ url });
  // The second address ends like the first but has to be refused, so a rule that looked only at
  // the ending would fail here.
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
  // The mocked cookie store keeps nothing, so the recorded pairs are joined into a header by hand;
  // the set drops a pair that was recorded twice.
  const page = await fetch(portal.source.uri, {
    headers: { Cookie: [...new Set(cookies)].join('; ') },
  });
  expect(await page.text()).toContain('Мои курсы');

  await openTab('Поддержка');
  await waitFor(() => expect(lockAsync).toHaveBeenLastCalledWith('upright'));
  await type('Сообщение', 'Добрый день');
  // The picker's copy has another name than the file.
  const copy = new File(Paths.cache, '8d1f.txt');
  copy.write('акт');
  const asset = { uri: copy.uri, name: 'Акт № 7.txt', lastModified: 0 };
  jest.mocked(getDocumentAsync).mockResolvedValue({ canceled: false, assets: [asset] });
  await press('Приложить файл');
  await press('Приложить документ');
  await see('Акт № 7.txt');
  await press('Отправить');
  await see('Получили сообщение, знаков: 11.');
  // Three Cyrillic letters take two bytes each in UTF-8, hence 6; the 11 above counts characters,
  // 6 + 1 + 4.
  await see('Получили файл, байт: 6.');
  expect(screen.getByRole('button', { name: 'Акт № 7.txt' })).toBeEnabled();
});
