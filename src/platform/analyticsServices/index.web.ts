/*
 * Records analytics calls in a list instead of sending them. Both services write through one
 * function to the same list, so it also shows the order of calls between them.
 */
import { standIn } from '../shared/standIn';
import type { AppMetrica, FirebaseAnalytics } from './index';

interface Report {
  service: 'firebase' | 'appMetrica';
  operation: string;
  values: unknown[];
}

declare module '../shared/standIn' {
  interface PhoneControls {
    /** Everything that was handed to the two services, in order. */
    analytics: { reports: Report[] };
  }
}

/**
 * The array is taken once, at loading. To start afresh, empty it in place; a new array put into
 * the controls would not be filled.
 */
const { reports } = standIn('analytics', { reports: [] });

export const firebaseAnalytics: FirebaseAnalytics = {
  logEvent: async (...values) => note('firebase', 'logEvent', values),
  setUserId: async (...values) => note('firebase', 'setUserId', values),
  setUserProperties: async (...values) => note('firebase', 'setUserProperties', values),
};

export const appMetrica: AppMetrica = {
  activateWithApiKey: (...values) => note('appMetrica', 'activateWithApiKey', values),
  reportEvent: (...values) => note('appMetrica', 'reportEvent', values),
  setUserProfileID: (...values) => note('appMetrica', 'setUserProfileID', values),
  setUserProfileAttributes: (...values) => note('appMetrica', 'setUserProfileAttributes', values),
  sendEventsBuffer: () => note('appMetrica', 'sendEventsBuffer', []),
};

/**
 * The arguments are kept as a list in their order: setUserId('5') adds the values ['5']. Objects
 * are stored by reference, so a later change to one shows in its report.
 */
function note(service: Report['service'], operation: string, values: unknown[]) {
  reports.push({ service, operation, values });
}
