import { useState } from 'react';
import { fetchSuggestions } from '@/api/addressSuggestions';
import { useLatestOnly } from '@/api/latestOnly';
import { log } from '@/platform/log';
import type { DadataSuggestion } from '../model/addressSuggestion';

/** The text of an address, narrowed down by suggestions until one of them is chosen. */
export function useAddressSearch(startingText: string) {
  const requests = useLatestOnly();
  const [query, setQuery] = useState(startingText);
  const [suggestions, setSuggestions] = useState<DadataSuggestion[]>([]);
  const [hasFailed, setFailed] = useState(false);
  const [isListAllowed, setListAllowed] = useState(true);
  const [chosen, setChosen] = useState<DadataSuggestion>();
  /** It stays until a whole address is chosen; one without a message until there is a list again. */
  const [error, setError] = useState<{ message?: string }>();

  const ask = (text: string) => {
    const counts = requests.begin();
    const show = (found: DadataSuggestion[]) => {
      setFailed(false);
      setSuggestions(found);
    };
    if (!text) return show([]);
    fetchSuggestions(text).then(
      (found) => {
        if (!counts()) return;
        const unknown = { message: 'Проверь адрес. Его нет в справочнике.' };
        setError((held) => (found.length === 0 ? unknown : held?.message ? held : undefined));
        show(found);
      },
      (failure) => {
        log.warn('No addresses are suggested', failure);
        if (counts()) setFailed(true);
      },
    );
  };

  const type = (text: string) => {
    setQuery(text);
    setListAllowed(true);
    ask(text);
  };

  return {
    query,
    suggestions: isListAllowed ? suggestions : [],
    /** The list for this text did not load. */
    hasFailed: isListAllowed && hasFailed,
    error,
    type,
    askAgain: () => ask(query),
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
