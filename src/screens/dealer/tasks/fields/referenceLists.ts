/*
 * Supplies the lists that turn codes in a task's data into titles. Each name is tied to its
 * request and to the message for a failure, and the hook hands both to useLoaded under that name.
 */
import { dealerTasksApi } from '@/api/groups/dealerTasksApi';
import { useLoaded } from '@/api/useLoaded';

const LISTS = {
  consultingSubjects: {
    ask: dealerTasksApi.fetchConsultingSubjects,
    failure: 'Error while fetching consulting subjects',
  },
  cameraProblems: {
    ask: dealerTasksApi.fetchCameraProblems,
    failure: 'Error while fetching camera problems',
  },
  cameraSources: {
    ask: dealerTasksApi.fetchCameraSources,
    failure: 'Error while fetching camera sources',
  },
  cameraConnectionTypes: {
    ask: dealerTasksApi.fetchameraConnectionTypes,
    failure: 'Error while fetching camera connection types',
  },
  cameraModels: {
    ask: dealerTasksApi.fetchCameraModels,
    failure: 'Error while fetching camera models',
  },
  internetConnectionTypes: {
    ask: dealerTasksApi.fetchInternetConnectionTypes,
    failure: 'Error while fetching internet connection types',
  },
  counterOperationTypes: {
    ask: dealerTasksApi.fetchBindCounterOperationTypes,
    failure: 'Error while fetching counter operation types',
  },
  serviceDirections: { ask: dealerTasksApi.fetchServiceDirections, failure: undefined },
};

/**
 * Taken from the table, so a list added there can be named in a line at once, and a misspelt name
 * does not compile.
 */
export type ReferenceName = keyof typeof LISTS;

/** A list of the task engine; none until it has arrived, and none without a name. */
export function useReferenceList(name?: ReferenceName) {
  // Lines without a reference come through here too: the hook still runs, but no request is made.
  const list = name && LISTS[name];
  return useLoaded(name, async () => list?.ask(), list?.failure).value;
}
