/*
 * Checks how the claims of a stored token reach a screen, and how permissions and yes-or-no
 * questions are decided from them. Tokens are built with tokenOf or broken on purpose, put into
 * the protected store and read back through useTokenData; the questions go to a played back end.
 * The common rule is that doubt means no: an unreadable token, a missing list or a failed request
 * permits nothing.
 */
import { renderHook, waitFor } from '@testing-library/react-native';
import { hideErrorMessageAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { asItCame } from '@/platform/shapes';
import { playBackEnd } from '@/testing/backEnd';
import { tokenOf } from '@/testing/token';
import { getValue, setValue } from './protectedStore';
import { SOMETHING_WENT_WRONG } from './requestParts';
import {
  checkDealerBonusAvailable,
  checkKumraNumber,
  checkPermission,
  getTokenPermissions,
  useTokenData,
} from './tokenClaims';

const banner = () => store.getState().app.errorMessage;

beforeEach(() => {
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  store.dispatch(hideErrorMessageAction());
});

test('a screen sees the claims of the stored token, the permissions before the roles', async () => {
  // The permission comes as a list and the role as a bare string, the two forms that listOf brings
  // together.
  const token = tokenOf({
    permissions: ['DV:PromocodeRead'],
    role: 'Seller',
    display_name: 'Анна',
    userId: 5,
  });
  await setValue('token', token);
  const { result } = renderHook(useTokenData);
  // The hook reads the token in an effect and asynchronously, so the first frame has no claims
  // yet.
  expect(result.current.permissions).toEqual([]);
  await waitFor(() =>
    expect(result.current).toMatchObject({
      permissions: ['DV:PromocodeRead', 'Seller'],
      displayName: 'Анна',
      userId: 5,
    }),
  );
  expect(getTokenPermissions(token)).toEqual(['DV:PromocodeRead']);
});

// What jwtDecode throws is caught in claimsOf, which then returns no claims; listOf turns the
// missing claim into [].
test.each(['', 'not a token', 'a.b.c', tokenOf(null)])('%p permits nothing', async (token) => {
  await setValue('token', token);
  const { result } = renderHook(useTokenData);
  // The list is empty before the hook has read anything, so an immediate check would prove little.
  await waitFor(async () => expect(await getValue('token', asItCame)).toBe(token));
  expect(result.current.permissions).toEqual([]);
  expect(getTokenPermissions(token)).toEqual([]);
});

// One match among several wanted permissions is enough. Where nothing is wanted there is nothing
// to match, so the result is false, not true.
test.each([
  [['DV:Verifications'], ['DV:InstallmentsRead', 'DV:Verifications'], true],
  [['DV:Verifications'], 'DV:InstallmentsRead', false],
  [['DV:Verifications'], undefined, false],
  [undefined, 'DV:Verifications', false],
])('of %p, %p is wanted: %p', (permissions, wanted, isGiven) => {
  expect(checkPermission(permissions, wanted)).toBe(isGiven);
});

test('what cannot be true is not asked, and a failed question counts as no', async () => {
  const sent = playBackEnd(() => ({ body: { resultBody: true } }));
  // Nine digits are below the minimum of ten, and a channel of 0 is falsy: both return before a
  // request is made, which the empty list confirms.
  expect(await checkKumraNumber('999123456')).toBe(false);
  expect(await checkDealerBonusAvailable(0)).toBe(false);
  expect(sent).toHaveLength(0);
  expect(await checkKumraNumber('9991234567')).toBe(true);
  expect(await checkDealerBonusAvailable(3)).toBe(true);
  playBackEnd(() => 'no answer');
  expect(await checkKumraNumber('9991234567')).toBe(false);
  // A failure without a message of its own falls back on the general text.
  expect(banner()).toBe(SOMETHING_WENT_WRONG);
});
