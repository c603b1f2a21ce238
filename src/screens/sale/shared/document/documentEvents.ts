import { trackEvent } from '@/app/analytics/analytics';

/** What is done in a form of the client's document, wherever that stands. */
export const trackDocumentEvent = (...levels: string[]) =>
  trackEvent('Sell_SIM', 'Client_Document', ...levels);
