/*
 * Draws a search page for one level of an address and holds no state of its own. The text, the
 * rows and the loading flag come from the caller, and each keystroke, clearing or choice goes back
 * through a callback. Below the field stands one of three things: the loader, the list of rows or
 * the advice that nothing was found.
 */
import { FlatList, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { TextInputWithIcon } from '@/components/fields/TextInputWithIcon';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { SeparatorLine } from '@/components/page/SeparatorLine';
import { icons } from '@/components/pictures/icons';
import { Loader } from '@/components/progress/Loader';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { colors, HORIZONTAL_PAGE_PADDING } from '@/components/theme';

/**
 * Rows have no key, so the list falls back to their index, and two rows of the same name don't
 * clash.
 */
interface Row {
  name: string;
  /** Tells it from another of the same name. */
  remark?: string | null;
  /**
   * Each row brings its own action, which lets `drawnRow` do without the page's props.
   */
  onPress: () => void;
}

interface AddressSearchProps {
  title: string;
  fieldTitle?: string;
  /**
   * The field shows exactly this, so the caller must store what `onChangeText` reports or typing
   * has no effect.
   */
  inputValue: string;
  /** None before a search has been answered. */
  rows?: Row[];
  isLoading: boolean;
  onChangeText: (text: string) => void;
  /**
   * The page clears nothing itself: the caller has to empty `inputValue`.
   */
  onDeleteValuePressed: () => void;
  onReturn: () => void;
  testID: string;
}

/**
 * Kept outside the component so that the list gets the same function on every render.
 */
const drawnRow = ({ item }: { item: Row }) => (
  <Pressable
    accessibilityRole="button"
    onPress={item.onPress}
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
  >
    <TextStyled>{item.name}</TextStyled>
    {item.remark ? <TextStyled style={styles.remark}>{item.remark}</TextStyled> : null}
  </Pressable>
);

/** The page on which one level of an address is searched for. */
export function AddressSearch(props: AddressSearchProps) {
  const { title, inputValue, rows, testID } = props;
  // `rows` undefined and `rows` empty differ: undefined draws a blank list, since nothing was
  // searched for yet, while an empty array means an answered search without matches. Taps persist
  // "always" so that the first tap on a row chooses it instead of just closing the keyboard.
  const found =
    rows?.length === 0 ? (
      <NotFound onReturn={props.onReturn} testID={testID} />
    ) : (
      <FlatList
        contentContainerStyle={styles.page}
        data={rows}
        ItemSeparatorComponent={SeparatorLine}
        keyboardDismissMode="on-drag"
        keyboardShouldPersistTaps="always"
        renderItem={drawnRow}
        testID={testId(testID, 'Suggestions')}
      />
    );

  // While loading, the loader takes the place of earlier results, so an outdated row can't be
  // pressed. The clearing icon is there only when the field has text.
  return (
    <ScreenWrapper disableTouchable headerTitle={title} isShowRightButton={false} testID={testID}>
      <View style={[styles.page, styles.field]}>
        <TextInputWithIcon
          autoCapitalize="none"
          autoCorrect={false}
          autoFocus
          fieldTitle={props.fieldTitle ?? title}
          icon={inputValue ? icons.CloseBlackIcon : undefined}
          iconLabel="Удалить"
          onChangeText={props.onChangeText}
          onPressIcon={props.onDeleteValuePressed}
          testID={testId(testID, 'Input')}
          value={inputValue}
        />
      </View>
      {props.isLoading ? <Loader containerStyle={styles.loading} showLoader /> : found}
    </ScreenWrapper>
  );
}

/**
 * Scrolls, so that the button stays within reach when the keyboard covers part of the page.
 */
const NotFound = ({ onReturn, testID }: Pick<AddressSearchProps, 'onReturn' | 'testID'>) => (
  <ScrollView
    contentContainerStyle={[styles.page, styles.notFound]}
    keyboardShouldPersistTaps="always"
  >
    <TextStyled title>Ничего не нашли</TextStyled>
    <TextStyled style={styles.advice}>
      Убедись, что правильно написал. Если все верно, значит, этот адрес пока не сможем подключить.
    </TextStyled>
    <ButtonOneTap onPress={onReturn} testID={testId(testID, 'Return')} title="Вернуться" />
  </ScrollView>
);

const styles = StyleSheet.create({
  page: { paddingHorizontal: HORIZONTAL_PAGE_PADDING },
  field: { paddingVertical: 8 },
  loading: { paddingVertical: 32 },
  row: { justifyContent: 'center', gap: 2, minHeight: 52, paddingVertical: 8 },
  pressed: { opacity: 0.5 },
  remark: { fontSize: 12, color: colors.gray },
  notFound: { alignItems: 'center', gap: 12, paddingTop: 24 },
  advice: { marginBottom: 8, color: colors.gray, textAlign: 'center' },
});
