import { Pressable, StyleSheet } from 'react-native';
import { trackEvent } from '@/app/analytics/analytics';
import { navigate, push } from '@/app/navigation/navigationService';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { fonts } from '@/components/theme/fonts';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';
import { NewsFooter, type NewsFooterProps } from '../card/NewsFooter';
import { NewsCategoryBadge, NewsPicture, NewsTitle } from '../card/NewsHeading';
import { newsService } from '../newsService';
import { newsArea } from '../newsTexts';
import type { Summary } from './summaries';

interface NewsItemProps extends Summary, NewsFooterProps {
  /** The article opens on top of those that are open already. */
  pushNewScreen?: boolean;
  /** The dealer may see to whom the article is addressed. */
  isShowVisibilityArea?: boolean;
}

/** An article in a list of sellers or of dealers. */
export function NewsItem({
  category,
  newsTitle,
  image,
  newsSubtitle,
  pushNewScreen = false,
  isShowVisibilityArea,
  testID,
  ...footer
}: NewsItemProps) {
  const { articleId, isDealerNews = false } = footer;
  const open = () => {
    const route = newsService(isDealerNews).articleRoute;
    (pushNewScreen ? push : navigate)(route, { articleId, isShowVisibilityArea });
    trackEvent(newsArea(isDealerNews), 'news_detailed_open');
  };

  return (
    // The like is a control of its own, which a screen reader would not find inside another.
    <Pressable accessible={false} onPress={open} style={styles.card} tabIndex={-1} testID={testID}>
      <Pressable
        accessibilityRole="link"
        onPress={open}
        style={({ pressed }) => pressed && styles.pressed}
      >
        <NewsCategoryBadge category={category} />
        <NewsTitle>{newsTitle}</NewsTitle>
        {image.url ? <NewsPicture id={image.url} isDealerNews={isDealerNews} /> : null}
        <TextStyled style={styles.subtitle}>{newsSubtitle}</TextStyled>
      </Pressable>
      <NewsFooter {...footer} testID={testId(testID, 'NewsFooter')} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { paddingBottom: 20, paddingHorizontal: HORIZONTAL_PAGE_PADDING },
  pressed: { opacity: 0.7 },
  subtitle: { fontFamily: fonts.KumraTextSansWebSHORTbold },
});
