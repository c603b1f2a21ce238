/** The phone's biometric sensor. */
export type BiometryKind = 'face' | 'fingerprint';

export interface Biometry {
  /** Nothing when the phone has no sensor or nobody is enrolled. */
  kind(): Promise<BiometryKind | null>;
  confirm(promptText: string, cancelText: string): Promise<boolean>;
}

export declare const biometry: Biometry;
