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

/** The seller's monthly figures and service history. */
export const sales = {
  getSummarySalesStatistics: (query: Query) =>
    secured.get<SalesSummary>('/saleshistoryservice/api/v1/SalesReport/short', query),
  getSalesHistory: (query: Query) =>
    secured.get<unknown>('/saleshistoryservice/api/v1/SalesReport/full', query),
};
