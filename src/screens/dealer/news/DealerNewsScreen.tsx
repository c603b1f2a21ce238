/*
 * Shows the dealers' news as a paged list in one of two modes, chosen by the route's `tag`.
 * Without a tag the list follows the search field and the filters in the store, and the filter
 * button leads to the screen that changes them. With a tag, search and filters are hidden and a
 * fixed one-entry filter is sent instead. In both modes the list is mounted only after the default
 * period has been set.
 */
import { useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { getDealerRolesCodes } from '@/api/dealerSession';
import { dealerNewsApi } from '@/api/groups/dealerNewsApi';
import { useLoaded } from '@/api/useLoaded';
import { trackEvent } from '@/app/analytics/analytics';
import { navigate } from '@/app/navigation/navigationService';
import { useNoPopupOnFocus } from '@/app/navigation/useNoPopupOnFocus';
import { useAppDispatch, useAppSelector } from '@/app/store/store';
import { PaginatedFlatList } from '@/components/lists/PaginatedFlatList';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { FilterButton } from '@/components/search/FilterButton';
import { SEARCH_BAR_HEIGHT, SlidingSearchBar } from '@/components/search/SlidingSearchBar';
import { useDelayedSearch } from '@/components/search/useDelayedSearch';
import { useSlidingSearchBar } from '@/components/search/useSlidingSearchBar';
import { testId } from '@/components/testId';
import { answer, text } from '@/platform/shapes';
import { type DealerNewsListItem, NEWS_DEALER } from '@/screens/news/model/dealerArticles';
import { NewsItem } from '@/screens/news/shared/NewsItem';
import { NewsItemLoadingComponent } from '@/screens/news/shared/NewsItemLoadingComponent';
import { NoNewsFound } from '@/screens/news/shared/NoNewsFound';
import { dealerSummary } from '@/screens/news/shared/summaries';
import { resetPanelFiltersByPanelKeyAction } from '../model/dealerFiltersSlice';
import { checkNewsFiltersSelected, newsBody, setDefaultPeriodForShowNews } from './newsPanel';
import { canShowVisibilityArea } from './newsRules';

const SCREEN = 'DealerNewsScreen';

const routeParams = answer({ tag: text });

/** The dealers' news: all that the search and the filters leave, or those of one tag. */
export function DealerNewsScreen() {
  const { tag } = routeParams(useRoute().params);
  // This one flag decides the header, the search field, the filters sent and how items open, so
  // the modes can't mix.
  const isTagMode = tag !== undefined;
  const dispatch = useAppDispatch();
  const body = useAppSelector(newsBody);
  const isFiltered = useAppSelector(checkNewsFiltersSelected);
  // Held in state so that the list gets the same array at each render; a new one each time would
  // look like changed filters to a comparison by reference.
  const [tagBody] = useState([{ key: 'tag', type: 'select', value: tag }]);
  // Until the roles are loaded, or if they can't be, the list is empty and the visibility area is
  // decided as for a user without roles.
  const roles = useLoaded('roles', getDealerRolesCodes).value ?? [];
  // The field shows `typed` while the list searches by `delayed`, so the two may differ for a
  // while during typing.
  const search = useDelayedSearch({
    delay: 600,
    onSearch: (wanted) => trackEvent(NEWS_DEALER, 'search_request', wanted),
  });
  const bar = useSlidingSearchBar(body);
  useNoPopupOnFocus();

  // The list waits for it, so that its first request carries the period.
  const [hasPeriod, setHasPeriod] = useState(false);
  useEffect(() => {
    // Must come before `setHasPeriod`, which lets the list mount and send its first request.
    setDefaultPeriodForShowNews();
    setHasPeriod(true);
    // News reached through a tag doesn't count as opening the news list.
    if (!isTagMode) trackEvent(NEWS_DEALER, 'news_list_open');
  }, [isTagMode]);

  // Empties the whole news panel, the period included. The effect above doesn't run again after
  // this.
  const clearFilters = () => dispatch(resetPanelFiltersByPanelKeyAction('news'));
  const openFilters = () => {
    trackEvent(NEWS_DEALER, 'news_filter_open');
    navigate('DealerNewsFilterScreen');
  };
  // Offered only once the search has paused; until then an empty list shows nothing, so the
  // message doesn't flash up while the user is typing.
  const nothingFound = (
    <NoNewsFound
      clearFiltersHandler={clearFilters}
      isDealerNews
      isFiltered={isFiltered}
      showAllNewsHandler={() => {
        // The filters live in the store and the text in the search hook, so both must be cleared
        // to show all the news. Clearing the filters alone leaves the search text in force.
        clearFilters();
        search.clear();
      }}
      testID={testId(SCREEN, 'NoNewsFound')}
    />
  );

  // In tag mode the stored filters stay untouched but unused: the list gets `tagBody` in place of
  // `body`. The back button appears only there.
  return (
    <ScreenWrapper
      disableTouchable
      headerTitle={isTagMode ? `#${tag}` : 'Новости'}
      hideBackButton={!isTagMode}
      invertedColor={isTagMode}
      right={!isTagMode && <FilterButton isOn={isFiltered} onPress={openFilters} />}
      testID={SCREEN}
    >
      <SlidingSearchBar
        hasField={!isTagMode}
        isHidden={bar.isHidden}
        onChangeText={search.setTyped}
        testID={testId(SCREEN, 'Search')}
        title="Поиск новостей"
        value={search.typed}
      >
        {hasPeriod && (
          <PaginatedFlatList<DealerNewsListItem>
            api={dealerNewsApi.fetchAllDealerNews}
            contentContainerStyle={isTagMode ? styles.underHeader : styles.underBar}
            delayedSearchString={search.delayed}
            disableRefreshing={false}
            failureText="Не удалось загрузить новости"
            filters={isTagMode ? tagBody : body}
            isDealerApi
            isSearchDelay={search.isWaiting}
            keyExtractor={({ id }) => String(id)}
            ListEmptyComponent={search.hasPaused ? nothingFound : null}
            onScroll={bar.onScroll}
            renderItem={(item, _index, isLast) => (
              <NewsItem
                {...dealerSummary(item)}
                isDealerNews
                isShowVisibilityArea={canShowVisibilityArea(roles)}
                lastElementInTheList={isLast}
                pushNewScreen={isTagMode}
              />
            )}
            renderLoadingItem={() => <NewsItemLoadingComponent />}
            testID={testId(SCREEN, 'List')}
          />
        )}
      </SlidingSearchBar>
    </ScreenWrapper>
  );
}

const styles = StyleSheet.create({
  underHeader: { paddingTop: 20 },
  underBar: { paddingBottom: SEARCH_BAR_HEIGHT },
});
