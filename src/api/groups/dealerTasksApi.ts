/*
 * Lists, opens and completes tasks, and supplies the filters, groups, users and reference lists
 * that go with them. A task's id leads to its details and its steps, and `completeTask` needs that
 * id together with the id of one step. The two paged task lists show their failures to the user;
 * the other requests are quiet. All of them are patient.
 */
import { answer, asItCame, list, needed, number, record } from '@/platform/shapes';
import { dealerCounters } from '@/screens/dealer/model/dealerAppSlice';
import {
  type DealerFilterEntry,
  dealerFilterDescriptor,
} from '@/screens/dealer/model/dealerFilters';
import {
  type CompletionBody,
  dealerTask,
  dealerTaskListItem,
  dealerUserData,
  dealerUserGroup,
  dealerUserTask,
  taskReferenceItem,
} from '@/screens/dealer/model/tasks';
import { path } from './calls';
import { dealerQuiet, dealerShown } from './dealerCalls';

/**
 * Shared by the list of all tasks and the list of the user's own, so a change of shape affects
 * both.
 */
const taskPage = answer({ content: list(dealerTaskListItem) });
/**
 * Read by the paged filter values and by the list of users for a task. `totalPages` lets a caller
 * know when to stop asking for more.
 */
const userPage = record({ content: needed(list(dealerUserData)), totalPages: number });

/**
 * Gives back a function, so that nothing is requested while the module loads. Each call of that
 * function asks anew; no list is remembered here.
 */
const referenceList = (address: string) => () => dealerQuiet.get(list(taskReferenceItem), address);

/** The requests that the gateway's process engine runs, and the people who work on them. */
export const dealerTasksApi = {
  // The body is taken up by the filters, so page and size stand in the address. Pages count from
  // 0, and 20 is fixed here: page 2 asks for `?page=2&size=20`.
  fetchAllTasks: (filters: DealerFilterEntry[] = [], page = 0) =>
    dealerShown.post(taskPage, path`/gw/secured/task/?page=${page}&size=20`, filters),
  /** The tasks that wait for the signed-in user. */
  fetchOnlyMyTasks: (filters: DealerFilterEntry[] = [], page = 0) =>
    dealerShown.post(taskPage, path`/gw/secured/task/todo?page=${page}&size=20`, filters),
  /** Answers the matching tasks themselves, not a page of them. */
  fetchTaskById: (typed: string) =>
    dealerQuiet.get(list(dealerTaskListItem), path`/gw/secured/task/search/${typed}`),
  fetchCounters: () => dealerQuiet.get(dealerCounters, '/gw/secured/task/counters'),

  fetchTaskDetails: (taskId: number) =>
    dealerQuiet.get(dealerTask, path`/gw/secured/task/${taskId}`),
  /** The steps of a task, the oldest first. */
  fetchUserTasks: (taskId: number) =>
    dealerQuiet.get(
      record({ content: needed(list(dealerUserTask)) }),
      path`/gw/secured/task/${taskId}/userTask?sort=createdAt,asc`,
    ),
  // `userTaskId` names a step inside the task, not the task itself. Both ids go into the path, so
  // swapping them would address something else.
  completeTask: (taskId: number, userTaskId: string | number, body: CompletionBody) =>
    dealerQuiet.post(
      asItCame,
      path`/gw/secured/task/${taskId}/userTask/${userTaskId}/complete`,
      body,
    ),

  fetchAvailableTaskFiltersTypes: () =>
    dealerQuiet.get(list(dealerFilterDescriptor), '/gw/secured/task/filters'),
  // The address comes from the caller and is used as it stands, so its values must already be
  // encoded. An empty search text is handed on too, whereas `fetchUserListTask` leaves it out.
  fetchPaginatedFiltersValues: (url: string, page: number, searchString = '', size = 20) =>
    dealerQuiet.get(userPage, url, { page, searchString, size }),

  /** Null, without a request, for what is no number. */
  fetchGroupResponsibleById: async (groupId: number | undefined) =>
    groupId === undefined || Number.isNaN(groupId)
      ? null
      : dealerQuiet.get(dealerUserGroup, path`/gw/secured/auth/group/${groupId}`),
  fetchGroupList: () =>
    dealerQuiet.get(answer({ groups: list(dealerUserGroup) }), '/gw/secured/auth/user/groups/'),
  /** The users to whom a task can be passed on. */
  fetchUserListTask: (size: number, page: number, searchString = '') =>
    dealerQuiet.get(userPage, '/gw/secured/profile/profile/task', {
      size,
      page,
      ...(searchString && { searchString }),
    }),

  fetchBindCounterOperationTypes: referenceList(
    '/gw/secured/task/refs/VisitorsCounterOperationType',
  ),
  fetchCameraSources: referenceList('/gw/secured/task/refs/CameraSource'),
  fetchCameraProblems: referenceList('/gw/secured/task/refs/ProblemsWithCamera'),
  fetchServiceDirections: referenceList('/gw/secured/task/refs/ServiceDirection'),
  fetchameraConnectionTypes: referenceList('/gw/public/task/refs/CameraConnectionType'),
  fetchCameraModels: referenceList('/gw/public/task/refs/CameraModel'),
  fetchInternetConnectionTypes: referenceList('/gw/public/task/refs/InternetConnectionType'),
  fetchConsultingSubjects: referenceList('/gw/public/task/refs/ConsultingSubject'),
};
