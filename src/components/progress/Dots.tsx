/*
 * Draws a centred row of small round dots, one per page, and darkens the one at `selectedDot`.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';

/** Shows which page of a pager is in view; a single page needs none. */
export function Dots({ dotsCount, selectedDot }: { dotsCount: number; selectedDot: number }) {
  if (dotsCount < 2) return null;
  // Places run from 0 to `dotsCount` - 1, so `selectedDot` counts from zero: with 3 dots, 2
  // darkens the last and 3 none.
  const places = Array.from({ length: dotsCount }, (_, place) => place);
  return (
    <View style={styles.dots}>
      {places.map((place) => (
        <View key={place} style={[styles.dot, place === selectedDot && styles.selected]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  dots: { flexDirection: 'row', justifyContent: 'center', marginBottom: 10 },
  dot: { width: 8, height: 8, borderRadius: 4, margin: 5, backgroundColor: colors.lightGray },
  selected: { backgroundColor: colors.black },
});
