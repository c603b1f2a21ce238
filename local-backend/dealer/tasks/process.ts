/*
 * Holds the life of a task as a list of steps, each one a form that waits for a user or a group. A
 * completed step is checked against FORMS, turned by outcomeOf into the next status, form and
 * assignee, and then written into the task, where open appends the step that follows. The task
 * object is changed in place, so callers keep working with the same one. Neither completing nor
 * opening asks who is acting: mayComplete answers that separately, and a caller has to consult it
 * first.
 */
import type { Dealer } from '../../people/dealers';
import { refusal } from '../doors';

/**
 * A step stores the numeric id while a dealer carries codes, and mayComplete uses this table to
 * get from one to the other.
 */
export const GROUPS = [
  { id: 1, code: 'FirstGroupOfSupport', name: 'Первая линия поддержки' },
  { id: 2, code: 'SecondGroupOfSupport', name: 'Вторая линия поддержки' },
  { id: 3, code: 'ItSupport', name: 'ИТ-поддержка дилеров' },
];

export const STATUSES = {
  New: 'Новая задача',
  ReadyToWork: 'Ожидает исполнения',
  InProgress: 'В работе',
  NeedInfo: 'Недостаточно информации',
  Done: 'Готова',
  Declined: 'Отклонена',
  Closed: 'Закрыта',
};

export type Status = keyof typeof STATUSES;

interface Form {
  title: string;
  /** The values that each variable offers. */
  values: Record<string, string[]>;
}

/**
 * The lists under one form are flattened into a single set when a decision is checked, so an empty
 * list, as for responsibleUser, adds nothing to what is allowed. A value added here also needs a
 * case in outcomeOf unless it is meant to end the task.
 */
export const FORMS = {
  FormAcceptTask: {
    title: 'Рассмотрение задачи',
    values: { decision: ['accept', 'decline', 'reassign'] },
  },
  FormHandleTask: {
    title: 'Выполнение задачи',
    values: { decision: ['add-comment', 'done', 'need-info', 'reassign'] },
  },
  FormChangeStatus: {
    title: 'Изменение статуса',
    values: { nextStatus: ['InProgress', 'Done', 'Declined'] },
  },
  FormAddInfo: { title: 'Уточнение задачи', values: { decision: ['ok'] } },
  FormCloseTask: { title: 'Приёмка результата', values: { decision: ['accept', 'decline'] } },
  FormCloseTaskAddDealerIdBpm: {
    title: 'Подтверждение результата',
    values: { decision: ['accept'] },
  },
  FormHandleRegPartnerTask: {
    title: 'Рассмотрение заявки партнёра',
    values: { decision: ['accept', 'decline'], responsibleUser: [] },
  },
  FormCloseRegPartnerTask: {
    title: 'Регистрация партнёра',
    values: { decision: ['accept', 'decline'], responsibleUser: [] },
  },
} satisfies Record<string, Form>;

export type FormName = keyof typeof FORMS;

/** A user or a group, by id. */
export interface Assignee {
  user?: number;
  group?: number;
}

export interface FormData {
  mnemonic: string;
  comment: string;
  decision: string | null;
  responsibleUser?: number | null;
  responsibleUserFullName?: string | null;
  responsibleGroup?: number | null;
}

export interface Step extends Assignee {
  id: number;
  form: FormName;
  createdAt: number;
  /** There once the step is done. */
  formData?: FormData;
  hasAttachments?: boolean;
}

export interface Task {
  id: number;
  kind: string;
  status: Status;
  subject: string;
  description?: string;
  /** A user's id, or the whole name of a partner who has no account yet. */
  initiator: number | string;
  responsible: Assignee;
  concernedUser?: number;
  createdAt: number;
  lastModifiedAt: number;
  files?: string[];
  data?: Record<string, string>;
  steps: Step[];
}

export function mayComplete(dealer: Dealer, task: Task, step: Step) {
  const group = GROUPS.find(({ id }) => id === step.group);
  // In these two kinds the initiator may complete a step while the task is Done, even if the step
  // was opened for somebody else or for a group.
  const confirmsOwnRequest =
    ['AddDealerIdBpm', 'ResetPasswordTarvelo'].includes(task.kind) &&
    task.status === 'Done' &&
    task.initiator === dealer.userId;
  return (
    confirmsOwnRequest ||
    step.user === dealer.userId ||
    (group !== undefined && dealer.groupCodes.includes(group.code))
  );
}

