import type { PelorinAnswer } from '@/api/groups/pelorinApi';
import { rewriteDate } from '@/app/config/dateTexts';
import { list, number, type Read, record, text } from '@/platform/shapes';
import { serviceResponse, servicesMessageTypes } from '../model/serviceResponse';

const journalOrder = record({
  OrderId: text,
  CreatedOn: text,
  StatusId: number,
  StatusName: text,
  ContactPoint: text,
  MsisdnInfo: text,
  ShortAddress: text,
  ReasonName: text,
  VsmOrderId: number,
  TimeSlotTime: text,
  FactInstallationDate: text,
});

export type JournalOrder = Read<typeof journalOrder>;

const orderList = serviceResponse(record({ Orders: list(journalOrder), OrdersCount: number }));

/** Nothing for a refusal, which must not read as a seller without orders. */
export function parseOrderListResp({ status, data }: PelorinAnswer) {
  const { ResultType, Data } = orderList(data);
  const { success, warning, error } = servicesMessageTypes;
  const isAnswered = Data ? ResultType !== error : ResultType === success || ResultType === warning;
  if (status >= 400 || !isAnswered) return undefined;
  return { orders: Data?.Orders ?? [], ordersCount: Data?.OrdersCount ?? 0 };
}

export const maskJournalMsisdn = (msisdn: string) => `7 (***) *** ${msisdn.slice(7, 11)}`;

/** In the phone's time zone; empty for what is no date. */
export const formatJournalDate = (value?: string, pattern = 'dd.MM.yyyy') =>
  rewriteDate(value, pattern);

/** A visit is at the wall-clock time of its address, whatever zone the text names. */
const wallClockOf = (value?: string) => value?.slice(0, 'YYYY-MM-DDTHH:mm'.length);

const NO_DATA = 'Нет данных';

/** How far the partner has come with an order. */
export const progressOf = ({ VsmOrderId, TimeSlotTime, FactInstallationDate }: JournalOrder) => ({
  partnerNumber: VsmOrderId ? String(VsmOrderId) : NO_DATA,
  visit: formatJournalDate(wallClockOf(TimeSlotTime), 'dd.MM.yyyy, HH:mm') || NO_DATA,
  installation: formatJournalDate(wallClockOf(FactInstallationDate)) || NO_DATA,
});
