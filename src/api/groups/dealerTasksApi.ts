import { answer, asItCame, list } from '@/platform/shapes';
import { dealerCounters } from '@/screens/dealer/model/dealerAppSlice';
import { path } from './calls';
import { dealerQuiet, dealerShown } from './dealerCalls';

const taskPage = answer({ content: list(asItCame) });

/** The dealer's help-desk tasks. So far only their lists are asked for. */
export const dealerTasksApi = {
  fetchAllTasks: (filters: object[] = [], page = 0) =>
    dealerShown.post(taskPage, path`/gw/secured/task/?page=${page}&size=20`, filters),
  /** The tasks that wait for the signed-in user. */
  fetchOnlyMyTasks: (filters: object[] = [], page = 0) =>
    dealerShown.post(taskPage, path`/gw/secured/task/todo?page=${page}&size=20`, filters),
  /** Answers the matching tasks themselves, not a page of them. */
  fetchTaskById: (typed: string) =>
    dealerQuiet.get(list(asItCame), path`/gw/secured/task/search/${typed}`),
  fetchCounters: () => dealerQuiet.get(dealerCounters, '/gw/secured/task/counters'),
};
