/*
 * Lays out captioned figures as wrapping cards whose minimum width follows the length of the
 * figure. A card without a colour of its own shows its figure in black.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { TextStyled } from '@/components/text/TextStyled';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';
import { type Card, roomFor } from './sections';

const PADDING = 12;
const FIGURE_LETTER = 10;

/** Figures under their captions, two in a line; a long one has a line for itself. */
export function MonobrandSectionCards({ sectionContent }: { sectionContent: Card[] }) {
  // Follows the system's type size: at a scale of 1.3 a letter is allowed 13 instead of 10, so
  // long figures move to their own line sooner.
  const letter = FIGURE_LETTER * useWindowDimensions().fontScale;
  return (
    <View style={styles.cards}>
      {sectionContent.map(({ caption, figure, color = colors.black }, place) => (
        <View
          accessible
          key={place}
          style={[styles.card, { minWidth: roomFor(figure, letter) + 2 * PADDING }]}
        >
          <TextStyled style={styles.caption}>{caption}</TextStyled>
          <TextStyled style={{ color }} title>
            {figure}
          </TextStyled>
        </View>
      ))}
    </View>
  );
}

/**
 * Two bases of 40% fit in a line and a third does not; growing then fills the rest.
 */
const styles = StyleSheet.create({
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, padding: HORIZONTAL_PAGE_PADDING },
  card: {
    flexGrow: 1,
    flexBasis: '40%',
    justifyContent: 'space-between',
    gap: 4,
    maxWidth: '100%',
    padding: PADDING,
    borderRadius: 10,
    backgroundColor: colors.lightGray4,
  },
  caption: { fontSize: 12, color: colors.darkGray },
});
