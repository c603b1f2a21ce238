/**
 * Joins names as surname, first name, patronymic, and raises a text's first letter; empty stays
 * empty.
 */
interface Named {
  surname?: string;
  firstName?: string;
  patronymicName?: string;
}

export const getFullUserName = (user: Named | undefined) =>
  user && [user.surname, user.firstName, user.patronymicName].map((part) => part ?? '').join(' ');

export const capitalize = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);
