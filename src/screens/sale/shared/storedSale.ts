import {
  deleteValue,
  getEncrWithKuznechikValue,
  setEncrWithKuznechikValue,
} from '@/api/protectedStore';
import { store } from '@/app/store/store';
import { log } from '@/platform/log';
import type { SaleTraces } from '../model/sale';
import { type SellSimClientData, sellSimClientData } from '../model/saleRecord';
import { resetSellSimAction, setHasBeautifulNumber } from '../model/sellSimSlice';

const KEY = 'sellSimClientData';

let lastStep: Promise<unknown> = Promise.resolve();

/** One step at a time: a part that is written while another one is read would be lost. */
function inTurn<Result>(step: () => Promise<Result>): Promise<Result> {
  const result = lastStep.then(step);
  lastStep = result.catch(() => undefined);
  return result;
}

/** What a new sale would read is nothing, or the last client's where the removal has failed. */
let isEnded = false;

const read = async () => (isEnded ? undefined : getEncrWithKuznechikValue(KEY, sellSimClientData));

/** The encrypted copy of the sale in progress, to which the steps add their parts. */
export const storedSale = {
  read: () => inTurn(read),
  /** Puts parts into the copy; without one they begin it. */
  add: (parts: SellSimClientData) =>
    inTurn(async () => {
      await setEncrWithKuznechikValue(KEY, { ...(await read()), ...parts });
      isEnded = false;
    }),
  remove: () =>
    inTurn(() => {
      isEnded = true;
      return deleteValue(KEY);
    }),
};

export const saleTraces: SaleTraces = {
  read: storedSale.read,
  // The sale goes on from the record in memory.
  add: (parts) => storedSale.add(parts).catch(() => log.warn('The copy of the sale is not stored')),
  remove() {
    store.dispatch(resetSellSimAction());
    store.dispatch(setHasBeautifulNumber(false));
    storedSale.remove();
  },
};
