import { useEffect, useEffectEvent, useState } from 'react';
import { useConnectionReturn } from '@/api/device/connectionReturn';
import type { DealerUserData } from '../model/tasks';

export interface UsersPage {
  content?: DealerUserData[];
  totalPages?: number;
}

export type AskForUsers = (page: number, searchString: string) => Promise<UsersPage>;

/** The one request whose answer counts: a newer one takes its place. */
interface Request {
  purpose: 'opening' | 'search' | 'more';
  page: number;
}

interface Found {
  /** The text that gave page 0; further pages go on with it. */
  searchString: string;
  request?: Request;
  /** None before the first answer. */
  users?: DealerUserData[];
  nextPage?: number;
  /** The last request, if it failed. */
  failed?: Request;
}

/** One or two letters would find nearly everybody. */
export const isWorthSearching = (typed: string) => typed === '' || typed.length >= 3;

function withPage(found: Found, page: number, { content = [], totalPages = 0 }: UsersPage): Found {
  const all = [...(found.users ?? []), ...content];
  return {
    searchString: found.searchString,
    // Pages shift when somebody joins between two requests.
    users: [...new Map(all.map((user) => [user.userId, user])).values()],
    nextPage: page + 1 < totalPages ? page + 1 : undefined,
  };
}

/** The portal's users, page by page and searched on the server after a pause in the typing. */
export function usePagedUsers(ask: AskForUsers, pause: number) {
  const [found, setFound] = useState<Found>({
    searchString: '',
    request: { purpose: 'opening', page: 0 },
  });
  const { request } = found;
  const send = useEffectEvent((page: number) => ask(page, found.searchString));

  useEffect(() => {
    if (!request) return;
    const settle = (outcome: (held: Found) => Found) =>
      setFound((held) => (held.request === request ? outcome(held) : held));
    const waiting = setTimeout(
      () =>
        send(request.page).then(
          (answer) => settle((held) => withPage(held, request.page, answer)),
          () => settle((held) => ({ ...held, request: undefined, failed: request })),
        ),
      request.purpose === 'search' ? pause : 0,
    );
    return () => clearTimeout(waiting);
  }, [request, pause]);

  useConnectionReturn(() =>
    setFound((held) => {
      const missing = held.request ?? held.failed;
      return missing ? { ...held, failed: undefined, request: { ...missing } } : held;
    }),
  );

  return {
    users: found.users,
    searchString: found.searchString,
    loading: request?.purpose,
    hasFailed: found.failed !== undefined,
    search: (searchString: string) =>
      setFound({ searchString, request: { purpose: 'search', page: 0 } }),
    loadMore: () =>
      setFound((held) =>
        held.request || held.nextPage === undefined
          ? held
          : { ...held, failed: undefined, request: { purpose: 'more', page: held.nextPage } },
      ),
  };
}
