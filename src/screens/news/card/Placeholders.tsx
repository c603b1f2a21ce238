/*
 * Flat shapes that keep the place of a card's texts and picture: the caller sizes each bar, while
 * the picture takes its height from its width by a fixed ratio, so 343 wide gives 176 high.
 */
import { Image, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '@/app/config/colors';
import { icons } from '@/components/pictures/icons';

/** Stands for a text that is still to come. */
export const Bar = (size: Pick<ViewStyle, 'width' | 'height' | 'marginTop'>) => (
  <View style={[styles.bar, size]} />
);

export const PicturePlace = () => (
  <View style={styles.picture}>
    <Image resizeMode="contain" source={icons.HillsIcon} />
  </View>
);

const styles = StyleSheet.create({
  bar: { borderRadius: 4, backgroundColor: colors.verySlightBlue },
  picture: {
    aspectRatio: 343 / 176,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 10,
    backgroundColor: colors.lightGray3,
  },
});
