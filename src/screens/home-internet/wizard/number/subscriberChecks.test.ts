/*
 * Runs the number check against a store whose requests are answered by hand, and looks at which
 * request goes out next. ANSWERS lists the calls in the order the check makes them, so a test can
 * answer all before a chosen one and then withhold that answer or let it come too late. The
 * remaining tests cover a client of another operator and what a repeated check keeps.
 */
import { enveloped, playOrderStore } from '@/testing/orderStore';
import { runSubscriberChecks } from './subscriberChecks';

const subscriber = { AppMode: 'KmrCustomer', SubscriberId: 7, BillingBranchId: 501 };

const ANSWERS = [
  ['getPersonalInfo', { status: 200, data: subscriber }],
  ['getRegionIsoCode', enveloped({ RegionIsoCode: 'RU-MOW' })],
  ['getAvailableTariffs', enveloped({ BillingRateId: 1, IsAvailableBroadbandAccess: true })],
] as const;

function playCheck() {
  const played = playOrderStore();
  const { store } = played;
  // Three region codes are in play, so an assertion shows where the sent one came from: RU-MOS
  // from the address, RU-MOW from the branch's answer, while RU-TA is dropped when the check
  // starts.
  store.changeAddressState({ AddressTypeId: [10], RegionCode: 'RU-MOS' });
  store.changeMainFormState({ Msisdn: '79580001001', NickName: 'Пётр', OrderRegionCode: 'RU-TA' });
  let counts = true;
  return {
    ...played,
    isSaved: runSubscriberChecks(store, () => counts),
    changeNumber() {
      // This flag is what ends the run; the check does not compare numbers itself.
      counts = false;
      store.changeMainFormState({ Msisdn: '7958000100' });
    },
  };
}

beforeEach(() => jest.spyOn(console, 'warn').mockImplementation());

test('tariffs are asked for once, in this subscriber’s region, and the draft holds the tariff', async () => {
  const { answer, sentTo } = playCheck();
  for (const [call, answered] of ANSWERS) await answer(call, answered);
  expect(sentTo('getAvailableTariffs')).toMatchObject([
    { OrderRegionCode: 'RU-MOW', SubscriberId: 7, BranchId: 501 },
  ]);
  expect(sentTo('performOrder')).toMatchObject([
    { IsDraft: true, BranchId: 501, Agreement: { Tariff: [{ Id: 1 }] } },
  ]);
});

describe.each(ANSWERS.map(([call], index) => ({ call, index })))('at $call', ({ call, index }) => {
  test.each(['no answer', 'another number'])('%s ends a subscriber’s check', async (what) => {
    const { answer, sentTo, isSaved, changeNumber } = playCheck();
    for (const [earlier, answered] of ANSWERS.slice(0, index)) await answer(earlier, answered);
    if (what === 'another number') changeNumber();
    await answer(call, what === 'no answer' ? undefined : ANSWERS[index]?.[1]);
    // Past the last entry comes the draft: at index 2, ANSWERS[3] is undefined, so 'performOrder'
    // is looked for.
    expect(sentTo(ANSWERS[index + 1]?.[0] ?? 'performOrder')).toEqual([]);
    expect(await isSaved).toBe(false);
  });
});

test('another operator’s client is saved once, when the request for tariffs has ended anyhow', async () => {
  const { answer, sentTo } = playCheck();
  await answer('getPersonalInfo', { status: 200, data: { AppMode: 'Anonymous' } });
  expect(sentTo('performOrder')).toEqual([]);
  await answer('getAvailableTariffs');
  expect(sentTo('performOrder')).toMatchObject([{ OrderRegionCode: 'RU-MOS' }]);
});

test.each([
  ['79580001001', 'Белова'],
  ['79580001002', undefined],
])('once 79580001001 was checked, a check of %s finds the surname %s', (Msisdn, LastName) => {
  // playCheck has already checked 79580001001. No answers are needed here, because person data is
  // kept or reset before the first request is awaited.
  const { store } = playCheck();
  store.changeMainFormState({ LastName: 'Белова', Contacts: [] });
  store.changeMainFormState({ Msisdn });
  runSubscriberChecks(store, () => true);
  expect(store.getState().orderState.Person.LastName).toBe(LastName);
});
