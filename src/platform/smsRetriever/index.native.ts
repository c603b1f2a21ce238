import { NativeEventEmitter, type NativeModule, Platform } from 'react-native';
import { nativeModule } from '../shared/nativeModule';
import type { SmsRetriever } from './index';

const retriever = () =>
  nativeModule<Pick<SmsRetriever, 'start'> & NativeModule>('DolvenikSmsRetriever');

export const smsRetriever: SmsRetriever = {
  // iOS offers the code above the keyboard by itself, and shows an app no SMS.
  start: async () => Platform.OS === 'android' && retriever().start(),
  onMessage(handler) {
    const subscription = new NativeEventEmitter(retriever()).addListener('smsRetrieved', handler);
    return () => subscription.remove();
  },
};
