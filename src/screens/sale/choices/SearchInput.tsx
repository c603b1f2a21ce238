/*
 * Gives the choice screens one search field and one text for an empty result. The field keeps no
 * text of its own, and the caller compares the typed length with `SHORTEST_SEARCH`.
 */
import { StyleSheet, View } from 'react-native';
import { SearchField } from '@/components/search/SearchField';
import { TextStyled } from '@/components/text/TextStyled';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';

/** A shorter text searches for nothing. */
export const SHORTEST_SEARCH = 2;

interface SearchInputProps {
  title: string;
  value: string;
  onChangeText: (value: string) => void;
  isForDigits?: boolean;
  testID: string;
}

/**
 * The spread comes first, so the title, keyboard and switched-off correction set here win over
 * anything in `field`.
 */
export const SearchInput = ({ title, isForDigits = false, ...field }: SearchInputProps) => (
  <View style={styles.place}>
    <SearchField
      {...field}
      autoCorrect={false}
      fieldTitle={title}
      keyboardType={isForDigits ? 'number-pad' : 'default'}
    />
  </View>
);

export const NothingFound = () => <TextStyled style={styles.nothing}>Ничего не нашли</TextStyled>;

const styles = StyleSheet.create({
  place: { marginTop: 8, marginHorizontal: HORIZONTAL_PAGE_PADDING },
  nothing: { marginTop: 24, textAlign: 'center' },
});
