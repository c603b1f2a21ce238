/*
 * Turns form input and a stored document into the document that the order holds. Both ways pick
 * the same known fields; a form change is laid over the current document, while a stored one is
 * laid over the initial values.
 */
import type { AddressChange } from '../../model/address';
import type { StoredDocument } from '../../model/answers';
import {
  type DocumentValues,
  documentFields,
  documentInitialState,
  type OrderDocument,
  type OrderRecord,
} from '../../model/order';
import { type FormDate, orderDateOf } from './days';
import { namesOf, pick } from './fields';

const DocumentFields = namesOf(documentFields);

/**
 * Dates may come as `Date` objects from the form, whereas the order holds them as text.
 */
export interface PersonalFormChange extends Omit<DocumentValues, 'IssueDate' | 'EndDate'> {
  IssueDate?: FormDate;
  EndDate?: FormDate;
  registrationAddress?: AddressChange;
}

/** A field that the change names without a value becomes absent. */
export function processDocument(order: OrderRecord, change: PersonalFormChange) {
  // The dates are split off because they need converting before they are stored.
  const { IssueDate, EndDate, ...plain } = pick(change, DocumentFields);
  // Later spreads win. The `in` checks matter: without them a change of the name alone would
  // overwrite both dates with undefined. A `Date` of 14:30 is stored as 00:00 UTC of its calendar
  // day, while text and null pass as they are.
  const Document: OrderDocument = {
    ...(order.Document ?? documentInitialState),
    ...plain,
    ...('IssueDate' in change && { IssueDate: orderDateOf(IssueDate) }),
    ...('EndDate' in change && { EndDate: orderDateOf(EndDate) }),
  };
  return { Document };
}

export const parseStoredDocument = (stored: StoredDocument): OrderDocument => ({
  ...documentInitialState,
  ...pick(stored, DocumentFields),
});
