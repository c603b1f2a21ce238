/*
 * Passes the app's analytics calls on to the Firebase and AppMetrica libraries of the phone. Each
 * Firebase call fetches its instance when it is made, so loading this module doesn't ask for one
 * yet.
 */
import Metrica, { Attributes, UserProfile } from '@appmetrica/react-native-analytics';
import {
  getAnalytics,
  logEvent,
  setUserId,
  setUserProperties,
} from '@react-native-firebase/analytics';
import type { AppMetrica, FirebaseAnalytics } from './index';

export const firebaseAnalytics: FirebaseAnalytics = {
  logEvent: async (name, parameters) => logEvent(getAnalytics(), name, parameters),
  setUserId: async (id) => setUserId(getAnalytics(), id),
  setUserProperties: async (properties) => setUserProperties(getAnalytics(), properties),
};

export const appMetrica: AppMetrica = {
  // The links that open the app carry what sets a password; they are not for analytics.
  activateWithApiKey: (apiKey) => Metrica.activate({ apiKey, appOpenTrackingEnabled: false }),
  reportEvent: (name, parameters) => Metrica.reportEvent(name, parameters),
  setUserProfileID: (id) => Metrica.setUserProfileID(id),
  // Every attribute becomes a custom string on one profile, which is reported once after the loop;
  // what is applied after the report would not be in it.
  setUserProfileAttributes(attributes) {
    const profile = new UserProfile();
    for (const [name, value] of Object.entries(attributes)) {
      profile.apply(Attributes.customString(name).withValue(value));
    }
    Metrica.reportUserProfile(profile);
  },
  sendEventsBuffer: () => Metrica.sendEventsBuffer(),
};
