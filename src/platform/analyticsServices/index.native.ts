import {
  getAnalytics,
  logEvent,
  setUserId,
  setUserProperties,
} from '@react-native-firebase/analytics';
import { nativeModule } from '../shared/nativeModule';
import type { AppMetrica, FirebaseAnalytics } from './index';

export const firebaseAnalytics: FirebaseAnalytics = {
  logEvent: async (name, parameters) => logEvent(getAnalytics(), name, parameters),
  setUserId: async (id) => setUserId(getAnalytics(), id),
  setUserProperties: async (properties) => setUserProperties(getAnalytics(), properties),
};

const metrica = () => nativeModule<AppMetrica>('YandexAppmetrica');

export const appMetrica: AppMetrica = {
  activateWithApiKey: (key) => metrica().activateWithApiKey(key),
  reportEvent: (name, parameters) => metrica().reportEvent(name, parameters),
  setUserProfileID: (id) => metrica().setUserProfileID(id),
  setUserProfileAttributes: (attributes) => metrica().setUserProfileAttributes(attributes),
  sendEventsBuffer: () => metrica().sendEventsBuffer(),
};
