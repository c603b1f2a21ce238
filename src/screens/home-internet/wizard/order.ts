/*
 * Small helpers that read the order for the wizard's screens: its installation address, phone
 * contact and tariff, and whether it is complete. The finders return undefined when nothing
 * matches, and the completeness test relies on that to reject an order without throwing.
 */
import { checkPermission, storedTokenData } from '@/api/tokenClaims';
import { AddressTypes, getAddressByType } from '../model/address';
import type { OrderRecord } from '../model/order';
import type { OrderStore } from '../store/orderStore';
import { isPhoneType } from './contacts/contactData';

/** Nobody waits for a draft: the next save holds the whole order again. */
export const saveDraft = ({ performOrder, getState }: OrderStore) =>
  performOrder({ ...getState().orderState, IsDraft: true });

/** By the token of this very moment. */
export async function sellerMay(permission: string) {
  // The token is read again on each call, so do not keep the answer for later.
  return checkPermission((await storedTokenData()).permissions, permission);
}

export const installationAddressOf = (order: OrderRecord) =>
  getAddressByType(order, AddressTypes.Installation);

export const phoneContactOf = ({ Contact }: OrderRecord) =>
  Contact?.find(({ ContactTypeId }) => isPhoneType(ContactTypeId));

const tariffLineOf = ({ Agreement }: OrderRecord) =>
  Agreement?.Tariff.find(({ Type }) => Type === 'tariff');

export const getOrderTariffId = (order: OrderRecord) => tariffLineOf(order)?.Id ?? null;

/** Whether the order is so complete that no operator has to look at it. */
export function checkIsAccept(order: OrderRecord) {
  const tariff = tariffLineOf(order);
  const address = installationAddressOf(order);
  // Tested by type rather than truthiness, because 0 is a valid id, as for a branch. The partner's
  // order id is demanded only under its brand.
  const numbers = [
    order.SubscriberId,
    order.SubscriberBranchId,
    order.BcSpeedId,
    tariff?.Id,
    ...(order.IsBrisel ? [order.VsmOrderId] : []),
  ];
  // Here an empty string counts as missing, just like null or undefined.
  const texts = [
    order.Msisdn,
    order.BcTechnologyId,
    tariff?.Name,
    address?.OrponId,
    address?.RegionCode,
    order.VsmTimeSlotId,
    order.NickName,
    phoneContactOf(order)?.ContactData,
    order.ContactPoint,
    order.CreatedBy,
  ];
  return (
    numbers.every((value) => typeof value === 'number') &&
    texts.every(Boolean) &&
    order.EquipmentCodeList.length > 0
  );
}

/**
 * Two decimals in the device's locale: 5 becomes "5.00" in English, while an absent or NaN price
 * gives "0.00".
 */
export const formatOrderPrice = (price?: number) =>
  price === undefined || Number.isNaN(price)
    ? '0.00'
    : price.toLocaleString(undefined, { minimumFractionDigits: 2, maximumFractionDigits: 2 });
