/*
 * Answers the task calls of the portal: lists, counters, filters, search, one task with its steps,
 * and the completion of a step. Tasks live in the world's memory, and a completion is handed to
 * complete together with the stored task and step, so that later calls can show the outcome. The
 * rules about who may act come from the process module, while this code finds the objects, picks
 * the refusals and shapes the answers.
 */
import { call } from '../../core/call';
import { list, nullable, number, oneOf, optional, record, text } from '../../core/shapes';
import { memory, now, type World } from '../../core/world';
import { type Dealer, dealerById, fullNameOf } from '../../people/dealers';
import { refusal, signedIn } from '../doors';
import { count, filtersOf, pageOf, passes } from '../lists';
import { detailsOf, listItemOf, userTaskOf } from './answers';
import { people } from './people';
import { complete, type FormData, GROUPS, mayComplete, STATUSES, waitsFor } from './process';
import { references } from './references';
import { KINDS, startingTasks } from './startingTasks';

const tasks = memory((world) => startingTasks(now(world)));

/**
 * This table feeds the check of filter bodies, the list of filters and the lists of their values,
 * so a new filter is added here and in the passes call of taskList. With values undefined, a
 * filter is listed but its values are answered with 404.
 */
const FILTERS = {
  taskKind: { title: 'Тип задачи', type: 'multiSelect', values: KINDS },
  status: { title: 'Статус', type: 'multiSelect', values: STATUSES },
  concernedUser: { title: 'Заинтересованное лицо', type: 'selectWithSearch', values: undefined },
  helpDeskReason: {
    title: 'Причина обращения',
    type: 'multiSelect',
    values: {
      ReportIssue: 'Проблема с формированием и скачиванием отчетов',
      AccessPortalIssue: 'Проблема с доступом на Портал',
      Other: 'Прочее',
    },
  },
} as const;

/**
 * Reduces the table to pairs of key and type, such as status with multiSelect, which is the form
 * filtersOf takes.
 */
const filters = filtersOf(
  Object.fromEntries(Object.entries(FILTERS).map(([key, { type }]) => [key, type])),
);

const completion = record({
  attachmentOperations: list(record({})),
  formData: record({
    mnemonic: text,
    comment: text,
    decision: nullable(text),
    responsibleUser: optional(nullable(number)),
    responsibleUserFullName: optional(nullable(text)),
    responsibleGroup: optional(nullable(number)),
  }),
});

function taskById(world: World, id: string) {
  const task = tasks(world).find((one) => String(one.id) === id);
  if (!task) throw refusal(404, 'Задача не найдена');
  return task;
}

/**
 * Checks whom the next work is given to before anything is changed. A user must exist, the full
 * name sent must match, and the group must be sent as null; leaving the group out is refused too.
 * A group may be named only by a kmrUser and must be in GROUPS. With neither given there is
 * nothing to check.
 */
function checkResponsible(world: World, caller: Dealer, formData: FormData) {
  const { responsibleUser, responsibleUserFullName, responsibleGroup } = formData;
  if (responsibleUser) {
    const user = dealerById(world, responsibleUser);
    if (!user || fullNameOf(user) !== responsibleUserFullName || responsibleGroup !== null) {
      throw refusal(400, 'Исполнитель указан неверно');
    }
  } else if (responsibleGroup) {
    if (!caller.kmrUser) throw refusal(403, 'Недостаточно прав');
    if (!GROUPS.some(({ id }) => id === responsibleGroup)) throw refusal(400, 'Группа не найдена');
  }
}

/** What was changed last comes first. */
const taskList = (name: '' | 'todo') =>
  call(
    `POST /gw/secured/task/${name}`,
    signedIn,
    { body: filters, query: record({ page: count, size: count }) },
    ({ body, query, caller, world }) => {
      const found = tasks(world)
        .filter((task) => name === '' || waitsFor(caller.dealer, task))
        .filter(({ kind, status, concernedUser, description }) =>
          passes(body, { taskKind: kind, status, concernedUser, helpDeskReason: description }),
        )
        .sort((one, other) => other.lastModifiedAt - one.lastModifiedAt);
      return pageOf(found.map(listItemOf), query.page, query.size);
    },
  );

export const taskCalls = [
  ...people,
  ...references,
  taskList(''),
  taskList('todo'),

  call('GET /gw/secured/task/counters', signedIn, {}, ({ caller, world }) => ({
    regDealerToDoCount: 0,
    taskToDoCount: tasks(world).filter((task) => waitsFor(caller.dealer, task)).length,
    fileUnviewedCount: 0,
  })),

  call('GET /gw/secured/task/filters', signedIn, {}, () =>
    Object.entries(FILTERS).map(([filterKey, { title, type }]) => ({ filterKey, title, type })),
  ),
  call('POST /gw/secured/task/filter/:key/data', signedIn, { body: filters }, ({ path }) => {
    // The Map finds only the table's own keys; plain indexing with text from the path would also
    // reach inherited names such as toString.
    const values = new Map(Object.entries(FILTERS)).get(path.key)?.values;
    if (!values) throw refusal(404, 'У этого фильтра нет списка значений');
    return Object.entries(values).map(([value, name]) => ({ name, value }));
  }),

  call('GET /gw/secured/task/search/:typed', signedIn, {}, ({ path, world }) =>
    tasks(world)
      .filter(({ id }) => String(id).includes(path.typed))
      .map(listItemOf),
  ),

  call('GET /gw/secured/task/:id', signedIn, {}, ({ path, world }) =>
    detailsOf(world, taskById(world, path.id)),
  ),
  call(
    'GET /gw/secured/task/:id/userTask',
    signedIn,
    { query: record({ sort: oneOf('createdAt,asc') }) },
    ({ path, world }) => {
      // All steps go out as a single page, whose size is their number.
      const steps = taskById(world, path.id).steps.map((step) => userTaskOf(world, step));
      return pageOf(steps, 0, steps.length);
    },
  ),

  call(
    'POST /gw/secured/task/:id/userTask/:stepId/complete',
    signedIn,
    { body: completion },
    ({ path, body: { formData }, caller: { dealer }, world }) => {
      // The checks run from the task to the step, then to its state, the caller's right and the
      // new assignee, and the first that fails decides the answer.
      const task = taskById(world, path.id);
      const step = task.steps.find(({ id }) => String(id) === path.stepId);
      if (!step) throw refusal(404, 'Шаг задачи не найден');
      // A step is completed once; formData already present means that it is done, as in
      // userTaskOf.
      if (step.formData) throw refusal(409, 'Шаг задачи уже выполнен');
      if (!mayComplete(dealer, task, step)) throw refusal(403, 'Шаг назначен другому исполнителю');
      checkResponsible(world, dealer, formData);
      // Comes last, so a refused request never reaches the change.
      complete(task, step, dealer.userId, formData, now(world));
    },
  ),
];
