import { PHONE_FIELD_MASK } from '@/components/text/textFormatters';

/** The types of contact whose value is a phone number. */
const PhoneContactsTypes = [1, 2, 3, 4];
export const MOBILE_PHONE = 2;

export const isPhoneType = (typeId?: number | null) => PhoneContactsTypes.includes(typeId ?? 0);

export const getContactMask = (typeId?: number) =>
  isPhoneType(typeId) ? PHONE_FIELD_MASK : undefined;

/** What is no whole phone number stays as it was typed. */
export const formatContactData = (typeId: number | null | undefined, data: string) =>
  isPhoneType(typeId) ? data.replace(/^.?(...)(...)(..)(..)$/, '+7 ($1) $2-$3-$4') : data;
