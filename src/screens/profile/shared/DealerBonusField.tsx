/*
 * Shows the bonus block and keeps the typed number in local state while handing every change to
 * the caller. Once the number is complete it also asks `checkKumraNumber`, and a negative answer
 * puts a warning under the field. That warning blocks nothing here; the error mark of the field
 * comes from the caller alone, through `isDealerBonusError`.
 */
import { type Ref, useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { checkKumraNumber } from '@/api/tokenClaims';
import { colors } from '@/app/config/colors';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { showPopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { icons } from '@/components/icons';
import type { FieldHandle } from '@/components/TextInputDynamic';
import { TextInputWithIcon } from '@/components/TextInputWithIcon';
import { TextStyled } from '@/components/TextStyled';
import { testId } from '@/components/testId';

/**
 * The digits that the mask leaves open after "+7": 3 + 3 + 2 + 2.
 */
const NUMBER_LENGTH = 10;

interface DealerBonusFieldProps {
  ref?: Ref<FieldHandle>;
  /** How the number is given: typed here. */
  fieldType: 'input';
  /**
   * Read once, as the first value of the state; a later change of this prop does not alter the
   * field.
   */
  initialBonusPhoneNumber?: string;
  /** Gets the digits after "+7" at every change. */
  onChangeBonusPhoneNumber?: (number: string) => void;
  isDealerBonusError?: boolean;
  testID?: string;
}

/** Asks for the number that gets the dealer bonus. */
export function DealerBonusField({ fieldType, testID, ...inputProps }: DealerBonusFieldProps) {
  return (
    <View style={styles.block} testID={testID}>
      <View style={styles.title}>
        <Image source={icons.RubleIcon} />
        <TextStyled style={styles.titleText}>Есть номер Kumra? Получай бонусы</TextStyled>
      </View>
      {fieldType === 'input' && <BonusNumberInput {...inputProps} testID={testID} />}
    </View>
  );
}

function BonusNumberInput({
  ref,
  initialBonusPhoneNumber = '',
  onChangeBonusPhoneNumber,
  isDealerBonusError,
  testID,
}: Omit<DealerBonusFieldProps, 'fieldType'>) {
  const dispatch = useAppDispatch();
  const [number, setNumber] = useState(initialBonusPhoneNumber);
  const [isForeign, setForeign] = useState(false);
  // The text typed last. It is a ref because `change` must see the newest text after its await,
  // while a state value would still be the one of the render that `change` came from.
  const checked = useRef('');

  const change = async (typed: string) => {
    setNumber(typed);
    onChangeBonusPhoneNumber?.(typed);
    checked.current = typed;
    // A partial number is noted in `checked` before this return, which also outdates a running
    // check. If a digit is deleted while ten are being checked, the answer finds nine in the ref
    // and changes nothing.
    if (typed.length !== NUMBER_LENGTH) return;
    const isKumra = await checkKumraNumber(typed);
    // The answer may come after another number was typed.
    if (checked.current === typed) setForeign(!isKumra);
  };

  return (
    <>
      <TextInputWithIcon
        fieldTitle="Номер Kumra для бонусов"
        icon={icons.QuestionIcon}
        iconLabel="Что за бонусы"
        isError={isDealerBonusError}
        mask="+7 [000] [000]-[00]-[00]"
        onChangeText={change}
        onPressIcon={() => dispatch(showPopupAction({ name: POPUP_NAMES.DEALER_BONUS_INFO_POPUP }))}
        ref={ref}
        testID={testId(testID, 'TextInputDynamic')}
        value={number}
      />
      {isForeign && (
        <TextStyled role="alert" style={styles.warning} testID={testId(testID, 'Warning')}>
          Это не номер Kumra, мы не сможем начислять на него бонусы.
        </TextStyled>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  block: { gap: 8 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  titleText: { flex: 1 },
  warning: { color: colors.red },
});
