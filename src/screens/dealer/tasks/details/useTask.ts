import { useEffect, useEffectEvent, useState } from 'react';
import { getDealerTokenPayload } from '@/api/dealerSession';
import { useConnectionReturn } from '@/api/device/connectionReturn';
import { dealerTasksApi } from '@/api/groups/dealerTasksApi';
import { useLatestOnly } from '@/api/latestOnly';
import { SOMETHING_WENT_WRONG } from '@/api/requestParts';
import { useLoaded } from '@/api/useLoaded';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import type { DealerTask, DealerUserTask } from '../../model/tasks';
import { completedSteps, stepOfUser } from './steps';

interface Loaded {
  task: DealerTask;
  steps: DealerUserTask[];
  /** A step has been completed since: what is held may be shown, but not acted on. */
  isOutdated: boolean;
}

/** A task with its steps, and the one among them that waits for the user. */
export function useTask(taskId: number) {
  const dispatch = useAppDispatch();
  const requests = useLatestOnly();
  const claims = useLoaded('claims', getDealerTokenPayload).value;
  const [loaded, setLoaded] = useState<Loaded>();
  const [isTaskDetailsLoading, setLoading] = useState(true);

  /** Never fails: it says so itself, and what was held stays. */
  const getTaskData = async () => {
    const isLatest = requests.begin();
    const answers = await Promise.all([
      dealerTasksApi.fetchTaskDetails(taskId),
      dealerTasksApi.fetchUserTasks(taskId),
    ]).catch(() => undefined);
    if (!isLatest()) return;
    setLoading(false);
    if (answers) setLoaded({ task: answers[0], steps: answers[1].content, isOutdated: false });
    else dispatch(showErrorMessageAction(SOMETHING_WENT_WRONG));
  };

  const loadFirst = useEffectEvent(getTaskData);
  useEffect(() => {
    loadFirst();
  }, []);

  const current = loaded?.isOutdated ? undefined : loaded;
  useConnectionReturn(() => {
    if (!current) getTaskData();
  });

  return {
    taskDetails: loaded?.task,
    completedUserTasks: completedSteps(loaded?.steps ?? []),
    lastUserTask: current && stepOfUser(current.task, current.steps, claims),
    isKmrUser: claims?.kmrUser ?? false,
    isTaskDetailsLoading,
    getTaskData,
    markOutdated: () => setLoaded((held) => held && { ...held, isOutdated: true }),
  };
}
