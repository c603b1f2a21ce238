/*
 * Checks that a sign-out clears the phone whatever the servers answer, and that it spares a
 * session begun in the meantime. Before each test a seller is signed in with a token, an access
 * code and one attempt left. The back end is then played by a function, which in the last tests
 * changes the session itself while the sign-out request is under way. Since the clearing may
 * outlast the call that starts it, the checks wait a moment first.
 */
import { setPhoneNumberAction, signInAction, signInWFMAction } from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import { setAuthorityState } from '@/app/store/userSlice';
import { asItCame } from '@/platform/shapes';
import { playBackEnd } from '@/testing/backEnd';
import { getValue, setValue } from './protectedStore';
import { clearLastSession, clearUserData, wfmUserLogout } from './sessionClearing';
import { dealerUserLogout, logout } from './signOut';

/**
 * Real time for what nobody awaits: logout returns before endSession is through, and
 * dealerUserLogout before its request has been answered.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve, 20));

beforeEach(async () => {
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  store.dispatch(setPhoneNumberAction('9991234567'));
  store.dispatch(signInAction());
  // Any state but INITIAL would do; it makes the reset of the user data visible.
  store.dispatch(setAuthorityState({ state: 'INACTIVE', errorTitle: 'Нельзя' }));
  // Removes the workforce-management session that an earlier test may have left in the shared
  // store.
  await wfmUserLogout();
  await setValue('token', 'seller-token');
  await setValue('pin', '1234');
  await setValue('remainedPinAuthAttemts', 1);
});

/**
 * The attempts are set back to 3 rather than deleted, unlike the token and the code.
 */
const nobodyIsSignedIn = async () => {
  await settled();
  expect(store.getState().persist.isAuthenticated).toBe(false);
  expect(store.getState().app.isLoading).toBe(false);
  expect(await getValue('token', asItCame)).toBeUndefined();
  expect(await getValue('pin', asItCame)).toBeUndefined();
  expect(await getValue('remainedPinAuthAttemts', asItCame)).toBe(3);
};

test('a sign-out without a network forgets the session all the same', async () => {
  playBackEnd(() => 'no answer');
  await logout();
  await nobodyIsSignedIn();
  // dispatchLogout copies the number before endSession empties it. In the other order the previous
  // number would be '' and the seller wouldn't be recognised on coming back.
  expect(store.getState().persist).toMatchObject({
    phoneNumber: '',
    previousPhoneNumber: '9991234567',
  });
  expect(store.getState().user.authority.state).toBe('INITIAL');
});

test('a session of the identity server ends there, not at the seller back end', async () => {
  store.dispatch(signInWFMAction());
  await setValue('wfmIdToken', 'id-token');
  const sent = playBackEnd(() => ({}));
  await logout(true);
  await nobodyIsSignedIn();
  // Comparing the whole list also proves that no second request went to the seller back end.
  expect(sent.map(({ path }) => path)).toEqual([expect.stringContaining('/connect/endsession')]);
  expect(await getValue('wfmIdToken', asItCame)).toBeUndefined();
  expect(store.getState().persist.isWfmAuthenticated).toBe(false);
});

test('a forced sign-out keeps the number before the last ordinary one', async () => {
  // clearUserData, unlike logout, doesn't touch the previous number, so whatever stands here must
  // still stand afterwards.
  const { previousPhoneNumber } = store.getState().persist;
  await clearUserData();
  await nobodyIsSignedIn();
  expect(store.getState().persist).toMatchObject({ phoneNumber: '', previousPhoneNumber });
});

test('a dealer is signed out also when the gateway refuses', async () => {
  await setValue('dealerUserInfo', { name: 'Наталья' });
  const sent = playBackEnd(() => ({ status: 500 }));
  await dealerUserLogout();
  await nobodyIsSignedIn();
  expect(sent[0]?.path).toContain('/gw/secured/auth/user/logout/COMMON_LOGOUT');
  // Dealer records are overwritten with an empty object, not deleted.
  expect(await getValue('dealerUserInfo', asItCame)).toEqual({});
});

test('a sign-out holds nobody up once the phone has forgotten the session', async () => {
  // The token goes while the request is still open. If isSameSession then says no, dispatchLogout
  // is skipped, and with it the toggleAppLoadingAction(false) of endSession; the loader has to end
  // all the same.
  playBackEnd(async () => {
    await clearLastSession();
    return {};
  });
  await logout(true);
  expect(store.getState().app.isLoading).toBe(false);
});

test.each([
  ['seller', logout],
  ['dealer', dealerUserLogout],
])('a %s’s sign-out that ends late leaves who has signed in since', async (_, signOut) => {
  // Plays the whole change of person inside the old request: the session is cleared, someone signs
  // in, and only then does the answer arrive. The clearing is awaited, or it could delete
  // next-token as well.
  playBackEnd(async () => {
    await clearUserData();
    store.dispatch(signInAction());
    await setValue('token', 'next-token');
    return {};
  });
  await signOut();
  // A wrong clearing would start after signOut has returned, so a check without this pause could
  // miss it.
  await settled();
  expect(store.getState().persist.isAuthenticated).toBe(true);
  expect(await getValue('token', asItCame)).toBe('next-token');
});
