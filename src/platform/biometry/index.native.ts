import {
  AuthenticationType,
  authenticateAsync,
  isEnrolledAsync,
  supportedAuthenticationTypesAsync,
} from 'expo-local-authentication';
import type { Biometry } from './index';

export const biometry: Biometry = {
  async kind() {
    if (!(await isEnrolledAsync())) return null;
    const types = await supportedAuthenticationTypesAsync();
    // Android names all that its hardware could do; which of them is in use it does not say.
    const isFaceAlone =
      types.includes(AuthenticationType.FACIAL_RECOGNITION) &&
      !types.includes(AuthenticationType.FINGERPRINT);
    return isFaceAlone ? 'face' : 'fingerprint';
  },
  async confirm(promptText, cancelText) {
    const { success } = await authenticateAsync({
      promptMessage: promptText,
      cancelLabel: cancelText,
      // The phone's own code must not stand in for the user's finger or face.
      disableDeviceFallback: true,
      fallbackLabel: '',
    });
    return success;
  },
};
