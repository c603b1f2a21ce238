import { FlatList, type FlatListProps, StyleSheet, View } from 'react-native';
import type { PopupName } from '@/app/config/popupNames';
import { showPopupAction } from '@/app/store/appSlice';
import { closingKeyboard } from '@/components/lists/PaginatedFlatList';
import { Loader } from '@/components/progress/Loader';
import { TextStyled } from '@/components/text/TextStyled';

/** Opens a sheet that a drag in its list must not close. */
export const showListPopupAction = (name: PopupName) =>
  showPopupAction({ name, closeBySwipeInHeader: true });

/** The rows of a sheet: as high as they are, and lower where the keyboard leaves less room. */
export function SheetList<Item>({
  isLoadingMore,
  style,
  ...list
}: FlatListProps<Item> & { isLoadingMore: boolean }) {
  return (
    <FlatList
      {...closingKeyboard}
      alwaysBounceVertical={false}
      initialNumToRender={20}
      keyboardShouldPersistTaps="handled"
      // The spinner's room stays: a list that shrinks is at its end anew, and after a failed page it
      // would ask again and again.
      ListFooterComponent={
        list.onEndReached && (
          <View style={styles.foot}>
            <Loader showLoader={isLoadingMore} />
          </View>
        )
      }
      // Offsets come in fractions of a point, so the very end may never be reported.
      onEndReachedThreshold={0.05}
      style={[styles.list, style]}
      {...list}
    />
  );
}

export const NothingFound = () => <TextStyled style={styles.nothing}>Ничего не найдено</TextStyled>;

const styles = StyleSheet.create({
  list: { flexGrow: 0 },
  foot: { height: 56, justifyContent: 'center' },
  nothing: { marginVertical: 24, textAlign: 'center' },
});
