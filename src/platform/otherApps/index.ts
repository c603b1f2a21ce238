/** The system's own apps: dialler, messages, stores, settings; and its alert. */
export interface AlertButton {
  text: string;
  isCancel?: boolean;
  onPress?: () => void;
}

export interface OtherApps {
  /** Opens an address ("tel:", "sms:", "https:") in the app that takes it; fails when none does. */
  open(address: string): Promise<void>;
  openAppSettings(): Promise<void>;
  alert(title: string, text?: string, buttons?: AlertButton[]): void;
}

export declare const otherApps: OtherApps;
