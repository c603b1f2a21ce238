import { Platform } from 'react-native';

/**
 * Whether a body that is no JSON is only the beginning of one. When the connection breaks or the
 * wait is given up, Android hands over what has come so far as if it were all; the others fail.
 */
export const isBrokenOff = (answer: Response, body: string, signal?: AbortSignal | null) =>
  Platform.OS === 'android' &&
  (signal?.aborted === true ||
    /^\s*[[{]/.test(body) ||
    (body === '' && Number(answer.headers.get('content-length')) > 0));
