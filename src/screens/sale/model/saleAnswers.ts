import {
  answer,
  list,
  needed,
  nullable,
  number,
  type Read,
  record,
  text,
  textOrNumber,
} from '@/platform/shapes';

/** What the back end says of the stock cards of a sale. */
export const stockCardsAnswer = answer({
  resultType: text,
  /** With "ERROR", its second line names the cards that failed. */
  resultInfo: text,
  /** Null when every card is sold; one that is missing says that none is. */
  resultBody: nullable(record({ errorResultNumbers: text })),
});

export type StockCardsAnswer = Read<typeof stockCardsAnswer>;

/** How the binding of one card to its client ended. */
export interface SimBindingResult {
  msisdn: string;
  /** The answer or the refusal; empty when none came. */
  response: { message?: string };
  result: boolean;
}

/** An answer without its list is a failed request, not word that every card has failed. */
export const simStatusResponse = record({
  simCards: needed(
    list(
      record({
        simCardId: textOrNumber,
        statusId: number,
        /** The address of a picture. */
        eSimQr: text,
        payments: list(record({ paymentQr: text, rejectionReason: text })),
      }),
    ),
  ),
});

export type SimStatusResponse = Read<typeof simStatusResponse>;
