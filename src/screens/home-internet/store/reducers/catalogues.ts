/*
 * Keeps the answers of the lookup requests in the state: lists, tariffs, the key and the region
 * code. Many need only one of two makers, the first naming a state field, the second picking a
 * part of the state that has loading and error flags. Others also react to the start of a request
 * or write into the order.
 */
import { shallowEqual } from 'react-redux';
import type { AvailableTariffs } from '../../model/answers';
import { actions } from '../actions';
import { families } from '../families';
import { processSubscriberTariff } from '../rules/agreement';
import type { OrderStoreState } from '../state';
import { keeping, keepingWithFlags, together } from './makers';

/**
 * Puts the tariff into the order's agreement when the rule finds one; otherwise the agreement
 * stays as it was. Two requests share it, so the last success with a match decides.
 */
function takeOwnTariff(
  { orderState }: OrderStoreState,
  { data }: { data: AvailableTariffs | null },
) {
  const agreement = processSubscriberTariff(orderState, data);
  if (agreement) orderState.Agreement = agreement;
}

export const catalogueReducers = {
  getVsmKeyReducer: together(
    families.getVsmKey.start.on((state, query) => {
      // With the key of another region the address would be offered that region's prices.
      if (!shallowEqual(state.vsmKeyQuery, query)) state.vsmKey = null;
      // Remembered at the start, not on success, so the next request is compared with the latest
      // query. Asking again with the same RegionCode and IsBrisel keeps the held key in the
      // meantime.
      state.vsmKeyQuery = query;
    }),
    keeping(families.getVsmKey, 'vsmKey'),
  ),
  getMacroRegionsReducer: keeping(families.getMacroRegions, 'macroRegions'),
  getRegionsReducer: keeping(families.getRegions, 'regions'),
  getHandbooksReducer: keeping(families.getHandbooks, 'handbooks'),
  getOrderListReducer: keeping(families.getOrderList, 'orderList'),
  getOrderVsmStatusesReducer: keeping(families.getOrderVsmStatuses, 'vsmStatuses'),
  getOperationReasonsReducer: keeping(families.getOperationReasons, 'operationReasons'),
  getOrderHistoryReducer: keeping(families.getOrderHistory, 'orderHistory'),

  getBroadbandTariffsReducer: keepingWithFlags(
    families.getBroadbandTariffs,
    (state) => state.broadbandTariffsState,
  ),
  getServicesForSellReducer: keepingWithFlags(
    families.getServicesForSell,
    (state) => state.servicesForSellState,
  ),
  changeBroadbandServicesReducer: keepingWithFlags(
    families.changeBroadbandServices,
    (state) => state.tariffConstructorCosts,
  ),
  invoiceEquipmentHistoryReducer: keepingWithFlags(
    families.getInvoiceEquipmentHistory,
    (state) => state.invoiceHistoryState,
  ),

  getRegionIsoCodeReducer: families.getRegionIsoCode.success.on((state, { data }) => {
    if (!data) return;
    state.regionIsoCodeState = data;
    state.orderState.OrderRegionCode = data.RegionIsoCode;
    state.autoActions.regionIsoCode = 'NeedAction';
  }),
  getAvailableTariffsReducer: together(
    families.getAvailableTariffs.start.on((state) => {
      // The earlier tariffs go at once, so they are not offered while those of the new query load.
      state.availableTariffsState = { isLoading: true, isError: false, data: null };
    }),
    keepingWithFlags(families.getAvailableTariffs, (state) => state.availableTariffsState),
    families.getAvailableTariffs.success.on(takeOwnTariff),
  ),
  checkSubscriberTariffsReducer: together(
    keepingWithFlags(families.checkSubscriberTariff, (state) => state.subscriberTariffState),
    families.checkSubscriberTariff.success.on(takeOwnTariff),
  ),
  clearAgreementReducer: actions.clearAgreement.on(({ orderState }) => {
    // The key is removed, not set to undefined, so the order has no Agreement field at all.
    delete orderState.Agreement;
  }),
  saveInvoiceEquipmentReducer: families.saveInvoiceEquipment.success.on((state) => {
    // The modal closes here only on success; an error does not close it.
    state.isEquipmentChangeModalVisible = false;
  }),
};
