/*
 * Plays the back end's answers to check what the active outlet, the profile and the permissions
 * leave in the store, above all when answers fail, come late or come out of order. The store is
 * shared by the tests, so each begins by clearing the seller's data and setting a phone number and
 * a token. Permissions load in the background after getOutletRequest ends, so a test that looks at
 * them has to wait with settled first.
 */
import { showErrorMessageAction, toggleAppLoadingAction } from '@/app/store/appSlice';
import { setPhoneNumberAction } from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import { setOutletCode } from '@/app/store/userSlice';
import { playBackEnd } from '@/testing/backEnd';
import { getUserData } from './device/userData';
import { getOutletInfoRequest, getOutletRequest } from './outlet';
import { setValue } from './protectedStore';
import { clearUserData } from './sessionClearing';

const user = () => store.getState().user;
const banner = () => store.getState().app.errorMessage;

const profile = { userId: 5, firstName: 'Анна', outletCode: '7' };

beforeEach(async () => {
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  await clearUserData();
  store.dispatch(showErrorMessageAction(''));
  store.dispatch(setPhoneNumberAction('9991234567'));
  // The token is also part of the name under which getOutletInfoRequest shares a load that is
  // already running.
  await setValue('token', 'seller-token');
});

/** Answers each call by a part of its path; anything else is a failure of the server. */
const serve = (answers: Record<string, { status?: number; body?: unknown }>) =>
  playBackEnd(({ path }) => {
    // The first listed part that the path contains wins, so a more specific part has to stand
    // before a broader one.
    const found = Object.entries(answers).find(([part]) => path.includes(part));
    return found?.[1] ?? { status: 500 };
  });

/**
 * Awaiting a request doesn't cover the work that it starts without waiting; this short pause gives
 * that work time to finish.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve, 5));

test('the active outlet wins over the one in the profile, and brings its permissions', async () => {
  serve({
    ActiveSalesOffice: { body: { salesOfficeId: 1042 } },
    '/outletCode/1042': { body: { canSale: false, canWfm: true, salesChanelId: 3 } },
    '/auth/secured/user': { body: profile },
    '/auth/enter': {},
  });
  // The outlet comes first and the profile second, so the profile's outlet 7 arrives when 1042 is
  // already in use and must not replace it.
  await getOutletRequest();
  await settled();
  await getUserData();
  // The played answer says nothing of canMnp, which is still expected to be true, while canSale is
  // told as false and must become so.
  expect(user()).toMatchObject({
    userProfile: { firstName: 'Анна', outletCode: '1042' },
    outletChecked: true,
    canSale: false,
    canMnp: true,
    canWfm: true,
    salesChannelId: 3,
  });
  expect(store.getState().app.isLoading).toBe(false);
});

// An empty body leads to an empty outlet code, for which getOutletRequest throws; with status 500
// the call itself fails. Both pass through its finally block, which marks the outlet as checked.
test.each([{ body: {} }, { status: 500 }])(
  'an outlet that is not told (%j) counts as asked for, and the known one stays',
  async (answer) => {
    store.dispatch(setOutletCode('7'));
    serve({ ActiveSalesOffice: answer });
    // The two rejections differ in their reason, so it is enough that there is one.
    await expect(getOutletRequest()).rejects.toBeDefined();
    expect(user()).toMatchObject({ outletChecked: true, userProfile: { outletCode: '7' } });
  },
);

// The title of the refusal decides the outcome: the first two set a flag of their own and keep the
// profile, the third sets no flag and leaves the profile empty.
test.each([
  ['Заблокирован', { blockedUser: true, userProfile: profile }],
  ['Регистрация', { blockedInCurrentOutletUser: true, userProfile: profile }],
  ['Заблокирован по неактивности', { blockedUser: false, userProfile: {} }],
])('the phone check refuses with "%s"', async (resultTitle, expected) => {
  serve({
    '/auth/secured/user': { body: profile },
    '/auth/enter': { status: 400, body: { resultTitle } },
  });
  await getUserData();
  expect(user()).toMatchObject(expected);
  // Just the refusal for inactivity reaches the banner; the other two leave it as beforeEach
  // emptied it.
  expect(banner()).toBe(resultTitle.includes('неактивности') ? resultTitle : '');
});

test('without a known number the phone is not checked', async () => {
  store.dispatch(setPhoneNumberAction(''));
  const sent = serve({ '/auth/secured/user': { body: profile } });
  await getUserData();
  // The one call is for the profile, so the phone check at /auth/enter was left out.
  expect(sent).toHaveLength(1);
  expect(user().userProfile).toEqual(profile);
});

test('a slow answer about the outlet before does not decide what the new one permits', async () => {
  const answers: Record<string, () => void> = {};
  playBackEnd(
    ({ path }) =>
      new Promise((resolve) => {
        // The path ends in the outlet code, under which the answer is held back until the test
        // releases it.
        const outlet = path.split('/').at(-1) ?? '';
        answers[outlet] = () => resolve({ body: { canSale: outlet === '1042' } });
      }),
  );
  const loads = [];
  for (const outlet of ['3002', '1042']) {
    store.dispatch(setOutletCode(outlet));
    loads.push(getOutletInfoRequest(outlet));
    // The load awaits the token and the session before it asks, so the request for one outlet
    // needs time to go out before the next is chosen.
    await settled();
  }
  // The answers come in reverse: 1042 permits the sale, then 3002 forbids it. By then the active
  // outlet is 1042, so hasLeft('3002') is true and the late answer is dropped.
  answers['1042']?.();
  await settled();
  answers['3002']?.();
  await Promise.all(loads);
  expect(user().canSale).toBe(true);
});

test('a late answer about the active outlet does not take back the one that the seller has chosen', async () => {
  serve({ ActiveSalesOffice: { body: { salesOfficeId: 1042 } } });
  // Not awaited on purpose: the request pauses at its first await, so 2077 is chosen before the
  // answer about 1042 is weighed by isOutletWanted.
  const question = getOutletRequest();
  store.dispatch(setOutletCode('2077'));
  await question;
  expect(user().userProfile.outletCode).toBe('2077');
});

test('a silent reload leaves the loader of another step alone', async () => {
  serve({ '/auth/secured/user': { body: profile }, '/auth/enter': {} });
  store.dispatch(toggleAppLoadingAction(true));
  // The argument makes the reload silent, so it must not switch off a loader that it didn't switch
  // on.
  await getUserData(true);
  expect(store.getState().app.isLoading).toBe(true);
});

test('answers that come after the sign-out leave nothing to the next seller', async () => {
  const answers: (() => void)[] = [];
  playBackEnd(
    () =>
      new Promise((resolve) => {
        // One body serves both requests: it has the fields of the profile and the salesOfficeId of
        // the active outlet.
        answers.push(() => resolve({ body: { ...profile, salesOfficeId: 1042 } }));
      }),
  );
  // allSettled is used because a load may reject once its session is gone, and that is not what is
  // tested here.
  const loads = Promise.allSettled([getOutletRequest(), getUserData(true)]);
  // Both requests have to be under way before the sign-out, or there would be no late answers to
  // release.
  await settled();
  await clearUserData();
  for (const answer of answers) answer();
  await loads;
  await settled();
  expect(user().userProfile).toEqual({});
  // Even the finally block of getOutletRequest asks whether the session is the same, so the next
  // seller's outlet still counts as not asked for.
  expect(user().outletChecked).toBe(false);
});
