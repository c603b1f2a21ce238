import { StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { TextStyled } from '@/components/text/TextStyled';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';
import type { Card } from './sections';

/** Figures under their captions, two in a line. */
export const MonobrandSectionCards = ({ sectionContent }: { sectionContent: Card[] }) => (
  <View style={styles.cards}>
    {sectionContent.map(({ caption, figure, color = colors.black }, place) => (
      <View accessible key={place} style={styles.card}>
        <TextStyled style={styles.caption}>{caption}</TextStyled>
        <TextStyled style={{ color }} title>
          {figure}
        </TextStyled>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, padding: HORIZONTAL_PAGE_PADDING },
  card: {
    flexGrow: 1,
    flexBasis: '40%',
    justifyContent: 'space-between',
    gap: 4,
    padding: 12,
    borderRadius: 10,
    backgroundColor: colors.lightGray4,
  },
  caption: { fontSize: 12, color: colors.darkGray },
});
