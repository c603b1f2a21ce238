import AvasOtpAutofill from '@avasapp/react-native-otp-autofill';
import type { SmsRetriever } from './index';

const start = () => AvasOtpAutofill.startOtpListener();

export const smsRetriever: SmsRetriever = {
  // The library clears up only after it has handed an SMS over, and breaks off a start that was quicker.
  // On iOS it never starts: the system offers the code above the keyboard, and shows an app no SMS.
  start: async () => (await start()) || start(),
  onMessage(handler) {
    const subscriptions = [
      AvasOtpAutofill.addListener('onSmsReceived', handler),
      AvasOtpAutofill.addListener('onTimeout', () => handler({})),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  },
};
