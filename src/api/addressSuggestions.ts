/*
 * Asks the suggestion service to complete an address, under a time limit whose signal also goes to
 * the request, and reads the answer through a declared shape.
 */
import { TIMEOUT } from '@/app/config/environment';
import { settings } from '@/app/config/settings';
import { getConfig } from '@/app/store/activeConfig';
import { answer, list } from '@/platform/shapes';
import { withTimeLimit } from '@/platform/shared/timeLimit';
import { dadataSuggestion } from '@/screens/sale/model/addressSuggestion';
import { readAnswer } from './readAnswer';

const COUNT = 5;

const found = answer({ suggestions: list(dadataSuggestion) });

/** Addresses that begin like this text. The service is an outsider: nothing of the seller goes to it. */
export async function fetchSuggestions(query: string) {
  const { status, data, isJson } = await withTimeLimit(TIMEOUT, (signal) =>
    readAnswer(`${settings.addressSuggestionsHost}/suggestions/api/4_1/rs/suggest/address`, {
      method: 'POST',
      headers: {
        Accept: 'application/json',
        Authorization: `Token ${getConfig().tokenDadata}`,
        'Content-Type': 'application/json',
      },
      body: JSON.stringify({ query, count: COUNT }),
      signal,
    }),
  );
  // Only an unreadable answer throws here. The status is not checked otherwise, so a JSON answer
  // without suggestions gives an empty list, whatever its status.
  if (!isJson) throw new Error(`The answer with status ${status} cannot be read`);
  return found(data).suggestions ?? [];
}
