/*
 * Shows one task: its body, the means to complete its waiting step, and a sheet with its main
 * facts. `useTask` loads the data; the screen hands the task to the body and the rest of the
 * hook's result to `TaskCompletion`. A try to complete the step marks the task as changed, and
 * that mark reaches the list's context when the screen goes away.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useEffect, useRef } from 'react';
import { trackEvent } from '@/app/analytics/analytics';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { useAppDispatch } from '@/app/store/store';
import { HeaderButton } from '@/components/page/HeaderButton';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { icons } from '@/components/pictures/icons';
import { Loader } from '@/components/progress/Loader';
import { testId } from '@/components/testId';
import { style } from '@/components/theme/style';
import { showListPopupAction } from '../../choices/SheetList';
import { TASKS_DEALER } from '../../model/analyticsLevels';
import { TaskCompletion } from '../completion/TaskCompletion';
import type { DealerTasksRoutes } from '../routes';
import { useTaskListContext } from '../taskListContext';
import { DealerTaskDetailsPopup } from './DealerTaskDetailsPopup';
import { TaskBody } from './TaskBody';
import { useTask } from './useTask';

/**
 * Serves as the key of the route's parameters in the types as well as the root of the test ids.
 */
const SCREEN = 'DealerTaskDetailsScreen';

/** Whichever way leads back from a task that was changed, the list loads anew. */
function useListReloadOnLeaving() {
  const { setNeedImmediatelyUpdateTaskList } = useTaskListContext();
  // A ref, because the cleanup must see the value at the time of leaving, and setting it needs no
  // redraw.
  const isChanged = useRef(false);
  useEffect(
    () => () => {
      // Runs on unmounting, so the list is not told to reload while the task is still open. An
      // untouched task leaves the flag alone.
      if (isChanged.current) setNeedImmediatelyUpdateTaskList(true);
    },
    [setNeedImmediatelyUpdateTaskList],
  );
  return () => {
    isChanged.current = true;
  };
}

/** While the screen slides in, a press on another row of the list puts that task in its place. */
export const DealerTaskDetailsScreen = ({
  route: { params },
}: NativeStackScreenProps<DealerTasksRoutes, typeof SCREEN>) => (
  <OneTask {...params} key={params.taskId} />
);

/**
 * Keyed by the task's id, so another task mounts it afresh: no state is carried over, and the
 * cleanup for the former task still runs.
 */
function OneTask({ taskId, initiatorPhotoUuid }: DealerTasksRoutes[typeof SCREEN]) {
  const dispatch = useAppDispatch();
  // What is left in `work` supplies the props that `TaskCompletion` needs beyond those given
  // explicitly, among them the waiting step and the reload.
  const { taskDetails, isTaskDetailsLoading, completedUserTasks, ...work } = useTask(taskId);
  const setTaskHasBeenChanged = useListReloadOnLeaving();

  // The body depends on the data and not on the loading flag, so a task already loaded can stay
  // visible during a reload. The facts sheet stands outside that condition, so the header button
  // can open it before the task is there.
  return (
    <ScreenWrapper
      disableTouchable
      headerTitle={`Задача № ${taskId}`}
      right={
        <HeaderButton
          accessibilityLabel="Информация о задаче"
          icon={icons.InfoIcon}
          onPress={() => {
            trackEvent(TASKS_DEALER, 'task', 'info_open');
            dispatch(showListPopupAction(POPUP_NAMES.DEALER_TASK_DETAILS_INFO));
          }}
          reach={10}
          testID={testId(SCREEN, 'Info')}
        />
      }
      testID={SCREEN}
    >
      <Loader containerStyle={style.container} showLoader={isTaskDetailsLoading} />
      {taskDetails && (
        <>
          <TaskBody
            history={completedUserTasks}
            initiatorPhotoUuid={initiatorPhotoUuid}
            task={taskDetails}
            testID={testId(SCREEN, 'Body')}
          />
          <TaskCompletion
            {...work}
            setTaskHasBeenChanged={setTaskHasBeenChanged}
            task={taskDetails}
            taskId={taskId}
            testID={testId(SCREEN, 'Completion')}
          />
        </>
      )}
      <DealerTaskDetailsPopup
        isTaskDetailsLoading={isTaskDetailsLoading}
        taskDetails={taskDetails}
        testID={testId(SCREEN, 'InfoPopup')}
      />
    </ScreenWrapper>
  );
}
