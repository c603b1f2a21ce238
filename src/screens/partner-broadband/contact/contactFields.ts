/*
 * Keeps the shape of the contact form, its checks and the way its values enter the order.
 */
import { validateEmail } from '@/components/text/textFormatters';
import type { VsmData } from '../model/order';

const PHONE_NUMBER_LENGTH = 10;

export const emptyContact = { name: '', phoneNumber: '', email: '', comment: '' };

export type ContactFields = typeof emptyContact;
export type ContactField = keyof ContactFields;

/**
 * Spaces alone count as no name. The email is checked only when needed, and a truthy answer from
 * validateEmail means it is wrong.
 */
export function wrongFieldsOf({ name, phoneNumber, email }: ContactFields, emailNeeded: boolean) {
  const wrong: ContactField[] = [];
  if (!name.trim()) wrong.push('name');
  if (phoneNumber.length < PHONE_NUMBER_LENGTH) wrong.push('phoneNumber');
  if (emailNeeded && validateEmail(email)) wrong.push('email');
  return wrong;
}

/**
 * Returns a new order; the account is written to the order and to each product alike, so the two
 * cannot differ.
 */
export const withContact = (order: VsmData, fields: ContactFields, account: string): VsmData => ({
  ...order,
  accountGeneral: account,
  vsmClientData: {
    firstName: fields.name,
    contactEmail: fields.email,
    contactCellPhone: fields.phoneNumber,
  },
  note: fields.comment,
  vsmProducts: order.vsmProducts.map((product) => ({ ...product, account })),
});
