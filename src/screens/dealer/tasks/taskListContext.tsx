/*
 * Shares what the task list asks for between the screens of its stack. The filters screen and the
 * list read and replace the same applied state, and a separate flag asks the list to update at
 * once.
 */
import { createContext, type ReactNode, use, useState } from 'react';
import type { DealerFilterEntry } from '../model/dealerFilters';

/**
 * Replaced as a whole, so filters and the own-tasks switch change in one render.
 */
interface Applied {
  allSelectedFilters: DealerFilterEntry[];
  isShowOnlyMyTasks: boolean;
}

interface TaskList extends Applied {
  apply: (applied: Applied) => void;
  isNeedImmediatelyUpdateTaskList: boolean;
  setNeedImmediatelyUpdateTaskList: (isNeeded: boolean) => void;
}

/**
 * No default, so that a missing provider can be told from an empty state.
 */
const TaskListContext = createContext<TaskList | undefined>(undefined);

/** What the list of tasks asks for; the screens above it have a say in that. */
export function TaskListProvider({ children }: { children: ReactNode }) {
  const [applied, apply] = useState<Applied>({ allSelectedFilters: [], isShowOnlyMyTasks: false });
  const [isNeedImmediatelyUpdateTaskList, setNeedImmediatelyUpdateTaskList] = useState(false);
  return (
    <TaskListContext
      value={{
        ...applied,
        apply,
        isNeedImmediatelyUpdateTaskList,
        setNeedImmediatelyUpdateTaskList,
      }}
    >
      {children}
    </TaskListContext>
  );
}

export function useTaskListContext() {
  const taskList = use(TaskListContext);
  // Fails early instead of letting a screen work on filters that nobody shares.
  if (!taskList) throw new Error('A screen of the tasks stands outside their stack');
  return taskList;
}
