import { biometry } from '@/platform/biometry';
import { log } from '@/platform/log';

/** The phone's sensor by the name that texts and reports go by; empty when there is none to use. */
export type BiometryTypes = 'FaceID' | 'TouchID' | '';

export interface BiometryResult {
  biometry: {
    biometryTypes: BiometryTypes;
    /** The prompt was shown, and the sensor knew the user. */
    successTest: boolean;
  };
}

const NAMES = { face: 'FaceID', fingerprint: 'TouchID' } as const;

const confirm = () =>
  biometry.confirm('Войти в приложение', 'ОТМЕНА').catch((error) => {
    log.warn('The biometric prompt failed', error);
    return false;
  });

/** Tells which sensor the phone offers and, with `prompt`, has it recognise the user. */
export async function useBiometryAuthAction(prompt = false): Promise<BiometryResult> {
  const kind = await biometry.kind();
  const successTest = prompt && (await confirm());
  return { biometry: { biometryTypes: kind ? NAMES[kind] : '', successTest } };
}
