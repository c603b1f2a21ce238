import { startOfDay } from 'date-fns/startOfDay';
import { writeDate } from '@/app/config/dateTexts';
import type { PickedFile } from '@/platform/pickedFile';
import { newUuid } from '@/platform/random/uuid';
import { type ChatFile, ERROR_STATUS, type WebimMessage } from '../model/messages';

export const DAY_FORMAT = 'd MMMM';
export const TIME_FORMAT = 'HH:mm';

/** In the phone's own time; what has no time happens now. */
export const getTime = (time: number | undefined, form: string) =>
  writeDate(time ?? Date.now(), form);

export const shouldDisplayMessageDate = (newer = Date.now(), older = Date.now()) =>
  startOfDay(newer) > startOfDay(older);

/**
 * The loaded messages with the entries that only this phone knows, the newest first. What was not
 * sent keeps its place in time, so that it does not hang below all later answers.
 */
export function shownList(loaded: WebimMessage[], local: WebimMessage[]) {
  const entries = [...loaded];
  for (const entry of local) {
    const { status, time = 0 } = entry;
    const later = status === ERROR_STATUS ? entries.findIndex((one) => (one.time ?? 0) > time) : -1;
    entries.splice(later < 0 ? entries.length : later, 0, entry);
  }
  return [...new Map(entries.map((entry) => [entry.id, entry])).values()].reverse();
}

export const chatFileOf = ({ uri, name, type }: PickedFile): ChatFile => ({
  id: newUuid(),
  name: name.replace(/\.HEIC$/, '.png'),
  contentType: type,
  url: uri,
});

/** The text comes from outside: whatever it names, the file stays in the app's folder. */
export function savedFileName({ text = '', id }: WebimMessage) {
  const plain = (name: string) =>
    // biome-ignore lint/suspicious/noControlCharactersInRegex: no file name may hold them
    (name.split(/[\\/]/).pop() ?? '').replace(/[\u0000-\u001f\u007f:*?"<>|]/g, '_');
  return [text, id].map(plain).find((name) => !/^\.{0,2}$/.test(name)) ?? 'file';
}
