/*
 * Finds out through a chain of requests whose number the order has and which tariffs it can get,
 * then turns the answers into statuses. The requests leave their answers in the order store, and
 * the next step reads them back from there. Once a run no longer counts, it sends nothing further.
 * The pure functions at the end derive from the same state which screen follows.
 */
import type { OrderStore } from '../../store/orderStore';
import { initialState, type OrderStoreState } from '../../store/state';
import { installationAddressOf } from '../order';

/**
 * Fail is 0 and therefore falsy, so compare with ===; a truthiness test would confuse it with
 * undefined, which means not yet known.
 */
export const CheckStatus = { Fail: 0, Ok: 1, Error: 2 } as const;
export type CheckStatus = (typeof CheckStatus)[keyof typeof CheckStatus];

const SUBSCRIBER = 'KmrCustomer';

/** The field takes the ten digits after "+7". */
export const prepareMsisdn = (number: string) => (number.length === 11 ? number.slice(1) : number);

/** Takes back what an earlier check, and the steps after it, have said about a client. */
function forgetEarlierCheck(order: OrderStore) {
  const { orderState, checkedMsisdn } = order.getState();
  // The number is noted before any request, so even a check that stopped halfway counts here, and
  // repeating it keeps the typed person, document and contact.
  const isSameClient = orderState.Msisdn === checkedMsisdn;
  const { Person, Document, Contact } = isSameClient ? orderState : initialState.orderState;
  // The region is emptied so that an old one cannot pass the test further down when the new lookup
  // brings none.
  order.changeContextState({
    checkedMsisdn: orderState.Msisdn,
    personalInfo: initialState.personalInfo,
    availableTariffsState: initialState.availableTariffsState,
    orderState: { ...orderState, Person, Document, Contact, OrderRegionCode: undefined },
  });
  order.changeMainFormState({ IsNewSubscriber: false, IsMnp: false });
}

/**
 * Asks about the order's number: whose it is, its region, its tariffs, and by a first draft whether
 * the passport is on file. Ends as soon as it no longer counts; answers whether the draft was sent.
 */
export async function runSubscriberChecks(order: OrderStore, counts: () => boolean) {
  const { getState } = order;
  forgetEarlierCheck(order);
  const { Msisdn, UserName } = getState().orderState;

  await order.getPersonalInfo({ Msisdn, UserName });
  const client = getState().personalInfo.data;
  if (!counts() || !client) return false;
  const { SubscriberId, BillingBranchId: BranchId } = client;
  const isSubscriber = client.AppMode === SUBSCRIBER;

  // A subscriber's region follows from the billing branch, another client's from the installation
  // address; without either the run ends before tariffs are requested.
  if (isSubscriber) {
    await order.getRegionIsoCode({ branchId: BranchId });
  } else {
    const address = installationAddressOf(getState().orderState);
    order.changeMainFormState({ OrderRegionCode: address?.RegionCode });
  }
  const { OrderRegionCode } = getState().orderState;
  if (!counts() || !OrderRegionCode) return false;

  order.clearAgreement();
  await order.getAvailableTariffs({ SubscriberId, BranchId, Msisdn, OrderRegionCode, UserName });
  // Missing tariffs stop a subscriber only; for others the draft is still sent.
  if (!counts() || (isSubscriber && !getState().availableTariffsState.data)) return false;

  await order.performOrder({ ...getState().orderState, IsDraft: true, BranchId });
  return true;
}

export interface Checks {
  isKmrCustomer?: CheckStatus;
  isTariffOk?: CheckStatus;
  isPersonalDataOk?: CheckStatus;
}

/**
 * An error outweighs data that may still be held. Answered but not passed gives Fail, unanswered
 * gives undefined.
 */
function statusOf(isError: boolean, isAnswered: unknown, isPassed: unknown) {
  if (isError) return CheckStatus.Error;
  if (!isAnswered) return undefined;
  return isPassed ? CheckStatus.Ok : CheckStatus.Fail;
}

/**
 * A save that brought a message but no data counts as answered, so its personal data status is
 * Fail, not undefined.
 */
export const checksOf = (
  { data: client, isError }: OrderStoreState['personalInfo'],
  tariffs: OrderStoreState['availableTariffsState'],
  save?: OrderStoreState['perform'],
): Checks => ({
  isKmrCustomer: statusOf(isError, client, client?.AppMode === SUBSCRIBER),
  isTariffOk: statusOf(tariffs.isError, tariffs.data, tariffs.data?.IsAvailableBroadbandAccess),
  isPersonalDataOk:
    save && statusOf(save.isError, save.data ?? save.message, save.data?.IsPersonalDocument),
});

/**
 * An unknown status also asks for the passport.
 */
export const needsPassport = ({ isKmrCustomer, isPersonalDataOk }: Checks) =>
  isKmrCustomer !== CheckStatus.Ok || isPersonalDataOk !== CheckStatus.Ok;

export const stepAfterPassport = (isTariffOk?: CheckStatus) =>
  isTariffOk === CheckStatus.Ok ? 'PelorinEquipment' : 'PelorinCurrentTariff';
