/*
 * Turns stored tasks and their steps into the shapes the portal receives. The list item carries
 * bare ids, while the details and the steps replace them with people and groups looked up in the
 * world and in GROUPS. Missing values become null or an empty list, so the fields stay present in
 * the JSON.
 */
import { format } from 'date-fns/format';
import type { World } from '../../core/world';
import { dealerById } from '../../people/dealers';
import { FORMS, GROUPS, STATUSES, type Step, type Task } from './process';
import { KINDS } from './startingTasks';

/**
 * The text has no zone mark and follows the time zone of the process.
 */
const localTime = (time: number) => format(time, "yyyy-MM-dd'T'HH:mm:ss.SSS");

const groupOf = (id?: number) => GROUPS.find((group) => group.id === id) ?? null;

/**
 * A number is a dealer's id; a text is a name to show as it stands and goes into lastName. Nobody
 * given and an unknown id both end as null.
 */
function personOf(world: World, who?: number | string) {
  if (typeof who === 'string') return { lastName: who };
  const dealer = who === undefined ? undefined : dealerById(world, who);
  if (!dealer) return null;
  const { userId, firstName, lastName, patronymic } = dealer;
  return { id: userId, firstName, lastName, patronymic };
}

/**
 * An initiator known only by name has no id, so the list shows null for it, while detailsOf still
 * shows the name.
 */
export const listItemOf = (task: Task) => ({
  id: task.id,
  kindMnemonic: task.kind,
  kindTitle: KINDS[task.kind],
  statusMnemonic: task.status,
  statusTitle: STATUSES[task.status],
  initiator: typeof task.initiator === 'number' ? task.initiator : null,
  responsibleUser: task.responsible.user ?? null,
  responsibleGroup: task.responsible.group ?? null,
  lastModifiedAt: localTime(task.lastModifiedAt),
  description: task.description ?? null,
});

export const detailsOf = (world: World, task: Task) => ({
  id: task.id,
  kind: { mnemonic: task.kind, title: KINDS[task.kind] },
  status: { mnemonic: task.status, title: STATUSES[task.status] },
  subject: task.subject,
  description: task.description ?? null,
  initiator: personOf(world, task.initiator),
  responsibleUser: personOf(world, task.responsible.user),
  responsibleGroup: groupOf(task.responsible.group),
  concernedUser: task.concernedUser ?? null,
  createdAt: localTime(task.createdAt),
  lastModifiedAt: localTime(task.lastModifiedAt),
  attachmentUuidCollection: task.files ?? [],
  data: task.data ?? null,
});

/**
 * The state has no field of its own: a step is Done as soon as it has formData.
 */
export const userTaskOf = (world: World, step: Step) => ({
  id: step.id,
  state: { mnemonic: step.formData ? 'Done' : 'ToDo' },
  assignee: personOf(world, step.user),
  assigneeGroup: groupOf(step.group),
  createdAt: localTime(step.createdAt),
  formKey: {
    mnemonic: step.form,
    title: FORMS[step.form].title,
    processVariables: Object.keys(FORMS[step.form].values),
    processVariableValues: FORMS[step.form].values,
  },
  formData: step.formData ?? null,
  hasAttachments: step.hasAttachments ?? false,
});
