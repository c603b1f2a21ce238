import { fileName } from '@/app/config/fileName';
import { needed, number, orElse, type Read, record, type Shape, text } from '@/platform/shapes';

/** How many messages are asked for at first, and how many more with every page. */
export const INIT_MESSAGES_COUNT = 10;
export const ERROR_STATUS = 'Не отправлено';
export const PENDING_STATUS = 'Идет отправка';
export const SENDING_ERROR_MESSAGE = 'Не отправлено. Проверьте связь';
const INFO_TYPE = 'info';

/** Milliseconds since 1970, or a text that names such a moment; nothing for what no calendar has. */
const moment: Shape<number> = (outside) =>
  number(new Date(number(outside) ?? text(outside) ?? '').getTime());

export const webimMessage = record({
  id: needed(text),
  type: orElse(text, ''),
  status: text,
  /** Of a file, its name. */
  text: fileName,
  /** The sender's. */
  name: text,
  /** Missing while a file is on its way up. */
  url: text,
  contentType: text,
  time: moment,
});

export type WebimMessage = Read<typeof webimMessage>;

const isOfKind = (kind: string) => (message: WebimMessage) =>
  message.type.toLowerCase().includes(kind);

export const isOwn = isOfKind('visitor');
export const isServiceLine = isOfKind(INFO_TYPE);
export const isFile = isOfKind('file');

/** Handed over, and not yet with the help desk. */
export const isBeingSent = ({ status }: WebimMessage) => status?.toLowerCase() === 'sending';

export const isPicture = ({ contentType }: { contentType?: string }) =>
  Boolean(contentType?.includes('image'));

/** The file that goes with the next send. */
export interface ChatFile {
  id: string;
  name: string;
  contentType: string;
  /** On the phone. */
  url: string;
}
