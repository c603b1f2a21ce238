/*
 * Lists the contacts of the order and lets the seller add more before confirming. The list is read
 * from the store, and a new contact comes back from the add screen through onSaveContact, which
 * writes it there. Going on saves the draft first.
 */
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { FormPage } from '@/components/page/FormPage';
import { testId } from '@/components/testId';
import type { OrderContact } from '../../model/order';
import { usePelorinContext, usePelorinState } from '../../store/PelorinContext';
import { ListedLines } from '../frame/ListedLines';
import { StepFrame } from '../frame/StepFrame';
import { useOnOpening } from '../frame/useOnOpening';
import { saveDraft } from '../order';
import { useWizardNavigation } from '../routes';
import { formatContactData } from './contactData';

const ID = 'ContactsScreen';
/** The client's own number is one of them. */
const MOST_CONTACTS = 3;

/**
 * A blank owner is dropped together with its comma. A mobile contact of "Анна" with 9001234567
 * reads "Анна, +7 (900) 123-45-67"; without an owner only the number is left.
 */
const lineOf = ({ ContactOwner, ContactTypeId, ContactData }: OrderContact) =>
  [ContactOwner?.trim(), formatContactData(ContactTypeId, ContactData)].filter(Boolean).join(', ');

export function ContactsScreen() {
  const navigation = useWizardNavigation();
  const order = usePelorinContext();
  const contacts = usePelorinState(({ orderState }) => orderState.Contact) ?? [];
  // Asked for here already, so that the list of types can be ready when a contact is added;
  // handbooks that are held are not requested again.
  useOnOpening(() => order.getState().handbooks ?? order.getHandbooks());

  const onSaveContact = (contact: OrderContact) => {
    // Read from the store when the contact is saved, not from the contacts of the render that made
    // this callback. The callback waits in the route parameters while another screen is open, and
    // a list from that render could be out of date by then.
    const held = order.getState().orderState.Contact ?? [];
    order.changeMainFormState({ Contacts: [...held, contact] });
  };

  // The draft is written before the confirmation opens, so it includes the contacts added here.
  const goOn = () => {
    saveDraft(order);
    navigation.navigate('PelorinConfirm');
  };

  return (
    <StepFrame
      centeredMainTitle={false}
      headerTitle="Контакты"
      mainTitle="Добавь дополнительные контакты"
      step={7}
      testID={ID}
    >
      <FormPage foot={<ButtonOneTap onPress={goOn} testID={testId(ID, 'Next')} title="Далее" />}>
        <ListedLines lines={contacts.map(lineOf)} />
        <ButtonOneTap
          disabled={contacts.length >= MOST_CONTACTS}
          onPress={() => navigation.navigate('PelorinAddContact', { onSaveContact })}
          testID={testId(ID, 'Add')}
          title="Новый контакт"
        />
      </FormPage>
    </StepFrame>
  );
}
