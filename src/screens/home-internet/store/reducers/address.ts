/*
 * Holds the reducers for the address part of an order: its check, its suggestions and its recheck.
 * They write into the working copy they are given. A successful check also copies its findings
 * into the order, and both the check and the recheck leave a NeedAction mark in autoActions.
 */
import {
  type AddressType,
  AddressTypes,
  getAddressByType,
  type LevelLists,
} from '../../model/address';
import { actions } from '../actions';
import { families } from '../families';
import { parseRecheckAddressToState } from '../rules/address';
import { chosenOfLists, mergeSuggestions, parseAddressToSuggestions } from '../rules/suggestions';
import { initialState, type OrderStoreState } from '../state';
import { onRequest, together } from './makers';

/** The lists of an address that arrives whole are its chosen levels too. */
export function setLevelLists(state: OrderStoreState, type: AddressType, lists: LevelLists | null) {
  // Both are written together, or the chosen levels would belong to an earlier address.
  state.addressSuggestion[type] = lists;
  state.chosenSuggestions[type] = chosenOfLists(lists);
}

export const addressReducers = {
  checkAddressReducer: together(
    onRequest(families.checkAddress, {
      start(state) {
        // Starting from the initial state removes the result and message of the previous check, so
        // they are not taken for those of the new one.
        state.checkAddressState = { ...initialState.checkAddressState, isLoading: true };
      },
      success(state, { data, message }) {
        state.checkAddressState = { isLoading: false, isError: false, data, message };
        state.autoActions.checkAddress = 'NeedAction';
        // A success can come without data; the order then keeps the values it had.
        if (!data) return;
        const order = state.orderState;
        order.VsmOrderId = data.VsmOrderId;
        order.IsBrisel = data.IsBrisel;
        order.AvailableSpeedValue = data.MaxSpeed;
        order.AvailableTechnology = data.Technology;
        order.KladrRegion = data.KladrRegion;
        const address = getAddressByType(order, AddressTypes.Installation);
        if (address) address.OrponId = data.OrponId;
      },
      failed(state, { message }) {
        state.checkAddressState = { isLoading: false, isError: true, data: null, message };
      },
    }),
    actions.clearCheckAddressState.on((state) => {
      state.checkAddressState = initialState.checkAddressState;
    }),
  ),

  getAddressSuggestionReducer: onRequest(families.getAddressSuggestion, {
    start({ addressSuggestion }) {
      // One flag stands beside the lists of the address types, so a search for one marks them all
      // as loading.
      addressSuggestion.isLoading = true;
    },
    success({ addressSuggestion }, { data, argument: { addressType } }) {
      addressSuggestion[addressType] = mergeSuggestions(addressSuggestion[addressType], data);
      addressSuggestion.isLoading = false;
    },
    failed({ addressSuggestion }) {
      addressSuggestion.isLoading = false;
    },
  }),

  changeCheckAddressStatusReducer: actions.changeCheckAddressStatus.on((state, status) => {
    state.autoActions.checkAddress = status;
  }),

  recheckAddressReducer: families.recheckAddress.success.on((state, { data, argument }) => {
    const type = argument.addressType;
    const found = data?.DaData?.[0]?.SearchAccuracy;
    // Without a first match the levels chosen so far stay.
    if (found) state.chosenSuggestions[type] = chosenOfLists(parseAddressToSuggestions(found));
    state.addressSuggestion[type] = mergeSuggestions(state.addressSuggestion[type], data);
    // The rule is given the state with the new lists and chosen levels already in it.
    state.orderState = parseRecheckAddressToState(state, data, type);
    state.autoActions.recheckAddress[type] = 'NeedAction';
  }),
};
