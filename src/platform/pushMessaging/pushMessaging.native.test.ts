/*
 * Checks that native push messaging tells each opened notification once and keeps push messages
 * apart from the app's own notifications. The replaced libraries store the registered handlers in
 * one shared object, through which a test plays the phone's part. A handler must therefore be
 * registered before its event is reported.
 */
import { localNotifications, pushMessaging } from './index.native';

type Report = (event: unknown) => void;

const mockPhone: Record<'startingMessage' | 'lastTap', unknown> & Record<'open' | 'tap', Report> = {
  startingMessage: null,
  lastTap: null,
  // Does nothing until onOpened puts the real listener here.
  open: () => undefined,
  tap: () => undefined,
};
jest.mock('@react-native-firebase/messaging', () => ({
  getMessaging: () => undefined,
  setBackgroundMessageHandler: () => undefined,
  getInitialNotification: async () => mockPhone.startingMessage,
  onNotificationOpenedApp: (_messaging: unknown, report: Report) => {
    mockPhone.open = report;
  },
}));
jest.mock('expo-notifications', () => ({
  getLastNotificationResponse: () => mockPhone.lastTap,
  clearLastNotificationResponse: () => undefined,
  addNotificationResponseReceivedListener: (report: Report) => {
    mockPhone.tap = report;
  },
}));

/**
 * Only the trigger's type differs between the two kinds, and "push" is the one value that marks a
 * notification as not the app's own.
 */
const tapOn = (type: 'push' | 'channel') => ({
  notification: {
    request: {
      content: { title: 'Новость', body: 'Текст', data: { articleId: '7' } },
      trigger: { type },
    },
  },
});
const ownMessage = {
  data: { articleId: '7' },
  notification: { title: 'Новость', body: 'Текст' },
};

test('the notification that started an iPhone is told once, although it is reported twice', async () => {
  const message = { messageId: 'first' };
  mockPhone.startingMessage = message;
  const handler = jest.fn();
  pushMessaging.onOpened(handler);
  mockPhone.open(message);
  // Opening has already recorded the id "first", so the starting message with that id gives null.
  await expect(pushMessaging.startingMessage()).resolves.toBeNull();
  mockPhone.open({ messageId: 'second' });
  // One call for "first" and one for "second": a new id still gets through.
  expect(handler).toHaveBeenCalledTimes(2);
});

test("a tap on a push message is not taken for one on the app's own notification", () => {
  const handler = jest.fn();
  localNotifications.onTapped(handler);
  mockPhone.tap(tapOn('push'));
  expect(handler).not.toHaveBeenCalled();
  mockPhone.tap(tapOn('channel'));
  expect(handler).toHaveBeenCalledWith(ownMessage);
});

test("the app's own notification can start it too", async () => {
  // The first test leaves a message here, and the last tap is consulted only when there is none.
  mockPhone.startingMessage = null;
  mockPhone.lastTap = tapOn('channel');
  await expect(pushMessaging.startingMessage()).resolves.toEqual(ownMessage);
});
