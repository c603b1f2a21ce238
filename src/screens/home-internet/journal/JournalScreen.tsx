/*
 * Shows the journal's orders as a list that grows as it is scrolled, or, while there are none, a
 * loader, a note or a failure with a retry. `useJournal` holds the paging and the errors; this
 * screen just hands its callbacks on. Once an order is there, a later failure no longer changes
 * the page, and the hook reports it as an error message.
 */
import { FlashList } from '@shopify/flash-list';
import { StyleSheet, View } from 'react-native';
import { LoadFailure } from '@/components/page/LoadFailure';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { Loader } from '@/components/progress/Loader';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { OrderComponent } from './OrderComponent';
import { useJournal } from './useJournal';

/**
 * Prefix for the test ids of the list and its items.
 */
const ID = 'JournalScreen';

/** The home-internet orders that the seller has taken. */
export function JournalScreen() {
  // The hook withholds `hasFailed` during loading, so the retry never stands beside the loader.
  // The list's threshold of 0.05 is a share of its visible length: at a height of 800,
  // `onEndReached` comes 40 before the end.
  const { orderList, isLoading, hasFailed, isComplete, tryAgain, onEndReached } = useJournal();
  return (
    <ScreenWrapper
      backButton
      disableTouchable
      headerTitle="История заявок"
      isShowRightButton={false}
      testID={ID}
    >
      {orderList.length === 0 ? (
        <View style={styles.instead}>
          <Loader showLoader={isLoading} />
          {isComplete && <TextStyled style={styles.note}>Заявок пока нет</TextStyled>}
          {hasFailed && <LoadFailure onRetry={tryAgain} text="Не удалось загрузить заявки" />}
        </View>
      ) : (
        <FlashList
          contentContainerStyle={styles.list}
          data={orderList}
          indicatorStyle="black"
          ListFooterComponent={
            <Loader containerStyle={styles.more} showLoader={isLoading} size="small" />
          }
          maintainVisibleContentPosition={{ disabled: true }}
          onEndReached={onEndReached}
          onEndReachedThreshold={0.05}
          renderItem={({ item }) => (
            <OrderComponent order={item} testID={testId(ID, 'OrderComponent')} />
          )}
          scrollEventThrottle={16}
          testID={testId(ID, 'List')}
        />
      )}
    </ScreenWrapper>
  );
}

/**
 * `instead` takes the whole height, for otherwise there would be no free room to centre its
 * content in.
 */
const styles = StyleSheet.create({
  instead: { flex: 1, justifyContent: 'center' },
  note: { textAlign: 'center' },
  // The room at the end is the loader's, so that the list doesn't move when that comes.
  list: { paddingTop: 8, paddingBottom: 40 },
  more: { position: 'absolute', top: 6, left: 0, right: 0 },
});
