import { Platform } from 'react-native';
import { colors } from '@/app/config/colors';
import { isSellerRole } from '@/app/config/userRole';
import { getRootState, navigate, reset } from '@/app/navigation/navigationService';
import { closePopups } from '@/app/navigation/useNoPopupOnFocus';
import { store } from '@/app/store/store';
import { device } from '@/platform/device';
import { log } from '@/platform/log';
import { localNotifications, type PushMessage, pushMessaging } from '@/platform/pushMessaging';
import { answer, text } from '@/platform/shapes';
import { auth } from './groups/auth';

export const CHANNEL_ID = 'DOLVENIK_NOTIFICATION_CHANNEL';

const channelName = () =>
  device.locale === 'ru_RU' ? 'Отображение уведомлений' : 'Show notification';

let currentToken = '';
let hasHandlers = false;

/** The handlers outlive the seller for whom they were installed; the next one may be a dealer. */
function isForSeller() {
  const { isRegistered, userRole } = store.getState().persist;
  return isRegistered && isSellerRole(userRole);
}

async function sendToken(token: string | null) {
  if (token) currentToken = token;
  if (!currentToken) return log.info('No token received');
  // A dealer's token would be refused there, and that would end the dealer's session.
  if (!isForSeller()) return;
  await auth
    .sendPushToken(currentToken)
    .catch((error) => log.warn('The push token was not sent', error));
}

/** A message names its article by a text, a card by a number. */
const articleParams = answer({ articleId: text });

/** The article that lies open in the last tab, as far as the navigation state tells. */
function openArticle() {
  const tabs = getRootState()?.routes[0]?.state;
  const screen = tabs?.routes.at(-1)?.state?.routes.at(-1);
  return articleParams(screen?.params).articleId;
}

/** Opens the article that a message names. */
export function pushCheck({ data }: PushMessage) {
  const articleId = data?.articleId;
  if (!data?.type || !articleId) return;
  closePopups();
  const open = openArticle();
  if (open !== undefined && open !== articleId) reset('MainScreen');
  navigate('News');
  navigate('NewsDetails', { articleId });
}

const openMessage = (message: PushMessage | null) => {
  if (message && isForSeller() && store.getState().persist.isAuthenticated) pushCheck(message);
};

/** Messages that merely arrive move nothing; only what the user opened leads to its article. */
async function installHandlers() {
  if (hasHandlers) return;
  hasHandlers = true;
  pushMessaging.onToken(sendToken);
  localNotifications.onTapped(openMessage);
  pushMessaging.onOpened(openMessage);
  pushMessaging.onMessage(({ data = {}, notification }) => {
    if (!isForSeller()) return;
    localNotifications
      .show({
        title: notification?.title ?? '',
        body: notification?.body ?? '',
        data,
        channelId: CHANNEL_ID,
        color: colors.blue,
      })
      .catch((error) => log.warn('The notification was not shown', error));
  });
  openMessage(await pushMessaging.startingMessage());
}

const createChannel = async () => {
  if (Platform.OS === 'android') await localNotifications.createChannel(CHANNEL_ID, channelName());
};

/** Turns push messages on for a signed-in seller; called at every sign-in. */
export async function enablePushService() {
  try {
    if (!isSellerRole(store.getState().persist.userRole)) return await createChannel();
    if (!(await pushMessaging.requestPermission())) return;
    const token = await pushMessaging.token();
    await createChannel();
    await installHandlers();
    await sendToken(token);
  } catch (error) {
    log.warn('Push messages are not available', error);
  }
}
