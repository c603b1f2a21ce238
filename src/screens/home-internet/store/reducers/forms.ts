/*
 * Applies what the seller enters in the forms, and what screens set directly, to the order store.
 * A form change passes through the rules, which work out the new order, prices and timeslot from
 * the state and the change; the results are then stored and the form is marked as changed. The
 * other actions write their values straight into the state, and most of them leave that mark
 * alone.
 */
import { type AddressChange, type AddressType, AddressTypes } from '../../model/address';
import { actions } from '../actions';
import { processAddress, processChosenLevels } from '../rules/address';
import { processDocument } from '../rules/document';
import { processPrices } from '../rules/equipment';
import { processMainForm } from '../rules/mainForm';
import { processSelectedTimeslot } from '../rules/visit';
import type { OrderStoreState } from '../state';
import { setLevelLists } from './address';
import { together } from './makers';

function chooseLevels(
  { chosenSuggestions }: OrderStoreState,
  change: { [Type in AddressType]?: AddressChange },
  type: AddressType,
) {
  // Without a part for this address type the levels stay as they were. Otherwise the highest level
  // that the part names decides: a new city keeps the levels above it and drops those beneath that
  // the change doesn't bring.
  chosenSuggestions[type] = processChosenLevels(chosenSuggestions[type], change[type]);
}

export const formReducers = {
  stateReducer: together(
    actions.changeMainFormState.on((state, change) => {
      state.orderState = processMainForm(state, change);
      // Must follow the line above: prices are reckoned from the technology and equipment codes in
      // `orderState`, so the other order would price the previous choice.
      state.prices = processPrices(state, change);
      state.selectedTimeslotData = processSelectedTimeslot(state, change);
      chooseLevels(state, change, AddressTypes.Installation);
      state.isFormChanged = true;
    }),
    actions.changePersonalForm.on((state, change) => {
      // `processDocument` gives an object with the single key `Document`, hence the spread.
      // `processAddress` applies the change to the chosen levels for itself, so it doesn't depend
      // on `chooseLevels` below.
      state.orderState = {
        ...state.orderState,
        Address: processAddress(state, change, AddressTypes.Registration),
        ...processDocument(state.orderState, change),
      };
      chooseLevels(state, change, AddressTypes.Registration);
      state.isFormChanged = true;
    }),
    actions.changeReasonsState.on((state, { ReasonId, ReasonComment }) => {
      // A missing or empty value leaves the earlier one, so a change may name just one of the two
      // fields.
      if (ReasonId) state.reasonsState.ReasonId = ReasonId;
      if (ReasonComment) state.reasonsState.ReasonComment = ReasonComment;
      state.isFormChanged = true;
    }),
    actions.changeContextState.on((state, fields) => {
      // The merge is shallow: a nested object among the fields replaces the old one whole.
      Object.assign(state, fields);
    }),
    actions.changeAddressState.on(({ orderState }, address) => {
      // Replaces the entire list, so addresses of other types go as well.
      orderState.Address = [address];
    }),
    actions.changeSuggestionsState.on((state, { addressType, data }) => {
      setLevelLists(state, addressType, data);
    }),
    actions.changeAutoActionsState.on(({ autoActions }, entries) => {
      Object.assign(autoActions, entries);
    }),
  ),

  priceReducer: actions.setConstructorPrice.on(({ orderState }, TotalCost) => {
    // The order of the spread matters: the empty `Tariff` serves only an agreement that has no
    // such key, while `TotalCost` comes last and wins over the old total. Lines already in the
    // agreement stay.
    orderState.Agreement = { Tariff: [], ...orderState.Agreement, TotalCost };
  }),

  numberModalReducer: together(
    actions.changeNumberModalVisibility.on((state, isVisible) => {
      state.isNumberModalVisible = isVisible;
    }),
    actions.changeNumberModalType.on((state, type) => {
      state.numberModalType = type;
    }),
  ),

  modalVisibilityReducer: together(
    actions.changeTariffModalVisibility.on((state, isVisible) => {
      state.isTariffModalVisible = isVisible;
    }),
    actions.changeEquipmentModalVisibility.on((state, isVisible) => {
      state.isEquipmentChangeModalVisible = isVisible;
    }),
  ),
};
