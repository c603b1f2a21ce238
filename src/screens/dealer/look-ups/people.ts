import { getFullUserName } from '@/api/device/text';
import type { DealerUserData, Person, Responsible } from '../model/tasks';

export const fullNameOf = ({ lastName, firstName, patronymic }: Omit<Person, 'id'> = {}) =>
  getFullUserName({ surname: lastName, firstName, patronymicName: patronymic })?.trim() ?? '';

export const isDealerUserDataObj = (one?: Responsible): one is DealerUserData =>
  one !== undefined && 'userId' in one && Boolean(one.userId);

export function getFullNameUserOrGroup(one?: Responsible) {
  if (!one) return '';
  return isDealerUserDataObj(one) ? fullNameOf(one) : (one.name ?? '');
}

/** A user and a group can have the same number. */
export const keyOfResponsible = (one: Responsible) =>
  isDealerUserDataObj(one) ? `user ${one.userId}` : `group ${one.id}`;

/** Full names begin with the surname. */
export const getFirstNameFromFullName = (fullName = '') =>
  fullName.trim().split(/\s+/)[1] ?? fullName;

export const convertConcernedUsersIntoFilterItem = (users: DealerUserData[]) =>
  users.map((user) => ({ name: fullNameOf(user), value: String(user.userId) }));

/** As plain text, whatever the case of the letters. */
export const contains = (name: string, sought: string) =>
  name.toLowerCase().includes(sought.toLowerCase());
