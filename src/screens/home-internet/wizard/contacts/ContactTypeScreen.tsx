/*
 * Offers the contact types from the store's handbooks and hands the chosen one back through the
 * route's callback. If the handbooks are not there on opening, they are requested, and the list
 * fills when they arrive.
 */
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { testId } from '@/components/testId';
import { usePelorinContext, usePelorinState } from '../../store/PelorinContext';
import { OptionList } from '../frame/OptionList';
import { useOnOpening } from '../frame/useOnOpening';
import { useHandBack, useWizardParams } from '../routes';

const ID = 'ContactTypeScreen';

export function ContactTypeScreen() {
  const { selectedType, onSetType } = useWizardParams<'PelorinContactType'>();
  const order = usePelorinContext();
  // The fallback stands outside the selector, so the selector itself does not produce a new array
  // on each call.
  const contactTypes = usePelorinState(({ handbooks }) => handbooks?.ContactTypes) ?? [];
  const handBack = useHandBack();
  // The step before has asked for them, but the answer may have been lost.
  useOnOpening(() => order.getState().handbooks ?? order.getHandbooks());
  // Each option carries its whole type along, so the callback gets the full object, name included,
  // and not just an id.
  return (
    <ScreenWrapper headerTitle="Тип контакта" isShowRightButton={false} testID={ID}>
      <OptionList
        onSelectOption={({ type }) => handBack(() => onSetType(type))}
        options={contactTypes.map((type) => ({ id: type.Id, label: type.Name, type }))}
        selectedId={selectedType?.Id}
        testID={testId(ID, 'OptionList')}
      />
    </ScreenWrapper>
  );
}
