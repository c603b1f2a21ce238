/*
 * Draws the first step of the wizard, where the seller enters the client's address, has it checked
 * and moves on. The four main levels are not typed here: a press on one calls onOpenLevel, and the
 * value shown comes back through levels. The remaining parts are free text, read from address and
 * reported by onChangeField. No form state is held here, so what is shown changes only when the
 * parent passes new props. The outcome of a check arrives in checkResult, while isAccepted decides
 * whether the foot offers the check or the next step.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { showPopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { LockedField } from '@/components/fields/LockedField';
import { Select } from '@/components/fields/Select';
import { TextInputDynamic } from '@/components/fields/TextInputDynamic';
import { FormPage, type FormPageHandle } from '@/components/page/FormPage';
import { icons } from '@/components/pictures/icons';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import {
  type AddressExtraField,
  type AddressLevel,
  AddressMainFields,
  type AddressRecord,
  type ChosenLevels,
} from '../../model/address';
import type { CheckResult } from '../../model/addressCheck';
import { LockedAddressFieldPopup } from '../../popups/LockedAddressFieldPopup';
import { VsmAddressErrorPopup } from '../../popups/VsmAddressErrorPopup';
import { Notice } from '../frame/Notice';
import { StepFrame } from '../frame/StepFrame';
import { isConnectable, labelOf } from './addressForm';

const ID = 'AddressScreen';

/**
 * Levels and free fields share this one table, since levelField and freeField both look their
 * titles up by name. A level or field that is added to the model needs an entry here too.
 */
const ADDRESS_FIELD_TITLES = {
  Region: 'Регион',
  City: 'Город',
  Street: 'Улица',
  House: 'Дом',
  FlatName: 'Квартира',
  Entrance: 'Подъезд',
  Floor: 'Этаж',
  Intercom: 'Домофон',
  Comment: 'Комментарий',
};

/** A house can be chosen without a street. */
const LOCKS: Partial<Record<AddressLevel, { needs: AddressLevel; popupText: string }>> = {
  City: { needs: 'Region', popupText: 'Заполни регион' },
  Street: { needs: 'City', popupText: 'Заполни населенный пункт' },
  House: { needs: 'City', popupText: 'Заполни улицу' },
};

interface AddressScreenComponentProps {
  /**
   * A level that is missing here counts as not chosen: its field is empty, and the levels that
   * need it are locked.
   */
  levels: ChosenLevels;
  /**
   * Read for the free fields alone; the main levels are shown from levels, even where the record
   * holds their names as well.
   */
  address?: AddressRecord;
  /**
   * Its text decides whether a notice appears at all, its type decides the tone.
   */
  checkResult: CheckResult;
  isFromSale: boolean;
  isChecking: boolean;
  isCheckDisabled: boolean;
  /**
   * Chooses the button in the foot, so isCheckDisabled matters only while this is false and
   * isNextDisabled only once it is true.
   */
  isAccepted: boolean;
  isNextDisabled: boolean;
  onOpenLevel: (level: AddressLevel) => void;
  onChangeField: (field: AddressExtraField, text: string) => void;
  onCheck: () => void;
  onClear: () => void;
  onNext: () => void;
}

