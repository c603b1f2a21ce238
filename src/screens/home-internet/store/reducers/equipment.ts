/*
 * Stores the lists of speeds and of equipment on offer and keeps the order's price in step with
 * them. In both success handlers the new list goes into the state first, because `pricesOf` reads
 * it from there, and the loading stage moves on last.
 */
import { families } from '../families';
import { pricesOf, technologyOf } from '../rules/equipment';
import { onRequest, reachStage } from './makers';

export const equipmentReducers = {
  getSpeedToTechnologyReducer: onRequest(families.getSpeedToTech, {
    start(state, query) {
      // The query is kept beside the list, so the state tells what the list was asked for.
      state.speedToTechnologyState = { isLoading: true, data: null, query };
    },
    success(state, { data, argument }) {
      state.speedToTechnologyState = { isLoading: false, data, query: argument };
      // A new list ends the choice, unless it offers that of a loaded order.
      const loaded = state.order.data;
      // Speed is compared with the order being edited, technology with the order as loaded. With
      // speed 100 in the form and technology 2 in the loaded order, only an option with both is
      // kept; with no loaded order none is.
      const kept = data?.find(
        ({ SpeedId, TechnologyId }) =>
          loaded && SpeedId === state.orderState.BcSpeedId && TechnologyId === loaded.TechnologyId,
      );
      // When nothing is kept, `technologyOf` gives both fields as undefined, and assigning them
      // clears the old choice. Prices must come after this, as they look the choice up.
      Object.assign(state.orderState, technologyOf(kept));
      state.prices = pricesOf(state);
      reachStage(state, 'SpeedTechnologyReady');
    },
    failed(state) {
      state.speedToTechnologyState.isLoading = false;
    },
  }),

  getEquipmentTypeReducer: onRequest(families.getEquipmentTypes, {
    start(state) {
      state.equipmentTypes = { isLoading: true, data: null };
    },
    success(state, { data }) {
      state.equipmentTypes = { isLoading: false, data };
      state.prices = pricesOf(state);
      reachStage(state, 'EquipmentTypesReady');
    },
    failed(state) {
      state.equipmentTypes.isLoading = false;
    },
  }),
};