/**
 * A task that has ended has no step without formData, so it waits for nobody.
 */
export const waitsFor = (dealer: Dealer, task: Task) =>
  task.steps.some((step) => !step.formData && mayComplete(dealer, task, step));

export function open(task: Task, form: FormName, assignee: Assignee, createdAt: number) {
  // Ids follow from the position: the first step of task 4102 is 410201, the next 410202. This
  // relies on steps being appended and not removed.
  task.steps.push({ id: task.id * 100 + task.steps.length + 1, form, ...assignee, createdAt });
}

/** The task's next status, and the step that follows; none when the task has ended. */
function outcomeOf(
  task: Task,
  step: Step,
  decision: string,
  actor: Assignee,
  named?: Assignee,
): [Status, FormName?, Assignee?] {
  // A partner without an account is known by name only and cannot be given a step, so whoever is
  // acting gets it instead.
  const initiator = typeof task.initiator === 'number' ? { user: task.initiator } : actor;
  switch (`${step.form} ${decision}`) {
    case 'FormAcceptTask accept':
      return ['InProgress', 'FormHandleTask', actor];
    case 'FormAcceptTask reassign':
    case 'FormHandleTask reassign':
      return ['ReadyToWork', 'FormAcceptTask', named];
    case 'FormHandleTask add-comment':
    case 'FormChangeStatus InProgress':
      // The same form is opened again for the actor, so the finished step stays in the history and
      // the work goes on in a new one.
      return ['InProgress', step.form, actor];
    case 'FormHandleTask need-info':
      return ['NeedInfo', 'FormAddInfo', initiator];
    case 'FormHandleTask done':
    case 'FormChangeStatus Done':
      return ['Done', 'FormCloseTask', initiator];
    case 'FormAddInfo ok':
    case 'FormCloseTask decline':
      return ['InProgress', 'FormHandleTask', task.responsible];
    case 'FormHandleRegPartnerTask accept':
      return ['InProgress', 'FormCloseRegPartnerTask', named];
    // Whatever has no case above ends the task: accept closes it, and any other decision, such as
    // decline or the status Declined, leaves it Declined. No form is returned, so no step follows.
    default:
      return [decision === 'accept' ? 'Closed' : 'Declined'];
  }
}

/** Completes an open step and moves its task on; refuses what the step's form does not allow. */
export function complete(task: Task, step: Step, user: number, formData: FormData, time: number) {
  const { mnemonic, comment, responsibleUser, responsibleGroup } = formData;
  // A null decision becomes an empty text, which no form offers, and is therefore refused with 400
  // below.
  const decision = formData.decision ?? '';
  const isPartnerForm = step.form.endsWith('RegPartnerTask');
  const id = responsibleUser ?? responsibleGroup;
  // A user takes precedence over a group: responsibleUser 700001 with responsibleGroup 1 gives {
  // user: 700001 }, while a null user with group 1 gives { group: 1 }. Without either id nobody is
  // named.
  const named = id ? { [responsibleUser ? 'user' : 'group']: id } : undefined;

  // The refusals all come before the first change, so a refused request leaves both step and task
  // as they were.
  if (mnemonic !== step.form) throw refusal(400, 'Форма не относится к этому шагу');
  if (!Object.values<string[]>(FORMS[step.form].values).flat().includes(decision)) {
    throw refusal(400, 'Такого решения на этом шаге нет');
  }
  if (!comment && step.form !== 'FormHandleRegPartnerTask') throw refusal(400, 'Нет комментария');
  if (!named && (decision === 'reassign' || (isPartnerForm && decision === 'accept'))) {
    throw refusal(400, 'Не указан исполнитель');
  }
  if (named && decision !== 'reassign' && !isPartnerForm) {
    throw refusal(400, 'С этим решением исполнитель не меняется');
  }

  // The outcome is worked out before anything is assigned, as it reads the responsible one that
  // the task has so far.
  const [status, form, assignee] = outcomeOf(task, step, decision, { user }, named);
  // The user who acted is written over the step's assignee; a step opened for a group keeps its
  // group and gains the user.
  Object.assign(step, { formData, user });
  Object.assign(task, { status, lastModifiedAt: time });
  if (!form || !assignee) return;
  // A question to the initiator leaves the work with whoever has it.
  if (status !== 'NeedInfo' && status !== 'Done') task.responsible = assignee;
  open(task, form, assignee, time);
}
