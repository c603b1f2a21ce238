/*
 * Turns the suggestions for one level into rows of the shared search view, with labels from
 * labelOf and a tap that passes the whole suggestion back. It keeps no state; the input, the list
 * and the loading flag come from the parent.
 */
import type { AddressLevel, Suggestion } from '../../model/address';
import { AddressSearch } from '../../shared/AddressSearch';
import { labelOf } from './addressForm';

const ID = 'AddressSuggestionScreen';

const TITLES = {
  Region: 'Регион',
  City: 'Город / Населенный пункт',
  Street: 'Улица',
  House: 'Дом',
};

interface AddressSuggestionScreenComponentProps {
  level: AddressLevel;
  input: string;
  /** None before a search has been answered. */
  suggestions?: Suggestion[];
  isLoading: boolean;
  onInput: (text: string) => void;
  /** Without a suggestion the level is emptied. */
  onChoose: (suggestion?: Suggestion) => void;
  onReturn: () => void;
}

export function AddressSuggestionScreenComponent({
  level,
  input,
  suggestions,
  isLoading,
  onInput,
  onChoose,
  onReturn,
}: AddressSuggestionScreenComponentProps) {
  // Missing suggestions stay undefined instead of becoming an empty list, so "not answered yet"
  // remains distinct from "nothing found". The delete handler is wrapped so that no argument of
  // the press can be taken for a suggestion.
  return (
    <AddressSearch
      inputValue={input}
      isLoading={isLoading}
      onChangeText={onInput}
      onDeleteValuePressed={() => onChoose()}
      onReturn={onReturn}
      rows={suggestions?.map((item) => ({
        name: labelOf(level, item),
        // Two villages of one name differ in nothing else.
        remark: level === 'City' ? item.SearchAccuracy.DistrictWithType : undefined,
        onPress: () => onChoose(item),
      }))}
      testID={ID}
      title={TITLES[level]}
    />
  );
}
