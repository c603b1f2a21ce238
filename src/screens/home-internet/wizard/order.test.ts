/*
 * Checks which orders count as complete by taking one full order and overlaying a small change per
 * row. An overlay replaces whole top-level fields, so a new Address or Contact list leaves nothing
 * of the full one.
 */
import { type OrderRecord, orderState } from '../model/order';
import { checkIsAccept } from './order';

/**
 * The branch is 0 on purpose of the first row: zero is a valid number and must not read as
 * missing. The tariff and the installation address come second in their lists, so they have to be
 * found by type, not by position.
 */
const complete: OrderRecord = {
  ...orderState,
  Msisdn: '79580001001',
  SubscriberId: 7,
  SubscriberBranchId: 0,
  BcTechnologyId: 'FTTx',
  BcSpeedId: 1,
  Agreement: { Tariff: [{ Type: 'sim' }, { Type: 'tariff', Id: 201, Name: 'Мой дом' }] },
  Address: [{ AddressTypeId: [1] }, { AddressTypeId: [10], OrponId: 'a', RegionCode: 'RU-MOW' }],
  VsmTimeSlotId: 'slot',
  NickName: 'Пётр',
  Contact: [{ ContactTypeId: 2, ContactData: '79580001001' }],
  ContactPoint: '1042',
  CreatedBy: '9580000001#Анна',
  EquipmentCodeList: ['RTR-11'],
};

test.each<[string, Partial<OrderRecord>, boolean]>([
  ['all that is needed', {}, true],
  ['the partner’s brand and its order', { IsBrisel: true, VsmOrderId: 1 }, true],
  ['the partner’s brand without its order', { IsBrisel: true }, false],
  ['no reservation', { VsmTimeSlotId: '' }, false],
  ['no subscriber', { SubscriberId: null }, false],
  ['no tariff', { Agreement: undefined }, false],
  [
    'an address that was not checked',
    { Address: [{ AddressTypeId: [10], RegionCode: 'R' }] },
    false,
  ],
  ['no phone among its contacts', { Contact: [{ ContactTypeId: 5, ContactData: 'a@b.c' }] }, false],
  ['no equipment', { EquipmentCodeList: [] }, false],
])('whether an order with %s is accepted', (_, change, isAccepted) => {
  expect(checkIsAccept({ ...complete, ...change })).toBe(isAccepted);
});
