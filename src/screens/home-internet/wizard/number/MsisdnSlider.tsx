/*
 * Shows a horizontal strip of number cards and marks the one that equals the field's digits. It
 * keeps no selection, so typing a listed number by hand marks its card just as a tap does.
 */
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { formatToPhoneNumber } from '@/components/text/textFormatters';
import { colors, HORIZONTAL_PAGE_PADDING } from '@/components/theme';

export interface SoldNumber {
  /**
   * Carries one leading digit more than selectedMsisdn, and must be unique in the list because it
   * is the card's key.
   */
  msisdn: string;
  tariff?: string;
}

interface MsisdnSliderProps {
  tariffs: SoldNumber[];
  /** The ten digits in the field. */
  selectedMsisdn: string;
  /**
   * Hands over the entry unchanged; the parent takes off the prefix.
   */
  onPress: (sold: SoldNumber) => void;
  testID?: string;
}

/** The numbers that the client has just bought. */
export const MsisdnSlider = ({ tariffs, selectedMsisdn, onPress, testID }: MsisdnSliderProps) => (
  <View testID={testID}>
    <TextStyled style={styles.small}>Другие номера в продаже</TextStyled>
    <ScrollView
      contentContainerStyle={styles.cards}
      horizontal
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
    >
      {tariffs.map((sold, index) => {
        // Drops the first digit before comparing: '71234567890' matches '1234567890' in the field.
        const isChosen = sold.msisdn.slice(1) === selectedMsisdn;
        return (
          <Pressable
            accessibilityRole="radio"
            aria-checked={isChosen}
            key={sold.msisdn}
            onPress={() => onPress(sold)}
            style={[styles.card, isChosen && styles.chosen]}
            testID={testId(testID, `Number${index}`)}
          >
            <TextStyled>{formatToPhoneNumber(sold.msisdn)}</TextStyled>
            <TextStyled style={styles.small}>{sold.tariff}</TextStyled>
          </Pressable>
        );
      })}
    </ScrollView>
  </View>
);

/**
 * The strip's negative margin lets cards scroll to the screen's edges, and the same padding inside
 * lines the first card up with the page. Each card has a border from the start, so choosing one
 * changes its colour but not its size.
 */
const styles = StyleSheet.create({
  small: { fontSize: 12, color: colors.gray },
  strip: { marginTop: 8, marginHorizontal: -HORIZONTAL_PAGE_PADDING },
  cards: { gap: 8, paddingHorizontal: HORIZONTAL_PAGE_PADDING },
  card: {
    gap: 2,
    padding: 12,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: colors.white,
    backgroundColor: colors.lightGray3,
  },
  chosen: { borderColor: colors.black },
});
