/** The native support-chat module. */
export interface SupportChat {
  destroy(): Promise<void>;
}

export declare const supportChat: SupportChat;
