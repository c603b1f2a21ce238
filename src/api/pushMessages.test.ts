/*
 * Drives enablePushService with a simulated phone and back end, and checks who gets messages, who
 * sends a token and what moves the screen. The module under test installs its handlers once and
 * remembers the last token, and both outlive a test. The order therefore matters: the courier's
 * test needs a module without handlers, and the step without a token needs one that has not yet
 * seen any.
 */
import { UserRole } from '@/app/config/userRole';
import * as navigation from '@/app/navigation/navigationService';
import {
  changeUserRoleAction,
  finishRegAction,
  requestReAuthAction,
  signInAction,
} from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import { playBackEnd } from '@/testing/backEnd';
import { phone } from '@/testing/phone';
import { enablePushService } from './pushMessages';

const message = {
  data: { type: 'NEWS', articleId: '12' },
  notification: { title: 'Новый тариф', body: 'Расскажи клиентам' },
};

const navigate = jest.spyOn(navigation, 'navigate').mockImplementation();
const toArticle = ['NewsDetails', expect.objectContaining({ articleId: '12' })];
const settled = () => new Promise((resolve) => setTimeout(resolve));

beforeEach(() => {
  jest.spyOn(console, 'info').mockImplementation();
  // The handlers ignore messages unless the user is registered, whatever the role.
  store.dispatch(finishRegAction());
  navigate.mockClear();
});

test('a courier is not asked, and gets no messages', async () => {
  const sent = playBackEnd(() => ({}));
  store.dispatch(changeUserRoleAction(UserRole.COURIER));
  await enablePushService();
  phone('pushMessaging').open(message);
  await settled();
  expect(sent).toEqual([]);
  expect(navigate).not.toHaveBeenCalled();
});

test('a seller gets messages, and only what he opens moves the screen', async () => {
  const sent = playBackEnd(() => ({}));
  store.dispatch(changeUserRoleAction(UserRole.SELLER));

  // Without a token there is nothing to send; every later sign-in asks again.
  phone('pushMessaging').token = null;
  // The handlers are installed even without a token, but sendToken has none to fall back on and
  // sends nothing.
  await enablePushService();
  expect(sent).toEqual([]);
  phone('pushMessaging').token = 'token-1';
  await enablePushService();
  expect(sent).toMatchObject([{ method: 'PUT', body: { newPushToken: 'token-1' } }]);

  // A message that arrives while the app runs is shown as a local notification, and the screen
  // stays where it is.
  phone('pushMessaging').receive(message);
  await settled();
  expect(phone('localNotifications').shown).toMatchObject([
    { title: 'Новый тариф', body: 'Расскажи клиентам', data: message.data },
  ]);
  expect(navigate).not.toHaveBeenCalled();

  phone('localNotifications').tap();
  await settled();
  // The list is opened first and the article second, so both calls are expected in this order.
  expect(navigate.mock.calls).toEqual([['News'], toArticle]);

  navigate.mockClear();
  // Two messages are opened in vain: the first while the seller still has to sign in again, the
  // second after the sign-in but without an articleId.
  store.dispatch(requestReAuthAction());
  phone('pushMessaging').open(message);
  store.dispatch(signInAction());
  phone('pushMessaging').open({ data: { type: 'NEWS' } });
  await settled();
  expect(navigate).not.toHaveBeenCalled();
});

test('a dealer who has the phone after a seller hears nothing, and sends no token', async () => {
  playBackEnd(() => ({}));
  store.dispatch(changeUserRoleAction(UserRole.SELLER));
  await enablePushService();
  // A fresh back end starts a new record, so the token sent for the seller is not counted against
  // the dealer.
  const sent = playBackEnd(() => ({}));
  store.dispatch(changeUserRoleAction(UserRole.DEALER));

  // The handlers installed for the seller still run here. The role is looked up anew at each
  // event, so the renewed token is not sent, and neither message is shown or opened.
  phone('pushMessaging').renewToken('token-2');
  phone('pushMessaging').receive(message);
  phone('pushMessaging').open(message);
  await settled();
  expect(sent).toEqual([]);
  expect(phone('localNotifications').shown).toEqual([]);
  expect(navigate).not.toHaveBeenCalled();
});
