import { clearUserData } from '@/api/sessionClearing';
import { reset } from '@/app/navigation/navigationService';
import { store } from '@/app/store/store';

/** Ends the seller's session, after which the app stands at the start of the sign-in. */
export async function endSession() {
  const { isRegistered } = store.getState().persist;
  await clearUserData();
  // The stack of a registered seller has given way to that of the sign-in by itself.
  if (!isRegistered) reset('Authorization');
}
