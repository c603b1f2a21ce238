import { useState } from 'react';
import { fetchSuggestions } from '@/api/addressSuggestions';
import { useConnectionReturn } from '@/api/device/connectionReturn';
import { useLatestOnly } from '@/api/latestOnly';
import { log } from '@/platform/log';
import type { DadataSuggestion } from '../model/addressSuggestion';

/** The text of an address, narrowed down by suggestions until one of them is chosen. */
export function useAddressSearch(startingText: string) {
  const requests = useLatestOnly();
  const [query, setQuery] = useState(startingText);
  const [suggestions, setSuggestions] = useState<DadataSuggestion[]>([]);
  const [isListAllowed, setListAllowed] = useState(true);
  const [chosen, setChosen] = useState<DadataSuggestion>();
  /** There is an error without a message too. It stays until a whole address is chosen. */
  const [error, setError] = useState<{ message?: string }>();

  const ask = (text: string) => {
    const counts = requests.begin();
    if (!text) return setSuggestions([]);
    fetchSuggestions(text).then(
      (found) => {
        if (!counts()) return;
        if (found.length === 0) setError({ message: 'Проверь адрес. Его нет в справочнике.' });
        setSuggestions(found);
      },
      (failure) => log.warn('No addresses are suggested', failure),
    );
  };
  useConnectionReturn(() => isListAllowed && ask(query));

  const type = (text: string) => {
    setQuery(text);
    setListAllowed(true);
    ask(text);
  };

  return {
    query,
    suggestions: isListAllowed ? suggestions : [],
    error,
    type,
    askIfNoneKnown: () => suggestions.length === 0 && ask(query),

    /** Answers whether that was a whole address; else there is more to type. */
    pick(suggestion: DadataSuggestion) {
      type(suggestion.value);
      if (suggestions.length > 1 && suggestion.value !== query) return false;
      setListAllowed(false);
      setChosen(suggestion);
      setError(suggestion.data.house ? undefined : { message: 'Адрес введен не полностью' });
      return Boolean(suggestion.data.house);
    },

    /** The chosen address, as long as it is whole and the field still shows it; else marks the field. */
    accept() {
      if (chosen?.value === query && !error?.message) return chosen;
      setError(error ?? {});
      return undefined;
    },
  };
}
