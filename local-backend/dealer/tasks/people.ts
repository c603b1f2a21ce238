/*
 * Lets the portal look up people and groups for tasks. Both profile lists share usersPage and
 * differ only in whether the search text must be sent. The groups come from the fixed GROUPS list.
 */
import { call } from '../../core/call';
import { optional, record, text } from '../../core/shapes';
import type { World } from '../../core/world';
import { allDealers, fullNameOf } from '../../people/dealers';
import { refusal, signedIn } from '../doors';
import { contains, count, pageOf } from '../lists';
import { GROUPS } from './process';

/**
 * Searching and sorting come before paging, so a page is cut from the whole result. Names are
 * ordered by Russian rules, and the fields are picked by name, which leaves out the rest of the
 * dealer, such as the password.
 */
const usersPage = (world: World, query: { page: number; size: number; searchString?: string }) =>
  pageOf(
    allDealers(world)
      .filter((dealer) => contains(fullNameOf(dealer), query.searchString))
      .sort((one, other) => fullNameOf(one).localeCompare(fullNameOf(other), 'ru'))
      .map(({ userId, firstName, lastName, patronymic, position, phone, email }) => ({
        ...{ userId, firstName, lastName, patronymic },
        ...{ position, phone, email },
      })),
    query.page,
    query.size,
  );

/** Those who work on tasks. */
export const people = [
  call(
    'GET /gw/secured/profile/profile/all',
    signedIn,
    { query: record({ page: count, size: count, searchString: text }) },
    ({ query, world }) => usersPage(world, query),
  ),
  call(
    'GET /gw/secured/profile/profile/task',
    signedIn,
    { query: record({ page: count, size: count, searchString: optional(text) }) },
    ({ query, world }) => usersPage(world, query),
  ),

  call('GET /gw/secured/auth/user/groups/', signedIn, {}, ({ caller }) => {
    // The same right is needed to hand a task to a group, in checkResponsible.
    if (!caller.dealer.kmrUser) throw refusal(403, 'Недостаточно прав');
    return { groups: GROUPS };
  }),
  call('GET /gw/secured/auth/group/:id', signedIn, {}, ({ path }) => {
    // One group can be read by any signed-in dealer, as a task's answer may name it.
    const group = GROUPS.find(({ id }) => String(id) === path.id);
    if (!group) throw refusal(404, 'Группа не найдена');
    return group;
  }),
];
