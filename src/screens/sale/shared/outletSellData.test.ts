/*
 * Runs the loading of an outlet's sale data against a played back end and the app's real store.
 * The store outlives a single test, so the user and the site data are cleared before each. The
 * tests look at two things: which requests went out, and what was kept in the store.
 */
import { store } from '@/app/store/store';
import { clearUserDataAction, setOutletCode } from '@/app/store/userSlice';
import { playBackEnd } from '@/testing/backEnd';
import { clearSiteIdData } from '../model/sellSimSlice';
import { getOutletSellData } from './outletSellData';

const BRANCHES = '/dealerinfoservice/api/v1/Branches/1042';
const CHANNEL = '/dealerinfoservice/api/v1/Channel/byOfficeId/1042';
const regionsFor = (kind: string) => `/eshoporders/api/v1/Directory/ShopRegions?SimType=${kind}`;

/**
 * The outlet has branches 501 and 502. For 'sim' the directory's order decides: '7' is not among
 * them, '502' matches after its conversion to a number, and 501 comes too late.
 */
const answers: Record<string, object> = {
  [BRANCHES]: { branches: [{ id: 501 }, { id: 502 }] },
  [CHANNEL]: { channelName: 'MB' },
  [regionsFor('sim')]: {
    data: [
      { branchId: '7', siteId: 'other' },
      { branchId: '502', siteId: 'first' },
      { branchId: 501, siteId: 'second' },
    ],
  },
  [regionsFor('eSim')]: { data: [{ branchId: 501, siteId: 'eSim site' }] },
};

const sellSim = () => store.getState().sellSim;

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  store.dispatch(clearUserDataAction());
  store.dispatch(clearSiteIdData());
});

test('both kinds of site are found at the same time, with one question for what they share', async () => {
  const sent = playBackEnd(({ path }) => ({ body: answers[path] }));
  await getOutletSellData('1042', 'sim');
  store.dispatch(setOutletCode('1042'));
  await getOutletSellData(undefined, 'sim');
  // Neither call may ask anything: the first comes before the outlet is set, the second has no
  // code.
  expect(sent).toEqual([]);

  // The two equal calls must share their requests, and both kinds must share those for the channel
  // and the branches.
  await Promise.all([
    getOutletSellData('1042', 'eSim'),
    getOutletSellData('1042', 'sim'),
    getOutletSellData('1042', 'sim'),
  ]);
  await getOutletSellData('1042', 'eSim');
  expect(sellSim()).toMatchObject({
    channelName: 'MB',
    siteIdData: {
      sim: { branchId: 502, siteId: 'first' },
      eSim: { branchId: 501, siteId: 'eSim site' },
    },
  });
  // Four paths, each exactly once: the call made after the others had finished adds none.
  expect(sent.map(({ path }) => path).sort()).toEqual(Object.keys(answers).sort());
});

test('what failed is asked for again, and an answer about an outlet that was left is dropped', async () => {
  store.dispatch(setOutletCode('1042'));
  playBackEnd(() => ({ status: 500 }));
  await getOutletSellData('1042', 'sim');
  expect(sellSim().siteIdData.sim).toEqual({});

  playBackEnd(({ path }) => ({ body: answers[path] }));
  const loading = getOutletSellData('1042', 'sim');
  // The requests are under way by now, so their answers arrive when another outlet is current.
  store.dispatch(clearSiteIdData());
  store.dispatch(setOutletCode('2077'));
  await loading;
  expect(sellSim()).toMatchObject({ branchesData: [], siteIdData: { sim: {} } });
  expect(sellSim().channelName).toBeUndefined();

  // Nothing was kept from the dropped answers, so coming back loads the site afresh.
  store.dispatch(setOutletCode('1042'));
  await getOutletSellData('1042', 'sim');
  expect(sellSim().siteIdData.sim.siteId).toBe('first');
});
