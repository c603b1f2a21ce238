import type { RootState } from './store';

/** Until the access code has been entered, nothing of the user's is shown. */
export const isAccessCodeDue = ({ app, persist }: RootState) =>
  app.pinReenterNeeded === true || !persist.isAuthenticated;

/** Somebody is registered on this phone, and the code screen stands before all that is theirs. */
export const isLocked = (state: RootState) => state.persist.isRegistered && isAccessCodeDue(state);
