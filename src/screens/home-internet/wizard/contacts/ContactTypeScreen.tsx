import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { testId } from '@/components/testId';
import { usePelorinState } from '../../store/PelorinContext';
import { OptionList } from '../frame/OptionList';
import { useHandBack, useWizardParams } from '../routes';

const ID = 'ContactTypeScreen';

export function ContactTypeScreen() {
  const { selectedType, onSetType } = useWizardParams<'PelorinContactType'>();
  // They may still be on their way when the list opens.
  const contactTypes = usePelorinState(({ handbooks }) => handbooks?.ContactTypes) ?? [];
  const handBack = useHandBack();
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
