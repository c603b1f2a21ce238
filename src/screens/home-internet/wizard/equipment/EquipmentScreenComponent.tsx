/*
 * Draws the equipment step: a row that opens a sheet of technologies, the labels of what has been
 * added, and buttons to add more or go on. It keeps no state; values come in through props and
 * choices go back through callbacks, while the sheet is opened by an action sent to the store. The
 * sheet itself is handed to StepFrame and not drawn within the page, so it stays in place while
 * the loader replaces the page's content.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { showPopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { Button } from '@/components/buttons/Button';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { FormPage } from '@/components/page/FormPage';
import { Loader } from '@/components/progress/Loader';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import type { SpeedToTechnology } from '../../model/answers';
import { ListedLines } from '../frame/ListedLines';
import { SelectRow } from '../frame/SelectRow';
import { StepFrame } from '../frame/StepFrame';
import { type EquipmentChoice, getTechnologyLabel } from './equipment';
import { SelectPopup } from './SelectPopup';

const ID = 'EquipmentScreen';
const TECHNOLOGY = 'Технология и скорость';
/**
 * The row's action and the sheet must share this name, since SelectPopup accepts a choice only
 * while the store's popup carries it.
 */
const POPUP = POPUP_NAMES.PELORIN_SELECT_TECH_POPUP;

interface EquipmentScreenComponentProps {
  technologies: SpeedToTechnology[];
  /**
   * While this is undefined, the row shows its placeholder and the button for adding equipment is
   * disabled.
   */
  technologyValue?: SpeedToTechnology;
  equipmentValue: EquipmentChoice[];
  isLoading: boolean;
  onChangeTechnology: (entry: SpeedToTechnology) => void;
  /** The row was tapped while it has nothing to offer. */
  onAskAgain: () => void;
  onAddEquipment: () => void;
  onNextButtonPress: () => void;
}

export function EquipmentScreenComponent(props: EquipmentScreenComponentProps) {
  const { technologies, technologyValue, equipmentValue } = props;
  const dispatch = useAppDispatch();
  // Decides what a tap on the row does: with options it opens the sheet, and with an empty list it
  // calls onAskAgain instead, so an empty sheet is not opened.
  const hasOptions = technologies.length > 0;

  // The whole entry travels inside its option, so a choice returns the SpeedToTechnology itself
  // and needs no look-up by id.
  const popup = (
    <SelectPopup
      label={TECHNOLOGY}
      name={POPUP}
      onSelectOption={({ entry }) => props.onChangeTechnology(entry)}
      options={technologies.map((entry) => ({
        id: entry.SpeedToTechnologyId,
        label: getTechnologyLabel(entry),
        entry,
      }))}
      selectedId={technologyValue?.SpeedToTechnologyId}
      testID={testId(ID, 'SelectPopup')}
    />
  );
  // Going on depends on the added pieces alone: with none it is disabled, with one it is enabled,
  // whatever technology is selected at that moment.
  const foot = (
    <ButtonOneTap
      disabled={equipmentValue.length === 0}
      onPress={props.onNextButtonPress}
      testID={testId(ID, 'Next')}
      title="Далее"
    />
  );

  return (
    <StepFrame
      headerTitle="Оборудование"
      mainTitle="Выбери состав оборудования"
      popups={popup}
      step={5}
      testID={ID}
    >
      <FormPage foot={foot}>
        {props.isLoading ? (
          <Loader containerStyle={styles.loading} showLoader />
        ) : (
          <>
            {!hasOptions && <TextStyled>Нет доступного оборудования</TextStyled>}
            <View>
              <SelectRow
                onFocus={
                  hasOptions ? () => dispatch(showPopupAction({ name: POPUP })) : props.onAskAgain
                }
                placeholder={TECHNOLOGY}
                testID={testId(ID, 'Technology')}
                value={technologyValue && getTechnologyLabel(technologyValue)}
              />
              <ListedLines lines={equipmentValue.map(({ label }) => label)} />
            </View>
            {equipmentValue.length === 0 && (
              <TextStyled style={styles.hint}>
                Для автоматической заявки необходимо добавить один из видов оборудования
              </TextStyled>
            )}
            <Button
              disabled={!technologyValue}
              onPress={props.onAddEquipment}
              testID={testId(ID, 'Add')}
              title="Добавить оборудование"
            />
          </>
        )}
      </FormPage>
    </StepFrame>
  );
}

const styles = StyleSheet.create({
  loading: { paddingVertical: 96 },
  hint: { color: colors.gray },
});
