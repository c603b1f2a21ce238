/*
 * Asks for the articles related to the one on the screen and lists them under a heading. Gaining
 * focus or a change of article starts a request, and its answer goes into `entries` only if no
 * later request has begun. Rendering then leaves out the current article and hands each entry's
 * remaining fields to the shared footer. A press pushes a further article onto the stack, so going
 * back returns here.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useLatestOnly } from '@/api/latestOnly';
import { trackEvent } from '@/app/analytics/analytics';
import { push } from '@/app/navigation/navigationService';
import { TextStyled } from '@/components/text/TextStyled';
import { fonts } from '@/components/theme/fonts';
import { log } from '@/platform/log';
import { NewsFooter } from '../card/NewsFooter';
import { NewsCategoryBadge, NewsTitle } from '../card/NewsHeading';
import type { ArticleId } from '../model/articles';
import { newsService } from '../newsService';
import { newsArea } from '../newsTexts';
import type { Summary } from '../shared/summaries';

interface AdjacentNewsBlockProps {
  /** The article on the screen. */
  articleId: ArticleId;
  /**
   * Chooses the service, and through it the route a press opens, and also the analytics area and
   * whether the footer offers likes.
   */
  isDealerNews: boolean;
  testID?: string;
}

/**
 * Exported because the loading cover shows the same heading among its placeholders.
 */
export const AdjacentNewsHeading = () => (
  <TextStyled accessibilityRole="header" style={styles.heading}>
    Актуальные новости
  </TextStyled>
);

/** The articles that the back end names as related, asked for at every visit. */
export function AdjacentNewsBlock({ articleId, isDealerNews, testID }: AdjacentNewsBlockProps) {
  const service = newsService(isDealerNews);
  const isFocused = useIsFocused();
  const requests = useLatestOnly();
  const [entries, setEntries] = useState<Summary[]>([]);

  // Losing focus also runs this and ends at once. The old entries stay while a new answer is on
  // its way and after a failure, which is only logged. `isLatest` is called when the answer
  // arrives, so a slow answer for an earlier article can't replace a newer one.
  useEffect(() => {
    if (!isFocused) return;
    const isLatest = requests.begin();
    service.adjacent(articleId).then(
      (answered) => isLatest() && setEntries(answered),
      () => log.warn(`Error while fetching ${isDealerNews ? 'dealer ' : ''}adjacent news`),
    );
  }, [isFocused, articleId, isDealerNews, service, requests]);

  // Until the first answer, and after an empty one, not even the heading is drawn.
  if (entries.length === 0) return null;
  // Compared as text, so that 15 and '15' count as the same article.
  const others = entries.filter((entry) => String(entry.articleId) !== String(articleId));
  // `image` is taken out so that it isn't spread into the footer. The last entry is counted in
  // `others`, not in `entries`: of three shown, index 2 goes without the line below.
  return (
    <View testID={testID}>
      <AdjacentNewsHeading />
      {others.map(({ category, newsTitle, newsSubtitle, image: _, ...footer }, index) => (
        <View key={footer.articleId} style={styles.entry}>
          <NewsCategoryBadge category={category} />
          <Pressable
            accessibilityRole="link"
            onPress={() => {
              push(service.articleRoute, { articleId: footer.articleId });
              trackEvent(newsArea(isDealerNews), 'related_news');
            }}
            style={({ pressed }) => pressed && styles.pressed}
          >
            <NewsTitle>{newsTitle}</NewsTitle>
            <TextStyled style={styles.description}>{newsSubtitle}</TextStyled>
          </Pressable>
          <NewsFooter
            {...footer}
            isDealerNews={isDealerNews}
            lastElementInTheList={index === others.length - 1}
          />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  heading: {
    marginTop: 20,
    marginBottom: 4,
    fontFamily: fonts.KumraDisplaySerifWebSHORTbold,
    fontSize: 22,
  },
  entry: { marginTop: 16 },
  pressed: { opacity: 0.7 },
  description: { fontFamily: fonts.KumraTextSansWebSHORTbold },
});
