import { log } from '@/platform/log';
import { isBrokenOff } from '@/platform/network/brokenOff';

/**
 * Sends a request and reads its whole answer. A body that is not JSON reads as `false`; an answer
 * that breaks off in the middle is a failure, as if none had come.
 */
export async function readAnswer(url: string, options: RequestInit) {
  const response = await fetch(url, options);
  const text = await response.text();
  try {
    return { status: response.status, data: JSON.parse(text) as unknown, isJson: true };
  } catch {
    if (isBrokenOff(response, text, options.signal)) throw new Error('The answer broke off');
    log.info('Cannot parse body from response');
    return { status: response.status, data: false, isJson: false };
  }
}
