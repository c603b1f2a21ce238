import { answer, list, number, type Read, record, text } from '@/platform/shapes';
import { secured } from './calls';

const countedSales = record({
  /** The caption, as the server words it. */
  description: text,
  count: number,
});

/** What a seller sold in a period. */
const salesSummary = answer({
  saleCount: countedSales,
  transferCount: countedSales,
  vsmCount: countedSales,
});

type Query = Record<string, string | number>;

/** One sale, number transfer or order for home internet. */
const salesHistoryRecord = record({
  /** In UTC, though it names no zone. */
  serviceDate: text,
  tariffName: text,
  saleTypeName: text,
  /** 11 digits; for a number transfer, the temporary number. */
  msisdn: text,
  /** The number that comes from another operator. */
  mnpMsisdn: text,
  mnpStatus: text,
  mnpDetails: text,
  mnpPortingDate: text,
  /** A text, a comma and the client's phone number. */
  clientInfo: text,
});

export type SalesHistoryRecord = Read<typeof salesHistoryRecord>;

/** The seller's monthly figures and service history. */
export const sales = {
  getSummarySalesStatistics: (query: Query) =>
    secured.get(salesSummary, '/saleshistoryservice/api/v1/SalesReport/short', query),
  getSalesHistory: (query: Query) =>
    secured.get(
      answer({ sales: list(salesHistoryRecord) }),
      '/saleshistoryservice/api/v1/SalesReport/full',
      query,
    ),
};
