import { useEffect, useState } from 'react';

/** Of requests for the same thing only the latest counts, in whatever order the answers come. */
export function latestOnly() {
  let latest = 0;
  return {
    /** Called as a request goes out; gives the question whether its answer still counts. */
    begin() {
      latest += 1;
      const own = latest;
      return () => own === latest;
    },
    /** No answer that is on its way counts any more. */
    drop() {
      latest += 1;
    },
  };
}

/** As `latestOnly`; nothing counts once the component is gone. */
export function useLatestOnly() {
  const [requests] = useState(latestOnly);
  useEffect(() => requests.drop, [requests]);
  return requests;
}

/** For an effect that asks: what it returns is the clean-up, after which the answer doesn't count. */
export function whileWanted(ask: (isWanted: () => boolean) => unknown) {
  const requests = latestOnly();
  ask(requests.begin());
  return requests.drop;
}
