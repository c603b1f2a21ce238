/*
 * Fills the app with traces of a session, ends that session in one of many ways, and compares what
 * is left with a phone nobody has worked on. The helper work leaves the traces in the store, the
 * protected store, the chat, the files, the cookies and the notifications, and the first table
 * checks all of these after each sign-out. The second table covers the two things that may outlive
 * a sign-out, and the last test a deletion that the back end refuses. All tests share one store,
 * so a trace left by one is there for the next.
 */
import { POPUP_NAMES } from '@/app/config/popupNames';
import { UserRole } from '@/app/config/userRole';
import {
  hideErrorMessageAction,
  showPopupAction,
  showSecondaryPopupAction,
  toggleIsQivRecoveryPassword,
} from '@/app/store/appSlice';
import { updateLikedNewsAction } from '@/app/store/newsSlice';
import {
  changeUserRoleAction,
  finishRegAction,
  noQivCredentials,
  saveVsmAddressAction,
  setPhoneNumberAction,
  setUnreadWebimMessageAction,
  setWfmUserRoles,
  signInQivAction,
  signInWFMAction,
} from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import { loadUserDataAction, setSellSimAvailabilityAction } from '@/app/store/userSlice';
import { files } from '@/platform/files';
import { localNotifications } from '@/platform/pushMessaging';
import { webCookies } from '@/platform/webCookies';
import { setMainAvailablePagesAction } from '@/screens/dealer/model/dealerAppSlice';
import { setRelatedKpiFiltersAction } from '@/screens/dealer/model/dealerFiltersSlice';
import { deleteAccount } from '@/screens/profile/own-data/accountDeletion';
import { setQuestionText } from '@/screens/sale/model/broadbandOffersSlice';
import { setChannelName, setHasBeautifulNumber } from '@/screens/sale/model/sellSimSlice';
import { enter, signInAnew } from '@/screens/sign-in/access-code/entrance';
import { endSession } from '@/screens/sign-in/endSession';
import { setCheckLocation } from '@/screens/work-shifts/model/wfmSlice';
import { playBackEnd } from '@/testing/backEnd';
import { phone } from '@/testing/phone';
import { currentChatSession, replaceChatSession } from './chatSession';
import { checkDealerToken } from './dealerSession';
import { getUserData, INACTIVE } from './device/userData';
import { setValue } from './protectedStore';
import { fetchWithAuth } from './request';
import { clearLastSession, clearOthersAddress } from './sessionClearing';
import { dealerUserLogout, logout } from './signOut';

const NUMBER = '9580000001';
const { dispatch } = store;
/**
 * Taken while the module loads, before a test dispatches anything: this is the untouched state
 * that the first table expects to find again.
 */
const newPhone = store.getState();
/**
 * Differs from noQivCredentials in the login, so a kept account can be told from an emptied one.
 */
const portalAccount = { ...noQivCredentials, login: 'smirnova' };

type Person = 'seller' | 'single sign-on' | 'dealer';

/** Leaves something of every kind; what only the other side of the app can leave, too. */
async function work(person: Person) {
  // The seller and the single sign-on both enter workforce management and differ by the phone
  // number, which is empty for the latter. A dealer has neither.
  dispatch(changeUserRoleAction(person === 'dealer' ? UserRole.DEALER : UserRole.SELLER));
  dispatch(setPhoneNumberAction(person === 'seller' ? NUMBER : ''));
  if (person !== 'dealer') dispatch(signInWFMAction());
  dispatch(finishRegAction());
  dispatch(loadUserDataAction({ userId: 1, surname: 'Смирнова' }));
  dispatch(setSellSimAvailabilityAction({ canSale: false, canWfm: true }));
  dispatch(updateLikedNewsAction({ articleId: 1, userLike: true, likesCount: 4 }));
  dispatch(setHasBeautifulNumber(true));
  dispatch(setChannelName('Монобренд'));
  dispatch(setQuestionText('Нужен интернет?'));
  dispatch(setWfmUserRoles(['WFM:WorkTimeActivityFactAdd']));
  dispatch(setCheckLocation({ buttonOn: true, sessionId: 'check' }));
  dispatch(setMainAvailablePagesAction(['reports']));
  dispatch(setRelatedKpiFiltersAction('CENTRAL_FUNCTION'));
  dispatch(setUnreadWebimMessageAction(2));
  dispatch(signInQivAction(portalAccount));
  dispatch(toggleIsQivRecoveryPassword({ value: true, link: { url: 'https://portal/new' } }));
  dispatch(showPopupAction({ name: POPUP_NAMES.OFFICE_INFO_POPUP }));
  dispatch(showSecondaryPopupAction({ name: POPUP_NAMES.EMPLOYEES_WITH_ME_POPUP }));
  replaceChatSession({ visitorId: '1' });
  const secrets = ['token', 'pin', 'sellSimClientData', 'wfmAccessToken', 'wfmRefreshToken'];
  for (const key of [...secrets, 'wfmIdToken', 'dealerUserInfo', 'dealerUserDetailInfo']) {
    await setValue(key, 'secret');
  }
  // logoutTime is in Unix seconds, so 1 lies in 1970 and the dealer's session is long over.
  await setValue('dealerUserTokenData', { logoutTime: 1 });
  // One attempt, not three, so that the 3 expected after the sign-out proves a reset.
  await setValue('remainedPinAuthAttemts', 1);
  // Answers the download below and stays in force until the next playBackEnd. The second table
  // sets no other, so its sign-outs get this empty answer too.
  playBackEnd(() => ({}));
  await files.download('https://files/1', {}, 'report.csv');
  await webCookies.set('https://portal', 'SessionID', 'secret');
  await localNotifications.show({ title: '', body: '', data: {}, channelId: '', color: '' });
}

