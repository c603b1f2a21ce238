/*
 * Draws one entry of the history: who acted and when, the comment, the outcome and a note about
 * files. The comment takes one of three ways: markup goes to HtmlView with the style below, other
 * text to a TaskField, and an empty comment draws nothing. The outcome comes from
 * getTaskDescription, and a reassigned step also names the one it was passed to.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { TextStyled } from '@/components/text/TextStyled';
import { style } from '@/components/theme/style';
import { HtmlView } from '@/platform/htmlView';
import { getNewsArticleHtml } from '@/screens/news/shared/articlePage';
import { fullNameOf } from '../../look-ups/people';
import type { DealerUserTask } from '../../model/tasks';
import { DetailsTaskUserAvatar } from '../avatars';
import { TaskField } from '../fields/TaskField';
import { useGroup } from '../lookUps';
import { ageInWords } from '../taskTimes';
import { getTaskDescription } from '../titles';

/**
 * Nothing is wider than the comment's narrow place; a table that cannot be narrower scrolls there. A
 * picture from outside, which is not loaded, keeps only its words.
 */
const COMMENT_STYLE = `body { font-family: "Kumra TextSans", sans-serif; font-size: 15px; color: ${colors.black} !important; overflow-wrap: break-word }
body * { box-sizing: border-box; max-width: 100% }
img { height: auto }
img:not([src^="data:"]) { width: auto !important; height: auto !important; aspect-ratio: auto !important }
pre { white-space: pre-wrap }
table { display: block; overflow-x: auto; font-size: inherit; color: inherit }`;

/**
 * Markup is a "<" with a Latin letter right after it and a ">" somewhere later. In "Done<br>" the
 * tag opens at 4 and closes at 7, so it counts; "5 < 7" has a space after the sign and stays plain
 * text.
 */
const looksLikeHtml = (comment: string) => {
  const opening = comment.search(/<[a-z]/i);
  // The first check is needed because includes treats a start of -1 as 0, so "7 > 5" would
  // otherwise pass for markup.
  return opening >= 0 && comment.includes('>', opening);
};

/** A completed step in a task's history. */
export function TaskComment({ userTask, index }: { userTask: DealerUserTask; index: number }) {
  const { assignee, assigneeGroup, formData } = userTask;
  // A step may come without form data; the default then gives looksLikeHtml a string to search.
  const { comment = '', decision, responsibleUserFullName, responsibleGroup } = formData ?? {};
  // Asked for on each render, even when no group is named, because a hook may not be called
  // conditionally.
  const group = useGroup(responsibleGroup);
  // An empty name falls through just as a missing one does: first the user, then the group, then
  // dots while neither is known.
  const passedTo = responsibleUserFullName || group?.name || '...';
  const description = getTaskDescription(formData);

  // From the second entry on, this margin of 12 adds to the gap of 12 in TaskBody, so entries
  // stand 24 apart.
  return (
    <View style={[styles.entry, index > 0 && styles.later]}>
      <DetailsTaskUserAvatar
        firstName={assignee?.firstName || assigneeGroup?.name}
        userId={assignee?.id}
      />
      <View style={style.container}>
        <View style={styles.author}>
          <TextStyled style={styles.name} title>
            {assignee ? fullNameOf(assignee) : assigneeGroup?.name}
          </TextStyled>
          <TextStyled style={styles.note}>{ageInWords(userTask.createdAt)}</TextStyled>
        </View>
        {looksLikeHtml(comment) ? (
          <View style={styles.page}>
            <HtmlView html={getNewsArticleHtml(comment, COMMENT_STYLE)} title="Комментарий" />
          </View>
        ) : (
          comment !== '' && <TaskField value={comment} />
        )}
        <TaskField
          fieldStyle={styles.note}
          value={decision === 'reassign' ? `${description} «${passedTo}»` : description}
        />
        {userTask.hasAttachments && (
          <TaskField fieldStyle={styles.note} value="Приложен файл/файлы" />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  entry: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  later: { marginTop: 12 },
  author: { flexDirection: 'row', alignItems: 'baseline', gap: 8, paddingTop: 8 },
  name: { flex: 1, fontSize: 15 },
  page: { marginTop: 10 },
  note: { fontSize: 12, color: colors.gray },
});
