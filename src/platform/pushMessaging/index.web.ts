import { appLifecycle, moveTo } from '../appLifecycle/index.web';
import { listeners } from '../shared/listeners';
import { standIn } from '../shared/standIn';
import type { LocalNotification, LocalNotifications, PushMessage, PushMessaging } from './index';

interface PushControls {
  /** What the user answers when asked whether notifications may be shown. */
  isAllowed: boolean;
  token: string | null;
  /** The message whose notification started the app. */
  startedBy: PushMessage | null;
  /** The messaging service gives a new token. */
  renewToken(token: string): void;
  /** A message arrives. In the background the phone shows it by itself, and the app hears nothing. */
  receive(message: PushMessage): void;
  /** The user opens a message's notification, which brings the app to the front. */
  open(message: PushMessage): void;
}

interface NotificationControls {
  channels: { id: string; name: string }[];
  /** The app's own notifications that still wait in the phone's list. */
  shown: LocalNotification[];
  /** Taps the newest of them. */
  tap(): void;
}

declare module '../shared/standIn' {
  interface PhoneControls {
    pushMessaging: PushControls;
    localNotifications: NotificationControls;
  }
}

const tokens = listeners<string>();
const arrived = listeners<PushMessage>();
const opened = listeners<PushMessage>();
const tapped = listeners<PushMessage>();

const push = standIn('pushMessaging', {
  isAllowed: true,
  token: 'push-token-of-this-browser',
  startedBy: null,
  renewToken(token) {
    push.token = token;
    tokens.tell(token);
  },
  receive(message) {
    if (appLifecycle.current() === 'active') arrived.tell(message);
  },
  open(message) {
    moveTo('active');
    opened.tell(message);
  },
});

const notifications = standIn('localNotifications', {
  channels: [],
  shown: [],
  tap() {
    const notification = notifications.shown.pop();
    if (!notification) throw new Error('No notification is shown');
    moveTo('active');
    const { title, body, data } = notification;
    tapped.tell({ data, notification: { title, body } });
  },
});

export const pushMessaging: PushMessaging = {
  requestPermission: async () => push.isAllowed,
  token: async () => push.token,
  onToken: tokens.add,
  onMessage: arrived.add,
  onOpened: opened.add,
  async startingMessage() {
    const message = push.startedBy;
    push.startedBy = null;
    return message;
  },
};

export const localNotifications: LocalNotifications = {
  async createChannel(id, name) {
    notifications.channels = [
      ...notifications.channels.filter((channel) => channel.id !== id),
      { id, name },
    ];
  },
  async show(notification) {
    notifications.shown.push(notification);
  },
  async dismissAll() {
    notifications.shown = [];
  },
  onTapped: tapped.add,
};
