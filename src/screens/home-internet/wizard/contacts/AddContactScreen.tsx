/*
 * Collects the owner, type and value of one extra contact and hands them to the callback in the
 * route parameters. The type is picked on a further screen, which receives setType as its own
 * callback. Nothing reaches the order before saving.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { maskText } from '@/components/fields/inputMask';
import type { ContactType } from '../../model/answers';
import { useHandBack, useWizardNavigation, useWizardParams } from '../routes';
import { AddContactScreenComponent } from './AddContactScreenComponent';
import { getContactMask } from './contactData';

export function AddContactScreen() {
  const navigation = useWizardNavigation();
  const { onSaveContact } = useWizardParams<'PelorinAddContact'>();
  const handBack = useHandBack();
  const [ContactOwner, setOwner] = useState('');
  const [type, setType] = useState<ContactType>();
  const [typed, setTyped] = useState('');

  // Of a text that was typed for another type, only what the mask shows is saved.
  const mask = getContactMask(type?.Id);
  // Derived on each render, while the typed text is left untouched, so a change of type alone
  // needs no reset. Saving and the disabled flag both use this value: if the mask lets no digit
  // through, there is nothing to save. Owner and type may stay empty.
  const ContactData = mask ? maskText(mask, typed).digits : typed;

  return (
    <AddContactScreenComponent
      contactData={ContactData}
      contactType={type}
      isSaveDisabled={ContactData === ''}
      onDataChange={setTyped}
      onFocusTypeSelect={() => {
        Keyboard.dismiss();
        navigation.navigate('PelorinContactType', { selectedType: type, onSetType: setType });
      }}
      onOwnerChange={setOwner}
      onSaveButtonPress={() =>
        handBack(() => onSaveContact({ ContactOwner, ContactTypeId: type?.Id, ContactData }))
      }
      ownerValue={ContactOwner}
    />
  );
}
