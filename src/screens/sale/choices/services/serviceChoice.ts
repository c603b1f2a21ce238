import { firstOfEach } from '../../catalogue/catalogue';
import type { AdditionalService, ServiceCategoryData } from '../../model/catalogue';

export type Id = AdditionalService['billingId'];

export const toggled = (ids: Id[], id: Id) =>
  ids.includes(id) ? ids.filter((one) => one !== id) : [...ids, id];

const keepServices = (
  categories: ServiceCategoryData[],
  isKept: (service: AdditionalService) => boolean,
) =>
  categories
    .map((one) => ({ ...one, additionalServices: one.additionalServices.filter(isKept) }))
    .filter(({ additionalServices }) => additionalServices.length > 0);

/** The services whose name holds the text, in their categories. */
export const foundIn = (categories: ServiceCategoryData[], query: string) =>
  keepServices(categories, ({ name = '' }) => name.toLowerCase().includes(query.toLowerCase()));

export const tickedIn = (categories: ServiceCategoryData[], ticked: Id[]) =>
  keepServices(categories, ({ billingId }) => ticked.includes(billingId));

/** In the catalogue's order. A service that stands in two categories is paid for once. */
export const servicesToSave = (categories: ServiceCategoryData[], ticked: Id[]) =>
  firstOfEach(
    tickedIn(categories, ticked).flatMap(({ additionalServices }) => additionalServices),
    ({ billingId }) => billingId,
  );
