import { nativeModule } from '../shared/nativeModule';
import type { SupportChat } from './index';

export const supportChat: SupportChat = {
  destroy: async () => nativeModule<SupportChat>('DolvenikSupportChat').destroy(),
};
