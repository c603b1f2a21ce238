/** What stands in for the libraries' native halves. Nothing of the app itself is doubled. */
import 'react-native-gesture-handler/jestSetup';
import { DeviceEventEmitter } from 'react-native';

/**
 * Jest lifts the mocks above this line and lets their factories use outside names only if these
 * begin with "mock". The factories run on the first import, by when this has its value.
 */
const mockSubscription = () => ({ remove: () => undefined });

jest.mock('expo-secure-store', () => {
  // The map belongs to the loaded module, so entries last until Jest loads the module afresh.
  const entries = new Map<string, string>();
  return {
    getItemAsync: async (key: string) => entries.get(key) ?? null,
    setItemAsync: async (key: string, text: string) => {
      // The library refuses any other name.
      if (!/^[\w.-]+$/.test(key)) throw new Error(`Invalid key ${key}`);
      entries.set(key, text);
    },
    // Map.delete returns a boolean; void keeps it from the caller.
    deleteItemAsync: async (key: string) => void entries.delete(key),
  };
});
jest.mock('expo-application', () => ({
  getAndroidId: () => 'android-phone',
  getIosIdForVendorAsync: async () => 'ios-phone',
  nativeBuildVersion: '1',
}));
jest.mock('expo-crypto', () => {
  // A factory cannot reach the imports of this file, hence the require. randomFillSync fills the
  // given array and returns it, just as getRandomValues does.
  const { randomFillSync, randomUUID } = require('node:crypto');
  return { getRandomValues: randomFillSync, randomUUID };
});
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));
// Here the module itself is the component, while the web view above is a named export; a plain
// string renders as a host element.
jest.mock('react-native-pdf-renderer', () => 'PdfRendererView');
jest.mock('expo-intent-launcher', () => ({ startActivityAsync: jest.fn() }));
jest.mock('@react-native-firebase/analytics', () => ({
  getAnalytics: jest.fn(),
  logEvent: jest.fn(),
  setUserId: jest.fn(),
  setUserProperties: jest.fn(),
}));
jest.mock('@react-native-firebase/messaging', () => ({
  getMessaging: jest.fn(),
  getToken: async () => 'push-token',
  getInitialNotification: async () => null,
  setBackgroundMessageHandler: jest.fn(),
  onMessage: jest.fn(() => () => undefined),
  onNotificationOpenedApp: jest.fn(() => () => undefined),
  onTokenRefresh: () => () => undefined,
}));
jest.mock('@react-native-firebase/remote-config', () => {
  // One object is handed to everybody, so defaults set on it by the app are what getString later
  // reads; a key without a default gives an empty text.
  const config: { defaultConfig?: Record<string, string>; settings: object } = { settings: {} };
  return {
    getRemoteConfig: () => config,
    ensureInitialized: async () => undefined,
    fetchAndActivate: async () => false,
    getString: (_: unknown, key: string) => config.defaultConfig?.[key] ?? '',
  };
});
jest.mock('expo-notifications', () => ({
  AndroidImportance: {},
  IosAuthorizationStatus: {},
  requestPermissionsAsync: async () => ({ granted: true }),
  setNotificationChannelAsync: async () => null,
  dismissAllNotificationsAsync: jest.fn(),
  // Null means that no notification opened the app.
  getLastNotificationResponse: () => null,
  clearLastNotificationResponse: jest.fn(),
  addNotificationResponseReceivedListener: mockSubscription,
}));
jest.mock('expo-network', () => ({
  getNetworkStateAsync: async () => ({ isConnected: true }),
  addNetworkStateListener: mockSubscription,
}));
jest.mock('expo-screen-capture', () => ({
  preventScreenCaptureAsync: jest.fn(),
  allowScreenCaptureAsync: jest.fn(),
  addScreenshotListener: mockSubscription,
}));
jest.mock('expo-local-authentication', () => ({ isEnrolledAsync: async () => false }));
jest.mock('expo-location', () => {
  const allowed = async () => ({ granted: true });
  return {
    getForegroundPermissionsAsync: allowed,
    requestForegroundPermissionsAsync: allowed,
    getLastKnownPositionAsync: async () => ({ coords: { latitude: 55.75, longitude: 37.62 } }),
  };
});
jest.mock('expo-image-picker', () => {
  const allowed = async () => ({ granted: true });
  return { getCameraPermissionsAsync: allowed, requestCameraPermissionsAsync: allowed };
});

/**
 * Play Services hand over one SMS for each start. The library clears up behind it, and so breaks off
 * a start that came meanwhile.
 */
const smsStarts = { newest: 0, isListening: false };
Object.assign(globalThis.expo.modules, {
  AvasOtpAutofill: {
    // Listens on the same emitter that receiveSms fires.
    addListener: (event: string, handler: (message: object) => void) =>
      DeviceEventEmitter.addListener(event, handler),
    async startOtpListener() {
      if (smsStarts.isListening) return true;
      // Of two starts in one tick the first gets 1 and the second 2; when the timers fire, 1 is no
      // longer the newest and returns false, while 2 listens.
      smsStarts.newest += 1;
      const start = smsStarts.newest;
      await new Promise((resolve) => setTimeout(resolve));
      smsStarts.isListening = start === smsStarts.newest;
      return smsStarts.isListening;
    },
  },
});

/** An SMS that is addressed to the app arrives. */
export function receiveSms(message: string) {
  if (!smsStarts.isListening) throw new Error('Nobody waits for an SMS');
  // Cleared before the event, or a handler that starts again would be told that it still listens.
  smsStarts.isListening = false;
  DeviceEventEmitter.emit('onSmsReceived', { message, otp: null });
  // Counted up after the event: a start made by the handler as number 2 finds 3 when its timer
  // fires, and so does not listen.
  smsStarts.newest += 1;
}

jest.mock('react-native/Libraries/PermissionsAndroid/NativePermissionsAndroid', () => ({
  __esModule: true,
  default: { checkPermission: async () => true, requestPermission: async () => 'granted' },
}));

// The vendor's own script runs; only the module that it looks up is played.
require('react-native').NativeModules.AppMetrica = {
  activate: jest.fn(),
  reportEvent: jest.fn(),
  reportUserProfile: jest.fn(),
  setUserProfileID: jest.fn(),
  sendEventsBuffer: jest.fn(),
};

// A phone's views tell where they lie; the preset's have no layout, and lack the method.
require('react-native').View.prototype.getBoundingClientRect = () => ({ top: 0, bottom: 0 });
