import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { Fragment, type ReactElement, useRef } from 'react';
import {
  Dimensions,
  Keyboard,
  Platform,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { LoadFailure } from '../page/LoadFailure';
import { Loader } from '../progress/Loader';
import { testId } from '../testId';
import { PullToRefresh } from './PullToRefresh';
import { type PageSource, usePagedRows } from './usePagedRows';

const LOADING_ROWS = ['1', '2', '3'];
const NO_FILTERS = {};
/** A screen ahead of the finger, rows are there before a hard fling reaches them. */
const DRAW_DISTANCE = Dimensions.get('window').height;

/** A drag closes the keyboard. In a browser "on-drag" would mean every scrolling, our own too. */
export const closingKeyboard: ScrollViewProps = Platform.select({
  web: { onTouchMove: () => Keyboard.dismiss() },
  default: { keyboardDismissMode: 'on-drag', onScrollBeginDrag: () => Keyboard.dismiss() },
});

interface PaginatedFlatListProps<Item> {
  api: PageSource;
  /** Handed to `api`. A seller's list without any waits for them. */
  filters?: object;
  renderItem: (item: Item, index: number, isLast: boolean) => ReactElement | null;
  /** Draws a row that stands for one still loading; without it a spinner does. */
  renderLoadingItem?: (entry: string, index: number) => ReactElement | null;
  keyExtractor: (item: Item, index: number) => string;
  disableRefreshing?: boolean;
  /** How near the end the next page is asked for, in heights of the list. */
  onEndReachedThreshold?: number;
  disableLoadingIndicator?: boolean;
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  loaderContainerStyle?: StyleProp<ViewStyle>;
  ListHeaderComponent?: ReactElement | null;
  ListEmptyComponent?: ReactElement | null;
  /** Said when the first page did not come. */
  failureText: string;
  /** Loading rows stand in place of the rows, as long as a search text is being typed. */
  isSearchDelay?: boolean;
  onScroll?: ScrollViewProps['onScroll'];
  isDealerApi?: boolean;
  isDealerTaskSearchRequest?: boolean;
  delayedSearchString?: string;
  additionalActionAfterGetData?: () => void;
  onRefreshAction?: () => void;
  /** A wish to load anew, which the list takes back through the setter. */
  isNeedImmediatelyUpdate?: boolean;
  setNeedImmediatelyUpdate?: (isNeeded: boolean) => void;
  testID?: string;
}

/** A list whose rows come page by page. */
export function PaginatedFlatList<Item>({
  api,
  filters = NO_FILTERS,
  renderItem,
  renderLoadingItem,
  keyExtractor,
  disableRefreshing = true,
  onEndReachedThreshold = 0,
  disableLoadingIndicator = false,
  style,
  contentContainerStyle,
  loaderContainerStyle,
  ListHeaderComponent,
  ListEmptyComponent,
  failureText,
  isSearchDelay = false,
  onScroll,
  isDealerApi = false,
  isDealerTaskSearchRequest = false,
  delayedSearchString,
  additionalActionAfterGetData,
  onRefreshAction,
  isNeedImmediatelyUpdate = false,
  setNeedImmediatelyUpdate,
  testID,
}: PaginatedFlatListProps<Item>) {
  const list = useRef<FlashListRef<Item>>(null);
  const {
    rows,
    isLoadingFirstPage,
    isLoadingMore,
    isRefreshing,
    isMissing,
    retry,
    refresh,
    loadMore,
  } = usePagedRows<Item>({
    api,
    filters,
    searchText: delayedSearchString,
    isDealerApi,
    isDealerTaskSearchRequest,
    isUpdateNeeded: isNeedImmediatelyUpdate,
    onReload: () => list.current?.scrollToOffset({ offset: 0, animated: false }),
    onReloaded: (count) => {
      setNeedImmediatelyUpdate?.(false);
      if (count > 0) additionalActionAfterGetData?.();
    },
    onRefreshed: () => onRefreshAction?.(),
  });

  if (isLoadingFirstPage || isSearchDelay) {
    if (!renderLoadingItem) return <Loader containerStyle={loaderContainerStyle} showLoader />;
    return (
      <View style={[styles.loadingRows, style]} testID={testId(testID, 'LoadingRows')}>
        <View style={contentContainerStyle}>
          {LOADING_ROWS.map((entry, index) => (
            <Fragment key={entry}>{renderLoadingItem(entry, index)}</Fragment>
          ))}
        </View>
      </View>
    );
  }
  const noRows = isMissing ? (
    <LoadFailure onRetry={retry} text={failureText} />
  ) : (
    ListEmptyComponent
  );
  return (
    <FlashList
      {...closingKeyboard}
      contentContainerStyle={contentContainerStyle}
      data={rows}
      drawDistance={DRAW_DISTANCE}
      indicatorStyle="black"
      keyboardShouldPersistTaps="handled"
      ListEmptyComponent={isLoadingMore || isRefreshing ? null : noRows}
      ListFooterComponent={
        <Loader
          containerStyle={styles.loadingMore}
          showLoader={isLoadingMore && !disableLoadingIndicator}
        />
      }
      ListHeaderComponent={ListHeaderComponent}
      // New rows belong in sight, not above what was seen before.
      maintainVisibleContentPosition={{ disabled: true }}
      onEndReached={() => {
        // A browser gives a covered screen no size, and its list would seem to be read to the end.
        if (list.current?.getWindowSize().height !== 0) loadMore();
      }}
      onEndReachedThreshold={onEndReachedThreshold}
      onScroll={onScroll}
      ref={list}
      refreshControl={
        disableRefreshing ? undefined : (
          <PullToRefresh onRefresh={refresh} refreshing={isRefreshing} />
        )
      }
      renderItem={({ item, index }) => (
        // The library uses a place that went out of sight for another row; no state may stay behind.
        <Fragment key={keyExtractor(item, index)}>
          {renderItem(item, index, index === rows.length - 1)}
        </Fragment>
      )}
      scrollEventThrottle={16}
      style={StyleSheet.flatten(style)}
      testID={testID}
    />
  );
}

const styles = StyleSheet.create({
  loadingRows: { flex: 1, overflow: 'hidden' },
  loadingMore: { height: 100 },
});
