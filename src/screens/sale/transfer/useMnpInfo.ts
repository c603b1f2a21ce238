import type { MnpInfo } from '../model/saleRecord';
import { useSale, useSaleData } from '../model/sellSimClientDataContext';

/** The transfer's part of the record, and how a step adds to it. */
export function useMnpInfo() {
  const sale = useSale();
  const mnpInfo = useSaleData((data) => data.mnpInfo) ?? {};
  const addMnpInfo = (fields: MnpInfo) =>
    sale.add({ mnpInfo: { ...sale.sellSimClientData().mnpInfo, ...fields } });
  return { ...mnpInfo, addMnpInfo };
}
