/*
 * Tests single sign-on from both its starts, the phone number and the screen that resumes after
 * the app was ended. The visit to the identity server's page is replaced by pageEndsWith, which
 * notes the state during the visit and then ends it with tokens, with null or with an error. The
 * tests then compare the route, the store and the stored tokens.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { getValue } from '@/api/protectedStore';
import { wfmUserLogout } from '@/api/sessionClearing';
import { setAuthInProcess, setPhoneNumberAction } from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import { setCanPromocode } from '@/app/store/userSlice';
import { identityClient } from '@/platform/identityClient';
import { asItCame } from '@/platform/shapes';
import { playBackEnd } from '@/testing/backEnd';
import { openScreen, whereabouts } from '@/testing/openScreen';
import { tokenOf } from '@/testing/token';
import { AuthorizationScreen } from './AuthorizationScreen';
import { PreAuthScreen } from './PreAuthScreen';

/**
 * The claims matter: the role must turn up in wfmUserRoles and the permission must switch
 * canPromocode on.
 */
const accessToken = tokenOf({ role: 'Seller', permissions: ['DV:PromocodeRead'] });
const tokens = { accessToken, idToken: 'I', refreshToken: 'R' };

const persist = () => store.getState().persist;
/**
 * Filled while the page is open, since isAuthInProcess is false again by the time a test can look.
 */
const whileSigningIn: { isAuthInProcess: boolean; hint?: string }[] = [];

/** What comes of the visit to the identity server's page. */
const pageEndsWith = (end: () => ReturnType<typeof identityClient.signIn>) =>
  jest.spyOn(identityClient, 'signIn').mockImplementation((settings) => {
    const hint = settings.additionalParameters.login_hint;
    whileSigningIn.push({ isAuthInProcess: persist().isAuthInProcess, hint });
    return end();
  });

const leadsTo = ['Authorization', 'SetPin'];

beforeEach(async () => {
  // Emptied in place, because the array is shared by the tests and the mock.
  whileSigningIn.length = 0;
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  // Answers true for the question about 9580000009 alone, which makes it a number of single
  // sign-on.
  playBackEnd(({ path }) => ({ body: path.endsWith('/9580000009/isOidc') }));
  store.dispatch(setPhoneNumberAction(''));
  store.dispatch(setCanPromocode(false));
  await wfmUserLogout();
});

const signIn = async () => {
  openScreen(AuthorizationScreen, { name: 'Authorization', leadsTo });
  fireEvent.changeText(screen.getByLabelText('Номер телефона'), '9580000009');
  fireEvent.press(screen.getByText('Далее'));
};

const resume = async () => {
  // Leaves the store as an app ended during the sign-on would; without the flag PreAuthScreen does
  // nothing.
  store.dispatch(setAuthInProcess(true));
  openScreen(PreAuthScreen, { leadsTo });
};

// After a restart the typed number is gone, so the page gets no hint.
test.each([
  { way: 'from the phone number', start: signIn, hint: '9580000009' },
  { way: 'after the app was ended', start: resume, hint: undefined },
])('$way a single sign-on leads to the access code', async ({ start, hint }) => {
  pageEndsWith(async () => tokens);
  await start();
  await waitFor(() => expect(whereabouts().routes).toEqual(['SetPin']));
  // Waited for apart from the route, as the two need not change at the same moment.
  await waitFor(() => expect(persist().isAuthInProcess).toBe(false));
  expect(whileSigningIn).toEqual([{ isAuthInProcess: true, hint }]);
  // The number typed for a single sign-on is not put into the store, and the seller does not count
  // as registered.
  expect(persist()).toMatchObject({
    isWfmAuthenticated: true,
    isRegistered: false,
    wfmUserRoles: ['Seller'],
    phoneNumber: '',
  });
  expect(store.getState().user.canPromocode).toBe(true);
  // The access token is expected twice, as the general token and as wfmAccessToken.
  const stored = ['token', 'wfmAccessToken', 'wfmIdToken', 'wfmRefreshToken'].map((key) =>
    getValue(key, asItCame),
  );
  expect(await Promise.all(stored)).toEqual([accessToken, accessToken, 'I', 'R']);
  expect(store.getState().app.isLoading).toBe(false);
});

test.each([
  { end: 'closed', page: async () => null },
  {
    end: 'refused',
    page: async () => {
      throw new Error('access_denied');
    },
  },
])('a page that is $end leaves the seller at the phone number', async ({ page }) => {
  pageEndsWith(page);
  await signIn();
  // Waits for the visit first, so that the loader being off means the end of the sign-on.
  await waitFor(() => expect(whileSigningIn).toHaveLength(1));
  await waitFor(() => expect(store.getState().app.isLoading).toBe(false));
  expect(whereabouts().routes).toEqual(['Authorization']);
  // The ten digits are still there, shown through the mask: 9580000009 reads +7 958 000-00-09.
  expect(screen.getByLabelText('Номер телефона')).toHaveProp('value', '+7 958 000-00-09');
  expect(persist()).toMatchObject({ isAuthInProcess: false, isWfmAuthenticated: false });
  // The first screen has to go before the same ending is tried from PreAuthScreen.
  screen.unmount();

  await resume();
  // The route is new this time: resume opened PreAuthScreen, and its failed sign-on resets to the
  // phone number.
  await waitFor(() => expect(whereabouts().routes).toEqual(['Authorization']));
  expect(persist().isAuthInProcess).toBe(false);
});
