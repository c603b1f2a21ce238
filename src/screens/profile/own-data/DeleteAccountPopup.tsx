/*
 * Puts the final question before an account is deleted, and shows a loader in the button's place
 * while the deletion runs. The work itself lies in `deleteAccount`, which sends the request,
 * reports a failure, and on success closes the popup and signs the seller out. This component just
 * waits for it to settle, so leaving the screen meanwhile doesn't stop it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { trackEvent } from '@/app/analytics/analytics';
import { colors } from '@/app/config/colors';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { hidePopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { Popup } from '@/components/popups/Popup';
import { Loader } from '@/components/progress/Loader';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { deleteAccount } from './accountDeletion';

/** Asks before the seller's account is deleted for good. */
export function DeleteAccountPopup({ testID }: { testID?: string }) {
  const dispatch = useAppDispatch();
  // Not in the sheet: a deletion goes on when that is closed.
  const [isDeleting, setDeleting] = useState(false);

  // A refused or failed request doesn't reject: it ends in an error message, and the button
  // returns for another try. If the screen was opened anew meanwhile, `isDeleting` starts as false
  // there, but a tap then waits for the deletion already running instead of sending a second one.
  const deleteForGood = async () => {
    setDeleting(true);
    await deleteAccount();
    setDeleting(false);
  };
  // Hides the question and no more; a deletion already confirmed goes on.
  const cancel = () => {
    dispatch(hidePopupAction());
    trackEvent('Profile', 'cancel_deleting_account_tap');
  };

  return (
    <Popup name={POPUP_NAMES.DELETE_ACCOUNT} testID={testID} title="Учетная запись будет удалена">
      <View style={styles.body}>
        <TextStyled style={styles.text} testID={testId(testID, 'TextStyled')}>
          Это навсегда сотрет твои данные и историю работы. Приложение перестанет работать. Для
          создания новой учетной записи может потребоваться подтверждение дилера.
        </TextStyled>
        <ButtonOneTap
          buttonStyle={styles.cancel}
          onPress={cancel}
          testID={testId(testID, 'CancelButton')}
          title="Отменить"
        />
        {/* As low as the page's foot: where the thumb has just asked for this, it can't follow. */}
        <View style={styles.deletion}>
          {isDeleting ? (
            <Loader showLoader size="small" testID={testId(testID, 'Loader')} />
          ) : (
            <ButtonOneTap
              buttonStyle={styles.deletionButton}
              onPress={deleteForGood}
              testID={testId(testID, 'DeleteButton')}
              textStyle={styles.red}
              title="Удалить окончательно"
              type="secondary"
            />
          )}
        </View>
      </View>
    </Popup>
  );
}

/**
 * The button gives up its own bottom margin because `deletion` sets the 15 below, for loader and
 * button alike.
 */
const styles = StyleSheet.create({
  body: { marginHorizontal: 16 },
  text: { marginTop: 10, color: colors.gray, textAlign: 'center' },
  cancel: { marginTop: 22 },
  // As high with the loader as with the button.
  deletion: { minHeight: 46, justifyContent: 'center', marginBottom: 15 },
  deletionButton: { marginBottom: 0 },
  red: { color: colors.red },
});
