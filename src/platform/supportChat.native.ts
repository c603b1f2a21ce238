/*
 * Looks the native module up at each call, so its absence rejects that call and not the import.
 */
import { nativeModule } from './nativeModule';
import type { SupportChat } from './supportChat';

export const supportChat: SupportChat = {
  destroy: async () => nativeModule<SupportChat>('DolvenikSupportChat').destroy(),
};
