/*
 * Shows a full-page loader and on opening takes up a single sign-on that was left in process. If
 * that fails, the seller is sent to the phone number.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { reset } from '@/app/navigation/navigationService';
import { store } from '@/app/store/store';
import { Loader } from '@/components/progress/Loader';
import { signInOnce } from './singleSignOn';

async function resume() {
  // Without a sign-on in process nothing is started and no route changes.
  if (!store.getState().persist.isAuthInProcess) return;
  const isSignedIn = await signInOnce();
  if (!isSignedIn) reset('Authorization');
}

/** Goes on with a single sign-on during which the app was ended. */
export function PreAuthScreen() {
  useEffect(() => {
    resume();
  }, []);
  return <Loader containerStyle={styles.page} showLoader size="large" testID="PreAuthScreen" />;
}

const styles = StyleSheet.create({ page: { flex: 1 } });
