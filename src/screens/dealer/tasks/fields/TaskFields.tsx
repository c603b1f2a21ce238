/*
 * Draws the facts of a task as labelled lines. The kind of the task picks the lines through
 * blockOf, and each line then works out its own value; support tasks get the person concerned
 * above them.
 */
import { View } from 'react-native';
import type { DealerTask } from '../../model/tasks';
import { useUserRecord } from '../lookUps';
import { blockOf, isSupportLine } from './blocks';
import type { Line } from './fieldLines';
import { useReferenceList } from './referenceLists';
import { TaskField } from './TaskField';

/** The facts that only a task of its kind carries. */
export function TaskFields({ task, testID }: { task: DealerTask; testID?: string }) {
  return (
    <View testID={testID}>
      {isSupportLine(task.kind?.mnemonic) && <ConcernedUser userId={task.concernedUser} />}
      {blockOf(task).map((line) => (
        <FieldLine key={line.label} line={line} task={task} />
      ))}
    </View>
  );
}

/**
 * A component of its own, so that each line may call the hook for its reference list, however many
 * lines a block has.
 */
function FieldLine({ line, task }: { line: Line; task: DealerTask }) {
  const value = line.value(task, useReferenceList(line.reference) ?? []);
  return value === undefined ? null : <TaskField label={line.label} value={value} />;
}

function ConcernedUser({ userId }: { userId?: number }) {
  const { value: user, isLoading, hasFailed } = useUserRecord(userId);
  if (isLoading || hasFailed) return null;
  // Reached only after loading and failure are ruled out, so a failed request is not shown as an
  // unregistered user.
  if (!user) return <TaskField value="Незарегистрированный пользователь" />;
  return <TaskField label="Заинтересованное лицо: " value={user.fullName ?? ''} />;
}
