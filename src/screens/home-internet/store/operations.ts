/*
 * Gives the order store its operations, built on a core that reads the state and dispatches
 * actions. Form operations dispatch one action; request operations hand a family to the shared
 * runner, which brings the outcome into the state. Some do more: an edit voids checks made for the
 * old values, an address check leads on to the key, and a reservation is written to the order.
 * Saving and loading an order are defined elsewhere but are given the same runner, so their
 * requests are tracked together with these.
 */
import { shallowEqual } from 'react-redux';
import { log } from '@/platform/log';
import type { AddressRecord } from '../model/address';
import type { AddressCheckQuery } from '../model/addressCheck';
import type { SpeedsQuery, TimeslotReservationBody } from '../model/queries';
import { type Action, actions } from './actions';
import { type AddressRecheck, type Family, families } from './families';
import { loadOrder } from './orderLoading';
import { createRequests, type StoreCore } from './requests';
import { isSuccess } from './results';
import type { MainFormChange } from './rules/mainForm';
import { getOrderTimeslotChange, isVisitFixed } from './rules/visit';
import { createSaves } from './saves';
import { initialState } from './state';

/**
 * A form operation changes the state at once. A request operation resolves with nothing when its
 * outcome is in the state, and never fails; of each kind only the newest request counts.
 */
