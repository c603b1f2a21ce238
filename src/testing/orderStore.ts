import { type PelorinAnswer, pelorinApi } from '@/api/groups/pelorinApi';
import { createOrderStore } from '@/screens/home-internet/store/orderStore';

interface HeldCall {
  name: string;
  /** As it would travel. */
  sent: unknown;
  settle(answer?: PelorinAnswer): Promise<void>;
}

/** Lets all that waits for an answer run on. */
export const settled = () => new Promise<void>((resolve) => setTimeout(resolve));

/** A home-internet order whose every call waits until the test answers it. */
export function playOrderStore() {
  const calls: HeldCall[] = [];
  const held = (name: string) => (argument?: object) =>
    new Promise<PelorinAnswer>((resolve, reject) => {
      calls.push({
        name,
        sent: argument && JSON.parse(JSON.stringify(argument)),
        settle(answer) {
          if (answer) resolve(answer);
          else reject(new Error('No answer'));
          return settled();
        },
      });
    });
  const client = Object.fromEntries(Object.keys(pelorinApi).map((name) => [name, held(name)]));
  const showBanner = jest.fn();
  const store = createOrderStore({ ...pelorinApi, ...client }, showBanner);

  const callsOf = (name: keyof typeof pelorinApi) => calls.filter((call) => call.name === name);
  return {
    store,
    showBanner,
    sentTo: (name: keyof typeof pelorinApi) => callsOf(name).map(({ sent }) => sent),
    /** Answers the last call of a name, or an earlier one; without an answer the call fails. */
    async answer(name: keyof typeof pelorinApi, answer?: PelorinAnswer, index = -1) {
      await settled();
      const call = callsOf(name).at(index);
      if (!call) throw new Error(`${name} was not called`);
      await call.settle(answer);
    },
  };
}

export const enveloped = (Data: unknown, ResultType = 1, MessageText?: string): PelorinAnswer => ({
  status: 200,
  data: { ResultType, Data, MessageText },
});
