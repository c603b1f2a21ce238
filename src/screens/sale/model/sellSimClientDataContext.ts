import { createContext, type Dispatch, type SetStateAction } from 'react';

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
export interface SellSimClientData {
  /** The sale is a number transfer. */
  mnp?: boolean;
  /** The sale hands out a web-shop order. */
  isInternetOrders?: boolean;
  clientIdentityCard?: { typeId?: number };
}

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