export function AddressScreenComponent(props: AddressScreenComponentProps) {
  const { levels, address, checkResult } = props;
  const dispatch = useAppDispatch();
  const page = useRef<FormPageHandle>(null);
  // Points at the wrapper around the outcome, and is null while there is no text to show. The
  // wrapper has collapsable={false} because React Native may otherwise flatten a plain View away
  // on Android, leaving nothing to scroll to.
  const result = useRef<View>(null);

  // On a small phone the outcome lies below the edge.
  useEffect(() => {
    // React attaches refs before it runs effects, so the wrapper is already there in the render
    // that first shows the text. The effect follows the text alone: a new result with the very
    // same words does not scroll the page again.
    if (checkResult.text && result.current) page.current?.reveal(result.current);
  }, [checkResult.text]);

  // Returns one of two components for a level. Region has no entry in LOCKS and so can be opened
  // at any time; the others are locked until the level they need is chosen.
  const levelField = (level: AddressLevel) => {
    const lock = LOCKS[level];
    const field = { value: labelOf(level, levels[level]), testID: testId(ID, level) };
    // With a region chosen but no city, City becomes a Select while Street and House stay locked,
    // as both need City. Once the city is there, both open together.
    return lock && !levels[lock.needs] ? (
      <LockedField
        {...field}
        changeLockedFieldHandler={() => {
          // One popup name serves all locked levels, so the lock's own text has to travel with the
          // action.
          const name = POPUP_NAMES.BLOCKED_ADDRESS_FIELD_PRESSED;
          dispatch(showPopupAction({ name, popupText: lock.popupText }));
        }}
        key={level}
        title={ADDRESS_FIELD_TITLES[level]}
      />
    ) : (
      <Select
        {...field}
        icon={icons.ChevronRightGrayIcon}
        key={level}
        onPress={() => props.onOpenLevel(level)}
        placeholder={ADDRESS_FIELD_TITLES[level]}
      />
    );
  };

  // The value falls back to an empty string when there is no address yet or the part is null, as a
  // flat may be after a sale, so the input stays controlled. The fields other than the comment
  // stand in pairs and take half a row each.
  const freeField = (field: AddressExtraField) => (
    <TextInputDynamic
      autoCapitalize="none"
      // A correction that arrives as the keyboard goes would void the check that has just begun.
      autoCorrect={false}
      fieldTitle={ADDRESS_FIELD_TITLES[field]}
      multiline={field === 'Comment'}
      onChangeText={(text) => props.onChangeField(field, text)}
      style={field !== 'Comment' && styles.half}
      testID={testId(ID, field)}
      value={address?.[field] ?? ''}
    />
  );

  // The two buttons take the same place in the tree. The key on the second makes React mount a
  // fresh button instead of handing it the state of the one for checking. While a check runs, its
  // button is disabled, so a second tap cannot start another.
  const foot = props.isAccepted ? (
    <ButtonOneTap
      disabled={props.isNextDisabled}
      key="next"
      onPress={props.onNext}
      testID={testId(ID, 'Next')}
      title="Далее"
    />
  ) : (
    <ButtonOneTap
      disabled={props.isCheckDisabled || props.isChecking}
      isLoading={props.isChecking}
      onPress={props.onCheck}
      testID={testId(ID, 'Check')}
      title="Проверить"
    />
  );

  // The error popup retries through the same onCheck as the button. The outcome is placed below
  // the fields, which is why the effect above has to scroll to it.
  return (
    <StepFrame
      disableTouchable
      headerTitle="Проверка адреса"
      hideBackButton
      mainTitle="Спроси у клиента адрес подключения"
      popups={
        <>
          <LockedAddressFieldPopup testID={testId(ID, 'LockedAddressFieldPopup')} />
          <VsmAddressErrorPopup retryCheck={props.onCheck} testID={testId(ID, 'ErrorPopup')} />
        </>
      }
      step={1}
      testID={ID}
    >
      <FormPage foot={foot} isLong ref={page}>
        <TextStyled>Введи адрес клиента, чтобы проверить возможность подключения.</TextStyled>
        {props.isFromSale && <Notice tone="bad" text="Уточни у клиента этаж и подъезд" />}
        {AddressMainFields.map(levelField)}
        <View style={styles.pair}>
          {freeField('FlatName')}
          {freeField('Entrance')}
        </View>
        <View style={styles.pair}>
          {freeField('Floor')}
          {freeField('Intercom')}
        </View>
        {freeField('Comment')}
        {checkResult.text ? (
          <View collapsable={false} ref={result}>
            <Notice
              testID={testId(ID, 'Result')}
              text={checkResult.text}
              tone={isConnectable(checkResult) ? 'good' : 'bad'}
            />
          </View>
        ) : null}
        <ButtonOneTap
          buttonStyle={styles.clear}
          onPress={props.onClear}
          testID={testId(ID, 'Clear')}
          title="Очистить адрес"
          type="secondary"
        />
      </FormPage>
    </StepFrame>
  );
}

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', gap: 16 },
  half: { flex: 1 },
  clear: { marginBottom: 0 },
});
