/*
 * Shows one article with a cover over it until it can be seen. The outer component only reads the
 * route's params and keys the inner one, which loads the article and holds the state of the page.
 * The cover goes when the page reports itself shown or when loading fails. The button for the info
 * popup depends on both the caller, who supplies the popup, and the params.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import { type ComponentType, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { trackEvent } from '@/app/analytics/analytics';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { showPopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { HeaderButton } from '@/components/page/HeaderButton';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { icons } from '@/components/pictures/icons';
import { testId } from '@/components/testId';
import { answer, flag, orElse, type Read, text } from '@/platform/shapes';
import type { Article } from '../newsService';
import { newsArea } from '../newsTexts';
import { NewsDetailedLoadingComponent } from './NewsDetailedLoadingComponent';
import { NewsDetailsComponent } from './NewsDetailsComponent';
import { useArticle } from './useArticle';

const SCREEN = 'NewsDetailsScreen';

/**
 * A param that is left out falls back: the id to an empty string, each flag to false. The types
 * below follow from this reader.
 */
const newsDetailsParams = answer({
  articleId: orElse(text, ''),
  isDealerNews: orElse(flag, false),
  isShowVisibilityArea: orElse(flag, false),
});

type NewsDetailsParams = Read<typeof newsDetailsParams>;

interface NewsDetailsScreenProps {
  /** Tells a dealer to whom the article is addressed; opened by its name `DEALER_NEWS_INFO_POPUP`. */
  InfoPopup?: ComponentType<{ articleDetails?: Article; testID: string }>;
}

/** One article in full, for a seller or a dealer. A push message may put another in its place. */
export function NewsDetailsScreen({ InfoPopup }: NewsDetailsScreenProps) {
  // The key mounts everything anew when the id changes. Without it `isPageShown` would stay true
  // from the article before, and the next one would load without a cover.
  const params = newsDetailsParams(useRoute().params);
  return <OneArticle {...params} InfoPopup={InfoPopup} key={params.articleId} />;
}

function OneArticle({
  articleId,
  isDealerNews,
  isShowVisibilityArea,
  InfoPopup,
}: NewsDetailsParams & NewsDetailsScreenProps) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const parts = useArticle(articleId, isDealerNews);

  // Goes to true once and not back, so a page rebuilt later, for a new style or picture, doesn't
  // bring the cover back.
  const [isPageShown, setPageShown] = useState(false);
  // A failure counts as loaded, because without an article there is no page to report itself and
  // the cover would hide the error text for good.
  const loaded = isPageShown || parts.fetchError !== undefined;
  // One condition for both the button and the popup, so the button can't ask for a popup that
  // isn't mounted.
  const hasInfo = InfoPopup && isShowVisibilityArea;

  // The press only puts the popup's name into the store; the popup itself is mounted at the end of
  // the screen.
  const infoButton = (
    <HeaderButton
      accessibilityLabel="Область видимости"
      icon={icons.InfoIcon}
      onPress={() => {
        trackEvent(newsArea(isDealerNews), 'news_open_info');
        dispatch(
          showPopupAction({ name: POPUP_NAMES.DEALER_NEWS_INFO_POPUP, closeBySwipeInHeader: true }),
        );
      }}
      reach={10}
      testID={testId(SCREEN, 'Info')}
    />
  );

  // The article is mounted from the start, since its page must be laid out to report itself. The
  // cover comes after it in the same view and so lies on top.
  return (
    <ScreenWrapper
      backButton
      backButtonAction={() => {
        navigation.goBack();
        trackEvent(newsArea(isDealerNews), 'news_return');
      }}
      disableTouchable
      headerTitle="Новости"
      isShowRightButton={false}
      right={hasInfo && infoButton}
      testID={SCREEN}
    >
      <View style={styles.place}>
        <NewsDetailsComponent
          {...parts}
          articleId={articleId}
          isDealerNews={isDealerNews}
          onPageShown={() => setPageShown(true)}
          testID={testId(SCREEN, 'NewsDetailsComponent')}
        />
        {!loaded && <NewsDetailedLoadingComponent />}
      </View>
      {hasInfo && (
        <InfoPopup articleDetails={parts.articleDetails} testID={testId(SCREEN, 'InfoPopup')} />
      )}
    </ScreenWrapper>
  );
}

/**
 * Gives the cover, which is placed absolutely, the whole area of the content to fill.
 */
const styles = StyleSheet.create({ place: { flex: 1 } });
