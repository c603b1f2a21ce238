import type { SellSimClientData } from './saleRecord';
import type { SimInOrder } from './simCards';

type Change<Value> = Value | ((current: Value) => Value);

/**
 * One client's sale. Once it has ended it keeps what it held, for the screens that are still sliding
 * away, and takes nothing more: a late answer or a step that writes as it goes reaches no other sale.
 */
export interface Sale {
  isRunning(): boolean;
  /** The record at this moment, for steps and handlers; what is drawn comes from `useSaleData`. */
  sellSimClientData(): SellSimClientData;
  /** The order at this moment; what is drawn comes from `useSims`. */
  sims(): SimInOrder[];
  setSellSimClientData(change: Change<SellSimClientData>): void;
  setSims(change: Change<SimInOrder[]>): void;
  /** Puts parts into the record; its other parts stay. */
  add(parts: SellSimClientData): void;
  /** As `add`, at once, and then into the stored copy too. Never fails. */
  save(parts: SellSimClientData): Promise<void>;
  /** Takes from the stored copy the parts that the record lacks. Never fails. */
  restore(): Promise<void>;
  subscribe(listener: () => void): () => void;
}

/** What a sale leaves outside itself. */
export interface SaleTraces {
  read(): Promise<SellSimClientData | undefined>;
  add(parts: SellSimClientData): Promise<void>;
  /** Removes the stored copy and the client's refusals. */
  remove(): void;
}

/** Holds the one sale that runs. */
export interface SaleKeeper {
  current(): Sale;
  /** Ends the sale that runs, leaving nothing of it, and begins one with this record. */
  begin(start: SellSimClientData): void;
  end(): void;
}

export function createSaleKeeper(traces: SaleTraces): SaleKeeper {
  let current = createSale({});

  function createSale(start: SellSimClientData): Sale {
    let data = start;
    let sims: SimInOrder[] = [];
    const listeners = new Set<() => void>();
    const change = (apply: () => void) => {
      if (!sale.isRunning()) return;
      apply();
      for (const listener of [...listeners]) listener();
    };

    const sale: Sale = {
      isRunning: () => current === sale,
      sellSimClientData: () => data,
      sims: () => sims,
      setSellSimClientData: (next) =>
        change(() => {
          data = typeof next === 'function' ? next(data) : next;
        }),
      setSims: (next) =>
        change(() => {
          sims = typeof next === 'function' ? next(sims) : next;
        }),
      add: (parts) => sale.setSellSimClientData((held) => ({ ...held, ...parts })),
      async save(parts) {
        sale.add(parts);
        if (sale.isRunning()) await traces.add(parts);
      },
      async restore() {
        const stored = await traces.read();
        if (stored) sale.setSellSimClientData((held) => ({ ...stored, ...held }));
      },
      subscribe(listener) {
        listeners.add(listener);
        return () => listeners.delete(listener);
      },
    };
    return sale;
  }

  function begin(start: SellSimClientData) {
    current = createSale(start);
    traces.remove();
  }

  return { current: () => current, begin, end: () => begin({}) };
}
