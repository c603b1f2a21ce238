/*
 * Searches one address level while the seller types, and hands the chosen item to the screen that
 * opened it. Typed text goes into `input`, passes the debounce and reaches the effect that asks
 * the directory. The level and the items chosen so far come as route parameters; the result leaves
 * through `onSelected`.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Keyboard } from 'react-native';
import { useLatestOnly } from '@/api/latestOnly';
import { formatToText } from '@/components/text/textFormatters';
import { log } from '@/platform/log';
import { AddressSearch } from '@/screens/home-internet/shared/AddressSearch';
import { type PickerRoute, useVsmNavigation, useVsmParams } from '../routes';
import { type AddressChoice, emptyChoice, namesOf, VSM_TITLES } from './addressFields';
import { searchDirectory } from './searchDirectory';
import { useDebouncedValue } from './useDebouncedValue';

/** Finds a region, a settlement, a street or a house in the partner's directories. */
export function VsmAddressFieldScreen() {
  const { level, chosen, onSelected } = useVsmParams<PickerRoute>();
  const navigation = useVsmNavigation();
  const searches = useLatestOnly();
  // In a record, so that a text which is deleted and typed again within the delay is searched again.
  const [input, setInput] = useState({ text: namesOf(chosen)[level] });
  const [found, setFound] = useState<AddressChoice[]>();
  const [isSearching, setSearching] = useState(false);

  const search = useEffectEvent(async (text: string) => {
    // `text` has passed the debounce while `input.text` is current: once the field is emptied, a
    // text that arrives late must not start a search.
    if (!text || !input.text) return;
    const isLatest = searches.begin();
    setSearching(true);
    const choices = await searchDirectory(level, chosen, text).catch((error) => {
      log.warn('The partner’s directory is not searched', error);
    });
    // An overtaken search leaves the busy flag alone too, as it now belongs to the newer search or
    // was reset by the emptied field.
    if (!isLatest()) return;
    setSearching(false);
    // After a failure `choices` is undefined, and the rows found before stay.
    if (choices) setFound(choices);
  });
  const passed = useDebouncedValue(input);
  useEffect(() => {
    search(passed.text);
  }, [passed]);

  const type = (text: string) => {
    // The same text again would make a new record and so a needless search.
    if (text !== input.text) setInput({ text });
    if (text) return;
    searches.drop();
    setSearching(false);
    setFound(undefined);
  };
  const leave = (choice?: AddressChoice) => {
    // A second tap while the screen is closing would otherwise choose again and go back twice.
    if (!navigation.isFocused()) return;
    if (choice) onSelected(choice);
    Keyboard.dismiss();
    navigation.goBack();
  };

  return (
    <AddressSearch
      fieldTitle={level === 'city' ? 'Город, поселок и т.д.' : undefined}
      inputValue={input.text}
      isLoading={isSearching && !found?.length}
      onChangeText={(typed) => type(formatToText(typed))}
      onDeleteValuePressed={() => {
        // Empties the level in the form at once as well, though this screen stays open.
        type('');
        onSelected(emptyChoice(level));
      }}
      onReturn={() => leave()}
      rows={found?.map((choice) => ({
        name: namesOf({ ...chosen, ...choice })[level],
        onPress: () => leave(choice),
      }))}
      testID="VsmAddressFieldScreen"
      title={VSM_TITLES[level]}
    />
  );
}
