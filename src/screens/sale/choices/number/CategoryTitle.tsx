/*
 * Draws one tab of the number list, labelled with what a number of that category costs. With a
 * sale price the regular one stands above it, struck through, and the spoken label names both.
 * Whether the tab is shown is decided by the parent, which also handles the press.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { TextStyled } from '@/components/text/TextStyled';
import { splitNumberByDigitPlace } from '@/components/text/textFormatters';
import { priceOfNumber } from '../../catalogue/tariffTexts';

interface CategoryTitleProps {
  price?: number;
  salePrice?: number;
  isShown: boolean;
  onPress: () => void;
  testID: string;
}

/** The tab of the numbers that cost the same. */
export function CategoryTitle({
  price = 0,
  salePrice,
  isShown,
  onPress,
  testID,
}: CategoryTitleProps) {
  // The same rule as for the card's sum, so the tab and the total agree. A price of 1000 with a
  // sale price of 700 shows 700; with a sale price of 0 it shows 1000 and no struck price.
  const toPay = splitNumberByDigitPlace(priceOfNumber({ price, salePrice }));
  const regular = splitNumberByDigitPlace(price);
  // False for the shown tab, which a style list skips; the idle tab gets grey for all its texts.
  const tone = !isShown && styles.idle;
  return (
    <Pressable
      accessibilityLabel={salePrice ? `${toPay} ₽ вместо ${regular} ₽` : `${toPay} ₽`}
      accessibilityRole="tab"
      aria-selected={isShown}
      onPress={onPress}
      style={[styles.tab, isShown && styles.shown]}
      testID={testID}
    >
      {salePrice ? (
        <View style={styles.regular}>
          <TextStyled style={[styles.small, tone]} title={isShown}>
            {regular}
          </TextStyled>
          <View style={styles.stroke} />
        </View>
      ) : null}
      <TextStyled numberOfLines={1} style={[styles.price, tone]} title>
        {toPay}
        <TextStyled style={[styles.small, tone]}>{' ₽'}</TextStyled>
      </TextStyled>
    </Pressable>
  );
}

/**
 * Content sits at the bottom of the tab, so the prices to pay line up whether or not a struck one
 * stands above. The stroke is centred by `regular` and sticks out by 2 on either side.
 */
const styles = StyleSheet.create({
  // A long price takes the room that a short one leaves: a cut price would be a wrong one.
  tab: {
    flexGrow: 1,
    maxWidth: '34%',
    minHeight: 56,
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingHorizontal: 4,
    paddingBottom: 8,
    borderBottomWidth: 2,
    borderBottomColor: colors.verySlightBlue,
  },
  shown: { borderBottomColor: colors.black },
  idle: { color: colors.gray },
  price: { fontSize: 17 },
  small: { fontSize: 12 },
  regular: { justifyContent: 'center' },
  // Android draws the text's own line in the text's colour only.
  stroke: { position: 'absolute', left: -2, right: -2, height: 1, backgroundColor: colors.red },
});
