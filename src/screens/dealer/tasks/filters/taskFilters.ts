import { path } from '@/api/groups/calls';
import { POPUP_NAMES } from '@/app/config/popupNames';
import type {
  DealerFilterEntry,
  DealerFilterValue,
  DealerTasksFilterPanel,
} from '../../model/dealerFilters';

/** The filters that the app knows, whichever of them the gateway offers. */
export const TASK_FILTERS = [
  {
    key: 'taskKind',
    popupName: POPUP_NAMES.DEALER_TASK_KIND_POPUP,
    title: 'Тип задачи',
    filterName: 'task_type',
  },
  {
    key: 'status',
    popupName: POPUP_NAMES.DEALER_TASK_STATUS_POPUP,
    title: 'Статус',
    filterName: 'status',
  },
  {
    key: 'concernedUser',
    popupName: POPUP_NAMES.DEALER_TASK_CONCERNED_USER_POPUP,
    title: 'Заинтересованное лицо',
    filterName: 'concerned_user',
  },
  {
    key: 'helpDeskReason',
    popupName: POPUP_NAMES.DEALER_TASK_HELPDESK_REASON_POPUP,
    title: 'Причина обращения',
    filterName: 'helpdesk_reason',
  },
] as const;

export const buildFiltersUrl = (key: string) =>
  key === 'concernedUser'
    ? '/gw/secured/profile/profile/all'
    : path`/gw/secured/task/filter/${key}/data`;

export const checkTaskFiltersApplied = (panel: DealerTasksFilterPanel = {}) =>
  TASK_FILTERS.some(({ key }) => Boolean(panel[key]?.length));

/** An emptied filter is sent too, but narrows nothing. */
export const narrowsTheList = (entry: DealerFilterEntry) =>
  !('values' in entry) || entry.values.length > 0;

function entriesOf(key: string, chosen: DealerFilterValue[]): DealerFilterEntry[] {
  const values = chosen.map(({ value }) => value);
  return key === 'concernedUser'
    ? values.map((value) => ({ type: 'selectWithSearch', key, value: Number(value) }))
    : [{ type: 'multiSelect', key, values }];
}

/** The body of the list's requests, in the order in which the filters were first chosen. */
export const taskFilterEntries = (panel: DealerTasksFilterPanel = {}) =>
  Object.entries({ ...panel }).flatMap(([key, chosen]) => (chosen ? entriesOf(key, chosen) : []));
