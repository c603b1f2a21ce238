import { secured } from './calls';

interface CountedSales {
  /** The caption, as the server words it. */
  description?: string;
  count?: number;
}

/** What a seller sold in a period. */
export interface SalesSummary {
  saleCount?: CountedSales;
  transferCount?: CountedSales;
  vsmCount?: CountedSales;
}

type Query = Record<string, string | number>;

/** One sale, number transfer or order for home internet. */
export interface SalesHistoryRecord {
  /** In UTC, though it names no zone. */
  serviceDate?: string;
  tariffName?: string;
  saleTypeName?: string;
  /** 11 digits; for a number transfer, the temporary number. */
  msisdn?: string;
  /** The number that comes from another operator. */
  mnpMsisdn?: string;
  mnpStatus?: string;
  mnpDetails?: string;
  mnpPortingDate?: string;
  /** A text, a comma and the client's phone number. */
  clientInfo?: string;
}

/** The seller's monthly figures and service history. */
export const sales = {
  getSummarySalesStatistics: (query: Query) =>
    secured.get<SalesSummary>('/saleshistoryservice/api/v1/SalesReport/short', query),
  getSalesHistory: (query: Query) =>
    secured.get<{ sales?: SalesHistoryRecord[] }>(
      '/saleshistoryservice/api/v1/SalesReport/full',
      query,
    ),
};
