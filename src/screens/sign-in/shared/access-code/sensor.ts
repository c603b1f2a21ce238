import { useBiometryAuthAction as askPhone, type BiometryResult } from '@/api/device/biometry';
import { log } from '@/platform/log';

/** Asks for the sensor or, with `prompt`, for the user's finger or face. One that fails is none. */
export async function askSensor(prompt?: boolean): Promise<BiometryResult['biometry']> {
  try {
    return (await askPhone(prompt)).biometry;
  } catch (error) {
    log.warn('The biometric sensor does not answer', error);
    return { biometryTypes: '', successTest: false };
  }
}
