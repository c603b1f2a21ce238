import { Image, StyleSheet, View } from 'react-native';
import { TextInputDynamic } from '@/components/fields/TextInputDynamic';
import { icons } from '@/components/pictures/icons';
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

export const SearchInput = ({ title, isForDigits = false, ...field }: SearchInputProps) => (
  <View style={styles.place}>
    <TextInputDynamic
      {...field}
      autoCorrect={false}
      fieldTitle={title}
      keyboardType={isForDigits ? 'number-pad' : 'default'}
      textInputStyle={styles.input}
    />
    <View style={styles.icon}>
      <Image source={icons.SearchIcon} />
    </View>
  </View>
);

export const NothingFound = () => <TextStyled style={styles.nothing}>Ничего не нашли</TextStyled>;

const ICON_PLACE = 52;

const styles = StyleSheet.create({
  place: { marginTop: 8, marginHorizontal: HORIZONTAL_PAGE_PADDING },
  nothing: { marginTop: 24, textAlign: 'center' },
  input: { paddingRight: ICON_PLACE },
  icon: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    width: ICON_PLACE,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