/**
 * The rejection is swallowed because these calls are meant to fail; what counts is the state they
 * leave. The last argument sends the call as a dealer's.
 */
const call = (isDealer = false) =>
  fetchWithAuth('/any', 'GET', undefined, true, {}, true, true, isDealer).catch(() => undefined);
const refusal = (status: number, resultTitle?: string) => () => ({ status, body: { resultTitle } });
const silence = () => 'no answer' as const;
/**
 * Refuses the entry alone, with a 422 and the INACTIVE title, and gives a user to whatever else is
 * asked. The second pair of brackets is needed because refusal returns a function.
 */
const inactive: Parameters<typeof playBackEnd>[0] = ({ path }) =>
  path.includes('/auth/enter') ? refusal(422, INACTIVE)() : { body: { userId: 1 } };
const withoutCode = () => signInAnew(() => undefined);

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
});
afterEach(() => jest.useRealTimers());

// Each row holds the person, the words for the test's name, what the back end answers during the
// sign-out, and the call that ends the session.
test.each<[Person, string, Parameters<typeof playBackEnd>[0], () => Promise<unknown>]>([
  ['seller', 'asks for it without a network', silence, logout],
  ['seller', 'has signed in elsewhere', refusal(401, 'Вход с другого устройства'), call],
  ['seller', 'is refused a new token', refusal(401), call],
  ['seller', 'is refused after the access code', refusal(403), () => enter('code')],
  ['seller', 'has not worked for long', inactive, getUserData],
  ['seller', 'is blocked, or breaks the sign-in off', silence, endSession],
  ['seller', 'deletes the account', () => ({}), deleteAccount],
  ['single sign-on', 'asks for it', () => ({}), () => logout(true)],
  ['single sign-on', 'is refused a new token', refusal(401), call],
  ['single sign-on', 'has lost the access code', () => ({}), withoutCode],
  ['dealer', 'asks for it in vain', refusal(500), dealerUserLogout],
  ['dealer', 'is refused a new token', refusal(401), () => call(true)],
  ['dealer', 'has lost the access code', () => ({}), withoutCode],
  ['dealer', 'is past the end of the session', silence, checkDealerToken],
])('nothing is left of a %s who %s', async (person, _, answering, signOut) => {
  await work(person);
  // Has to follow work, which sets an answer of its own.
  playBackEnd(answering);
  await signOut();
  // Some clearing goes on after signOut has resolved: dispatchLogout doesn't await endSession,
  // dealerUserLogout doesn't await its loader, and nobody waits for the removal of files and
  // notifications. Without this second of fake time the checks could come too early.
  await jest.advanceTimersByTimeAsync(1000);

  // An ending may show an error text, which would make the state differ from newPhone though it
  // isn't a trace of the person's work.
  dispatch(hideErrorMessageAction());
  const state = store.getState();
  // These three may differ from a new phone, so the comparison below takes them from the state
  // itself. The second table checks when the portal account goes.
  const { userRole, previousPhoneNumber, qivCredentials } = state.persist;
  expect(state).toEqual({
    ...newPhone,
    persist: { ...newPhone.persist, userRole, previousPhoneNumber, qivCredentials },
  });
  // The whole content is compared, so a single forgotten key, such as a token, fails the test.
  // Values are kept as text: 3 is '3', and a cleared dealer record is '{}', not a missing key.
  expect(phone('protectedStorage').entries).toEqual({
    deviceId: expect.any(String),
    qivCredentials: expect.any(String),
    remainedPinAuthAttemts: '3',
    dealerUserTokenData: '{}',
    dealerUserInfo: '{}',
    dealerUserDetailInfo: '{}',
  });
  expect(currentChatSession()).toBeUndefined();
  expect(phone('files').kept()).toEqual([]);
  expect(phone('webCookies').cookies).toEqual([]);
  expect(phone('localNotifications').shown).toEqual([]);
});

// A logout keeps 9580000001 as the previous number. If that number signs in next, account and town
// stay; 9580000002 differs, so both go. After a deletion even the same number finds nothing.
test.each([
  ['the same seller comes back', logout, NUMBER, true],
  ['another one comes', logout, '9580000002', false],
  ['the account was deleted', deleteAccount, NUMBER, false],
])('the portal account and the partner’s town when %s', async (_, signOut, next, areKept) => {
  const town = { vsmCity: { cityId: 1, cityName: 'Зеленоград' } };
  await work('seller');
  // Saved here and not in work, because the town outlives a logout and would break the first
  // table's comparison with a new phone.
  dispatch(saveVsmAddressAction(town));
  await signOut();
  // These are the two clearings of a sign-in. Both compare the new number with the previous one:
  // the first empties the portal account, the second the address.
  await clearLastSession(next);
  clearOthersAddress(next);
  const { qivCredentials, savedVSMaddress } = store.getState().persist;
  expect([qivCredentials, savedVSMaddress]).toEqual(
    areKept ? [portalAccount, town] : [noQivCredentials, {}],
  );
});

test('a refused deletion of the account leaves the seller at work', async () => {
  await work('seller');
  // The refusal stands in the body, with no failing status set. deleteAccount must still resolve,
  // as nothing here catches a rejection.
  playBackEnd(() => ({ body: { resultType: 'ERROR' } }));
  await deleteAccount();
  // endSession empties the number, so a number still in place shows that no clearing has run.
  expect(store.getState().persist.phoneNumber).toBe(NUMBER);
});
