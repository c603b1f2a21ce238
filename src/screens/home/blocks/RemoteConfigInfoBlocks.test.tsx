/*
 * Feeds hand-written configuration values to the announcements and looks at what is drawn, where a
 * press leads and whether it is counted. The configuration is spied on and not replaced, so
 * reading and checking the records runs as in the app. Each test sets the value before drawing,
 * because the blocks are read during the first frame.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { navigate } from '@/app/navigation/navigationService';
import { toggleIsInfoBlocksFetchedAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { loadUserDataAction } from '@/app/store/userSlice';
import { remoteConfigService } from '@/platform/remoteConfigService';
import { openScreen, whereabouts } from '@/testing/openScreen';
import { phone } from '@/testing/phone';
import { RemoteConfigInfoBlocks } from './RemoteConfigInfoBlocks';

const remoteValue = jest.spyOn(remoteConfigService, 'text');
const show = () =>
  openScreen(RemoteConfigInfoBlocks, {
    name: 'MainScreen',
    leadsTo: ['WebViewScreen', 'News'],
  });

/**
 * A page needs both its link and its title; with either of them missing the article is tried
 * instead.
 */
const page = { linkForWebview: 'https://kumra.example/?id=', infoBlockPageTitle: 'Бонусы' };
const pageRoute = (addition?: string) => ({
  url: page.linkForWebview,
  pageTitle: 'Бонусы',
  paramsAppendToUrl: addition,
  webViewProps: { injectedScript: expect.stringContaining('width=device-width') },
});
const article = (articleId: number) => ({ screen: 'NewsDetails', params: { articleId } });

// The second row has a page and an article, and the page wins. In the third the missing title
// leaves the article, whose text '15' becomes the number 15. The article 0 counts as none, and so
// do members of a wrong type, yet such a press is still counted. Only disableLink takes the press
// away altogether.
test.each([
  { item: page, opened: pageRoute() },
  { item: { ...page, appendUserIdToUrl: true, articleId: 15 }, opened: pageRoute('1234') },
  { item: { ...page, infoBlockPageTitle: undefined, articleId: '15' }, opened: article(15) },
  { item: { articleId: 0 }, opened: undefined },
  { item: { ...page, disableLink: true }, opened: undefined, isCounted: false },
  {
    item: { linkForWebview: 7, infoBlockPageTitle: [], articleId: {}, color: 3 },
    opened: undefined,
  },
])('a press on $item opens $opened', ({ item, opened, isCounted = true }) => {
  store.dispatch(loadUserDataAction({ userId: 1234 }));
  remoteValue.mockReturnValue(JSON.stringify([{ ...item, infoBlockButtonText: 'Новость' }]));
  // The array is emptied in place, so that taps of the rows before aren't found below.
  phone('analytics').reports.length = 0;
  show();
  fireEvent.press(screen.getByText('Новость'));
  expect(whereabouts().params).toEqual(opened);
  const taps = JSON.stringify(phone('analytics').reports).match(/custom_block_tap/g);
  expect(taps !== null).toBe(isCounted);
});

// The first two can't be parsed, the next three parse to something other than a list, and the last
// is a list without a single record.
test.each(['disabled', '', '7', 'null', '{"infoBlockButtonText":"Новость"}', '[null,3,["a"]]'])(
  'the value %s shows nothing',
  (value) => {
    remoteValue.mockReturnValue(value);
    show();
    expect(screen.queryByRole('button')).toBeNull();
  },
);

test('other news waits until the seller comes back, and a broken value takes none away', () => {
  const announce = (...texts: string[]) =>
    remoteValue.mockReturnValue(
      JSON.stringify(texts.map((infoBlockButtonText) => ({ infoBlockButtonText }))),
    );
  const shown = () => screen.queryAllByText(/Новость/).map(({ props }) => props.children);
  const goAndComeBack = () => {
    act(() => navigate('News'));
    act(() => navigate('MainScreen'));
  };
  announce('Новость 1');
  show();
  announce('Новость 2', 'Новость 3');
  // The news has changed, but the screen has kept its focus, so the old block has to stay.
  act(() => void store.dispatch(toggleIsInfoBlocksFetchedAction(true)));
  expect(shown()).toEqual(['Новость 1']);
  goAndComeBack();
  expect(shown()).toEqual(['Новость 2', 'Новость 3']);
  // An unreadable value gives undefined and not an empty list, so the blocks shown last remain.
  remoteValue.mockReturnValue('disabled');
  goAndComeBack();
  expect(shown()).toEqual(['Новость 2', 'Новость 3']);
});
