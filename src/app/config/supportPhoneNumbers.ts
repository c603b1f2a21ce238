import { settings } from './settings';

/** The help desk's numbers, as they are shown and dialled. */
export const supportPhoneNumbers = {
  /** Short, for subscribers of the operator. */
  kmrPhoneNumber: settings.supportShortNumber,
  /** Dialled after either of the others. */
  additionalPhoneNumber: settings.supportExtension,
  /** For callers from other operators. */
  mobilePhoneNumber: settings.supportFullNumber,
};
