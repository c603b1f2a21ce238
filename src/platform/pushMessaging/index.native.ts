import {
  getInitialNotification,
  getMessaging,
  getToken,
  onMessage,
  onNotificationOpenedApp,
  onTokenRefresh,
  type RemoteMessage,
  setBackgroundMessageHandler,
} from '@react-native-firebase/messaging';
import {
  AndroidImportance,
  AndroidNotificationPriority,
  addNotificationResponseReceivedListener,
  clearLastNotificationResponse,
  dismissAllNotificationsAsync,
  getLastNotificationResponse,
  IosAuthorizationStatus,
  type Notification,
  requestPermissionsAsync,
  scheduleNotificationAsync,
  setNotificationChannelAsync,
  setNotificationHandler,
} from 'expo-notifications';
import { log } from '../log';
import type { LocalNotifications, PushMessage, PushMessaging } from './index';

// A message that merely arrives moves nothing: the system shows it, and the app waits for a tap.
setBackgroundMessageHandler(getMessaging(), async () => undefined);

const openedIds = new Set<string | undefined>();

/** iOS reports the notification that started the app twice: as the starting one and as opened. */
function isOpenedAnew({ messageId }: RemoteMessage) {
  const isNew = !openedIds.has(messageId);
  openedIds.add(messageId);
  return isNew;
}

export const pushMessaging: PushMessaging = {
  async requestPermission() {
    const { granted, ios } = await requestPermissionsAsync();
    return granted || ios?.status === IosAuthorizationStatus.PROVISIONAL;
  },
  async token() {
    try {
      return await getToken(getMessaging());
    } catch (error) {
      // Such as a phone without the services of Firebase's maker.
      log.warn('The messaging service gives no token', error);
      return null;
    }
  },
  onToken: (handler) => onTokenRefresh(getMessaging(), handler),
  onMessage: (handler) => onMessage(getMessaging(), handler),
  onOpened: (handler) =>
    onNotificationOpenedApp(getMessaging(), (message) => {
      if (isOpenedAnew(message)) handler(message);
    }),
  async startingMessage() {
    const message = await getInitialNotification(getMessaging());
    if (message) return isOpenedAnew(message) ? message : null;
    const response = getLastNotificationResponse();
    clearLastNotificationResponse();
    return response && isOwn(response.notification) ? asMessage(response.notification) : null;
  },
};

/** The notification library also hears of push messages, which are told above. */
function isOwn({ request: { trigger } }: Notification) {
  return !(trigger && 'type' in trigger && trigger.type === 'push');
}

function asMessage({ request: { content } }: Notification): PushMessage {
  return {
    data: content.data,
    notification: { title: content.title ?? '', body: content.body ?? '' },
  };
}

export const localNotifications: LocalNotifications = {
  async createChannel(id, name) {
    await setNotificationChannelAsync(id, { name, importance: AndroidImportance.HIGH });
  },
  async show({ channelId, ...content }) {
    // Without this the system keeps quiet while the app is in front.
    setNotificationHandler({
      handleNotification: async (notification) => ({
        shouldShowBanner: isOwn(notification),
        shouldShowList: isOwn(notification),
        shouldPlaySound: isOwn(notification),
        shouldSetBadge: false,
      }),
    });
    await scheduleNotificationAsync({
      content: { ...content, sound: 'default', priority: AndroidNotificationPriority.HIGH },
      trigger: { channelId },
    });
  },
  dismissAll: async () => dismissAllNotificationsAsync(),
  onTapped(handler) {
    const subscription = addNotificationResponseReceivedListener(({ notification }) => {
      if (!isOwn(notification)) return;
      clearLastNotificationResponse();
      handler(asMessage(notification));
    });
    return () => subscription.remove();
  },
};
