import { shallowEqual } from 'react-redux';
import { log } from '@/platform/log';
import type { AddressRecord } from '../model/address';
import type { CheckAddressParams } from '../model/addressCheck';
import { type Action, actions } from './actions';
import { type AddressRecheck, type Family, families, type Given } from './families';
import { loadOrder } from './orderLoading';
import { createRequests, type StoreCore } from './requests';
import { isSuccess } from './results';
import type { MainFormChange } from './rules/mainForm';
import { getOrderTimeslotChange, isVisitFixed, type ReserveTimeslotBody } from './rules/visit';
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
  const request =
    <Argument, Data>(family: Family<Argument, Data>) =>
    async (argument: Argument) => {
      await run(family, argument);
    };
  const plain = <Data>(family: Family<Given, Data>): ((argument?: object) => Promise<void>) =>
    request(family);

  async function clearCheckAddressState() {
    drop(families.checkAddress);
    dispatch(actions.clearCheckAddressState());
  }

  /** A check is of the address as it was. Its failure stays in sight until the next one. */
  function voidAddressCheck() {
    const { isLoading, data } = getState().checkAddressState;
    if (isLoading || data) clearCheckAddressState();
  }

  /** What is still being asked about one client must not be filed for the next. */
  function voidNumberCheck() {
    drop(families.getPersonalInfo);
    drop(families.getRegionIsoCode);
    drop(families.getAvailableTariffs);
    for (const field of ['personalInfo', 'availableTariffsState'] as const) {
      if (getState()[field].isLoading) {
        dispatch(actions.changeContextState({ [field]: initialState[field] }));
      }
    }
  }

  return {
    /** Voids the check of an address, a number or a name that it changes. */
    changeMainFormState(change: MainFormChange) {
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

    async checkAddress(query: CheckAddressParams) {
      const check = await run(families.checkAddress, query);
      const IsBrisel = check && isSuccess(check) ? check.data?.IsBrisel : undefined;
      if (typeof IsBrisel === 'boolean' && query.OrderRegionCode) {
        await run(families.getVsmKey, { RegionCode: query.OrderRegionCode, IsBrisel });
      }
    },
    async recheckAddress(recheck: AddressRecheck) {
      const result = await run(families.recheckAddress, recheck);
      if (result?.data?.DaData?.length === 0) {
        log.warn('Не удалось перепроверить адрес. Перезаполните адрес вручную');
      }
    },
    /** Asks nothing while the list of the same query is held or on its way. */
    async getSpeedToTech(query: object) {
      const held = getState().speedToTechnologyState;
      if ((held.isLoading || held.data) && shallowEqual(held.query, query)) return;
      await run(families.getSpeedToTech, query);
    },
    /** Asks nothing while a reservation runs or stands. */
    async reserveTimeslot(body: ReserveTimeslotBody) {
      if (isVisitFixed(getState())) return;
      const reserved = await run(families.reserveTimeslot, body);
      if (reserved && isSuccess(reserved) && reserved.data?.TimeSlotId) {
        run(families.modifyOrderTimeslot, getOrderTimeslotChange(body, reserved.data));
      }
    },
    performOrder: createSaves(core, requests),
    getOrder: (query?: object) => loadOrder(core, requests, query),

    getAddressSuggestion: request(families.getAddressSuggestion),
    getSmsCode: request(families.getSmsCode),
    verifySmsCode: request(families.verifySmsCode),
    getVsmKey: plain(families.getVsmKey),
    getPersonalInfo: plain(families.getPersonalInfo),
    getDocument: plain(families.getDocument),
    getDocumentTypes: plain(families.getDocumentTypes),
    getMsisdn: plain(families.getMsisdn),
    reserveMsisdn: plain(families.reserveMsisdn),
    checkMsisdn: plain(families.checkMsisdn),
    getRegionIsoCode: plain(families.getRegionIsoCode),
    getAvailableTariffs: plain(families.getAvailableTariffs),
    checkSubscriberTariff: plain(families.checkSubscriberTariff),
    getBroadbandTariffs: plain(families.getBroadbandTariffs),
    getServicesForSell: plain(families.getServicesForSell),
    changeBroadbandServices: plain(families.changeBroadbandServices),
    getEquipmentTypes: plain(families.getEquipmentTypes),
    saveInvoiceEquipment: plain(families.saveInvoiceEquipment),
    getInvoiceEquipmentHistory: plain(families.getInvoiceEquipmentHistory),
    getTimeslots: plain(families.getTimeslots),
    deleteTimeslot: plain(families.deleteTimeslot),
    modifyOrderTimeslot: plain(families.modifyOrderTimeslot),
    cancelOrder: plain(families.cancelOrder),
    deleteOrder: plain(families.deleteOrder),
    transferOrder: plain(families.transferOrder),
    setOrderStatus: plain(families.setOrderStatus),
    changeOrderWaitState: plain(families.changeOrderWaitState),
    modifyVsmData: plain(families.modifyVsmData),
    getOrderList: plain(families.getOrderList),
    getOrderHistory: plain(families.getOrderHistory),
    getHandbooks: plain(families.getHandbooks),
    getMacroRegions: plain(families.getMacroRegions),
    getRegions: plain(families.getRegions),
    getOrderVsmStatuses: plain(families.getOrderVsmStatuses),
    getOperationReasons: plain(families.getOperationReasons),
  };
}
