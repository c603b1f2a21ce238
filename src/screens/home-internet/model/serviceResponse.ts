import { answer, flag, nullable, number, type Shape, text, textOrNumber } from '@/platform/shapes';

export const servicesMessageTypes = {
  success: 1,
  error: 2,
  warning: 3,
  debug: 4,
  closedHandling: 6,
} as const;

/** The envelope in which most of the services answer, whatever the HTTP status. */
export const serviceResponse = <Data>(Data: Shape<Data>) =>
  answer({ ResultType: number, Data, MessageText: text, IsSuccess: flag });

export const filledText: Shape<string> = (outside) =>
  typeof outside === 'string' && outside !== '' ? outside : undefined;

/** An id as the services gave it: it goes back to them unchanged. */
export type Id = string | number;

// What goes into the order keeps its null: in a body, null and absent differ.
export const idOrNull = nullable(textOrNumber);
export const textOrNull = nullable(text);
export const flagOrNull = nullable(flag);
export const numberOrNull = nullable(number);
