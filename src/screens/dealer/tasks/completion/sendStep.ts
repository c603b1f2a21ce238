/*
 * Sends a completed step to the gateway and then brings the screen and the counters in line with
 * the result. The session is remembered before the request and compared after it, so that an
 * answer arriving in another session touches nothing on screen. Success and failure are both
 * reported to analytics before that check.
 */
import { Keyboard } from 'react-native';
import { dealerTasksApi } from '@/api/groups/dealerTasksApi';
import { rememberSession } from '@/api/rememberSession';
import { SOMETHING_WENT_WRONG } from '@/api/requestParts';
import { trackEvent } from '@/app/analytics/analytics';
import { hidePopupAction, showErrorMessageAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { underLoader } from '@/app/store/underLoader';
import { TASKS_DEALER } from '../../model/analyticsLevels';
import { dealerFailure } from '../../model/dealerRecords';
import type { DealerTask, DealerUserTask } from '../../model/tasks';
import { updateDealerCountersActions } from '../../portalState';
import { completionBody, type StepForm } from './stepForm';

export const report = (event: string, detail?: string) =>
  trackEvent(TASKS_DEALER, 'task', event, detail);

interface Sending {
  taskId: number;
  task: DealerTask;
  step: DealerUserTask;
  form: StepForm;
  onCompleted: () => void;
  getTaskData: () => Promise<void>;
}

/** Completes a step at the gateway, once, and brings the task and the tab's badge up to date. */
export async function sendStep({ taskId, task, step, form, onCompleted, getTaskData }: Sending) {
  Keyboard.dismiss();
  const outcome = await underLoader(async () => {
    // Has to come before the request, or there would be nothing earlier to compare with.
    const isSameSession = await rememberSession();
    try {
      await dealerTasksApi.completeTask(taskId, step.id, completionBody(form));
    } catch (failure) {
      report('submit_action_error', dealerFailure(failure).message || SOMETHING_WENT_WRONG);
      // An undefined outcome also skips the reload and the counters below.
      if (!(await isSameSession())) return undefined;
      store.dispatch(showErrorMessageAction(SOMETHING_WENT_WRONG));
      return 'failed';
    }
    // Empty parts are dropped before joining, so a step without a comment gives
    // "type/status/accept" with no trailing slash.
    const details = [task.kind?.title, task.status?.title, form.decision, form.comment];
    report('submit_action_success', details.filter(Boolean).join('/'));
    if (!(await isSameSession())) return undefined;
    store.dispatch(hidePopupAction());
    onCompleted();
    // Awaited inside the loader, which therefore stays until the task has been fetched again.
    await getTaskData();
    return 'completed';
  });
  if (!outcome) return;
  // It may be only the answer that got lost, or somebody else was faster.
  if (outcome === 'failed') getTaskData();
  // Reached after a failure too, since the step may have been done all the same.
  store.dispatch(updateDealerCountersActions());
}
