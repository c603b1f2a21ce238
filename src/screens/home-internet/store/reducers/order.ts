/*
 * Carries an order through loading, saving and the actions on it, such as cancelling or
 * transferring. Loading replaces the order's state with what the answer tells, while saves and
 * actions only take over the id and status from theirs. All of them but loading share
 * `isOrderActionLoading`. The answer to an earlier save is handled apart: it gives its id and
 * status but leaves the flags of the current save alone.
 */
import { AddressTypes } from '../../model/address';
import type { OrderSaveResult } from '../../model/answers';
import { actions, earlierSaveAnswered } from '../actions';
import { families } from '../families';
import { isSuccess, type Result } from '../results';
import { parseCallDate, parseOrderToMainState, parseStatusToState } from '../rules/loadedOrder';
import { parseAddressToSuggestions } from '../rules/suggestions';
import { initialState, type OrderStoreState } from '../state';
import { setLevelLists } from './address';
import { onRequest, together } from './makers';

/** The order's id and status stay as they are where an answer doesn't tell them. */
function takeSaveResult(
  { orderState, orderStatusState }: OrderStoreState,
  result: OrderSaveResult | null,
) {
  // The checks are for truthy values: an answer with `OrderId` 7 and no status sets the id and
  // leaves both status fields.
  if (result?.OrderId) orderState.OrderId = result.OrderId;
  if (result?.OrderStatusId) orderStatusState.statusId = result.OrderStatusId;
  if (result?.OrderStatusName) orderStatusState.statusName = result.OrderStatusName;
}

/** Even a refused save may have made the order, and tells its id. */
function endSave(state: OrderStoreState, result: Result<OrderSaveResult>) {
  const { data, message } = result;
  takeSaveResult(state, data);
  // A warning counts as success here, so its message is kept with `isError` false.
  state.perform = { isLoading: false, isError: !isSuccess(result), data, message };
  state.isFormChanged = false;
  state.isOrderActionLoading = false;
  // Set however the save ended, so whoever reads this flag must look at `perform` for the outcome.
  state.autoActions.afterPerform = 'NeedAction';
}

/**
 * Requests whose answers are all treated alike; a family added here gets the shared loading flag
 * and the taking over of id and status.
 */
const orderActions = [
  families.cancelOrder,
  families.deleteOrder,
  families.transferOrder,
  families.setOrderStatus,
  families.changeOrderWaitState,
];

export const orderReducers = {
  getOrderReducer: onRequest(families.getOrder, {
    start(state) {
      state.order.isLoading = true;
      // Needed for a second load: `reachStage` never leaves `Finished`, so without this reset the
      // later stages would be ignored.
      state.orderLoadingStatus = 'NotLoaded';
    },
    success(state, { data }) {
      state.order.isLoading = false;
      // An empty answer leaves the earlier order in place and the stage where it was.
      if (!data) return;
      state.order.data = data;
      state.orderState = parseOrderToMainState(state.orderState, data);
      state.orderStatusState = parseStatusToState(data);
      // Written directly and not through `reachStage`, so it replaces any stage that another
      // answer set in the meantime.
      state.orderLoadingStatus = 'OrderReady';
      state.callDate = parseCallDate(data);
      setLevelLists(state, AddressTypes.Installation, parseAddressToSuggestions(data.Address));
    },
    failed(state) {
      state.order.isLoading = false;
    },
  }),

  changeLoadingStatusReducer: actions.changeOrderLoadingStatus.on((state, stage) => {
    // Sets any stage without a check, also back from `Finished`.
    state.orderLoadingStatus = stage;
  }),

  orderActionsReducer: together(
    ...orderActions.map((family) =>
      onRequest(family, {
        start(state) {
          state.isOrderActionLoading = true;
        },
        success(state, { data }) {
          takeSaveResult(state, data);
          state.isOrderActionLoading = false;
        },
        failed(state) {
          // Unlike a refused save, a refused action has nothing taken from its answer.
          state.isOrderActionLoading = false;
        },
      }),
    ),
  ),

  performOrderReducer: together(
    onRequest(families.performOrder, {
      start(state) {
        // Built on the initial value, so the data and message of the previous save are gone while
        // the new one runs.
        state.perform = { ...initialState.perform, isLoading: true };
        state.isOrderActionLoading = true;
      },
      success: endSave,
      failed: endSave,
    }),
    earlierSaveAnswered.on(takeSaveResult),
  ),
};
