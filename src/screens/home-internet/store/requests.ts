import type { PelorinApi } from '@/api/groups/pelorinApi';
import { latestOnly } from '@/api/latestOnly';
import { log } from '@/platform/log';
import type { Action } from './actions';
import type { Family } from './families';
import { isSuccess, type Result } from './results';
import type { OrderStoreState } from './state';

/** What the requests need of their store. */
export interface StoreCore {
  client: PelorinApi;
  getState: () => OrderStoreState;
  dispatch: (action: Action) => void;
  /** Tells the seller why a request came to nothing; without words, that it did. */
  showBanner: (text: string | null) => void;
  isEnded: () => boolean;
}

type Asked<Data> = Result<Data> & { isUnanswered?: boolean };

export function createRequests(core: StoreCore) {
  const kinds = new Map<string, ReturnType<typeof latestOnly>>();
  function ofKind({ base }: { base: string }) {
    const requests = kinds.get(base) ?? latestOnly();
    kinds.set(base, requests);
    return requests;
  }

  /** Marks a request as under way; gives the question whether it is still the one that counts. */
  function announce<Argument, Data>(family: Family<Argument, Data>, argument: Argument) {
    const isNewest = ofKind(family).begin();
    core.dispatch(family.start(argument));
    return () => isNewest() && !core.isEnded();
  }

  async function ask<Argument, Data>(
    { call, mapping, base, title = base }: Family<Argument, Data>,
    argument: Argument,
  ): Promise<Asked<Data>> {
    try {
      const result = mapping(await call(core.client, argument));
      if (result.outcome === 'warning') log.info(`${title} Успешно. ${result.message ?? ''}`);
      if (!isSuccess(result)) log.warn(`${title} Ошибка. ${result.message ?? ''}`);
      return result;
    } catch (error) {
      log.warn(`${title} Ошибка.`, error);
      return { outcome: 'failure', data: null, message: null, isUnanswered: true };
    }
  }

  function file<Argument, Data>(
    family: Family<Argument, Data>,
    argument: Argument,
    { isUnanswered, ...result }: Asked<Data>,
  ) {
    const isTold = isUnanswered ? family.banner : family.tellsRefusal && !isSuccess(result);
    if (isTold) core.showBanner(result.message);
    const action = family[result.outcome === 'warning' ? 'success' : result.outcome];
    core.dispatch(action({ ...result, argument }));
  }

  /** Never fails. Gives nothing when the answer no longer counts: then no chain goes on from it. */
  async function run<Argument, Data>(
    family: Family<Argument, Data>,
    argument: Argument,
  ): Promise<Result<Data> | undefined> {
    if (core.isEnded()) return undefined;
    const counts = announce(family, argument);
    const result = await ask(family, argument);
    if (!counts()) return undefined;
    file(family, argument, result);
    return result;
  }

  return {
    announce,
    ask,
    file,
    run,
    /** No answer of this kind that is on its way counts any more. */
    drop: (family: { base: string }) => ofKind(family).drop(),
  };
}

export type Requests = ReturnType<typeof createRequests>;
