import { createContext, type Dispatch, type SetStateAction } from 'react';
import { flag, number, type Read, record } from '@/platform/shapes';

/** The identity documents by their numbers. */
export enum Documents {
  passportFR = 1,
}

export const isRFPassport = (documentType: number) => documentType === Documents.passportFR;

/** A card or eSIM of the order that is being composed. */
export interface SimInOrder {
  icc?: string;
  msisdn?: string;
}

/** The sale in progress; each step adds its part. Without any there is no sale. */
export const sellSimClientData = record({
  /** The sale is a number transfer. */
  mnp: flag,
  /** The sale hands out a web-shop order. */
  isInternetOrders: flag,
  clientIdentityCard: record({ typeId: number }),
});

export type SellSimClientData = Read<typeof sellSimClientData>;

interface SellSimClientDataContextValue {
  sellSimClientData: SellSimClientData;
  setSellSimClientData: Dispatch<SetStateAction<SellSimClientData>>;
  sims: SimInOrder[];
  setSims: Dispatch<SetStateAction<SimInOrder[]>>;
}

/** Outside the seller's area no sale is in progress, and none begins. */
export const noSale: SellSimClientDataContextValue = {
  sellSimClientData: {},
  setSellSimClientData: () => {},
  sims: [],
  setSims: () => {},
};

export const SellSimClientDataContext = createContext(noSale);
