/*
 * Asks why an order is to be cancelled and hands the answer to the caller's onConfirm. The first
 * popup offers fixed reasons; its row for OTHER_REASON opens the second one through the store,
 * where the seller writes a comment. Neither popup sends the cancellation itself, and both report
 * in the same CancelReason form.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { showErrorMessageAction, showPopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { RadioButton } from '@/components/controls/RadioButton';
import { StyledField } from '@/components/fields/StyledField';
import { TextInputDynamic } from '@/components/fields/TextInputDynamic';
import { Popup } from '@/components/popups/Popup';
import { SheetScrollView } from '@/components/popups/PopupScrolling';
import { testId } from '@/components/testId';

/** The one that is told in the seller's own words. */
const OTHER_REASON = '4';

/**
 * Shown in this order. onConfirm gets the id and not the name, so a text can be reworded freely,
 * while a changed id reaches whoever reads reasonId.
 */
const REASONS = [
  { id: '1', name: 'Ошибка в заказе' },
  { id: '2', name: 'Клиент выбрал другого оператора' },
  { id: '3', name: 'Клиент хочет изменить время или место получения заказа' },
  { id: OTHER_REASON, name: 'Другая причина отказа клиента' },
  { id: '5', name: 'Передумал :)' },
];

export interface CancelReason {
  reasonId: string;
  /**
   * Set only together with OTHER_REASON, and then trimmed and not empty.
   */
  comment?: string;
}

interface CancelProps {
  /** The popup stays as it is until the order has been cancelled. */
  onConfirm: (reason: CancelReason) => void;
  testID: string;
}

export function CancelInternetOrderPopup({ onConfirm, testID }: CancelProps) {
  const dispatch = useAppDispatch();
  // Undefined until a radio button is tapped; pressing the main button before that raises a banner
  // and does not call onConfirm.
  const [reasonId, setReasonId] = useState<string>();
  // Leaves reasonId alone, so a reason marked earlier is still marked if the seller comes back to
  // this popup while it is mounted.
  const askForComment = () =>
    dispatch(showPopupAction({ name: POPUP_NAMES.REASON_CANCELLING_INTERNET_ORDER_POPUP }));

  return (
    <Popup
      name={POPUP_NAMES.CANCEL_INTERNET_ORDER_POPUP}
      testID={testID}
      title="Ты собираешься отменить заказ. Укажи причину"
    >
      <SheetScrollView alwaysBounceVertical={false} contentContainerStyle={styles.body}>
        {REASONS.map(({ id, name }) =>
          id === OTHER_REASON ? (
            <StyledField
              containerStyle={styles.other}
              key={id}
              onPress={askForComment}
              testID={testId(testID, `Reason${id}`)}
              value={name}
            />
          ) : (
            <RadioButton
              isActive={id === reasonId}
              key={id}
              name={name}
              onPress={() => setReasonId(id)}
              style={styles.reason}
              testID={testId(testID, `Reason${id}`)}
            />
          ),
        )}
      </SheetScrollView>
      <ButtonOneTap
        onPress={() =>
          reasonId ? onConfirm({ reasonId }) : dispatch(showErrorMessageAction('Выбери причину'))
        }
        testID={testId(testID, 'ButtonOneTap')}
        title="Отменить заказ"
      />
    </Popup>
  );
}

/**
 * Starts with an empty comment, so the field is marked as wrong from the beginning until something
 * other than spaces is typed.
 */
export function ReasonCancellingInternetOrderPopup({ onConfirm, testID }: CancelProps) {
  const [typed, setTyped] = useState('');
  // Only this copy is trimmed. The field keeps the raw text, as trimming it at each key would
  // swallow the space typed before the next word.
  const comment = typed.trim();
  const confirm = () => {
    // The button can still be pressed without a comment; the mark on the field then serves as the
    // message.
    if (!comment) return;
    // Comes after the check, so a press without a comment leaves the keyboard open for typing.
    Keyboard.dismiss();
    onConfirm({ reasonId: OTHER_REASON, comment });
  };

  return (
    <Popup
      name={POPUP_NAMES.REASON_CANCELLING_INTERNET_ORDER_POPUP}
      testID={testID}
      title="Напиши, почему клиент отказался получать заказ"
    >
      <TextInputDynamic
        fieldTitle="Комментарий"
        isError={!comment}
        multiline
        onChangeText={setTyped}
        style={styles.comment}
        testID={testId(testID, 'Comment')}
        textInputStyle={styles.lines}
        value={typed}
      />
      <ButtonOneTap
        onPress={confirm}
        testID={testId(testID, 'ButtonOneTap')}
        title="Отменить заказ"
      />
    </Popup>
  );
}

const styles = StyleSheet.create({
  body: { padding: 16 },
  reason: { paddingVertical: 13 },
  // In line with the names beside the radio marks.
  other: { paddingTop: 6, paddingBottom: 11, paddingLeft: 26 },
  // Five lines, or as many as leave the button above the keyboard; a longer comment scrolls.
  comment: { flexShrink: 1, height: 139, margin: 16 },
  lines: { flex: 1 },
});
