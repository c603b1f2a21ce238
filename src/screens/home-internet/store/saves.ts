import type { OrderSave } from '../model/order';
import { earlierSaveAnswered } from './actions';
import { families } from './families';
import type { Requests, StoreCore } from './requests';
import type { OrderStoreState } from './state';

/** The newest save failed without a word. The id keeps its repeat from making a second order. */
export const mayRepeatSave = ({ perform, orderState }: OrderStoreState) =>
  perform.isError && !perform.message && Boolean(orderState.OrderId);

/**
 * Saves go out one at a time, for a second one without the id of the first would make a second
 * order. Each holds the whole order, so one that still waits gives way to a newer one.
 */
export function createSaves({ getState, dispatch }: StoreCore, { announce, ask, file }: Requests) {
  const family = families.performOrder;
  let queue = Promise.resolve();
  let isFinal = false;

  return function performOrder(body: OrderSave) {
    // Nothing follows the final save but its repeat: no double, and no draft that would undo it.
    if (isFinal && (body.IsDraft || !mayRepeatSave(getState()))) return queue;
    isFinal = !body.IsDraft;
    const counts = announce(family, body);
    queue = queue.then(async () => {
      if (!counts()) return;
      const sent = { ...body, OrderId: getState().orderState.OrderId ?? body.OrderId };
      const result = await ask(family, sent);
      if (counts()) file(family, sent, result);
      else dispatch(earlierSaveAnswered(result.data));
    });
    return queue;
  };
}
