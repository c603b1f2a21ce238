import type { Catalogue } from '../catalogue/catalogue';
import { fittingPlans } from '../catalogue/plans';
import { getSimPrice, getTariffDescription } from '../catalogue/tariffTexts';
import type { AdditionalService, ShopTariff } from '../model/catalogue';
import { getServicesText, mapInstallmentNameToText } from '../model/installmentTexts';
import { type SimInOrder, sumOfRoubles } from '../model/simCards';
import { SIM_INSTALL_PRICE } from '../model/simVocabulary';
import { hasNewNumber } from './completeOrder';

/** A row of a card that leads to a choice. */
export interface OptionRowData {
  isDisabled: boolean;
  text: string;
}

/** A card of the order, with all that the catalogue and the seller's rights make of it. */
export interface SimOrderCardData {
  sim: SimInOrder;
  /** A stock card has none from the catalogue. */
  tariff?: ShopTariff;
  tariffName?: string;
  tariffDescription: string;
  tariffNotAvailable: boolean;
  /** The plans of its tariff have been heard of, if only as a failure. */
  installmentLoaded: boolean;
  /** What the client signs for; a stock card has only its balance. */
  price?: number;
  /** A row that is missing is not shown. */
  servicesData?: OptionRowData;
  installmentsData?: OptionRowData;
}

export interface OrderRights {
  readsServices: boolean;
  readsInstallments: boolean;
}

export const priceOfServices = (services: AdditionalService[] = []) =>
  sumOfRoubles(services.map(({ price = 0 }) => price));

const optionRow = (isOffered: boolean, text: string) => ({
  isDisabled: !isOffered,
  text: isOffered ? text : 'Недоступно',
});

export function cardOf(
  sim: SimInOrder,
  catalogue: Catalogue,
  rights: OrderRights,
): SimOrderCardData {
  const { balance = 0, additionalServices: chosen = [], tariffName } = sim;
  if (!hasNewNumber(sim)) {
    return {
      sim,
      tariffName,
      tariffDescription: '',
      tariffNotAvailable: false,
      installmentLoaded: false,
    };
  }
  const tariff = catalogue.tariffs.find(({ slug }) => slug === sim.slug);
  const plans = tariff && catalogue.installments[tariff.billingId];
  const categories = tariff && catalogue.services[tariff.billingId];
  const isFeeCovered = (tariff?.abonentFee ?? 0) + SIM_INSTALL_PRICE <= balance;
  const isInstallmentOffered = !isFeeCovered && fittingPlans(plans ?? [], balance).length > 0;
  const installmentLoaded = plans !== undefined;
  const monthlySum = priceOfServices(chosen);

  return {
    sim,
    tariff,
    tariffName: tariff?.name,
    tariffDescription: getTariffDescription(tariff, monthlySum),
    // Money on a card is meant for a first payment: such a card is sold by installments only.
    tariffNotAvailable:
      rights.readsInstallments && balance > 0 && installmentLoaded && !isInstallmentOffered,
    installmentLoaded,
    price: getSimPrice(tariff, sim.numberTerms, true),
    ...(rights.readsServices && {
      servicesData: optionRow(
        Boolean(categories?.length),
        getServicesText(chosen.length, monthlySum),
      ),
    }),
    ...(rights.readsInstallments && {
      installmentsData: optionRow(
        isInstallmentOffered,
        mapInstallmentNameToText(sim.installmentPlan?.name),
      ),
    }),
  };
}

const isReady = ({ sim, installmentLoaded, tariffNotAvailable }: SimOrderCardData) =>
  !hasNewNumber(sim) ||
  (Boolean(sim.msisdn) && !sim.numberNotAvailable && installmentLoaded && !tariffNotAvailable);

export const canBeSubmitted = (cards: SimOrderCardData[]) =>
  cards.length > 0 && cards.every(isReady);
