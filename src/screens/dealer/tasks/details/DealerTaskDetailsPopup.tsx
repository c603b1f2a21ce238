/*
 * Shows a task's main facts as titled lines in an information sheet. A task is first turned into
 * an object of titles and values, whose entries are then drawn in the order in which they are
 * written.
 */
import { POPUP_NAMES } from '@/app/config/popupNames';
import { fullNameOf } from '../../look-ups/people';
import type { DealerTask } from '../../model/tasks';
import { DealerDetailsInfoListItem, InfoSheet } from '../../popups/InfoSheet';
import { formatTaskTime } from '../taskTimes';

const DATE_AND_TIME = 'dd.MM.yyyy, HH:mm';

/**
 * The keys are both the visible titles and the React keys. Without a task the lines remain, with
 * nothing to show. A group is named only if there is no user's name, and the BPM line appears only
 * with a number.
 */
const factsOf = (task: Partial<DealerTask> = {}) => ({
  Тип: task.kind?.title,
  Статус: task.status?.title,
  Добавлена: formatTaskTime(task.createdAt, DATE_AND_TIME),
  Обновлена: formatTaskTime(task.lastModifiedAt, DATE_AND_TIME),
  Создал: fullNameOf(task.initiator),
  Исполнитель: fullNameOf(task.responsibleUser) || task.responsibleGroup?.name,
  ...(task.data?.bpmCaseNumber && { 'Номер задачи BPM': task.data.bpmCaseNumber }),
});

interface DealerTaskDetailsPopupProps {
  taskDetails?: DealerTask;
  isTaskDetailsLoading: boolean;
  testID?: string;
}

export const DealerTaskDetailsPopup = ({
  taskDetails,
  isTaskDetailsLoading,
  testID,
}: DealerTaskDetailsPopupProps) => (
  <InfoSheet
    isLoading={isTaskDetailsLoading}
    name={POPUP_NAMES.DEALER_TASK_DETAILS_INFO}
    testID={testID}
    title="Информация о задаче"
  >
    {Object.entries(factsOf(taskDetails)).map(([title, value]) => (
      <DealerDetailsInfoListItem
        key={title}
        placeholder="Не указано"
        title={title}
        values={value}
      />
    ))}
  </InfoSheet>
);
