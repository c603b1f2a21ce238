/** Push messages and the notifications that the app itself shows. */
export interface PushMessage {
  data?: Record<string, unknown>;
  notification?: { title?: string; body?: string };
}

export interface LocalNotification {
  title: string;
  body: string;
  data: Record<string, unknown>;
  channelId: string;
  color: string;
}

export interface PushMessaging {
  /** Whether notifications may be shown, provisionally at least. */
  requestPermission(): Promise<boolean>;
  token(): Promise<string | null>;
  onToken(handler: (token: string) => void): () => void;
  /** A message that arrives while the app is in front. */
  onMessage(handler: (message: PushMessage) => void): () => void;
  /** The user opened a message's notification while the app was in the background. */
  onOpened(handler: (message: PushMessage) => void): () => void;
  /** The message whose notification started the app; only the first question is answered. */
  startingMessage(): Promise<PushMessage | null>;
}

export interface LocalNotifications {
  /** Android only; elsewhere there are no channels. */
  createChannel(id: string, name: string): Promise<void>;
  show(notification: LocalNotification): Promise<void>;
  /** Takes all the app's notifications from the phone's list, those of push messages too. */
  dismissAll(): Promise<void>;
  onTapped(handler: (message: PushMessage) => void): () => void;
}

export declare const pushMessaging: PushMessaging;
export declare const localNotifications: LocalNotifications;
