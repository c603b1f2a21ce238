/*
 * Draws the form of a step from a ready-made `StepForm`: a row for each of its variables, a
 * comment field if the step has one, and the send button. It holds no input of its own; presses
 * and typing go up to the parent, which returns a new form. The two refs serve only to keep the
 * comment visible while the user types.
 */
import { useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Button } from '@/components/buttons/Button';
import { TextInputDynamic } from '@/components/fields/TextInputDynamic';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';
import { getFullNameUserOrGroup } from '../../look-ups/people';
import { getDecisionTitle, getProcessTitle, PROCESS_RESPONSIBLE } from '../titles';
import { ProcessingTaskField, ResponsibleAvatar } from './SheetRow';
import { report } from './sendStep';
import type { StepForm, Variable } from './stepForm';

interface ProcessingTaskProps {
  form: StepForm;
  /**
   * Marks the comment field only; the parent sets it after a try to send without a comment and
   * clears it once there is text.
   */
  isCommentError: boolean;
  onChangeComment: (comment: string) => void;
  onOpenRow: (row: Variable) => void;
  onSend: () => void;
}

/** The form with which a step is completed. */
export function ProcessingTask({
  form,
  isCommentError,
  onChangeComment,
  onOpenRow,
  onSend,
}: ProcessingTaskProps) {
  const { decision, responsible } = form;
  const fields = useRef<ScrollView>(null);
  // A ref and not state, since a change of focus needs no redraw and the layout handler must read
  // the latest value.
  const isTyping = useRef(false);
  // The keyboard takes its room from the fields, of which the comment is the last.
  const keepCommentInSight = () => {
    // Runs at each change of the scroll view's height, but scrolls only during typing, or the rows
    // would jump away from a user who is reading them.
    if (isTyping.current) fields.current?.scrollToEnd({ animated: false });
  };

  const shownIn = ({ name, values }: Variable) => {
    // This row may carry no values at all, so its text comes from the chosen person or group.
    if (name === PROCESS_RESPONSIBLE) return getFullNameUserOrGroup(responsible);
    // The variables share one choice; each shows it only if it is one of its own values.
    const value = values.length === 1 ? values[0] : values.find((one) => one === decision);
    // An empty string makes the row show its placeholder. With the decision "reject", a row
    // offering "accept" and "reject" shows the latter, one offering two other values stays empty,
    // and one with a single value shows that in any case.
    return value === undefined ? '' : getDecisionTitle(name, value) || value;
  };

  return (
    <>
      <ScrollView
        alwaysBounceVertical={false}
        keyboardShouldPersistTaps="handled"
        onLayout={keepCommentInSight}
        ref={fields}
        style={styles.fields}
      >
        {form.rows.map((row) => (
          <ProcessingTaskField
            avatar={
              row.name === PROCESS_RESPONSIBLE &&
              responsible && <ResponsibleAvatar one={responsible} />
            }
            key={row.name}
            onPress={() => onOpenRow(row)}
            placeholder={getProcessTitle(row.name)}
            value={shownIn(row)}
          />
        ))}
        {form.hasComment && (
          <TextInputDynamic
            fieldTitle="Комментарий"
            isError={isCommentError}
            multiline
            numberOfLines={5}
            onBlur={() => {
              isTyping.current = false;
            }}
            onChangeText={onChangeComment}
            onFocus={() => {
              isTyping.current = true;
              // Covers a focus that changes no layout, after which `onLayout` would not fire.
              keepCommentInSight();
              report('input_comment');
            }}
            style={styles.comment}
            textInputStyle={styles.fiveLines}
            value={form.comment}
          />
        )}
      </ScrollView>
      <Button buttonStyle={styles.send} onPress={onSend} title="Отправить" />
    </>
  );
}

const styles = StyleSheet.create({
  fields: { flexGrow: 0, marginTop: 8 },
  comment: { marginTop: 16, marginHorizontal: HORIZONTAL_PAGE_PADDING },
  // The margins lie outside what scrolls, or the text would run through the title and the frame.
  fiveLines: {
    marginTop: 27,
    marginBottom: 10,
    paddingTop: 0,
    paddingBottom: 0,
    minHeight: 100,
    maxHeight: 100,
  },
  send: { marginTop: 16 },
});
