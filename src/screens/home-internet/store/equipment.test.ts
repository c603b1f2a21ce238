/*
 * Plays the order store against answers fed in by hand, to check which requests its operations
 * send and what state and prices they leave. Each test makes its own store with playOrderStore,
 * calls operations, then answers the named client calls one by one. The answers follow the order
 * in which the calls go out, since a later call depends on the data of an earlier one.
 */
import { enveloped, playOrderStore } from '@/testing/orderStore';

const options = [
  {
    SpeedToTechnologyId: 1,
    SpeedId: 100,
    TechnologyId: 4,
    TechnologyName: 'FTTB',
    ServicePrice: 500,
  },
];
/**
 * These three ids tie a picked item to a purchase type of the catalogue; the code and the rent
 * price come from there.
 */
const router = { EquipmentTypeId: 1, SegmentId: 2, PurchaseTypeId: 3 };
const types = [
  { EquipmentTypeId: 1, PurchaseTypes: [{ ...router, VsmCode: 'R', ServiceRentPrice: 150 }] },
];

// Five calls make three requests: the second meets the first still running, the third follows a
// failure and is sent, the fourth finds a held list, and the fifth has another tariffId.
test('the speeds are asked for again for another query or after a failure, and only then', async () => {
  const { store, answer, sentTo } = playOrderStore();
  store.getSpeedToTech({ tariffId: 1 });
  store.getSpeedToTech({ tariffId: 1 });
  await answer('getSpeedToTechnology');
  store.getSpeedToTech({ tariffId: 1 });
  // An empty list is a held answer too: it is truthy, so the same query is not sent again.
  await answer('getSpeedToTechnology', enveloped([]));
  store.getSpeedToTech({ tariffId: 1 });
  store.getSpeedToTech({ tariffId: 2 });
  expect(sentTo('getSpeedToTechnology')).toEqual([1, 1, 2].map((tariffId) => ({ tariffId })));
});

test('the choice names the technology, and a code that is listed twice is priced once', async () => {
  const { store, answer } = playOrderStore();
  store.getSpeedToTech({});
  await answer('getSpeedToTechnology', enveloped(options));
  store.getEquipmentTypes({});
  await answer('getEquipmentType', enveloped(types));
  const picked = { TypeId: { value: 1 }, SegmentId: { value: 2 }, PurchaseTypeId: { value: 3 } };
  // The speed costs 500 and the router rents for 150, counted once although its code is listed
  // twice: 650. The null entry adds neither a code nor a price.
  store.changeMainFormState({ SpeedToTechnologyId: 1, Equipments: [picked, null, picked] });
  expect(store.getState()).toMatchObject({
    orderState: { BcTechnologyId: 'FTTB', BcSpeedId: 100, EquipmentCodeList: ['R', 'R'] },
    prices: { fullPrice: 650 },
  });

  store.changeMainFormState({ SpeedToTechnologyId: null, Equipments: [] });
  expect(store.getState()).toMatchObject({
    orderState: { BcTechnologyId: undefined, BcSpeedId: undefined, EquipmentCodeList: [] },
    prices: { fullPrice: 0 },
  });
});

describe('a stored order', () => {
  const stored = {
    OrderId: 7,
    StatusId: 20,
    ChannelId: null,
    IsMnp: true,
    IsNewSubscriber: false,
    IsBrisel: true,
    BcSpeedId: 100,
    TechnologyId: 4,
    VsmTechnologyId: 'FTTB',
    AvailableSpeedValue: 500,
    AvailableTechnology: 'FTTB',
    CallDateStart: '2024-05-17T07:00:00',
    Person: { LastName: 'Иванов', Birthday: '1990-03-05T00:00:00', PersonalDataId: 11 },
    Address: { RegionCode: 'RU-MOW', RegionName: 'Москва', OrponId: 'o1' },
    Equipments: [{ VsmCode: 'OLD', Cost: 90 }, { VsmCode: '' }],
  };

  test('comes back with its document, technology and prices', async () => {
    const { store, answer, sentTo } = playOrderStore();
    store.changeMainFormState({ NickName: 'typed before', UserName: 'seller' });
    store.getOrder({ OrderId: 7 });
    await answer('getOrder', enveloped(stored));
    await answer(
      'getDocument',
      enveloped({ Series: '4510', RegistrationAddress: { FlatName: '1' } }),
    );
    await answer('getVsmKey', enveloped('key'));
    await answer('getSpeedToTechnology', enveloped(options));
    await answer('getEquipmentType', enveloped(types));

    expect(sentTo('getOrderHistory')).toEqual([{ OrderId: 7 }]);
    expect(sentTo('getTimeslots')).toMatchObject([{ OrponId: 'o1', VsmTechnologyId: 'FTTB' }]);
    // Status 20 is below the transfer limit of 30, hence the explicit false.
    expect(sentTo('getEquipmentType')).toEqual([
      { SpeedId: 100, TechnologyId: 4, VsmKey: 'key', IsAgreementVsm: false },
    ]);
    // The full price is 500 for the speed plus the stored cost of 90, not the catalogue's 150. The
    // stored 07:00 has no zone and is read as UTC, which gives 10:00 at +03:00; the end is the
    // last millisecond of that day.
    expect(store.getState()).toMatchObject({
      orderLoadingStatus: 'EquipmentTypesReady',
      prices: { fullPrice: 590 },
      callDate: { start: '2024-05-17T10:00:00.000+03:00', end: '2024-05-17T23:59:59.999+03:00' },
      orderState: {
        NickName: null,
        UserName: 'seller',
        ChannelId: 'e67615b1-ccbc-e811-8129-001dd8b71cff',
        IsNewSubscriber: true,
        BcTechnologyId: 'FTTB',
        EquipmentCodeList: ['OLD'],
        Person: { LastName: 'Иванов', Birthday: '1990-03-05T00:00:00.000Z', IsCitizen: true },
        Document: { Series: '4510', IsMain: true },
        Address: [{ AddressTypeId: [10] }, { AddressTypeId: [1], FlatName: '1' }],
      },
    });
  });

  test('without a region is finished at once, and a late document does not take that back', async () => {
    const { store, answer, sentTo } = playOrderStore();
    store.getOrder({});
    // No address means no region to ask a key for, and the VsmTimeSlotId keeps the time slots from
    // being asked for.
    await answer('getOrder', enveloped({ ...stored, Address: null, VsmTimeSlotId: 'v' }));
    await answer('getDocument', enveloped({}));
    expect(store.getState()).toMatchObject({
      orderLoadingStatus: 'Finished',
      orderState: { Address: [] },
    });
    expect([...sentTo('getVsmKey'), ...sentTo('getTimeslots')]).toEqual([]);
  });
});
