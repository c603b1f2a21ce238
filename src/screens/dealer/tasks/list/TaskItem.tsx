/*
 * Draws one pressable row of the task list. The task's own fields are shown straight away, while
 * the people and the group come by id from the look-up hooks and their avatars appear once there
 * is a record. A press hands the task's id and the initiator's photo id back to the list screen.
 */
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { SeparatorLine } from '@/components/page/SeparatorLine';
import { icons } from '@/components/pictures/icons';
import { TextStyled } from '@/components/text/TextStyled';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';
import { getFirstNameFromFullName } from '../../look-ups/people';
import type { DealerUserDetailInfo } from '../../model/dealerRecords';
import type { DealerTaskListItem } from '../../model/tasks';
import { TaskItemUserAvatar } from '../avatars';
import { isSupportLine } from '../fields/blocks';
import { useGroup, useUserRecord } from '../lookUps';
import { TaskStatus, TaskUpdateDate } from '../TaskStatus';
import { getFirsLineSupportDescription } from '../titles';

interface TaskItemProps {
  task: DealerTaskListItem;
  /**
   * The last row goes without the separator line.
   */
  isLastElement: boolean;
  /**
   * The photo id is an empty string while the initiator has no record or no photo.
   */
  onOpen: (taskId: number, initiatorPhotoUuid: string) => void;
}

/**
 * Shaped to be spread into the avatar's props.
 */
const faceOf = (user: DealerUserDetailInfo) => ({
  userPhotoUuid: user.profilePhotoUuid,
  firstName: getFirstNameFromFullName(user.fullName),
});

/**
 * The lower text is the readable reason for support-line kinds and the kind's title again for the
 * others.
 */
export function TaskItem({ task, isLastElement, onOpen }: TaskItemProps) {
  const initiator = useUserRecord(task.initiator).value;
  const responsible = useUserRecord(task.responsibleUser).value;
  // The hook takes just undefined for no group, so null or 0 is turned into undefined here;
  // otherwise 0 would be looked up as "group 0".
  const group = useGroup(task.responsibleGroup || undefined);
  // The initiator's avatar stands last, and those before it are drawn 10 points over it. Without
  // an initiator the shift is left out, as it would push the last avatar beyond the row's edge.
  const overlap = initiator && styles.overlap;

  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => onOpen(task.id, initiator?.profilePhotoUuid ?? '')}
      style={({ pressed }) => [styles.task, pressed && styles.pressed]}
    >
      <View style={styles.row}>
        <TaskStatus statusMnemonic={task.statusMnemonic} statusTitle={task.statusTitle} />
        <TextStyled style={styles.number}>№ {task.id}</TextStyled>
      </View>
      <View style={[styles.row, styles.kind]}>
        <TextStyled style={styles.wide} title>
          {task.kindTitle}
        </TextStyled>
        <Image source={icons.ChevronRightBlackIcon} />
      </View>
      <TaskUpdateDate updateDate={task.lastModifiedAt} />
      <View style={[styles.row, styles.about]}>
        <TextStyled numberOfLines={3} style={styles.wide}>
          {isSupportLine(task.kindMnemonic)
            ? getFirsLineSupportDescription(task.description)
            : task.kindTitle}
        </TextStyled>
        <View style={styles.avatars}>
          {responsible && <TaskItemUserAvatar {...faceOf(responsible)} avatarStyle={overlap} />}
          {group && <TaskItemUserAvatar avatarStyle={overlap} firstName={group.name} />}
          {initiator && <TaskItemUserAvatar {...faceOf(initiator)} />}
        </View>
      </View>
      {!isLastElement && <SeparatorLine />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  task: { paddingTop: 20, paddingHorizontal: HORIZONTAL_PAGE_PADDING },
  pressed: { backgroundColor: colors.grayAlmostWhite },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  number: { fontSize: 12, color: colors.gray },
  kind: { marginTop: 10, marginBottom: 4 },
  wide: { flex: 1 },
  about: { marginTop: 6, marginBottom: 14 },
  // Their room is kept, so that nothing moves when they arrive.
  avatars: { flexDirection: 'row', justifyContent: 'flex-end', minWidth: 88, height: 36 },
  overlap: { marginRight: -10, zIndex: 2 },
});
