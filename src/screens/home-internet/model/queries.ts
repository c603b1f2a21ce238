import type { AddressLevel, AddressRecord } from './address';
import type { OrderRecord } from './order';
import type { Id } from './serviceResponse';

// What the home-internet services are asked, under their own names, which differ from call to call.
// A value that is not known may be missing; a name that the service doesn't know must not be there.

export type PersonalInfoQuery = Pick<OrderRecord, 'Msisdn' | 'UserName'>;

export interface RegionQuery {
  branchId?: Id | null;
}

export interface TariffsQuery
  extends Pick<OrderRecord, 'SubscriberId' | 'Msisdn' | 'OrderRegionCode' | 'UserName'> {
  BranchId?: Id | null;
}

export interface VsmKeyQuery {
  RegionCode: string;
  IsBrisel: boolean;
}

export interface SpeedsQuery {
  tariffId?: Id | null;
  VsmKey?: Id | null;
  MaxSpeed?: Id | null;
  Technology?: string | null;
  UserName?: string;
}

export interface EquipmentQuery {
  SpeedId?: Id;
  TechnologyId?: Id;
  VsmKey?: Id | null;
  UserName?: string;
  IsAgreementVsm?: boolean;
}

/** What is chosen above the level narrows the search, under the names that the suggestion gave. */
export interface SuggestionQuery {
  query: string;
  searchType?: AddressLevel;
  UserName?: string;
}

export interface TimeslotsQuery
  extends Pick<OrderRecord, 'IsBrisel' | 'VsmOrderId' | 'OrderId' | 'KladrRegion' | 'UserName'>,
    Pick<AddressRecord, 'OrponId' | 'FlatName'> {
  VsmTechnologyId?: Id;
  RegionCode?: Id | null;
}

export interface TimeslotReservationBody
  extends TimeslotsQuery,
    Pick<OrderRecord, 'Duration' | 'VsmOrderNum' | 'IsTimeSlotReserveCRM'> {
  /** "DD.MM.YYYY", as the list of slots has it. */
  TimeSlotDate?: string;
  TimeSlotTime?: string;
  TimeSlotTimeEnd?: string;
  Comment?: string | null;
  client?: { ContactOwner?: string | null; Msisdn?: string | null; ContactData?: string };
}

/** This service spells "Timeslot" with a small s. */
export interface OrderTimeslotChange
  extends Pick<OrderRecord, 'OrderId' | 'VsmOrderNum' | 'VsmTimeSlotId' | 'IsTimeSlotReserveCRM'> {
  TimeslotId?: Id | null;
  TimeslotDate?: string;
  TimeslotTime?: string;
  TimeslotTimeEnd?: string;
  TimeslotDuration?: Id | null;
}

export interface JournalQuery {
  SystemId: number;
  CreatedBy: string[];
  SkipRecordCount: number;
  TakeRecordCount: number;
}

export interface SmsCodeBody {
  templateId: number;
}

export interface SmsCodeProof {
  token: string;
}
