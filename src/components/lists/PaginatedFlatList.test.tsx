/*
 * Renders the paged list over mocked page sources and compares the texts on screen, in order,
 * before and after the answers arrive. The shared mocks record what the list reports back, and are
 * cleared before each test so that the call counts hold for that test alone.
 */
import { act, render, screen } from '@testing-library/react-native';
import { TextStyled } from '../text/TextStyled';
import { PaginatedFlatList } from './PaginatedFlatList';

const text = (content: string) => <TextStyled>{content}</TextStyled>;
const additionalActionAfterGetData = jest.fn();
const setNeedImmediatelyUpdate = jest.fn();

const list = (api: jest.Mock, isSearchDelay = false) => (
  <PaginatedFlatList<string>
    additionalActionAfterGetData={additionalActionAfterGetData}
    api={api}
    failureText="Не загрузилось"
    isDealerApi
    isSearchDelay={isSearchDelay}
    keyExtractor={String}
    ListEmptyComponent={text('Ничего нет')}
    renderItem={(item, index, isLast) => text(`${index} ${item}${isLast ? ', последняя' : ''}`)}
    renderLoadingItem={(entry) => text(`Загрузка ${entry}`)}
    setNeedImmediatelyUpdate={setNeedImmediatelyUpdate}
  />
);

const shown = () => screen.queryAllByText(/./).map((element) => element.props.children);
/**
 * The empty async act lets the answered promises, and the renders that follow them, run before the
 * next check.
 */
const answers = () => act(async () => {});
const LOADING_ROWS = ['Загрузка 1', 'Загрузка 2', 'Загрузка 3'];

beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

test('loading rows stand in place of the rows, the last of which is known', async () => {
  // While new items arrive at the back end, an item moves on to the next page and comes twice.
  const pages = [['a', 'b'], ['b'], []];
  const api = jest.fn(async (_, page) => ({ content: pages[page] }));
  render(list(api));
  expect(shown()).toEqual(LOADING_ROWS);
  await answers();
  // The repeated b stays a row of its own, so the last index is 2.
  expect(shown()).toEqual(['0 a', '1 b', '2 b, последняя']);
  expect(additionalActionAfterGetData).toHaveBeenCalledTimes(1);

  // The search delay only hides the rows: they come back afterwards without a further request.
  screen.rerender(list(api, true));
  expect(shown()).toEqual(LOADING_ROWS);
  screen.rerender(list(api));
  expect(shown()).toEqual(['0 a', '1 b', '2 b, последняя']);
  expect(api).toHaveBeenCalledTimes(pages.length);
});

test('the empty state waits until nothing loads', async () => {
  const api = jest.fn(async () => ({ content: [] }));
  render(list(api));
  expect(shown()).toEqual(LOADING_ROWS);
  await answers();
  expect(shown()).toEqual(['Ничего нет']);
  // The wish to load anew is taken back even when nothing came; the other callback needs at least
  // one row.
  expect(setNeedImmediatelyUpdate).toHaveBeenCalledWith(false);
  expect(additionalActionAfterGetData).not.toHaveBeenCalled();
});
