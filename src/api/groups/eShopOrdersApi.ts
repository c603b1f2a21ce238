/*
 * Reads the regions, tariffs and free numbers of the web shop. The regions pair branch ids with
 * site ids, and the other calls want a `SiteId`, so a caller that knows only the branch asks for
 * the regions first.
 */
import { answer, list, needed, record, textOrNumber } from '@/platform/shapes';
import { numberCategory, shopTariff } from '@/screens/sale/model/catalogue';
import { secured, securedQuiet } from './calls';

type SiteId = string | number;

/**
 * A page of numbers and a search answer in the same form, so a caller can treat both alike.
 */
const freeNumbers = record({ categoryNumbers: needed(list(numberCategory)) });

/** What the web shop offers: regions, tariffs and free numbers. */
export const eShopOrdersApi = {
  // The only quiet call of this group: the others let a failure be shown.
  getShopRegions: (query: { SimType: 'sim' | 'eSim' }) =>
    securedQuiet.get(
      answer({ data: list(record({ branchId: textOrNumber, siteId: textOrNumber })) }),
      '/eshoporders/api/v1/Directory/ShopRegions',
      query,
    ),
  getShopTariffs: (query: { SiteId: SiteId; ClientType: 'b2c' }) =>
    secured.get(
      record({ tariffsList: needed(list(shopTariff)) }),
      '/eshoporders/api/v1/Directory/ShopTariffs',
      query,
    ),
  /** `IndexSeed` picks the page of numbers. */
  getShopNumbers: (query: { SiteId: SiteId; IndexSeed: number }) =>
    secured.get(freeNumbers, '/eshoporders/api/v1/Directory/ShopNumbers', query),
  searchShopNumbers: (query: { SiteId: SiteId; Query: string }) =>
    secured.get(freeNumbers, '/eshoporders/api/v1/Directory/ShopNumbers/Search', query),
};
