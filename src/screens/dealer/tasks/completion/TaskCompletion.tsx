/*
 * Runs the completion of a task's waiting step, from the edit button through the form and its two
 * choosers to the sending. The state lives here because the sheets replace one another: a choice
 * is stored, then the form is shown again with it. On each redraw `stepForm` derives the form from
 * the step and this state, and the same object is drawn, checked and sent. `sendStep` does the
 * request and calls back when the step is done.
 */
import { useEffect, useState } from 'react';
import { POPUP_NAMES, type PopupName } from '@/app/config/popupNames';
import { hidePopupAction, showErrorMessageAction } from '@/app/store/appSlice';
import { store, useAppDispatch } from '@/app/store/store';
import { Popup } from '@/components/popups/Popup';
import { testId } from '@/components/testId';
import { showListPopupAction } from '../../choices/SheetList';
import type { DealerTask, DealerUserTask, Responsible } from '../../model/tasks';
import { PROCESS_RESPONSIBLE } from '../titles';
import { ChooseTaskProcessPopup } from './ChooseTaskProcessPopup';
import { ProcessingTask } from './ProcessingTask';
import { SelectResponsibleUserPopup } from './SelectResponsibleUserPopup';
import { report, sendStep } from './sendStep';
import { MISSING, missingIn, stepForm, type Variable } from './stepForm';
import { TaskActionsButton } from './TaskActionsButton';

const FORM = POPUP_NAMES.DEALER_EDIT_TASK_POPUP;
const CHOOSER = POPUP_NAMES.DEALER_CHOOSE_TASK_PROCESS;
const PICKER = POPUP_NAMES.DEALER_TASK_CHOOSE_RESPONSIBLE_USER;
/**
 * The type admits undefined so that `includes` accepts the name of a popup that may not be there.
 */
const SHEETS: (PopupName | undefined)[] = [FORM, CHOOSER, PICKER];

/**
 * Reads the store at the moment of the call, since it runs as an effect's cleanup. A popup that is
 * none of these three stays open.
 */
function closeSheets() {
  if (SHEETS.includes(store.getState().app.popup?.name)) store.dispatch(hidePopupAction());
}

interface TaskCompletionProps {
  taskId: number;
  task: DealerTask;
  /** The step that waits for the user, if any does. */
  lastUserTask?: DealerUserTask;
  isKmrUser: boolean;
  getTaskData: () => Promise<void>;
  markOutdated: () => void;
  setTaskHasBeenChanged: () => void;
  testID?: string;
}

interface Chosen {
  selectedDecision?: string;
  selectedResponsibleUserOrGroup?: Responsible;
}

/**
 * The edit button and the three sheets that replace one another, with the input that they share.
 * It stands beside the task's body, so that typing redraws nothing of that.
 */
export function TaskCompletion({ lastUserTask, task, testID, ...screen }: TaskCompletionProps) {
  const dispatch = useAppDispatch();
  // Holds only what the user picked; a value preselected by `stepForm` shows up in `form.decision`
  // and not here.
  const [chosen, setChosen] = useState<Chosen>({});
  const [comment, setComment] = useState({ value: '', isError: false });
  const [variable, setVariable] = useState<Variable>();

  // The form is still drawn while its sheet slides away, when its step may be gone.
  const [step, setStep] = useState(lastUserTask);
  // Setting state while drawing makes React redraw at once, and the comparison ends this after one
  // round. A reload that brings the same step as a new object keeps the choices; a step with
  // another id clears them.
  if (lastUserTask && lastUserTask !== step) {
    setStep(lastUserTask);
    if (lastUserTask.id !== step?.id) setChosen({});
  }
  // What was filled in for one step must not be sent for the next by a second try.
  const stepId = lastUserTask?.id;
  // Only the cleanup matters: it closes the sheets when the waiting step changes, disappears, or
  // the component unmounts. Depending on the id keeps them open over a reload of the same step.
  useEffect(() => (stepId === undefined ? undefined : closeSheets), [stepId]);

  if (!step) return null;
  const form = stepForm(step, task.kind?.mnemonic, { ...chosen, comment: comment.value });

  const show = (name: PopupName) => dispatch(showListPopupAction(name));
  const openRow = (row: Variable) => {
    // The person's row offers no fixed values, so it has a sheet of its own and leaves `variable`
    // untouched.
    if (row.name === PROCESS_RESPONSIBLE) return show(PICKER);
    report('actions_tap');
    setVariable(row);
    show(CHOOSER);
  };
  const choose = (choice: Chosen) => {
    // Merged, so that picking a person does not undo the decision, nor the other way round.
    setChosen({ ...chosen, ...choice });
    show(FORM);
  };
  const send = () => {
    const missing = missingIn(form);
    if (missing) dispatch(showErrorMessageAction(MISSING[missing]));
    if (missing === 'comment') setComment({ ...comment, isError: true });
    report('send_tap');
    // The form is still drawn from the kept step while it slides away; without a waiting step a
    // late press sends nothing.
    if (missing || !lastUserTask) return;
    // Even a call that fails may have done the step.
    screen.setTaskHasBeenChanged();
    // Called only after success, so a failed try leaves the choices in place for another.
    const onCompleted = () => {
      screen.markOutdated();
      setChosen({});
    };
    sendStep({ ...screen, task, step, form, onCompleted });
  };

  return (
    <>
      {lastUserTask && (
        <TaskActionsButton onPress={() => show(FORM)} testID={testId(testID, 'Button')} />
      )}
      <Popup name={FORM} testID={testId(testID, 'EditTaskPopup')} title={form.title}>
        <ProcessingTask
          form={form}
          isCommentError={comment.isError}
          onChangeComment={(value) => setComment({ value, isError: comment.isError && !value })}
          onOpenRow={openRow}
          onSend={send}
        />
      </Popup>
      <ChooseTaskProcessPopup
        onSelect={(selectedDecision) => {
          report('actions_select', selectedDecision);
          choose({ selectedDecision });
        }}
        selectedDecision={form.decision}
        testID={testId(testID, 'ChooseTaskProcessPopup')}
        variable={variable}
      />
      <SelectResponsibleUserPopup
        hasGroups={screen.isKmrUser && !form.isFormRegPartner}
        isOnlyOneself={form.isTakenByOneself}
        onSelect={(selectedResponsibleUserOrGroup) => choose({ selectedResponsibleUserOrGroup })}
        selected={chosen.selectedResponsibleUserOrGroup}
        testID={testId(testID, 'SelectResponsibleUserPopup')}
      />
    </>
  );
}
