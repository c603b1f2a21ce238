/*
 * Collects the number for the bonus in one of two ways. `DealerBonusField` draws the frame and the
 * invitation, then hands the remaining props to a typed input or to a select row that opens a
 * popup. The input keeps its own copy of the number and passes changes to the caller; the check of
 * a full number runs beside that and decides only whether the warning shows. In both ways the
 * question icon opens the same explanation.
 */
import { type Ref, useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { checkKumraNumber } from '@/api/tokenClaims';
import { colors } from '@/app/config/colors';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { showPopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { Select } from '@/components/fields/Select';
import type { FieldHandle } from '@/components/fields/TextInputDynamic';
import { TextInputWithIcon } from '@/components/fields/TextInputWithIcon';
import { icons } from '@/components/pictures/icons';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import {
  formatToPhoneNumber,
  PHONE_DIGITS,
  PHONE_FIELD_MASK,
} from '@/components/text/textFormatters';

const TITLE = 'Номер Kumra для бонусов';

const NOT_KUMRA = 'Это не номер Kumra, мы не сможем начислять на него бонусы.';

interface BonusNumberProps {
  /**
   * Used by the typed input alone, as are the change callback and the error flag; the select row
   * reads only the number and the test ID.
   */
  ref?: Ref<FieldHandle>;
  /** The number to start from, or, in a field that opens a sheet, the one now set. */
  initialBonusPhoneNumber?: string;
  /** Gets the digits after "+7" at every change. */
  onChangeBonusPhoneNumber?: (number: string) => void;
  /**
   * Marks the input itself as wrong. It is set by the caller and does not depend on the warning
   * under the field.
   */
  isDealerBonusError?: boolean;
  testID?: string;
}

interface DealerBonusFieldProps extends BonusNumberProps {
  /** How the number is given: typed here, or in the sheet `CHANGE_DEALER_BONUS_NUMBER`. */
  fieldType: 'input' | 'pressableField';
  /**
   * Matters only for the invitation, which this screen drops once a number is set.
   */
  fromScreen?: 'ChangePersonalData';
}

/** Asks for the number that gets the dealer bonus. */
export function DealerBonusField({ fieldType, fromScreen, ...field }: DealerBonusFieldProps) {
  const { initialBonusPhoneNumber, testID } = field;
  // From 'ChangePersonalData' with '9580000001' the invitation is hidden; from the same screen
  // without a number, or from elsewhere, it is shown.
  const isInvited = fromScreen !== 'ChangePersonalData' || !initialBonusPhoneNumber;
  return (
    <View style={styles.block} testID={testID}>
      {isInvited && (
        <View style={styles.title}>
          <Image source={icons.RubleIcon} />
          <TextStyled style={styles.titleText}>Есть номер Kumra? Получай бонусы</TextStyled>
        </View>
      )}
      {fieldType === 'input' ? <BonusNumberInput {...field} /> : <BonusNumberSelect {...field} />}
    </View>
  );
}

const explanation = { name: POPUP_NAMES.DEALER_BONUS_INFO_POPUP };
const explanationLabel = 'Что за бонусы';

/**
 * Holds no number of its own: the row shows what the prop says, so a number chosen in the popup
 * appears here only when the caller passes it back in.
 */
function BonusNumberSelect({ initialBonusPhoneNumber, testID }: BonusNumberProps) {
  const dispatch = useAppDispatch();
  return (
    <Select
      icon={icons.QuestionIcon}
      iconLabel={explanationLabel}
      onPress={() => dispatch(showPopupAction({ name: POPUP_NAMES.CHANGE_DEALER_BONUS_NUMBER }))}
      onPressIcon={() => dispatch(showPopupAction(explanation))}
      placeholder={TITLE}
      testID={testId(testID, 'Select')}
      value={initialBonusPhoneNumber && formatToPhoneNumber(initialBonusPhoneNumber)}
    />
  );
}

function BonusNumberInput({
  ref,
  initialBonusPhoneNumber = '',
  onChangeBonusPhoneNumber,
  isDealerBonusError,
  testID,
}: BonusNumberProps) {
  const dispatch = useAppDispatch();
  // The prop is read at the first render only; a later change of it does not replace what was
  // typed.
  const [number, setNumber] = useState(initialBonusPhoneNumber);
  const [isForeign, setForeign] = useState(false);
  // A ref and not state, because `change` reads it again after waiting, when a state variable
  // would still have the value from its own render.
  const checked = useRef('');

  const change = async (typed: string) => {
    setNumber(typed);
    onChangeBonusPhoneNumber?.(typed);
    // Set before the length test, so that deleting a digit also makes a pending answer out of
    // date.
    checked.current = typed;
    if (typed.length !== PHONE_DIGITS) return;
    const isKumra = await checkKumraNumber(typed);
    // The answer may come after another number was typed.
    if (checked.current === typed) setForeign(!isKumra);
  };

  return (
    <>
      <TextInputWithIcon
        fieldTitle={TITLE}
        icon={icons.QuestionIcon}
        iconLabel={explanationLabel}
        isError={isDealerBonusError}
        mask={PHONE_FIELD_MASK}
        onChangeText={change}
        onPressIcon={() => dispatch(showPopupAction(explanation))}
        ref={ref}
        testID={testId(testID, 'TextInputDynamic')}
        value={number}
      />
      {isForeign && (
        <TextStyled role="alert" style={styles.warning} testID={testId(testID, 'Warning')}>
          {NOT_KUMRA}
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
