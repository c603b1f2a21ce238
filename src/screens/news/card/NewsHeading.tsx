/*
 * Supplies the pieces of an article's heading: badge, title and picture. Badge and title draw
 * nothing without text, so callers can pass on what they have. The picture first waits for its
 * request headers and holds a place of its own meanwhile.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { Headers } from '@/api/requestParts';
import { colors } from '@/app/config/colors';
import { ScalableImage } from '@/components/pictures/ScalableImage';
import { TextStyled } from '@/components/text/TextStyled';
import { fonts } from '@/components/theme/fonts';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';
import { newsService } from '../newsService';
import type { CategoryBadge } from '../shared/summaries';

/**
 * The category's own style comes last and so goes before the basic look of the badge.
 */
export const NewsCategoryBadge = ({ category }: { category?: CategoryBadge }) =>
  category?.title ? (
    <View style={[styles.badge, category.categoryViewStyle]}>
      <TextStyled style={styles.category}>{category.title}</TextStyled>
    </View>
  ) : null;

/**
 * An empty title also takes its margins away, instead of leaving a gap of 9 + 16.
 */
export const NewsTitle = ({ children }: { children?: string }) =>
  children ? (
    <TextStyled accessibilityRole="header" style={styles.title}>
      {children}
    </TextStyled>
  ) : null;

interface NewsPictureProps {
  /** Of the file store. */
  id: string;
  /**
   * Chooses the service that gives both the headers and the address, which have to belong
   * together.
   */
  isDealerNews?: boolean;
}

/** Reads the token as it is drawn: one that was handed down may have been renewed since. */
export function NewsPicture({ id, isDealerNews = false }: NewsPictureProps) {
  const width = useWindowDimensions().width - 2 * HORIZONTAL_PAGE_PADDING;
  const service = newsService(isDealerNews);
  // Undefined until the headers arrive, and the image isn't mounted before that, so it isn't asked
  // for without them.
  const [headers, setHeaders] = useState<Headers>();
  // Relies on `newsService` giving the same object for the same flag; a new one at each render
  // would ask for the headers over and over.
  useEffect(() => {
    service.pictureHeaders().then(setHeaders);
  }, [service]);

  return headers ? (
    <ScalableImage
      headersForFetchImages={headers}
      isDealerNews={isDealerNews}
      resizeMode="contain"
      source={service.pictureAddress(id)}
      style={styles.picture}
      width={width}
    />
  ) : (
    <View style={[styles.picture, { height: width / 2 }]} />
  );
}

const styles = StyleSheet.create({
  badge: { alignSelf: 'flex-start', paddingVertical: 3, paddingHorizontal: 8, borderRadius: 2 },
  category: { color: colors.white, fontSize: 12 },
  title: {
    marginTop: 9,
    marginBottom: 16,
    fontFamily: fonts.KumraDisplaySerifWebSHORTbold,
    fontSize: 18,
  },
  picture: { marginBottom: 16, borderRadius: 9, backgroundColor: colors.lightGray3 },
});
