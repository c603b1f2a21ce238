import type { OrderSave } from '../model/order';
import { earlierSaveAnswered } from './actions';
import { families } from './families';
import type { Requests, StoreCore } from './requests';

/**
 * Saves go out one at a time, for a second one without the id of the first would make a second
 * order. Each holds the whole order, so one that still waits gives way to a newer one.
 */
export function createSaves({ getState, dispatch }: StoreCore, { announce, ask, file }: Requests) {
  const family = families.performOrder;
  let queue = Promise.resolve();
  let isFinal = false;

  return function performOrder(body: OrderSave) {
    // Nothing follows the final save: neither its double nor a draft that would undo it.
    if (isFinal) return queue;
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
