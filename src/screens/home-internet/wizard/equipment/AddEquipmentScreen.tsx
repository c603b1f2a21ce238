/*
 * Lets the seller narrow the equipment list by type, segment and form of purchase, and hands the
 * resulting choice back through the route's callback. The rows and the popups are both generated
 * from SELECTS and tied together by the popup name: a row dispatches it, and the popup with that
 * name sets the option. The picks live in this screen's state, and selectEquipment derives from
 * them both the options for each select and the final choice. The order is not touched here.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { showPopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { FormPage } from '@/components/page/FormPage';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { Loader } from '@/components/progress/Loader';
import { testId } from '@/components/testId';
import { usePelorinState } from '../../store/PelorinContext';
import type { SelectOption } from '../frame/OptionList';
import { SelectRow } from '../frame/SelectRow';
import { useHandBack, useWizardParams } from '../routes';
import { type EquipmentSelect, selectEquipment } from './equipment';
import { SelectPopup } from './SelectPopup';

const ID = 'AddEquipmentScreen';

/** Each is locked until the one before it is chosen. */
const SELECTS = [
  { select: 'type', title: 'Тип', name: POPUP_NAMES.PELORIN_SELECT_EQ_TYPE_POPUP },
  { select: 'segment', title: 'Сегмент', name: POPUP_NAMES.PELORIN_SELECT_EQ_SEGMENT_POPUP },
  {
    select: 'purchaseType',
    title: 'Форма приобретения',
    name: POPUP_NAMES.PELORIN_SELECT_EQ_PURCHASE_TYPE_POPUP,
  },
] as const;

/** Picks one piece of equipment for the chosen technology. */
export function AddEquipmentScreen() {
  const { onSaveEquipment } = useWizardParams<'PelorinAddEquipment'>();
  const handBack = useHandBack();
  const dispatch = useAppDispatch();
  // The list belongs to the store and may still be loading when the screen opens; a loader then
  // takes the place of the rows.
  const { data, isLoading } = usePelorinState(({ equipmentTypes }) => equipmentTypes);
  // Holds whole options and not just ids, so a label is at hand even when the option is no longer
  // in the list.
  const [chosen, setChosen] = useState<Partial<Record<EquipmentSelect, SelectOption>>>({});
  // Runs on every render with the ids alone, so options and choice cannot fall behind the picks or
  // a list that arrives late.
  const { options, choice } = selectEquipment(data ?? [], {
    type: chosen.type?.id,
    segment: chosen.segment?.id,
    purchaseType: chosen.purchaseType?.id,
  });

  // The price that is shown is the one that would be added, also after a change of type or segment.
  const shownIn = (select: EquipmentSelect) =>
    options[select].find(({ id }) => id === chosen[select]?.id) ?? chosen[select];

  // Saving works without a complete choice as well: handBack then gets no callback, and no
  // equipment is added.
  const foot = (
    <ButtonOneTap
      onPress={() => handBack(choice && (() => onSaveEquipment(choice)))}
      testID={testId(ID, 'Save')}
      title="Сохранить"
    />
  );

  // The popups stand outside the page's form, so they are mounted even while the loader is shown.
  // Tapping the option that is already selected clears it. A new pick replaces its own entry and
  // leaves the others in place, which is why shownIn looks the label up again.
  return (
    <ScreenWrapper
      headerTitle="Оборудование"
      isShowRightButton={false}
      mainTitle="Выбери параметры оборудования"
      testID={ID}
    >
      <FormPage foot={foot}>
        {isLoading ? (
          <Loader showLoader />
        ) : (
          <View>
            {SELECTS.map(({ select, title, name }, index) => {
              // For the first row the index is -1, which gives undefined, so Type is never locked.
              // Segment then waits for a type, and the form of purchase for a segment.
              const above = SELECTS[index - 1]?.select;
              return (
                <SelectRow
                  key={select}
                  locked={above && !chosen[above]}
                  onFocus={() => dispatch(showPopupAction({ name }))}
                  placeholder={title}
                  testID={testId(ID, select)}
                  title={title}
                  value={shownIn(select)?.label}
                />
              );
            })}
          </View>
        )}
      </FormPage>
      {SELECTS.map(({ select, title, name }) => (
        <SelectPopup
          key={select}
          label={title}
          name={name}
          onSelectOption={(option) =>
            setChosen({
              ...chosen,
              [select]: option.id === chosen[select]?.id ? undefined : option,
            })
          }
          options={options[select]}
          selectedId={chosen[select]?.id}
          testID={testId(ID, `${select}Popup`)}
        />
      ))}
    </ScreenWrapper>
  );
}
