import { trackEvent } from '@/app/analytics/analytics';
import { textCipher } from '@/platform/cipher/textCipher';
import { log } from '@/platform/log';
import { protectedStorage } from '@/platform/protectedStorage';
import { text as anyText, type Shape } from '@/platform/shapes';

const CIPHER_KEY = 'kuznechikKey';

const savingFailed = (key: string) => `Error while saving ${key} into Sensitive Info storage`;
const retrievingFailed = (key: string) =>
  `Error while retrieving ${key} from Sensitive Info storage`;
const deletingFailed = (key: string) => `Error while deleting ${key} from Sensitive Info storage`;

/** A parser's complaint quotes the text that it read, which is a secret here. */
const textOf = (fault: unknown) => (fault instanceof SyntaxError ? fault.name : String(fault));

function report(eventName: string, key: string, logLine: string, fault: unknown) {
  log.warn(logLine, textOf(fault));
  trackEvent(eventName, key, textOf(fault), undefined, undefined, undefined, 'Errors');
}

/** Stores a value on the device, out of reach of other apps. A fault is reported, never thrown. */
export async function setValue(key: string, value: unknown): Promise<void> {
  try {
    await protectedStorage.write(key, JSON.stringify(value));
  } catch (fault) {
    report('Sensitive_info_set_item', key, savingFailed(key), fault);
  }
}

/** The stored value; none when there is none that fits the shape, and after a fault. */
export async function getValue<Value>(
  key: string,
  shape: Shape<Value>,
): Promise<Value | undefined> {
  try {
    const text = await protectedStorage.read(key);
    return text === null ? undefined : shape(JSON.parse(text));
  } catch (fault) {
    report('Sensitive_info_get_item', key, retrievingFailed(key), fault);
    return undefined;
  }
}

/** A stored text, such as a token. */
export const getText = (key: string) => getValue(key, anyText);

/** Answers whether the value is gone. */
export async function deleteValue(key: string): Promise<boolean> {
  try {
    await protectedStorage.remove(key);
    return true;
  } catch (fault) {
    report('Sensitive_info_delete_item', key, deletingFailed(key), fault);
    return false;
  }
}

async function readOrCreateCipherKey() {
  const storedKey = await protectedStorage.read(CIPHER_KEY);
  if (storedKey) return storedKey;
  const newKey = textCipher.generateKey();
  await protectedStorage.write(CIPHER_KEY, newKey);
  return newKey;
}

let pendingCipherKey: Promise<string> | undefined;

/**
 * The key of the encrypted values, created once, however many ask for it at the same time. None
 * when the storage fails: another key would make what is stored unreadable for good.
 */
async function cipherKey(): Promise<string | undefined> {
  pendingCipherKey ??= readOrCreateCipherKey().finally(() => {
    pendingCipherKey = undefined;
  });
  try {
    return await pendingCipherKey;
  } catch (fault) {
    log.warn(retrievingFailed(CIPHER_KEY), textOf(fault));
    return undefined;
  }
}

/** As `setValue`, encrypted once more; fails only when the encryption itself does. */
export async function setEncrWithKuznechikValue(key: string, value: unknown): Promise<void> {
  const secretKey = await cipherKey();
  if (!secretKey) return;
  const encrypted = textCipher.encrypt(JSON.stringify(value), secretKey);
  try {
    await protectedStorage.write(key, encrypted);
  } catch (fault) {
    log.warn(savingFailed(key), textOf(fault));
  }
}

/** The decrypted value; none when there is none, when it was changed, and after a fault. */
export async function getEncrWithKuznechikValue<Value>(
  key: string,
  shape: Shape<Value>,
): Promise<Value | undefined> {
  const secretKey = await cipherKey();
  if (!secretKey) return undefined;
  try {
    const encrypted = await protectedStorage.read(key);
    if (encrypted === null) throw new Error('Nothing is stored');
    return shape(JSON.parse(textCipher.decrypt(encrypted, secretKey)));
  } catch (fault) {
    log.warn(retrievingFailed(key), textOf(fault));
    return undefined;
  }
}
