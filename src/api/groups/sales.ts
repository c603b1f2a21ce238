import { secured } from './calls';

type Query = Record<string, string | number>;

/** The seller's monthly figures and service history. */
export const sales = {
  getSummarySalesStatistics: (query: Query) =>
    secured.get<unknown>('/saleshistoryservice/api/v1/SalesReport/short', query),
  getSalesHistory: (query: Query) =>
    secured.get<unknown>('/saleshistoryservice/api/v1/SalesReport/full', query),
};
