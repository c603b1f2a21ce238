import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { apiCatalogue } from '@/api/apiCatalogue';
import { trackEvent } from '@/app/analytics/analytics';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { hidePopupAction, showErrorMessageAction } from '@/app/store/appSlice';
import { store, useAppDispatch } from '@/app/store/store';
import { underLoader } from '@/app/store/underLoader';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { TextInputDynamic } from '@/components/fields/TextInputDynamic';
import { validatePhoneNumber } from '@/components/fields/validatePhoneNumber';
import { Popup } from '@/components/popups/Popup';
import { testId } from '@/components/testId';
import { PHONE_FIELD_MASK } from '@/components/text/textFormatters';

/** Whether the operator knows the number as its own; nothing when there was no answer. */
async function isConfirmed(number: string) {
  try {
    const { resultBody, resultInfo } = await apiCatalogue.user.checkIsKumraNumber(number);
    if (resultBody?.numberKumra) return true;
    const unsaid = 'Произошла ошибка, попробуй повторить позже';
    store.dispatch(showErrorMessageAction(resultInfo || unsaid));
    return false;
  } catch {
    // The request layer has told the user.
    return undefined;
  }
}

interface DealerBonusNumberPopupProps {
  /** The number now set; empty for none. */
  initialPhoneNumberBonus: string;
  /** Gets the new number, or an empty text when there shall be none. */
  onSaveHandler: (number: string) => void;
  testID?: string;
}

/** Asks for the operator's number that gets the dealer bonus, and takes it only when it is one. */
export function DealerBonusNumberPopup({
  initialPhoneNumberBonus,
  onSaveHandler,
  testID,
}: DealerBonusNumberPopupProps) {
  const dispatch = useAppDispatch();
  // Not in the sheet, which forgets what was typed when a swipe closes it.
  const [typed, setTyped] = useState<string>();
  const [isWrong, setWrong] = useState(false);
  const number = typed ?? initialPhoneNumberBonus;

  const finish = (chosen: string) => {
    onSaveHandler(chosen);
    setTyped(undefined);
    setWrong(false);
    dispatch(hidePopupAction());
  };

  const save = async () => {
    if (!number) return finish('');
    if (!validatePhoneNumber(number)) return setWrong(true);
    const isKumra = await underLoader(() => isConfirmed(number));
    if (isKumra === false) setWrong(true);
    if (!isKumra) return;
    finish(number);
    const event = initialPhoneNumberBonus ? 'change_dealer_bonus_phone' : 'add_dealer_bonus_phone';
    trackEvent('Profile', event);
  };

  return (
    <Popup
      name={POPUP_NAMES.CHANGE_DEALER_BONUS_NUMBER}
      testID={testID}
      title="Введи номер Kumra для начисления бонусов"
    >
      <View style={styles.body}>
        <TextInputDynamic
          fieldTitle="Номер"
          isError={isWrong}
          mask={PHONE_FIELD_MASK}
          onChangeText={setTyped}
          placeholder="+7"
          testID={testId(testID, 'Number')}
          value={number}
        />
        <View>
          <ButtonOneTap onPress={save} testID={testId(testID, 'SaveButton')} title="Сохранить" />
          <ButtonOneTap
            onPress={() => finish('')}
            testID={testId(testID, 'RemoveButton')}
            title="Удалить номер"
            type="secondary"
          />
        </View>
      </View>
    </Popup>
  );
}

const styles = StyleSheet.create({
  body: { gap: 16, marginTop: 16, marginHorizontal: 16 },
});
