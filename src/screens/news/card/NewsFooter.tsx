/*
 * Draws the row under an article, with the date and, for sellers, a like button. The button
 * prefers what the store holds for the article and falls back on the values that were loaded with
 * it. A press only dispatches an action, and the new look comes back through the store, so the
 * same article agrees wherever it is shown.
 */
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { useAppDispatch, useAppSelector } from '@/app/store/store';
import { icons } from '@/components/pictures/icons';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import type { ArticleId } from '../model/articles';
import { newsDateText } from '../newsTexts';
import { likeNewsAction, unlikeNewsAction } from './likes';

interface LikesProps {
  articleId: ArticleId;
  /**
   * As loaded with the article; an entry in the store goes before it, and likewise for the count.
   */
  userLike?: boolean;
  likesCount?: number;
  testID?: string;
}

export interface NewsFooterProps extends LikesProps {
  newsDate?: string;
  /**
   * Leaves off the line that parts this entry from the next.
   */
  lastElementInTheList?: boolean;
  /** Dealers don't like articles. */
  isDealerNews?: boolean;
}

/** The likes and the date under an article, wherever it is shown. */
export function NewsFooter({
  newsDate,
  lastElementInTheList = false,
  isDealerNews = false,
  testID,
  ...likes
}: NewsFooterProps) {
  // The fields gathered in `likes` go on unchanged. The date's wording is worked out against the
  // present moment at each render.
  return (
    <View style={[styles.row, !lastElementInTheList && styles.rule]} testID={testID}>
      {!isDealerNews && <Likes {...likes} testID={testId(testID, 'Likes')} />}
      <TextStyled style={styles.date}>{newsDateText(newsDate, new Date())}</TextStyled>
    </View>
  );
}

function Likes({ articleId, userLike = false, likesCount = 0, testID }: LikesProps) {
  const dispatch = useAppDispatch();
  // Picks out this article's entry alone, so a like elsewhere doesn't redraw this button. There is
  // none until the store has a change for it.
  const changed = useAppSelector(({ news }) => news.likedNews[articleId]);
  // `??` lets a stored false or 0 stand. An article loaded as liked with 1 like and stored as
  // false and 0 shows an empty heart, where `||` would bring back the loaded values.
  const isLiked = changed?.userLike ?? userLike;
  const count = changed?.likesCount ?? likesCount;
  // The action gets the count on display, which may already differ from the loaded one. A count of
  // 0 is neither drawn nor spoken.
  return (
    <Pressable
      accessibilityLabel={count > 0 ? `Нравится: ${count}` : 'Нравится'}
      accessibilityRole="checkbox"
      aria-checked={isLiked}
      onPress={() => dispatch((isLiked ? unlikeNewsAction : likeNewsAction)(articleId, count))}
      style={({ pressed }) => [styles.like, pressed && styles.pressed]}
      testID={testID}
    >
      <Image source={isLiked ? icons.LikeFilledIcon : icons.LikeEmptyIcon} style={styles.heart} />
      {count > 0 && (
        <TextStyled style={{ color: isLiked ? colors.red : colors.gray }}>{count}</TextStyled>
      )}
    </Pressable>
  );
}

/**
 * The negative margin cancels the padding of the like button: the heart lines up with the row's
 * edge, yet the finger has 20 + 2 × 12 = 44 in height. The date's automatic margin keeps it at the
 * right even without likes.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 52 },
  rule: { borderBottomWidth: 1, borderBottomColor: colors.verySlightBlue },
  like: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 12, marginLeft: -12 },
  pressed: { opacity: 0.4 },
  heart: { width: 22, height: 20 },
  date: { marginLeft: 'auto', color: colors.gray, fontSize: 12 },
});
