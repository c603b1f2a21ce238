import { Platform } from 'react-native';
import { otherApps } from '@/platform/otherApps';

/** iOS opens no address with a space in it, and nothing but a number belongs there. */
const dialled = (number: string) => number.replace(/[^\d+,]/g, '');

/** Opens the dialler with a number. */
export async function makeCall(number: string) {
  try {
    await otherApps.open(`${Platform.OS === 'ios' ? 'telprompt' : 'tel'}:${dialled(number)}`);
  } catch {
    otherApps.alert('Номер телефона не может быть набран.');
  }
}

/** Opens the messages app with a text that is ready to be sent; for that no system asks leave. */
export async function sendTemplateSMSmessage(number: string, text: string) {
  const separator = Platform.OS === 'ios' ? '&' : '?';
  try {
    await otherApps.open(`sms:${dialled(number)}${separator}body=${encodeURIComponent(text)}`);
  } catch {
    otherApps.alert('SMS не может быть отправлено.');
  }
}
