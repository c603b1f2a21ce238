import { File } from 'expo-file-system';
import { NativeEventEmitter, type NativeModule, Platform } from 'react-native';
import type { PickedFile } from '../pickedFile';
import { nativeModule } from '../shared/nativeModule';
import type { SupportChat } from './index';

interface ChatModule extends Omit<SupportChat, 'sendFile' | 'onEvent'>, NativeModule {
  /** Takes the file's address on Android, its content in base64 on iOS. */
  sendFile(file: string, name: string, mimeType: string, extension: string): Promise<unknown>;
}

const chat = () => nativeModule<ChatModule>('DolvenikSupportChat');

async function sendIOsFile({ uri, name, type }: PickedFile) {
  const content = await new File(uri).base64();
  if (!content) throw new Error('The file is empty');
  if (!(await chat().sendFile(content, name, type, ''))) throw new Error('The file was not taken');
}

export const nativeChat: SupportChat = {
  resume: async (start, appVersion) => chat().resume(start, appVersion),
  pause: async () => chat().pause(),
  destroy: async () => chat().destroy(),
  sendMessage: async (text) => chat().sendMessage(text),
  async sendFile(file) {
    if (Platform.OS === 'ios') return sendIOsFile(file);
    const { uri, name, type } = file;
    await chat().sendFile(uri, name, type, name.slice(name.lastIndexOf('.') + 1));
  },
  getLastMessages: async (limit) => chat().getLastMessages(limit),
  getUnreadByVisitorMessageCount: async () => chat().getUnreadByVisitorMessageCount(),
  setChatRead: async () => chat().setChatRead(),
  onEvent(name, handler) {
    const subscription = new NativeEventEmitter(chat()).addListener(name, handler);
    return () => subscription.remove();
  },
};
