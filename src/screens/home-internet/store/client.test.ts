/*
 * Plays the order store against requests answered by hand, and checks how the client's number,
 * personal data, tariff and SMS code get into the order. Most tests change the form or start a
 * request, release an answer and compare the resulting state. They also hold the store to leaving
 * untouched parts identical, on which selective redrawing depends.
 */
import { enveloped, playOrderStore } from '@/testing/orderStore';
import { inTimeZone } from '@/testing/timeZone';

/**
 * The last key begins with the Cyrillic letter U+0421. The same word with a Latin C would be
 * another property, and the first payment of 100 would not be found.
 */
const ownTariff = {
  IsAvailableBroadbandAccess: true,
  BillingRateId: 5,
  BillingRateName: 'Всё',
  '\u0421hangeTrplCost': 100,
};

// Changing the number ends the loading states at once, since the open answers will no longer be
// filed. The final comparison is by identity: the three late answers must not even produce a new
// state object.
test('what was asked about one number is not filed for the next', async () => {
  const { store, answer } = playOrderStore();
  store.changeMainFormState({ Msisdn: '79580001001' });
  store.getPersonalInfo({});
  store.getRegionIsoCode({});
  store.getAvailableTariffs({});
  store.changeMainFormState({ Msisdn: '7958000100' });
  const changed = store.getState();
  expect([changed.personalInfo.isLoading, changed.availableTariffsState.isLoading]).toEqual([
    false,
    false,
  ]);
  await answer('getPersonalInfo', { status: 200, data: { SubscriberId: 1 } });
  await answer('getRegionIsoCode', enveloped({ RegionIsoCode: 77 }));
  await answer('getAvailableTariffs', enveloped(ownTariff));
  expect(store.getState()).toBe(changed);
});

// A 302 with a record counts as success and fills both ids. A 404 fails even with a record in its
// body, and so does a 200 whose body is false; neither leaves an id behind.
test.each([
  [302, { SubscriberId: 1, BillingBranchId: 2 }, false, [1, 2]],
  [404, { SubscriberId: 1 }, true, [undefined, undefined]],
  [200, false, true, [undefined, undefined]],
])('subscriber data with status %i and body %j', async (status, data, isError, ids) => {
  const { store, answer, showBanner } = playOrderStore();
  store.getPersonalInfo({});
  await answer('getPersonalInfo', { status, data });
  const { personalInfo, orderState } = store.getState();
  expect(personalInfo).toMatchObject({ isLoading: false, isError });
  expect([orderState.SubscriberId, orderState.SubscriberBranchId]).toEqual(ids);
  expect(showBanner).not.toHaveBeenCalled();
});

// An unavailable tariff adds nothing, and the second one, with id 6, does not replace the first,
// with id 5.
test('the agreement holds one own tariff, and one SIM card while that is needed', async () => {
  const { store, answer } = playOrderStore();
  const types = () => store.getState().orderState.Agreement?.Tariff.map(({ Type }) => Type);
  const tariffsAre = (tariffs: object) => {
    store.getAvailableTariffs({});
    return answer('getAvailableTariffs', enveloped(tariffs));
  };
  store.clearAgreement();
  await tariffsAre({ ...ownTariff, IsAvailableBroadbandAccess: false });
  expect(types()).toBeUndefined();
  await tariffsAre(ownTariff);
  await tariffsAre({ ...ownTariff, BillingRateId: 6 });
  expect(store.getState().orderState.Agreement?.Tariff).toMatchObject([
    { Id: 5, Name: 'Всё', FirstPayment: 100 },
  ]);

  // A number transfer makes the client a new subscriber but adds no SIM card by itself.
  store.changeMainFormState({ IsMnp: true });
  expect([store.getState().orderState.IsNewSubscriber, types()]).toEqual([true, ['tariff']]);
  // Repeated on purpose: the second change must not add a second card. Switching the flag off
  // takes the card out and leaves the tariff.
  store.changeMainFormState({ IsNewSubscriber: true });
  store.changeMainFormState({ IsNewSubscriber: true });
  expect(types()).toEqual(['sim', 'tariff']);
  store.changeMainFormState({ IsNewSubscriber: false });
  expect(types()).toEqual(['tariff']);

  store.setConstructorPrice(700);
  // An agreement given in the change is kept as given, so no SIM card is added although the flag
  // is on.
  store.changeMainFormState({ Agreement: { Tariff: [] }, IsNewSubscriber: true });
  expect(store.getState().orderState.Agreement).toEqual({ Tariff: [] });
});

test.each(['Europe/Moscow', 'Asia/Kamchatka', 'America/New_York'])(
  'a date is its calendar day at midnight UTC in %s',
  (zone) => {
    const { store } = playOrderStore();
    inTimeZone(zone, () => {
      // The same day is given as local midnight and as UTC midnight. In Moscow the first is still
      // 31 January by UTC, and in New York the second is still 31 January by the local clock, yet
      // both must be stored as 1 February.
      for (const date of [new Date(2000, 1, 1), new Date(Date.UTC(2000, 1, 1))]) {
        store.changeMainFormState({ Birthday: date });
        store.changePersonalForm({ IssueDate: date });
        expect(store.getState().orderState).toMatchObject({
          Person: { Birthday: '2000-02-01T00:00:00.000Z' },
          Document: { IssueDate: '2000-02-01T00:00:00.000Z', IsMain: true, Series: null },
        });
      }
    });
    // Clearing the field must leave no date at all, not a converted undefined.
    store.changePersonalForm({ IssueDate: undefined });
    expect(store.getState().orderState.Document?.IssueDate).toBeUndefined();
  },
);

// Parts are compared by identity, not by content. A part copied without need would look changed to
// usePelorinState and redraw the screens that select it on each key press.
test('a typed key leaves every part that it does not touch as it is', () => {
  const { store } = playOrderStore();
  store.changeMainFormState({ installationAddress: { Floor: '1' }, Contacts: [] });
  const before = store.getState();
  store.changeMainFormState({ LastName: 'И' });
  const after = store.getState();
  const changed = (was: object, is: object) =>
    Object.entries(is).flatMap(([name, part]) => (Reflect.get(was, name) === part ? [] : name));
  expect(changed(before, after)).toEqual(['orderState']);
  expect(changed(before.orderState, after.orderState)).toEqual(['Person']);
});

// Only a 200 with the boolean true confirms the code; the text 'true' does not. False means that
// the code was turned down, null that no verdict came, as after a 502 or no answer.
test.each([
  [{ status: 200, data: true }, true],
  [{ status: 200, data: 'true' }, false],
  [{ status: 200, data: {} }, false],
  [{ status: 400, data: true }, false],
  // Nobody has judged the code then.
  [{ status: 502, data: null }, null],
  [undefined, null],
])('after the answer %j the code counts as right: %s', async (given, isSuccess) => {
  const { store, answer } = playOrderStore();
  store.verifySmsCode({ Msisdn: '79580001001', data: { token: '123456' } });
  await answer('verifySmsCode', given);
  expect(store.getState().verifySmsCodeState.isSuccess).toBe(isSuccess);
});

// The body of a failed request is kept beside the error flag, because the waiting time of 75 comes
// only in that body.
test('a refused SMS code tells how long to wait', async () => {
  const { store, answer } = playOrderStore();
  store.getSmsCode({ Msisdn: '79580001001', data: { templateId: 1 } });
  await answer('getSmsCode', { status: 429, data: { waitingTime: 75 } });
  expect(store.getState().getSmsCodeState).toEqual({
    isLoading: false,
    isError: true,
    data: { waitingTime: 75 },
  });
});
