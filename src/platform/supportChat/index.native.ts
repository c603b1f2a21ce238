import Constants from 'expo-constants';
import { flag, text } from '../shapes';
import type { SupportChat } from './index';
import { localHelpDesk } from './localHelpDesk';
import { nativeChat } from './nativeChat';

const { isRelease, supportChatAccount } = Constants.expoConfig?.extra?.settings ?? {};

/** Only a test build may be without an account on the vendor's service. */
const isLocal = flag(isRelease) === false && text(supportChatAccount)?.startsWith('local:');

export const supportChat: SupportChat = isLocal ? localHelpDesk : nativeChat;
