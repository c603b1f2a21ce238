import { secured, securedQuiet } from './calls';

type SiteId = string | number;

interface FreeNumbers {
  categoryNumbers?: unknown[];
}

/** What the web shop offers: regions, tariffs and free numbers. */
export const eShopOrdersApi = {
  getShopRegions: (query: { SimType: 'sim' | 'eSim' }) =>
    securedQuiet.get<{ data?: { branchId?: string | number; siteId?: SiteId }[] }>(
      '/eshoporders/api/v1/Directory/ShopRegions',
      query,
    ),
  getShopTariffs: (query: { SiteId: SiteId; ClientType: 'b2c' }) =>
    secured.get<{ tariffsList?: unknown[] }>('/eshoporders/api/v1/Directory/ShopTariffs', query),
  /** `IndexSeed` picks the page of numbers. */
  getShopNumbers: (query: { SiteId: SiteId; IndexSeed: number }) =>
    secured.get<FreeNumbers>('/eshoporders/api/v1/Directory/ShopNumbers', query),
  searchShopNumbers: (query: { SiteId: SiteId; Query: string }) =>
    secured.get<FreeNumbers>('/eshoporders/api/v1/Directory/ShopNumbers/Search', query),
};
