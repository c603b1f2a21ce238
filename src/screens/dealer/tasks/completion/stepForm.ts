import { fullNameOf, isDealerUserDataObj } from '../../look-ups/people';
import type { CompletionBody, DealerUserTask, Responsible } from '../../model/tasks';
import { PROCESS_DECISION, PROCESS_RESPONSIBLE } from '../titles';

const ADD_COMMENT = 'add-comment';
const HANDLE_PARTNER = 'FormHandleRegPartnerTask';
const CLOSE_PARTNER = 'FormCloseRegPartnerTask';

/** A variable of a step with the values that it offers. */
export interface Variable {
  name: string;
  values: string[];
}

/** What the user has put into the form. */
export interface Input {
  selectedDecision?: string;
  selectedResponsibleUserOrGroup?: Responsible;
  comment: string;
}

/** The form of a step as it stands with the user's input: what it shows is what it sends. */
export function stepForm(step: DealerUserTask, taskMnemonic: string | undefined, input: Input) {
  const { mnemonic, title, processVariables, processVariableValues = {} } = step.formKey ?? {};
  // Without its rows a form would ask for a decision and offer none.
  const variables = (processVariables ?? Object.keys(processVariableValues)).map((name) => ({
    name,
    values: processVariableValues[name] ?? [],
  }));
  const choices = variables.filter(({ name }) => name !== PROCESS_RESPONSIBLE);
  const isOnlyComment = ({ values }: Variable) => values.length === 1 && values[0] === ADD_COMMENT;

  // What was chosen for an earlier step counts only if this one offers it too.
  const decision =
    choices.flatMap(({ values }) => values).find((value) => value === input.selectedDecision) ??
    choices.findLast((choice) => choice.values.length === 1 && !isOnlyComment(choice))?.values[0];

  const isFormRegPartner = mnemonic === HANDLE_PARTNER || mnemonic === CLOSE_PARTNER;
  const isTakenByOneself = mnemonic === HANDLE_PARTNER && taskMnemonic === 'RegPartner';
  const needsResponsible = decision === 'reassign' || (decision === 'accept' && isFormRegPartner);

  const rows = variables.filter((variable) =>
    variable.name === PROCESS_RESPONSIBLE ? isFormRegPartner : !isOnlyComment(variable),
  );
  const hasResponsibleRow = () => rows.some(({ name }) => name === PROCESS_RESPONSIBLE);
  if (needsResponsible && !hasResponsibleRow()) {
    rows.push({ name: PROCESS_RESPONSIBLE, values: [] });
  }

  return {
    mnemonic,
    title,
    rows,
    decision,
    needsDecision: processVariableValues[PROCESS_DECISION]?.[0] !== ADD_COMMENT,
    responsible: hasResponsibleRow() ? input.selectedResponsibleUserOrGroup : undefined,
    needsResponsible,
    comment: input.comment,
    hasComment: !isTakenByOneself,
    isFormRegPartner,
    /** Who handles a partner's registration can name nobody else. */
    isTakenByOneself,
  };
}

export type StepForm = ReturnType<typeof stepForm>;

export const MISSING = {
  decision: 'Выберите решение, чтобы изменить статус задачи',
  responsible: 'Выберите исполнителя, чтобы изменить статус задачи',
  comment: 'Введите комментарий',
};

/** The first thing without which the form cannot be sent. */
export function missingIn(form: StepForm): keyof typeof MISSING | undefined {
  if (form.needsDecision && !form.decision) return 'decision';
  if (form.needsResponsible && !form.responsible) return 'responsible';
  return form.hasComment && !form.comment ? 'comment' : undefined;
}

const responsibleFields = (responsible: Responsible) =>
  isDealerUserDataObj(responsible)
    ? {
        responsibleUser: responsible.userId,
        responsibleUserFullName: fullNameOf(responsible),
        responsibleGroup: null,
      }
    : { responsibleUser: null, responsibleUserFullName: null, responsibleGroup: responsible.id };

export const completionBody = (form: StepForm): CompletionBody => ({
  attachmentOperations: [],
  formData: {
    mnemonic: form.mnemonic,
    comment: form.comment,
    decision: form.decision ?? (form.hasComment ? ADD_COMMENT : null),
    ...(form.responsible && responsibleFields(form.responsible)),
  },
});
