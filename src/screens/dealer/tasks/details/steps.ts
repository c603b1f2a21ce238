import type { DealerTokenClaims } from '../../model/dealerRecords';
import type { DealerTask, DealerUserTask } from '../../model/tasks';

/** When such a task is done, it is its initiator who confirms the result. */
const CONFIRMED_BY_INITIATOR = ['AddDealerIdBpm', 'ResetPasswordTarvelo'];

/** The oldest open step that this user may complete. */
export function stepOfUser(
  task: DealerTask,
  steps: DealerUserTask[],
  user: DealerTokenClaims = {},
) {
  const isUser = (id?: number) => id !== undefined && id === user.userId;
  const isOwnGroup = (code?: string) => Boolean(code && user.groupCodes?.includes(code));
  const mayConfirm =
    CONFIRMED_BY_INITIATOR.includes(task.kind?.mnemonic ?? '') &&
    task.status?.mnemonic === 'Done' &&
    isUser(task.initiator?.id);
  return steps.find(
    ({ state, assignee, assigneeGroup }) =>
      state?.mnemonic === 'ToDo' &&
      (mayConfirm || isUser(assignee?.id) || isOwnGroup(assigneeGroup?.code)),
  );
}

export const completedSteps = (steps: DealerUserTask[]) =>
  steps.filter(({ state }) => state?.mnemonic === 'Done');
