/*
 * Lays out an article in one scrolling column, from its heading and HTML page down to attachments,
 * tags and footer, with the related news at the end. A seller's heading is made of native views,
 * while a dealer's is written into the page itself. The loaded parts come in as props, and
 * `onPageShown` tells the parent when the page is there. The related news needs only the id, so it
 * waits for neither the article nor its success.
 */
import { Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { SOURCES } from '@/api/requestParts';
import { push } from '@/app/navigation/navigationService';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { fonts } from '@/components/theme/fonts';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';
import { HtmlView } from '@/platform/htmlView';
import { NewsFooter } from '../card/NewsFooter';
import { NewsCategoryBadge, NewsPicture, NewsTitle } from '../card/NewsHeading';
import type { ArticleId } from '../model/articles';
import { type Article, newsService } from '../newsService';
import { AttachedFiles } from '../shared/AttachedFiles';
import { getNewsArticleHtml, NEWS_ARTICLE_CSS } from '../shared/articlePage';
import { AdjacentNewsBlock } from './AdjacentNewsBlock';
import { getDealerNewsArticleCss, getDealerNewsArticleHtml } from './dealerPage';
import type { useArticle } from './useArticle';

/**
 * Takes its fields from what `useArticle` returns, so a part added there arrives here without
 * being declared twice.
 */
interface NewsDetailsComponentProps extends ReturnType<typeof useArticle> {
  articleId: ArticleId;
  isDealerNews: boolean;
  /**
   * Comes from the HTML view, so it isn't called while there is no article.
   */
  onPageShown: () => void;
  testID: string;
}

/**
 * `uploadedCSS` is undefined until the stylesheet has arrived, and stays so if it fails; the
 * built-in style then applies.
 */
export function NewsDetailsComponent({
  articleId,
  isDealerNews,
  articleDetails: article,
  fetchError,
  uploadedCSS = NEWS_ARTICLE_CSS,
  dealerNewsHeaderImage,
  onPageShown,
  testID,
}: NewsDetailsComponentProps) {
  // Turning the device changes the width, and a dealer's page is then built anew with tables to
  // fit.
  const { width } = useWindowDimensions();
  // A dealer's header picture loads after the article. The page is first built without it and
  // built again once it is there.
  const pageOf = ({ content, newsTitle, newsSubtitle, category }: Article) =>
    isDealerNews
      ? getDealerNewsArticleHtml({
          content,
          style: getDealerNewsArticleCss(width),
          description: newsSubtitle,
          category,
          title: newsTitle,
          picture: dealerNewsHeaderImage,
        })
      : getNewsArticleHtml(content, uploadedCSS);

  // Article and error are drawn independently of each other. Only a dealer's page can scroll by
  // itself, and only if its content holds "<table" in just this lower-case form, since that is
  // where wide rows are expected.
  return (
    <ScrollView contentContainerStyle={styles.column} testID={testID}>
      {article && (
        <>
          {!isDealerNews && <SellerHeading {...article} />}
          <HtmlView
            hasOutsideParts
            html={pageOf(article)}
            isScrollable={isDealerNews && article.content?.includes('<table')}
            onShown={onPageShown}
            testID={testId(testID, 'HtmlView')}
            title="Текст новости"
          />
          <AttachedFiles
            ids={article.attachments}
            isDealerApi={isDealerNews}
            load={newsService(isDealerNews).fileInfo}
            source={SOURCES.CMS}
          />
          <Tags tags={article.tags} />
          <NewsFooter
            articleId={article.articleId}
            isDealerNews={isDealerNews}
            likesCount={article.likesCount}
            newsDate={article.newsDate}
            testID={testId(testID, 'NewsFooter')}
            userLike={article.userLike}
          />
        </>
      )}
      {fetchError ? <TextStyled title>{fetchError}</TextStyled> : null}
      <AdjacentNewsBlock
        articleId={articleId}
        isDealerNews={isDealerNews}
        testID={testId(testID, 'AdjacentNewsBlock')}
      />
    </ScrollView>
  );
}

/**
 * `image.url` serves as an id in the file store, not as an address, and without one no picture is
 * drawn. `NewsPicture` is left at its default here, which reads from the sellers' service.
 */
const SellerHeading = ({ category, newsTitle, image, newsSubtitle }: Article) => (
  <>
    <NewsCategoryBadge category={category} />
    <NewsTitle>{newsTitle}</NewsTitle>
    {image.url ? <NewsPicture id={image.url} /> : null}
    <TextStyled style={styles.lead}>{newsSubtitle}</TextStyled>
  </>
);

/**
 * The tag is also the key, so repeats have to go: ['5G', 'eSIM', '5G'] gives two links, in the
 * order of first appearance. Pressing one pushes the news list for that tag.
 */
const Tags = ({ tags }: { tags: string[] }) => (
  <View style={styles.tags}>
    {[...new Set(tags)].map((tag) => (
      <Pressable
        accessibilityRole="link"
        key={tag}
        onPress={() => push('NewsSearchByTag', { tag })}
        style={({ pressed }) => [styles.tag, pressed && styles.pressed]}
      >
        <TextStyled style={styles.tagText}>{`#${tag}`}</TextStyled>
      </Pressable>
    ))}
  </View>
);

/**
 * The vertical padding of a tag widens the area that takes the finger, and it also spaces the rows
 * when tags wrap.
 */
const styles = StyleSheet.create({
  column: { padding: HORIZONTAL_PAGE_PADDING },
  lead: { marginBottom: 12, fontFamily: fonts.KumraDisplaySerifWebSHORTbold },
  tags: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16 },
  tag: { paddingVertical: 12 },
  tagText: { fontFamily: fonts.KumraTextSansWebSHORTbold },
  pressed: { opacity: 0.4 },
});
