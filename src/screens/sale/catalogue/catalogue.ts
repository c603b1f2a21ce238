import type { SetStateAction } from 'react';
import { apiCatalogue } from '@/api/apiCatalogue';
import { latestOnly } from '@/api/latestOnly';
import { store } from '@/app/store/store';
import { log } from '@/platform/log';
import type {
  InstallmentPlan,
  NumberCategory,
  ServiceCategoryData,
  ShopTariff,
} from '../model/catalogue';
import { SimInstallmentType } from '../model/installmentTexts';
import type { SellSimSlice } from '../model/sellSimSlice';
import { isBeautifulNumber } from './tariffTexts';

const { eShopOrdersApi, simcard } = apiCatalogue;

type TariffId = ShopTariff['billingId'];

/** By the tariff's billing id. Null: the request failed. No entry: no answer has come. */
type ByTariff<Entry> = Record<string, Entry[] | null>;

export interface Catalogue {
  tariffs: ShopTariff[];
  /** A page of free numbers, or the answer to the last search. */
  numbers: NumberCategory[];
  /** Handed out to cards, of earlier orders too. */
  takenNumbers: string[];
  installments: ByTariff<InstallmentPlan>;
  services: ByTariff<ServiceCategoryData>;
  /** Tariffs or numbers are on their way. */
  isLoading: boolean;
}

export const emptyCatalogue: Catalogue = {
  tariffs: [],
  numbers: [],
  takenNumbers: [],
  installments: {},
  services: {},
  isLoading: false,
};

export const catalogueSiteOf = ({ siteIdData }: SellSimSlice) =>
  siteIdData.sim.siteId || siteIdData.eSim.siteId;

/** The number that a card gets unasked: nobody pays for a special one without having chosen it. */
export function freeOrdinaryNumber(numbers: NumberCategory[], takenNumbers: string[]) {
  const ordinary = numbers.find((category) => !isBeautifulNumber(category));
  const msisdn = ordinary?.numbersList.find((one) => !takenNumbers.includes(one));
  return ordinary && msisdn ? { msisdn, numberTerms: termsOf(ordinary) } : undefined;
}

export const termsOf = ({ categorySlug, price, salePrice }: NumberCategory) => ({
  categorySlug,
  price,
  salePrice,
});

/** Of entries that are alike the first stays. */
export const firstOfEach = <Entry>(entries: Entry[], keyOf: (entry: Entry) => unknown) =>
  entries.filter(
    (entry, place) => entries.findIndex((one) => keyOf(one) === keyOf(entry)) === place,
  );

async function loadPlans(tariffId: TariffId) {
  const { installments } = await simcard.getSimInstallments(tariffId);
  const known = installments.filter(({ name }) => Object.hasOwn(SimInstallmentType, name));
  return firstOfEach(known, ({ name }) => name);
}

async function loadServices(tariffId: TariffId) {
  const { additionalServiceCategories } = await simcard.getSimServices(tariffId);
  return additionalServiceCategories.map(({ id, name, additionalServices }) => ({
    id,
    name,
    additionalServices: firstOfEach(additionalServices, ({ billingId }) => billingId),
  }));
}

const withoutFailures = <Entry>(byTariff: ByTariff<Entry>) =>
  Object.fromEntries(Object.entries(byTariff).filter(([, entry]) => entry !== null));

/** Makes the operations of one catalogue; `publish` hears each new state of it. */
export function createCatalogue(publish: (catalogue: Catalogue) => void) {
  let catalogue = emptyCatalogue;
  let indexSeed = Math.round(Math.random() * 10000);
  let wasSearched = false;
  const listRequests = latestOnly();
  /** The plans and services that are on their way; an outlet change makes a new set. */
  let awaited = new Set<string>();

  function change(parts: Partial<Catalogue>) {
    catalogue = { ...catalogue, ...parts };
    publish(catalogue);
  }

  async function loadLists(
    load: (SiteId: string | number, counts: () => boolean) => Promise<void>,
  ) {
    const siteId = catalogueSiteOf(store.getState().sellSim);
    if (!siteId) return;
    const counts = listRequests.begin();
    change({ isLoading: true });
    await load(siteId, counts).catch(() => log.warn('The catalogue of the web shop did not load'));
    if (counts()) change({ isLoading: false });
  }

  async function loadPage(SiteId: string | number, counts: () => boolean) {
    const page = await eShopOrdersApi.getShopNumbers({ SiteId, IndexSeed: indexSeed });
    if (!counts()) return;
    wasSearched = false;
    change({ numbers: page.categoryNumbers });
  }

  async function loadForTariff<Entry>(
    name: string,
    load: () => Promise<Entry[]>,
    keep: (entry: Entry[] | null) => void,
  ) {
    const ofThisOutlet = awaited;
    if (awaited.has(name)) return;
    awaited.add(name);
    const entry = await load().catch(() => null);
    ofThisOutlet.delete(name);
    if (ofThisOutlet === awaited) keep(entry);
  }

  /** What one client searched for is nothing to offer to the next, and what failed is asked for anew. */
  function forgetLeftovers() {
    change({
      numbers: wasSearched ? [] : catalogue.numbers,
      installments: withoutFailures(catalogue.installments),
      services: withoutFailures(catalogue.services),
    });
  }

  return {
    /** The catalogue of this very moment: a step must not act on an earlier one. */
    current: () => catalogue,
    forgetLeftovers,

    setTakenNumbers: (next: SetStateAction<string[]>) =>
      change({ takenNumbers: typeof next === 'function' ? next(catalogue.takenNumbers) : next }),

    /** Loads what an order lacks. */
    async requestData() {
      forgetLeftovers();
      const { tariffs, numbers, takenNumbers } = catalogue;
      const lacksTariffs = tariffs.length === 0;
      const lacksNumbers = !freeOrdinaryNumber(numbers, takenNumbers);
      if (!lacksTariffs && !lacksNumbers) return;
      if (lacksNumbers && numbers.length > 0) indexSeed += 1;
      await loadLists(async (SiteId, counts) => {
        if (lacksTariffs) {
          const { tariffsList } = await eShopOrdersApi.getShopTariffs({
            SiteId,
            ClientType: 'b2c',
          });
          if (counts()) change({ tariffs: tariffsList });
        }
        if (lacksNumbers && counts()) await loadPage(SiteId, counts);
      });
    },

    searchNumbers: (Query: string) =>
      loadLists(async (SiteId, counts) => {
        wasSearched = true;
        const found = await eShopOrdersApi.searchShopNumbers({ SiteId, Query });
        if (counts()) change({ numbers: found.categoryNumbers });
      }),

    getMoreNumbers: () =>
      loadLists((SiteId, counts) => {
        indexSeed += 1;
        return loadPage(SiteId, counts);
      }),

    getInstallments: (tariffId: TariffId) =>
      loadForTariff(
        `plans of ${tariffId}`,
        () => loadPlans(tariffId),
        (plans) => change({ installments: { ...catalogue.installments, [tariffId]: plans } }),
      ),

    getServices: (tariffId: TariffId) =>
      loadForTariff(
        `services of ${tariffId}`,
        () => loadServices(tariffId),
        (categories) => change({ services: { ...catalogue.services, [tariffId]: categories } }),
      ),

    /** Forgets the outlet's catalogue, with all that is still on its way. */
    clearData() {
      listRequests.drop();
      awaited = new Set();
      change({ ...emptyCatalogue, takenNumbers: catalogue.takenNumbers });
    },
  };
}

export type CatalogueOperations = ReturnType<typeof createCatalogue>;
