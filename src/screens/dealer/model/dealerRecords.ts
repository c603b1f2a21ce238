import {
  answer,
  flag,
  list,
  needed,
  number,
  type Read,
  record,
  text,
  textOrNumber,
} from '@/platform/shapes';

/** The kinds of the gateway's organisational units. */
export const SubunitType = {
  PARTNER: 'PARTNER',
  ORGANIZATION: 'ORGANIZATION',
  DEALER: 'DEALER',
  OUTLET: 'OUTLET',
  MACRO_REGION: 'MACRO_REGION',
  REGION: 'REGION',
  CENTRAL_FUNCTION: 'CENTRAL_FUNCTION',
  SALES_CHANNEL: 'SALES_CHANNEL',
  CHANNEL: 'CHANNEL',
} as const;

const subunitFacts = { name: text, code: text, subunitDataType: text };

/** A unit that was asked for by its id, which the answer need not repeat. */
export const foundSubunit = record(subunitFacts);

export type FoundSubunit = Read<typeof foundSubunit>;

export const dealerSubunit = record({ id: needed(textOrNumber), ...subunitFacts });

export type DealerSubunit = Read<typeof dealerSubunit>;

export const dealerTokenClaims = answer({
  userId: number,
  /** A `SubunitType`. */
  mainRoleLevel: text,
  allRoleCode: list(text),
  groupCodes: list(text),
  channels: list(text),
  /** One of the operator's own staff. */
  kmrUser: flag,
  /** When the session ends for good, in Unix seconds; 0 sets no limit. */
  logoutTime: number,
  exp: number,
});

export type DealerTokenClaims = Read<typeof dealerTokenClaims>;

export const dealerUserInfo = record({
  userId: number,
  firstName: text,
  lastName: text,
  patronymic: text,
  position: text,
  phone: text,
  email: text,
});

export const dealerUserDetailInfo = record({
  profilePhotoUuid: text,
  /** Surname, first name and patronymic, parted by spaces. */
  fullName: text,
});

export type DealerUserDetailInfo = Read<typeof dealerUserDetailInfo>;

/** The application for an account. Of the two lists only that of the applicant's kind is filled. */
export interface DealerRegistrationRequest {
  firstName: string;
  lastName: string;
  patronymic: string;
  /** The 10 digits after "+7". */
  contactPhone: string;
  contactEMail: string;
  position: string;
  isAgent: boolean;
  dealerId: string[];
  outletCode: string[];
}

/** What a failed call to the gateway brought. The status is the one that its body names. */
export const dealerFailure = answer({
  status: number,
  message: text,
  resultInfo: text,
  warnings: list(text),
});
