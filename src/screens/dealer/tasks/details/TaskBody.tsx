/*
 * Lays out one task as a single scrolling page: state, subject, initiator, the facts of its kind
 * and its files above the separator, the history below it. The task and its steps come in by props
 * and are not changed here; only the details of the files are asked for from this page, through
 * the callback given to AttachedFiles. The kind, status and initiator may each be absent, so they
 * are read with optional access.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { dealerFilesApi } from '@/api/groups/dealerFilesApi';
import { SOURCES } from '@/api/requestParts';
import { colors } from '@/app/config/colors';
import { closingKeyboard } from '@/components/lists/PaginatedFlatList';
import { SeparatorLine } from '@/components/page/SeparatorLine';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { fonts } from '@/components/theme/fonts';
import { style } from '@/components/theme/style';
import { AttachedFiles } from '@/screens/news/shared/AttachedFiles';
import { fullNameOf } from '../../look-ups/people';
import type { DealerTask, DealerUserTask } from '../../model/tasks';
import { TaskItemUserAvatar } from '../avatars';
import { TaskFields } from '../fields/TaskFields';
import { TaskStatus, TaskUpdateDate } from '../TaskStatus';
import { TaskComment } from './TaskComment';

interface TaskBodyProps {
  task: DealerTask;
  /** The completed steps. */
  history: DealerUserTask[];
  initiatorPhotoUuid: string;
  testID?: string;
}

/**
 * The history is drawn in the order it comes in, without filtering or sorting, so the caller must
 * pass completed steps only. The id of a step is its React key and has to be unique within the
 * list.
 */
export function TaskBody({ task, history, initiatorPhotoUuid, testID }: TaskBodyProps) {
  const { initiator, kind, status } = task;
  // For this kind the first name is taken from the last name field, as its second word: "Petrova
  // Anna" gives "Anna". A single word gives undefined, so the avatar must cope without a name.
  const firstName =
    kind?.mnemonic === 'RegPartner' ? initiator?.lastName?.split(' ')[1] : initiator?.firstName;
  return (
    <ScrollView {...closingKeyboard} contentContainerStyle={styles.page} testID={testID}>
      <View style={style.content}>
        <View style={[styles.row, styles.state]}>
          <TaskStatus statusMnemonic={status?.mnemonic} statusTitle={status?.title} />
          <TaskUpdateDate updateDate={task.lastModifiedAt} />
        </View>
        <TextStyled accessibilityRole="header" style={styles.subject} title>
          {task.subject}
        </TextStyled>
        <View style={styles.row}>
          <TaskItemUserAvatar firstName={firstName} userPhotoUuid={initiatorPhotoUuid} />
          <TextStyled style={style.container}>{fullNameOf(initiator)}</TextStyled>
        </View>
        <TaskFields task={task} testID={testId(testID, 'Fields')} />
        <AttachedFiles
          ids={task.attachmentUuidCollection}
          isDealerApi
          load={(id) => dealerFilesApi.fetchFullFileInfo(SOURCES.TASK, id)}
          source={SOURCES.TASK}
        />
      </View>
      <SeparatorLine lineColor={colors.lightGray3} lineHeight={8} />
      <View style={[style.content, styles.history]}>
        <TextStyled accessibilityRole="header" title>
          Комментарии и история изменений
        </TextStyled>
        {history.length === 0 && <TextStyled style={styles.none}>Комментариев нет</TextStyled>}
        {history.map((step, index) => (
          <TaskComment index={index} key={step.id} userTask={step} />
        ))}
      </View>
    </ScrollView>
  );
}

/**
 * The gap of the page falls only between the direct children of the scroll view: the two blocks
 * and the separator. It does not reach inside a block, which is why the subject and the history
 * set their own spacing.
 */
const styles = StyleSheet.create({
  // The last entry can be moved clear of the button that floats over the page.
  page: { gap: 20, paddingTop: 8, paddingBottom: 88 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  state: { justifyContent: 'space-between' },
  subject: { marginVertical: 12, fontFamily: fonts.KumraDisplaySerifWebSHORTbold, fontSize: 20 },
  history: { gap: 12 },
  none: { color: colors.gray },
});
