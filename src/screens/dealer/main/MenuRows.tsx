/*
 * Draws one line of the dealer main menu, either a tappable card with icon, title and chevron or a
 * shimmering placeholder. Both take their minimum height and corners from the shared `row` style,
 * so a card that replaces its placeholder keeps the same outline.
 */
import { Image, StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { icons } from '@/components/pictures/icons';
import { Shimmer } from '@/components/progress/Shimmer';
import { TextStyled } from '@/components/text/TextStyled';
import { CARD_SHADOW } from '@/components/theme';
import type { DealerMenuItem } from './menu';

export const DealerMainScreenMenuRow = ({ item }: { item: DealerMenuItem }) => (
  <ButtonOneTap activeOpacity={0.7} buttonStyle={[styles.row, styles.card]} onPress={item.action}>
    <Image source={item.icon} style={styles.icon} />
    <TextStyled style={styles.title}>{item.title}</TextStyled>
    <Image source={icons.ChevronRightBlackIcon} />
  </ButtonOneTap>
);

/**
 * Takes no item, because the menu gives only `undefined` for a row that is still loading.
 */
export const DealerMainScreenLoadingMenuComponent = () => (
  <View style={[styles.row, styles.placeholder]}>
    <Shimmer />
  </View>
);

/**
 * A minimum, not a fixed height, so a title that wraps can make its card taller.
 */
const RECT_HEIGHT = 75;

const styles = StyleSheet.create({
  row: { minHeight: RECT_HEIGHT, borderRadius: 10 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingRight: 12,
    backgroundColor: colors.white,
    boxShadow: CARD_SHADOW,
  },
  icon: { width: 24, height: 24, marginHorizontal: 18 },
  title: { flex: 1 },
  placeholder: { backgroundColor: colors.monthPickerGray },
});
