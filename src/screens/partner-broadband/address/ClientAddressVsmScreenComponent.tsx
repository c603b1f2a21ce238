/*
 * Draws the form for the client's address: a picker for each level, a flat with a switch for
 * having none, and buttons to check and to clear. It keeps no state of its own: values come in
 * through `addressFields`, and what the seller does goes out through callbacks. A field whose
 * preceding level is still empty is drawn locked, and a press on it asks for an explanation
 * instead of opening a picker. Both popups are mounted here, but they are opened through the
 * store.
 */
import { StyleSheet, View } from 'react-native';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { StyledSwitch } from '@/components/controls/StyledSwitch';
import { LockedField } from '@/components/fields/LockedField';
import { Select } from '@/components/fields/Select';
import { TextInputDynamic } from '@/components/fields/TextInputDynamic';
import { FormPage } from '@/components/page/FormPage';
import { icons } from '@/components/pictures/icons';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { formatFlat } from '@/components/text/textFormatters';
import { colors } from '@/components/theme';
import { LockedAddressFieldPopup } from '@/screens/home-internet/popups/LockedAddressFieldPopup';
import { VsmAddressErrorPopup } from '@/screens/home-internet/popups/VsmAddressErrorPopup';
import { VsmAnalyticsSteps } from '../frame/steps';
import { VsmStepFrame } from '../frame/VsmStepFrame';
import {
  ADDRESS_LEVELS,
  type AddressFields,
  type AddressLevel,
  namesOf,
  VSM_TITLES,
} from './addressFields';

const ID = 'VsmClientAddressScreen';
/**
 * Limits what can be entered into the flat field, before `formatFlat` sees the text.
 */
const FLAT_LENGTH = 10;
const NO_FLAT_TITLE = 'Нет квартиры';

type Field = keyof typeof VSM_TITLES;

/**
 * A field tests only the level directly before it. With just a region chosen, the city is open
 * while street, house and flat stay locked, each by its own empty neighbour. The region has no
 * entry, so it is never locked.
 */
const LOCKS: Partial<Record<Field, { needs: AddressLevel; popupText: string }>> = {
  city: { needs: 'region', popupText: 'Заполни регион' },
  street: { needs: 'city', popupText: 'Заполни населенный пункт' },
  house: { needs: 'street', popupText: 'Заполни улицу' },
  flat: { needs: 'house', popupText: 'Заполни дом' },
};

interface ClientAddressVsmScreenComponentProps {
  addressFields: AddressFields;
  onOpenLevel: (level: AddressLevel) => void;
  /**
   * Flat and switch travel together, so that the parent can replace both in one update and they do
   * not contradict each other.
   */
  onChangeFlat: (flat: Pick<AddressFields, 'flat' | 'isNoFlat'>) => void;
  /**
   * Receives the text from `LOCKS` that names the level to fill in first.
   */
  onPressLock: (popupText: string) => void;
  /**
   * Serves both the button at the foot and the retry in the error popup.
   */
  onCheck: () => void;
  onClear: () => void;
}

export function ClientAddressVsmScreenComponent(props: ClientAddressVsmScreenComponentProps) {
  const { flat, isNoFlat } = props.addressFields;
  // Names decide both what is shown and what is unlocked; an empty name means that nothing is
  // chosen.
  const names = namesOf(props.addressFields);

  // Gives the locked field, or undefined once the field is free, so that a caller writes the real
  // control after `??`. With a region but no city, `locked('street')` gives a field whose popup
  // text is 'Заполни населенный пункт'.
  const locked = (field: Field) => {
    const lock = LOCKS[field];
    if (!lock || names[lock.needs]) return undefined;
    return (
      <LockedField
        changeLockedFieldHandler={() => props.onPressLock(lock.popupText)}
        key={field}
        testID={testId(ID, field)}
        title={VSM_TITLES[field]}
      />
    );
  };

  // A chosen house unlocks the flat and enables the switch. The switch sends an empty flat in both
  // directions: turning it on drops a typed 12, and turning it off does not bring the 12 back.
  // While it is on, the flat cannot be edited.
  return (
    <VsmStepFrame
      disableTouchable
      headerTitle="Проверка адреса"
      mainTitle="Спроси у клиента адрес подключения"
      popups={
        <>
          <LockedAddressFieldPopup testID={testId(ID, 'LockedAddressFieldPopup')} />
          <VsmAddressErrorPopup retryCheck={props.onCheck} testID={testId(ID, 'ErrorPopup')} />
        </>
      }
      step={VsmAnalyticsSteps.Step1}
      testID={ID}
    >
      <FormPage
        foot={
          <ButtonOneTap onPress={props.onCheck} testID={testId(ID, 'Check')} title="Проверить" />
        }
      >
        <TextStyled>Введи адрес клиента, чтобы проверить возможность подключения.</TextStyled>
        {ADDRESS_LEVELS.map(
          (level) =>
            locked(level) ?? (
              <Select
                icon={icons.ChevronRightGrayIcon}
                key={level}
                onPress={() => props.onOpenLevel(level)}
                placeholder={VSM_TITLES[level]}
                testID={testId(ID, level)}
                value={names[level]}
              />
            ),
        )}
        <View style={styles.pair}>
          <View style={styles.half}>
            {locked('flat') ?? (
              <TextInputDynamic
                autoCapitalize="none"
                autoCorrect={false}
                editable={!isNoFlat}
                fieldTitle={VSM_TITLES.flat}
                maxLength={FLAT_LENGTH}
                onChangeText={(typed) => props.onChangeFlat({ flat: formatFlat(typed), isNoFlat })}
                selectTextOnFocus
                testID={testId(ID, 'flat')}
                value={flat}
              />
            )}
          </View>
          <View style={[styles.half, styles.noFlat]}>
            <TextStyled style={[styles.noFlatTitle, !names.house && styles.faint]}>
              {NO_FLAT_TITLE}
            </TextStyled>
            <StyledSwitch
              accessibilityLabel={NO_FLAT_TITLE}
              disabled={!names.house}
              onValueChange={(isOn) => props.onChangeFlat({ flat: '', isNoFlat: isOn })}
              testID={testId(ID, 'NoFlatSwitch')}
              value={isNoFlat}
            />
          </View>
        </View>
        <ButtonOneTap
          buttonStyle={styles.clear}
          onPress={props.onClear}
          testID={testId(ID, 'Clear')}
          title="Очистить адрес"
          type="secondary"
        />
      </FormPage>
    </VsmStepFrame>
  );
}

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', gap: 16 },
  half: { flex: 1 },
  noFlat: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  noFlatTitle: { flex: 1 },
  faint: { color: colors.gray },
  clear: { marginBottom: 0 },
});
