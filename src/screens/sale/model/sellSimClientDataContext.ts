import { createContext } from 'react';

/** The identity documents by their numbers. */
export enum Documents {
  passportFR = 1,
}

export const isRFPassport = (documentType: number) => documentType === Documents.passportFR;

/** The sale in progress; each step adds its part. */
export interface SellSimClientData {
  clientIdentityCard?: { typeId?: number };
}

interface SellSimClientDataContextValue {
  sellSimClientData: SellSimClientData;
}

/** Outside the seller area no sale is in progress. */
export const SellSimClientDataContext = createContext<SellSimClientDataContextValue>({
  sellSimClientData: {},
});
