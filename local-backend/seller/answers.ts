import { Refusal } from '../core/call';

/** What most calls of the seller back end answer when they have done their work. */
export const done = (resultBody: unknown = null) => ({ resultType: 'OK', resultBody });

interface Reason {
  resultTitle?: string;
  resultInfo: string;
  warnings?: string[];
  bCode?: number;
}

/** Ends a call that was understood, but may not or cannot be done. */
export const refused = (reason: Reason, status = 422) =>
  new Refusal(status, { resultType: 'ERROR', message: reason.resultInfo, ...reason });
