import { showErrorMessageAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';

const LENGTH = 10;

/** Whether the digits typed after "+7" are a mobile number; tells what keeps a whole one from it. */
export function validatePhoneNumber(digits: string) {
  if (digits.length !== LENGTH) return false;
  if (digits.startsWith('9')) return true;
  store.dispatch(showErrorMessageAction('Номер должен начинаться с +7 9'));
  return false;
}
