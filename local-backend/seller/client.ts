import { elevenDigits } from '../core/phones';
import { flag, nullable, number, oneOf, optional, record, text, textLike } from '../core/shapes';

/** A file name or a data address has no place where a picture's content is expected. */
export const pngInBase64 = textLike(/^iVBORw0KGgo[\w+/]+=*$/, 'a PNG picture in base64');

const uuid = textLike(
  /^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/i,
  'a random UUID',
);

export const icc = textLike(/^\w{20}$/, 'an ICC of 20 characters');

/** An instant as JSON writes it, or the empty text where the seller gave no date. */
export const dateOrNothing = textLike(
  /^(\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d\.\d{3}Z)?$/,
  'a date and time in UTC, or the empty text',
);

/** What a sale tells of the client's person. */
export const clientInfo = {
  birthPlace: text,
  birthDate: dateOrNothing,
  gender: optional(oneOf(0, 1)),
  firstName: text,
  lastName: text,
  middleName: text,
  email: optional(text),
  signature: pngInBase64,
};

export const clientAddress = {
  zipCode: optional(text),
  region: text,
  city: text,
  street: text,
  house: text,
  building: optional(text),
  frame: optional(text),
  flat: optional(text),
};

const addressForPartner = record({
  regionName: nullable(text),
  kladrId: nullable(text),
  cityName: text,
  streetName: text,
  houseName: text,
});

export const clientAddressWithPartnerForm = {
  ...clientAddress,
  addressForMappingByVSM: optional(addressForPartner),
};

/** The members that every sale has, whatever is sold. */
export const sale = {
  requestUuid: uuid,
  clientIdentityCard: record({
    citizenship: text,
    issuedId: textLike(/^(\d{3}-\d{3}|-)$/, 'a department code, or a lone dash'),
    issuedBy: text,
    issuedDate: dateOrNothing,
    series: text,
    number: text,
    typeId: number,
  }),
  clientMigrationCard: optional(
    record({
      numberMigrationCard: nullable(text),
      validFrom: nullable(text),
      validUntil: nullable(text),
    }),
  ),
  isInformation: record({
    isAgreeUseSubscriberInfo: flag,
    isPersonalDataDelegation: flag,
    isRefuseSmsAdvertising: flag,
    isNotAcceptDs: flag,
    isNotTariffSms: flag,
  }),
  geolocation: text,
};

export const stockCard = record({ ICC: icc, msisdn: elevenDigits });

/** The client as the number of the identity document tells one from another. */
export const documentOf = ({ series, number: last }: { series: string; number: string }) =>
  series + last;
