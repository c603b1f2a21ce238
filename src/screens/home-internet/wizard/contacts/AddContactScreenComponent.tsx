/*
 * Draws the form for one contact: its owner, its type and a value whose input depends on that
 * type. Texts and flags come from the parent, and edits go back through callbacks. The mask is
 * worked out here again from the type, by the same function the parent uses, so the field and the
 * saved value follow one rule.
 */
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { Select } from '@/components/fields/Select';
import { TextInputDynamic } from '@/components/fields/TextInputDynamic';
import { FormPage } from '@/components/page/FormPage';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { testId } from '@/components/testId';
import type { ContactType } from '../../model/answers';
import { getContactMask } from './contactData';

const ID = 'AddContactScreen';

interface AddContactScreenComponentProps {
  ownerValue: string;
  contactType?: ContactType;
  /**
   * Digits alone for a phone type, otherwise the text as it was typed.
   */
  contactData: string;
  isSaveDisabled: boolean;
  onOwnerChange: (owner: string) => void;
  /**
   * Runs on a press of the type field, and is expected to open the choice of type.
   */
  onFocusTypeSelect: () => void;
  onDataChange: (data: string) => void;
  onSaveButtonPress: () => void;
}

export function AddContactScreenComponent(props: AddContactScreenComponentProps) {
  // Undefined for a contact that is no phone, and also while no type is chosen. As it is the value
  // field's key too, going from a phone to another type mounts a new field, while a change between
  // two phone types keeps the same one.
  const mask = getContactMask(props.contactType?.Id);
  return (
    <ScreenWrapper
      headerTitle="Контакт"
      isShowRightButton={false}
      mainTitle="Введи данные контакта"
      testID={ID}
    >
      <FormPage
        foot={
          <ButtonOneTap
            disabled={props.isSaveDisabled}
            onPress={props.onSaveButtonPress}
            testID={testId(ID, 'Save')}
            title="Сохранить"
          />
        }
      >
        <TextInputDynamic
          autoCapitalize="none"
          fieldTitle="Владелец контакта"
          onChangeText={props.onOwnerChange}
          testID={testId(ID, 'Owner')}
          value={props.ownerValue}
        />
        <Select
          onPress={props.onFocusTypeSelect}
          placeholder="Тип контакта"
          testID={testId(ID, 'Type')}
          value={props.contactType?.Name}
        />
        <TextInputDynamic
          autoCapitalize="none"
          autoCorrect={false}
          fieldTitle={props.contactType?.Name || 'Значение контакта'}
          // A field keeps what its mask showed.
          key={mask}
          mask={mask}
          onChangeText={props.onDataChange}
          testID={testId(ID, 'Data')}
          value={props.contactData}
        />
      </FormPage>
    </ScreenWrapper>
  );
}
