/*
 * Draws the sheet for choosing filter values: a notice for a failure or the first load, otherwise
 * a search field, the list with its checkboxes and the buttons. It keeps no choice of its own;
 * ticks, reset and confirmation go through the Choice it is given, and the typed text goes to the
 * parent, which decides what is displayed. The only state here is whether the search field has
 * been touched, which fixes the height of the list.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { Button } from '@/components/buttons/Button';
import { Checkbox } from '@/components/controls/Checkbox';
import { TextInputDynamic } from '@/components/fields/TextInputDynamic';
import { Loader } from '@/components/progress/Loader';
import { TextStyled } from '@/components/text/TextStyled';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';
import type { DealerFilterValue } from '../model/dealerFilters';
import { NothingFound, SheetList } from './SheetList';

export interface Choice {
  chosen: DealerFilterValue[];
  isChosen: (value: DealerFilterValue) => boolean;
  isSingle: boolean;
  /**
   * Replaces the whole choice at once, as selecting all and resetting do, without confirming it.
   */
  set: (values: DealerFilterValue[]) => void;
  toggle: (value: DealerFilterValue) => void;
  /**
   * The ticks take effect outside the sheet only through this call.
   */
  apply: () => void;
  close: () => void;
}

interface SelectWithSearchPopupComponentProps {
  choice: Choice;
  /**
   * All the values loaded so far, which selecting all puts into the choice; the displayed ones may
   * be fewer while a search narrows them.
   */
  allFilterValues: DealerFilterValue[];
  displayedValues: DealerFilterValue[];
  /**
   * The first load replaces the whole body, a search shows its spinner above the rows, and a
   * further page shows it at the foot of the list.
   */
  loading?: 'opening' | 'search' | 'more';
  isFetchingError: boolean;
  searchString: string;
  setSearchString: (typed: string) => void;
  handleEndReached?: () => void;
}

/**
 * Used both for the least height of a row and for the resting height of the list. If the two
 * differed, the list would no longer end in half a row.
 */
const ROW_HEIGHT = 44;
const BOX = 20;

/** The body of the sheet in which a filter's values are chosen. */
export function SelectWithSearchPopupComponent({
  choice,
  allFilterValues,
  displayedValues,
  loading,
  isFetchingError,
  searchString,
  setSearchString,
  handleEndReached,
}: SelectWithSearchPopupComponentProps) {
  // With a window 800 high the resting height is 242: a quarter is 200, which holds 4 whole rows
  // of 44, and 1.5 more make 5.5 rows. The hooks stand above the early returns, since they must
  // run in the same order at each render.
  const { height } = useWindowDimensions();
  // From the first touch of the field on the sheet keeps its height, whatever is found.
  const [isSearched, setSearched] = useState(false);
  const { chosen, isChosen } = choice;

  // Tested before the loading state, so a failure is shown even if a load is still reported.
  if (isFetchingError) {
    return (
      <View style={styles.notice}>
        <TextStyled style={styles.noticeText}>
          Не удалось показать значения для этого фильтра. Попробуйте открыть фильтр еще раз.
        </TextStyled>
        <Button onPress={choice.close} title="Закрыть" type="secondary" />
      </View>
    );
  }
  if (loading === 'opening') {
    return (
      <View style={styles.notice}>
        <Loader showLoader />
        <TextStyled style={styles.noticeText}>Загружаем список</TextStyled>
      </View>
    );
  }

  // About a quarter of the screen, ending in half a row, which shows that there are more.
  const restingHeight = (Math.floor(height / 4 / ROW_HEIGHT) + 1.5) * ROW_HEIGHT;
  // The lengths are compared first, so 3 ticks among 10 values answer false without going through
  // the rows.
  const isAllChosen = chosen.length >= allFilterValues.length && allFilterValues.every(isChosen);
  // This is true for an empty list too, but the box is the list's header and is not drawn when
  // there are no rows.
  const isAllShownChosen = displayedValues.every(isChosen);
  // For a single choice this is false, which the list header below turns into null.
  const selectAll = !choice.isSingle && (
    <View style={styles.row}>
      <Checkbox
        borderColor={colors.gray}
        checkedBackgroundColor={colors.veryLightGray}
        checkMarkColor={colors.gray}
        onPress={() => choice.set(isAllChosen ? [] : allFilterValues)}
        size={BOX}
        title="Выбрать все"
        value={isAllShownChosen}
      />
    </View>
  );

  // The list gets the choice as extraData because a tick leaves its data unchanged, and the rows
  // would otherwise keep their old look. While a search runs without rows only the spinner shows,
  // so that nothing is called missing too early.
  return (
    <View style={styles.body}>
      <TextInputDynamic
        autoCorrect={false}
        fieldTitle="Поиск"
        onChangeText={setSearchString}
        onFocus={() => setSearched(true)}
        returnKeyType="search"
        style={styles.search}
        value={searchString}
      />
      <View
        style={[styles.body, isSearched ? { height: height / 2 } : { maxHeight: restingHeight }]}
      >
        <Loader containerStyle={styles.searching} showLoader={loading === 'search'} />
        {displayedValues.length > 0 ? (
          <SheetList
            data={displayedValues}
            extraData={chosen}
            isLoadingMore={loading === 'more'}
            keyExtractor={({ value }) => String(value)}
            // Among the rows, so that it leaves them the little room above a keyboard.
            ListHeaderComponent={selectAll || null}
            onEndReached={handleEndReached}
            renderItem={({ item }) => (
              <View style={styles.row}>
                <Checkbox
                  borderColor={isChosen(item) ? colors.black : colors.gray}
                  checkedBackgroundColor={colors.black}
                  onPress={() => choice.toggle(item)}
                  size={BOX}
                  title={item.name}
                  value={isChosen(item)}
                />
              </View>
            )}
          />
        ) : (
          loading !== 'search' && <NothingFound />
        )}
      </View>
      <View style={styles.buttons}>
        {chosen.length > 0 && (
          <Button
            buttonStyle={styles.reset}
            onPress={() => choice.set([])}
            title="Сбросить выбор"
            type="secondary"
          />
        )}
        <Button onPress={choice.apply} title="Применить" />
      </View>
    </View>
  );
}

/**
 * The body style is shared by the sheet and the box around the list, so both give way when room is
 * short and the buttons keep their height.
 */
const styles = StyleSheet.create({
  notice: { minHeight: 150, justifyContent: 'center', gap: 12, padding: HORIZONTAL_PAGE_PADDING },
  noticeText: { color: colors.gray, textAlign: 'center' },
  body: { flexShrink: 1 },
  search: { marginTop: 12, marginBottom: 4, marginHorizontal: HORIZONTAL_PAGE_PADDING },
  searching: { paddingVertical: 16 },
  row: { minHeight: ROW_HEIGHT, paddingVertical: 4, paddingHorizontal: HORIZONTAL_PAGE_PADDING },
  buttons: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    columnGap: 8,
    paddingTop: 8,
    paddingHorizontal: HORIZONTAL_PAGE_PADDING,
  },
  reset: { flexGrow: 1, paddingHorizontal: 0 },
});
