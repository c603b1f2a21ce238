/*
 * Tests that the web page gives way to a notice while there is no connection, and that only web
 * addresses are opened.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { openScreen } from '@/testing/openScreen';
import { phone } from '@/testing/phone';
import { InfoScreen } from './InfoScreen';

/**
 * The page is an `iframe` in these tests; undefined means that none was drawn.
 */
const frame = () => screen.root.findAll(({ type }) => String(type) === 'iframe')[0]?.props;
const show = async (params: object) => {
  openScreen(InfoScreen, { above: ['MainScreen'], params: { pageTitle: 'Бонусы', ...params } });
  // Lets promises that are already pending settle before the checks.
  await act(async () => undefined);
};

test('a lost connection takes the place of the page until there is one again', async () => {
  const network = phone('network');
  const change = (isConnected: boolean) => {
    network.isConnected = isConnected;
    act(network.report);
  };
  const tryAgain = () => act(async () => void fireEvent.press(screen.getByText('Обновить')));
  const isPageLoading = () => screen.queryByLabelText('Загрузка') !== null;

  await show({ url: 'https://kumra.example/?id=', paramsAppendToUrl: '1234' });
  expect(frame()?.src).toBe('https://kumra.example/?id=1234');
  act(() => frame()?.onLoad());
  expect(isPageLoading()).toBe(false);

  // Trying again while still offline must keep the notice.
  change(false);
  await tryAgain();
  expect(screen.getByText('Нет соединения')).toBeOnTheScreen();
  change(true);
  expect(isPageLoading()).toBe(true);

  // The connection returns without a report, so only the press can discover it.
  change(false);
  network.isConnected = true;
  await tryAgain();
  expect(isPageLoading()).toBe(true);
});

// The leading space and the bare path fail too, since the address must begin with its scheme.
test.each(['javascript:alert(1)', 'file:///etc/hosts', ' data:text/html,1', '/info'])(
  'the address %s is not opened',
  async (url) => {
    await show({ url });
    expect(frame()).toBeUndefined();
    expect(screen.getByText(/Страница не открылась/)).toBeOnTheScreen();
  },
);
