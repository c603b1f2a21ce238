import { log } from '@/platform/log';
import { isBrokenOff } from '@/platform/network/brokenOff';
import { isMarkup } from '@/platform/network/markup';

/**
 * Sends a request and reads its whole answer. A body that is not JSON reads as `false`. As if no
 * answer had come fail one that breaks off in the middle, and a page with the status of a success:
 * a gateway, a filter or a hotel's sign-in sends it in place of the server, which never heard of us.
 */
export async function readAnswer(url: string, options: RequestInit) {
  const response = await fetch(url, options);
  const text = await response.text();
  try {
    return { status: response.status, data: JSON.parse(text) as unknown, isJson: true };
  } catch {
    if (isBrokenOff(response, text, options.signal)) throw new Error('The answer broke off');
    const isPage = isMarkup(text);
    if (response.ok && isPage) throw new Error('A page came in place of the answer');
    log.info('Cannot parse body from response');
    return { status: response.status, data: false, isJson: false, isPage };
  }
}
