import {
  dictionary,
  flag,
  list,
  needed,
  number,
  orElse,
  type Read,
  record,
  text,
  textOrNumber,
} from '@/platform/shapes';

const coded = record({ mnemonic: text, title: text });
const names = { firstName: text, lastName: text, patronymic: text };
const person = record({ id: number, ...names });

export type Person = Read<typeof person>;

export const dealerTaskListItem = record({
  id: needed(number),
  kindMnemonic: text,
  kindTitle: text,
  statusMnemonic: text,
  statusTitle: text,
  initiator: number,
  responsibleUser: number,
  responsibleGroup: number,
  lastModifiedAt: text,
  description: text,
});

export type DealerTaskListItem = Read<typeof dealerTaskListItem>;

export const dealerTask = record({
  kind: coded,
  status: coded,
  subject: text,
  /** A free text; the first line of support sends the code of a reason here. */
  description: text,
  /** A partner who registers has the whole name in `lastName`. */
  initiator: person,
  responsibleUser: person,
  responsibleGroup: record({ name: text }),
  concernedUser: number,
  createdAt: text,
  lastModifiedAt: text,
  attachmentUuidCollection: orElse(list(text), []),
  /** The fields that only tasks of this kind have. */
  data: orElse(dictionary(text), {}),
});

export type DealerTask = Read<typeof dealerTask>;

/** One step of a task's process. */
export const dealerUserTask = record({
  id: needed(textOrNumber),
  state: coded,
  assignee: person,
  assigneeGroup: record({ code: text, name: text }),
  createdAt: text,
  /** The form with which the step is completed. */
  formKey: record({
    mnemonic: text,
    title: text,
    processVariables: list(text),
    processVariableValues: dictionary(list(text)),
  }),
  /** What was sent when it was. */
  formData: record({
    mnemonic: text,
    decision: text,
    comment: text,
    responsibleUserFullName: text,
    responsibleGroup: number,
  }),
  hasAttachments: flag,
});

export type DealerUserTask = Read<typeof dealerUserTask>;

export const dealerUserData = record({ userId: needed(number), ...names });

export type DealerUserData = Read<typeof dealerUserData>;

export const dealerUserGroup = record({ id: needed(number), name: text });

export type DealerUserGroup = Read<typeof dealerUserGroup>;

/** Whom a task can be passed on to. */
export type Responsible = DealerUserData | DealerUserGroup;

/** An entry of a list by which the codes in a task's fields become titles. */
export const taskReferenceItem = record({ id: text, mnemonic: text, title: text });

export type TaskReferenceItem = Read<typeof taskReferenceItem>;

export interface CompletionBody {
  attachmentOperations: [];
  formData: {
    mnemonic?: string;
    comment: string;
    /** A next status travels here too. */
    decision: string | null;
    responsibleUser?: number | null;
    responsibleUserFullName?: string | null;
    responsibleGroup?: number | null;
  };
}
