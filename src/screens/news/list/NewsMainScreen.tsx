/*
 * Shows the news list in one of two modes. With a tag in the route it is a plain page with a back
 * button and a fixed request; without one it has the search bar and the filter button. There the
 * applied filters from the store and the delayed search text are made into a request, and the
 * identity of its body decides whether the list loads anew. Filters set elsewhere arrive through
 * the store, not through navigation.
 */
import { useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { apiCatalogue } from '@/api/apiCatalogue';
import { trackEvent } from '@/app/analytics/analytics';
import { navigate } from '@/app/navigation/navigationService';
import { clearFiltersAction, hasNewsFilters } from '@/app/store/newsSlice';
import { useAppDispatch, useAppSelector } from '@/app/store/store';
import { PaginatedFlatList } from '@/components/lists/PaginatedFlatList';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { FilterButton } from '@/components/search/FilterButton';
import { SEARCH_BAR_HEIGHT, SlidingSearchBar } from '@/components/search/SlidingSearchBar';
import { useDelayedSearch } from '@/components/search/useDelayedSearch';
import { useSlidingSearchBar } from '@/components/search/useSlidingSearchBar';
import { testId } from '@/components/testId';
import { answer, text } from '@/platform/shapes';
import type { NewsListItem } from '../model/articles';
import { NewsItem } from '../shared/NewsItem';
import { NewsItemLoadingComponent } from '../shared/NewsItemLoadingComponent';
import { NoNewsFound } from '../shared/NoNewsFound';
import { sellerSummary } from '../shared/summaries';
import { listRequest } from './listBody';

const SCREEN = 'NewsMainScreen';

const routeParams = answer({ tag: text });

/** The sellers' news: all that the search and the filters leave, or those of one tag. */
export function NewsMainScreen() {
  const { tag } = routeParams(useRoute().params);
  // Fixes the mode: header, search field, filter button and request all follow from it.
  const isTagMode = tag !== undefined;
  const dispatch = useAppDispatch();
  const filters = useAppSelector(({ news }) => news.appliedFilters);
  const isFiltered = useAppSelector(hasNewsFilters);
  // The field shows `typed`, while the request is built from `delayed`, so the list is not asked
  // for at each letter.
  const search = useDelayedSearch({
    delay: 600,
    onSearch: (wanted) => trackEvent('News', 'search_request', wanted),
  });
  // Held in state to stay the same object between renders; one written inline would be new each
  // time and set the list loading again.
  const [tagBody] = useState({ tag });
  const [request, setRequest] = useState(() => listRequest(filters, ''));
  // Setting state while rendering makes React start this component over before it draws the
  // children, so the list is not shown with an outdated body, as it would be with an effect. It
  // ends after one round, because listRequest keeps the very filters and text it was given and the
  // comparison then holds. Going from 'тариф' to 'та' without filters changes the request but
  // keeps its body, so nothing loads.
  if (request.filters !== filters || request.searchText !== search.delayed) {
    setRequest(listRequest(filters, search.delayed, request));
  }
  const bar = useSlidingSearchBar(request.body);

  // Pages opened for a tag are not counted as openings of the list.
  useEffect(() => {
    if (!isTagMode) trackEvent('News', 'news_list_open');
  }, [isTagMode]);

  // Two ways out of an empty list: clearing the filters keeps the search text, showing all the
  // news removes both.
  const nothingFound = (
    <NoNewsFound
      clearFiltersHandler={() => dispatch(clearFiltersAction())}
      isFiltered={isFiltered}
      showAllNewsHandler={() => {
        dispatch(clearFiltersAction());
        search.clear();
      }}
      testID={testId(SCREEN, 'NoNewsFound')}
    />
  );

  // The empty notice waits for `hasPaused`, so it does not appear while the user is still typing.
  // In tag mode the request from the store's filters is still built, but the list gets `tagBody`,
  // so filters do not narrow a tag's news.
  return (
    <ScreenWrapper
      disableTouchable
      headerTitle={isTagMode ? `#${tag}` : 'Новости'}
      hideBackButton={!isTagMode}
      invertedColor={isTagMode}
      isShowRightButton={false}
      right={!isTagMode && <NewsFilterButton isOn={isFiltered} />}
      testID={SCREEN}
    >
      <SlidingSearchBar
        hasField={!isTagMode}
        isHidden={bar.isHidden}
        onChangeText={search.setTyped}
        slideTime={400}
        testID={testId(SCREEN, 'Search')}
        title="Поиск новостей"
        value={search.typed}
      >
        <PaginatedFlatList<NewsListItem>
          api={apiCatalogue.news.pullNews}
          contentContainerStyle={isTagMode ? styles.underHeader : styles.underBar}
          disableRefreshing={false}
          failureText="Не удалось загрузить новости"
          filters={isTagMode ? tagBody : request.body}
          isSearchDelay={search.isWaiting}
          keyExtractor={({ articleId }) => String(articleId)}
          ListEmptyComponent={search.hasPaused ? nothingFound : null}
          onEndReachedThreshold={0.5}
          onScroll={bar.onScroll}
          renderItem={(item, _index, isLast) => (
            <NewsItem
              {...sellerSummary(item)}
              lastElementInTheList={isLast}
              pushNewScreen={isTagMode}
              testID={testId(SCREEN, `NewsItem${item.articleId}`)}
            />
          )}
          renderLoadingItem={() => <NewsItemLoadingComponent />}
          testID={testId(SCREEN, 'List')}
        />
      </SlidingSearchBar>
    </ScreenWrapper>
  );
}

/**
 * `isOn` comes from the applied filters, so a draft that was not confirmed does not light the
 * button.
 */
function NewsFilterButton({ isOn }: { isOn: boolean }) {
  return (
    <FilterButton
      isOn={isOn}
      onPress={() => {
        // Passes no params and awaits no result: a confirmed filter changes `appliedFilters`, and
        // this screen builds its next request from that.
        navigate('FilterScreen');
        trackEvent('News', 'news_filter_open');
      }}
      testID={testId(SCREEN, 'Filter')}
    />
  );
}

const styles = StyleSheet.create({
  underHeader: { paddingTop: 20 },
  underBar: { paddingBottom: SEARCH_BAR_HEIGHT },
});
