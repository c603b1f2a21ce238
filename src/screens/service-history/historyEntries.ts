import { isValid } from 'date-fns/isValid';
import { parseJSON } from 'date-fns/parseJSON';
import { apiCatalogue } from '@/api/apiCatalogue';
import type { SalesHistoryRecord } from '@/api/groups/sales';
import { colors } from '@/app/config/colors';
import { rewriteDate, writeDate } from '@/app/config/dateTexts';
import { formatToNumbers, formatToPhoneNumber } from '@/components/text/textFormatters';
import { log } from '@/platform/log';
import type { HistoryPeriod } from './model/historyPeriod';

export const OperationTypes = { Sale: 'Продажа SIM', MNP: 'Перевод в Kumra', VSM: 'VSM' } as const;

export interface HistoryEntry extends SalesHistoryRecord {
  /** The phone's own time, "2026-05-31T14:05:00"; empty when the back end named none. */
  serviceDate: string;
}

/** Takes a time without a zone for one in UTC. */
export function toPhoneTime(utcTime?: string) {
  const time = parseJSON(utcTime ?? '');
  return isValid(time) ? writeDate(time, "yyyy-MM-dd'T'HH:mm:ss") : '';
}

/** The entries of a period, the newest first; nothing when they did not come. */
export async function loadHistory({
  from,
  to,
}: HistoryPeriod): Promise<HistoryEntry[] | undefined> {
  try {
    const { sales } = await apiCatalogue.sales.getSalesHistory({
      DateFrom: `${from}T00:00:00.000Z`,
      DateTo: `${to}T00:00:00.000Z`,
    });
    if (!sales) throw new Error('The answer holds no list');
    return sales.map((entry) => ({ ...entry, serviceDate: toPhoneTime(entry.serviceDate) }));
  } catch (error) {
    log.warn('The service history did not come', error);
    return undefined;
  }
}

/** Groups by the start of the date; groups and entries keep the order in which they came. */
function groupByDate(entries: HistoryEntry[], length: number) {
  const groups = new Map<string, HistoryEntry[]>();
  for (const entry of entries) {
    const date = entry.serviceDate.slice(0, length);
    const group = groups.get(date);
    if (group) group.push(entry);
    else groups.set(date, [entry]);
  }
  return [...groups].map(([date, members]) => ({ date, entries: members }));
}

/** Sections by months, "2026-05", with groups by days in them. */
export const groupData = (entries: HistoryEntry[]) =>
  groupByDate(entries, 'yyyy-MM'.length).map((section) => ({
    month: section.date,
    count: section.entries.length,
    days: groupByDate(section.entries, 'yyyy-MM-dd'.length),
  }));

/** A phone number comes with or without its country; what is none stays as it is. */
export function phoneText(text?: string) {
  const digits = formatToNumbers(text ?? '');
  const isPhone = digits.length === 10 || digits.length === 11;
  return isPhone ? formatToPhoneNumber(`7${digits.slice(-10)}`) : (text ?? '');
}

/** Whom an entry is about: a client of home internet by name, everybody else by number. */
export function subscriberOf({ saleTypeName, clientInfo, msisdn }: HistoryEntry) {
  if (saleTypeName !== OperationTypes.VSM) return phoneText(msisdn);
  const [client, phone] = (clientInfo ?? '').split(',');
  return [client, phoneText(phone?.trim())].filter(Boolean).join(', ');
}

/** A time without a zone is the phone's own. */
export const momentText = (time?: string) => rewriteDate(time, 'dd MMMM HH:mm') || '-';

export function getMNPStatusColor(status?: string) {
  if (status === 'Выполнена') return colors.green;
  return status === 'Отклонена' ? colors.red : colors.black;
}
