/*
 * Draws placeholders in the order of an article: picture, text, separator, then the related news.
 * It fills its parent and hides what is laid out beneath; when it goes is up to the parent.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { SeparatorLine } from '@/components/page/SeparatorLine';
import { Shimmer } from '@/components/progress/Shimmer';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';
import { Bar, PicturePlace } from '../card/Placeholders';
import { AdjacentNewsHeading } from './AdjacentNewsBlock';

/**
 * The bars and their margins take 20 + 50 + 20 + 40 = 130 of the fixed height of 168.
 */
const Texts = () => (
  <View style={styles.texts}>
    <Bar height={50} marginTop={20} />
    <Bar height={40} marginTop={20} />
  </View>
);

/** Lies over an article until its page has a height, so that nothing is seen to jump. */
export const NewsDetailedLoadingComponent = () => (
  <ScrollView contentContainerStyle={styles.column} style={styles.cover}>
    <PicturePlace />
    <Texts />
    <SeparatorLine />
    <AdjacentNewsHeading />
    <Texts />
    <Texts />
    <Texts />
    <Shimmer />
  </ScrollView>
);

/**
 * The cover needs its opaque background, or the unfinished article would show through.
 */
const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, backgroundColor: colors.white },
  column: { padding: HORIZONTAL_PAGE_PADDING },
  texts: { height: 168, marginBottom: 20, paddingHorizontal: 16 },
});
