import type { ReactNode } from 'react';
import { StyleSheet, type TextInputProps, View } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { TextInputWithIcon } from '../fields/TextInputWithIcon';
import { icons } from '../pictures/icons';
import { testId } from '../testId';
import { HORIZONTAL_PAGE_PADDING } from '../theme/style';
import { SearchField } from './SearchField';

/** The list under a bar leaves this much room below its last row, which lies beyond the screen. */
export const SEARCH_BAR_HEIGHT = 92;

interface SlidingSearchBarProps {
  title: string;
  value: string;
  onChangeText: (text: string) => void;
  keyboardType?: TextInputProps['keyboardType'];
  /** While there is a text, a cross that empties the field stands in place of the magnifier. */
  isClearable?: boolean;
  /** Without it only the list is seen, which stays the same one when the field comes. */
  hasField?: boolean;
  /** From `useSlidingSearchBar`. */
  isHidden: boolean;
  /** Milliseconds. */
  slideTime?: number;
  /** The list. */
  children: ReactNode;
  testID?: string;
}

/** A search field that slides away together with the list under it. */
export function SlidingSearchBar({
  title,
  isClearable = false,
  hasField = true,
  isHidden,
  slideTime = 300,
  children,
  testID,
  ...input
}: SlidingSearchBarProps) {
  const shift = isHidden && hasField ? -SEARCH_BAR_HEIGHT : 0;
  const sliding = useAnimatedStyle(() => ({
    transform: [{ translateY: withTiming(shift, { duration: slideTime }) }],
  }));
  const field = {
    ...input,
    autoCorrect: false,
    fieldTitle: title,
    returnKeyType: 'search',
    testID: testId(testID, 'Field'),
  } as const;

  return (
    <View style={styles.window} testID={testID}>
      <Animated.View style={[styles.whole, hasField && styles.longer, sliding]}>
        {hasField && (
          <View style={styles.bar}>
            {isClearable ? (
              <TextInputWithIcon
                {...field}
                icon={input.value ? icons.CloseBlackIcon : icons.SearchIcon}
                iconLabel={input.value ? 'Очистить' : 'Поиск'}
                onPressIcon={() => input.onChangeText('')}
              />
            ) : (
              <SearchField {...field} />
            )}
          </View>
        )}
        {children}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, overflow: 'hidden' },
  whole: { flex: 1 },
  // What comes up from below is laid out already, so the slide costs no layout.
  longer: { marginBottom: -SEARCH_BAR_HEIGHT },
  bar: {
    minHeight: SEARCH_BAR_HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: HORIZONTAL_PAGE_PADDING,
  },
});