export function createOperations(core: StoreCore) {
  const { getState, dispatch } = core;
  const requests = createRequests(core);
  const { run, drop } = requests;

  const form =
    <Payload>(action: (payload: Payload) => Action) =>
    (payload: Payload) =>
      dispatch(action(payload));
  // Turns a family into an operation that waits for the request but hands back no result, so the
  // caller must read the outcome from the state.
  const request =
    <Argument, Data>(family: Family<Argument, Data>) =>
    async (argument: Argument) => {
      await run(family, argument);
    };

  async function clearCheckAddressState() {
    // The drop comes first: an answer still on its way could otherwise fill the state again after
    // it was cleared.
    drop(families.checkAddress);
    dispatch(actions.clearCheckAddressState());
  }

  /** A check is of the address as it was. Its failure stays in sight until the next one. */
  function voidAddressCheck() {
    const { isLoading, data } = getState().checkAddressState;
    // A running check or a held result belongs to the old address; an error has neither loading
    // nor data and is left alone.
    if (isLoading || data) clearCheckAddressState();
  }

  /** What is still being asked about one client must not be filed for the next. */
  function voidNumberCheck() {
    drop(families.getPersonalInfo);
    drop(families.getRegionIsoCode);
    drop(families.getAvailableTariffs);
    // A dropped request no longer reports an outcome, so its isLoading would stay true; the field
    // goes back to its initial value instead. A field that is not loading keeps its data.
    for (const field of ['personalInfo', 'availableTariffsState'] as const) {
      if (getState()[field].isLoading) {
        dispatch(actions.changeContextState({ [field]: initialState[field] }));
      }
    }
  }

  return {
    /** Voids the check of an address, a number or a name that it changes. */
    changeMainFormState(change: MainFormChange) {
      // The comparison is by reference, which works because the reducers keep the identity of what
      // they do not touch. Looking at the state after the dispatch, not at the change, also
      // catches fields that a reducer altered along with others.
      const before = getState().orderState;
      dispatch(actions.changeMainFormState(change));
      const after = getState().orderState;
      if (after.Address !== before.Address) voidAddressCheck();
      if (after.Msisdn !== before.Msisdn || after.NickName !== before.NickName) voidNumberCheck();
    },
    changeAddressState(address: AddressRecord) {
      dispatch(actions.changeAddressState(address));
      voidAddressCheck();
    },
    changePersonalForm: form(actions.changePersonalForm),
    changeReasonsState: form(actions.changeReasonsState),
    changeContextState: form(actions.changeContextState),
    /** A level that is given one suggestion counts as chosen. */
    changeSuggestionsState: form(actions.changeSuggestionsState),
    changeAutoActionsState: form(actions.changeAutoActionsState),
    setConstructorPrice: form(actions.setConstructorPrice),
    changeTariffModalVisibility: form(actions.changeTariffModalVisibility),
    changeNumberModalVisibility: form(actions.changeNumberModalVisibility),
    changeNumberModalType: form(actions.changeNumberModalType),
    changeEquipmentModalVisibility: form(actions.changeEquipmentModalVisibility),
    changeOrderLoadingStatus: form(actions.changeOrderLoadingStatus),
    changeCheckAddressStatus: form(actions.changeCheckAddressStatus),
    clearCheckAddressState,
    clearAgreement: async () => dispatch(actions.clearAgreement()),

    async checkAddress(query: AddressCheckQuery) {
      const check = await run(families.checkAddress, query);
      // A missing result, a refusal or an answer without data all leave IsBrisel undefined, and
      // then no key is asked for.
      const IsBrisel = check && isSuccess(check) ? check.data?.IsBrisel : undefined;
      // The type test lets false through: it is a real value and needs a key as much as true does.
      if (typeof IsBrisel === 'boolean' && query.OrderRegionCode) {
        await run(families.getVsmKey, { RegionCode: query.OrderRegionCode, IsBrisel });
      }
    },
    async recheckAddress(recheck: AddressRecheck) {
      const result = await run(families.recheckAddress, recheck);
      // Only an empty list is warned about; without a result or a list the length is undefined and
      // nothing is logged here.
      if (result?.data?.DaData?.length === 0) {
        log.warn('Не удалось перепроверить адрес. Перезаполните адрес вручную');
      }
    },
    /** Asks nothing while the list of the same query is held or on its way. */
    async getSpeedToTech(query: SpeedsQuery) {
      const held = getState().speedToTechnologyState;
      // After a failure nothing is loading and no data is held, so the same query goes out again.
      // The comparison is shallow: a new object { tariffId: 1 } equals the held one, while a
      // nested object would have to be the same reference.
      if ((held.isLoading || held.data) && shallowEqual(held.query, query)) return;
      await run(families.getSpeedToTech, query);
    },
    /** Asks nothing while a reservation runs or stands. */
    async reserveTimeslot(body: TimeslotReservationBody) {
      if (isVisitFixed(getState())) return;
      const reserved = await run(families.reserveTimeslot, body);
      // A reservation counts only with a TimeSlotId; without one the order is not modified.
      if (reserved && isSuccess(reserved) && reserved.data?.TimeSlotId) {
        // Not awaited: the operation resolves once the slot is reserved, and this second request
        // goes on by itself.
        run(families.modifyOrderTimeslot, getOrderTimeslotChange(body, reserved.data));
      }
    },
    performOrder: createSaves(core, requests),
    getOrder: (query: object) => loadOrder(core, requests, query),

    getAddressSuggestion: request(families.getAddressSuggestion),
    getSmsCode: request(families.getSmsCode),
    verifySmsCode: request(families.verifySmsCode),
    getVsmKey: request(families.getVsmKey),
    getPersonalInfo: request(families.getPersonalInfo),
    getDocument: request(families.getDocument),
    getDocumentTypes: request(families.getDocumentTypes),
    getMsisdn: request(families.getMsisdn),
    reserveMsisdn: request(families.reserveMsisdn),
    checkMsisdn: request(families.checkMsisdn),
    getRegionIsoCode: request(families.getRegionIsoCode),
    getAvailableTariffs: request(families.getAvailableTariffs),
    checkSubscriberTariff: request(families.checkSubscriberTariff),
    getBroadbandTariffs: request(families.getBroadbandTariffs),
    getServicesForSell: request(families.getServicesForSell),
    changeBroadbandServices: request(families.changeBroadbandServices),
    getEquipmentTypes: request(families.getEquipmentTypes),
    saveInvoiceEquipment: request(families.saveInvoiceEquipment),
    getInvoiceEquipmentHistory: request(families.getInvoiceEquipmentHistory),
    getTimeslots: request(families.getTimeslots),
    deleteTimeslot: request(families.deleteTimeslot),
    modifyOrderTimeslot: request(families.modifyOrderTimeslot),
    cancelOrder: request(families.cancelOrder),
    deleteOrder: request(families.deleteOrder),
    transferOrder: request(families.transferOrder),
    setOrderStatus: request(families.setOrderStatus),
    changeOrderWaitState: request(families.changeOrderWaitState),
    modifyVsmData: request(families.modifyVsmData),
    getOrderList: request(families.getOrderList),
    getOrderHistory: request(families.getOrderHistory),
    getHandbooks: request(families.getHandbooks),
    getMacroRegions: request(families.getMacroRegions),
    getRegions: request(families.getRegions),
    getOrderVsmStatuses: request(families.getOrderVsmStatuses),
    getOperationReasons: request(families.getOperationReasons),
  };
}
