/*
 * Checks that data loaded beside a failing session check leaves no trace, and that a change of
 * outlet resets the sale data tied to it. Both tests compare slices of the shared store with a
 * snapshot taken earlier.
 */
import { registeredAction, setPhoneNumberAction } from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import { setOutletCode } from '@/app/store/userSlice';
import { setBranchesData, setChannelName, setSiteIdData } from '@/screens/sale/model/sellSimSlice';
import { playBackEnd } from '@/testing/backEnd';
import { setValue } from './protectedStore';
import { loadedAhead, whileSellerLoads } from './sellerLoading';
import { clearUserData } from './sessionClearing';

const { dispatch } = store;
const settled = () => new Promise((resolve) => setTimeout(resolve, 5));

beforeEach(async () => {
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  // Clearing comes first, as it would undo the sign-in below.
  await clearUserData();
  dispatch(registeredAction());
  dispatch(setPhoneNumberAction('9991234567'));
  await setValue('token', 'seller-token');
});

test('a check that fails leaves nothing of what was loaded beside it, however late it comes', async () => {
  const before = store.getState().user;
  let answerLate = () => {};
  const isLate = new Promise<void>((resolve) => {
    answerLate = resolve;
  });
  playBackEnd(async ({ path }) => {
    if (path.endsWith('/ActiveSalesOffice')) await isLate;
    return { body: { userId: 5, outletCode: '7', salesOfficeId: 1042 } };
  });
  const entering = whileSellerLoads(async () => {
    // The wait lets the quick answers arrive before the check fails, so early and late ones are
    // both covered.
    await settled();
    return false;
  });
  expect(await entering).toBe(false);
  // The outlet's answer comes only now, when the check it depends on has already given `false`.
  answerLate();
  await settled();
  expect(store.getState().user).toEqual(before);
  expect(loadedAhead()).toBeUndefined();
});

test('another outlet has another channel, other branches and another shop', () => {
  dispatch(setOutletCode('7'));
  const before = store.getState().sellSim;
  dispatch(setChannelName('Монобренд'));
  dispatch(setBranchesData([{ id: 3 }]));
  dispatch(setSiteIdData({ type: 'eSim', branchId: 3, siteId: 12 }));
  // Setting the same outlet again keeps the data; the step from 7 to 1042 resets it.
  dispatch(setOutletCode('7'));
  expect(store.getState().sellSim.channelName).toBe('Монобренд');
  dispatch(setOutletCode('1042'));
  expect(store.getState().sellSim).toEqual(before);
});
