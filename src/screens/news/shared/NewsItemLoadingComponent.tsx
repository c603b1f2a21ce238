/*
 * Lays out placeholder bars and a picture place where a news card will stand, with a shimmer as
 * the last child; it takes no props and holds no state.
 */
import { StyleSheet, View } from 'react-native';
import { Shimmer } from '@/components/progress/Shimmer';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';
import { Bar, PicturePlace } from '../card/Placeholders';

/** A card that is still to come. */
export const NewsItemLoadingComponent = () => (
  <View style={styles.card}>
    <View style={styles.title}>
      <Bar height={16} marginTop={10} width={80} />
      <Bar height={15} marginTop={10} />
    </View>
    <PicturePlace />
    <View style={styles.text}>
      <Bar height={70} marginTop={20} />
    </View>
    <Shimmer />
  </View>
);

/**
 * The heights leave room for the bars: in the title 10 + 16 + 10 + 15 = 51 of 60, in the text 20 +
 * 70 = 90 of 100.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: HORIZONTAL_PAGE_PADDING },
  title: { height: 60, paddingHorizontal: 16 },
  text: { height: 100, paddingHorizontal: 16 },
});
