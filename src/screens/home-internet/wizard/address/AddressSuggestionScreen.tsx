/*
 * Lets the seller search for one address level and hands the pick back to the screen that opened
 * it. The route parameters name the level, its present value and the callback. Typed text goes to
 * the store's suggestion request, narrowed by the levels already chosen above, and the answer
 * comes back through the store's state. As that state outlives the screen, lists from earlier
 * searches have to be told apart from new ones.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { formatToText } from '@/components/text/textFormatters';
import { AddressTypes, type Suggestion } from '../../model/address';
import { usePelorinContext, usePelorinState } from '../../store/PelorinContext';
import { chosenAbove } from '../../store/rules/address';
import { useOnOpening } from '../frame/useOnOpening';
import { useHandBack, useWizardParams } from '../routes';
import { AddressSuggestionScreenComponent } from './AddressSuggestionScreenComponent';
import { narrowingOf } from './addressForm';

/** Finds one level of the address by what is typed. */
export function AddressSuggestionScreen() {
  const { fieldName, fieldValue, onChangeAddressField } =
    useWizardParams<'PelorinAddressSuggestion'>();
  const handBack = useHandBack();
  const { getAddressSuggestion, getState } = usePelorinContext();
  const { installationAddress, isLoading } = usePelorinState((state) => state.addressSuggestion);
  const [input, setInput] = useState(fieldValue);

  // What an earlier search has left may lie in another region or town.
  const held = installationAddress?.[fieldName];
  // Keeps the list that was there at the first render. The comparison below is by identity, so
  // suggestions appear only once the store holds another array for this level.
  const [leftOver] = useState(held);

  const search = (query: string) => {
    // An empty query sends nothing; the render below likewise hides the list and the loading state
    // while the input is empty.
    if (!query) return;
    // Read at the time of the search, so the narrowing follows the levels as they stand then.
    const { orderState, chosenSuggestions } = getState();
    const above = chosenAbove(chosenSuggestions.installationAddress, fieldName);
    getAddressSuggestion({
      searchParams: {
        query,
        searchType: fieldName,
        UserName: orderState.UserName,
        ...narrowingOf(above),
      },
      addressType: AddressTypes.Installation,
    });
  };
  useOnOpening(() => search(fieldValue));

  // Called without a suggestion when the seller clears the level; the undefined is passed on as it
  // is.
  const choose = (suggestion?: Suggestion) => {
    Keyboard.dismiss();
    handBack(() => onChangeAddressField(suggestion));
  };

  return (
    <AddressSuggestionScreenComponent
      input={input}
      isLoading={isLoading && input !== ''}
      level={fieldName}
      onChoose={choose}
      onInput={(typed) => {
        // The comparison uses the formatted text, so a keystroke that formatting undoes costs no
        // request. The field keeps its outer spaces while the query loses them, and input of
        // spaces alone therefore searches for nothing.
        const text = formatToText(typed);
        setInput(text);
        if (text !== input) search(text.trim());
      }}
      onReturn={() => handBack()}
      suggestions={input && held && held !== leftOver ? held : undefined}
    />
  );
}
