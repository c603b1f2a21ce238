/*
 * Lays an icon beside an optional title and a piece of advice, for a list that has no rows.
 */
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { TextStyled } from '../text/TextStyled';

interface EmptyListNoteProps {
  icon: ImageSourcePropType;
  /**
   * An empty string counts as no title.
   */
  title?: string;
  advice: string;
}

/** Says why a list has no rows. */
export const EmptyListNote = ({ icon, title, advice }: EmptyListNoteProps) => (
  <View style={styles.row}>
    <Image source={icon} />
    <View style={styles.texts}>
      {title ? (
        <TextStyled style={styles.title} title>
          {title}
        </TextStyled>
      ) : null}
      <TextStyled>{advice}</TextStyled>
    </View>
  </View>
);

/**
 * The texts take the width that the icon leaves, so long advice wraps beside it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  texts: { flex: 1, gap: 6 },
  title: { fontSize: 15 },
});
