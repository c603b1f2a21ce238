import { flag, list, needed, nullable, number, type Read, record, text } from '@/platform/shapes';
import type { SellSimSlice } from './sellSimSlice';
import { scannedSimCard, untemplatedSim } from './simCards';

/** Its dates, as all of the client's, are ISO texts of midnight UTC, or empty. */
const clientInfo = record({
  lastName: text,
  firstName: text,
  middleName: text,
  birthDate: text,
  birthPlace: text,
  /** 1 is female, 0 male. */
  gender: number,
  email: text,
  /** A PNG in base64. */
  signature: text,
});

const clientIdentityCard = record({
  typeId: number,
  series: text,
  number: text,
  issuedBy: text,
  issuedDate: text,
  /** The department code. */
  issuedId: text,
  citizenship: text,
});

const clientMigrationCard = record({
  numberMigrationCard: text,
  validFrom: text,
  validUntil: text,
});

const clientAddress = record({
  zipCode: text,
  region: text,
  city: text,
  street: text,
  house: text,
  /** "Строение". */
  building: text,
  /** "Корпус". */
  frame: text,
  flat: text,
  /** The bare names, as the broadband partner takes them. */
  addressForMappingByVSM: record({
    regionName: nullable(text),
    kladrId: nullable(text),
    cityName: text,
    streetName: text,
    houseName: text,
  }),
});

/** True always means that the client refused, whatever the name says. */
const isInformation = record({
  isAgreeUseSubscriberInfo: flag,
  isPersonalDataDelegation: flag,
  isRefuseSmsAdvertising: flag,
  isNotAcceptDs: flag,
  isNotTariffSms: flag,
});

const mnpInfo = record({
  /** Of the card that is sold: 11 digits. */
  newPhoneNumber: text,
  /** The number that moves to it: 10 digits. */
  portingNumber: text,
  /** The phone's own wall clock, kept in the UTC fields of an ISO text. */
  portingDate: text,
  /** One more number that hears of the transfer: 10 digits. */
  phoneForNotify: text,
});

const resultScreenData = record({
  successNumbers: list(text),
  successSimCount: number,
  unsuccessSimCount: number,
  tariffs: list(record({ msisdn: needed(text), tariff: text })),
  simErrors: list(record({ msisdn: needed(text), message: needed(text) })),
});

/** The sale in progress; each step adds its part. Without any there is no sale. */
export const sellSimClientData = record({
  /** The sale is a number transfer. */
  mnp: flag,
  /** The sale hands out a web-shop order. */
  isInternetOrders: flag,
  isMultipleInternetOrder: flag,
  /** The stock cards. */
  infoData: list(scannedSimCard),
  untemplatedSimData: list(untemplatedSim),
  mnpInfo,
  clientInfo,
  clientIdentityCard,
  clientMigrationCard,
  clientAddress,
  isInformation,
  /** The stock cards, as they were signed for. */
  subscriberInfo: list(record({ ICC: text, msisdn: text })),
  /** Where the client signed; empty when that is not known. */
  geolocation: text,
  resultScreenData,
});

export type SellSimClientData = Read<typeof sellSimClientData>;
export type ClientInfo = Read<typeof clientInfo>;
export type ClientAddress = Read<typeof clientAddress>;
export type MnpInfo = Read<typeof mnpInfo>;
export type ResultScreenData = Read<typeof resultScreenData>;

/** The client's refusals under the back end's names. */
export const isInformationOf = (
  refused: SellSimSlice['agreements'],
): Read<typeof isInformation> => ({
  isAgreeUseSubscriberInfo: refused.connections,
  isPersonalDataDelegation: refused.passInfo,
  isRefuseSmsAdvertising: refused.advertising,
  isNotAcceptDs: refused.notAcceptDs,
  isNotTariffSms: refused.isNotTariffSms,
});
