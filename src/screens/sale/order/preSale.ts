/*
 * Turns an order card into the request that sells its number, and the request with its answer into
 * the sale's record. The caller builds the request, sends it, and keeps card, request and answer
 * together as a PreSale, from which the record is made. Numbers, branch and services are read back
 * from the request, so the record holds what was sent.
 */
import { apiCatalogue } from '@/api/apiCatalogue';
import type { PreSaleAnswer } from '../model/catalogue';
import type { SellSimSlice } from '../model/sellSimSlice';
import type { SimInOrder, UntemplatedSim } from '../model/simCards';
import { SimSellStatus, SimType } from '../model/simVocabulary';
import { priceOfServices, type SimOrderCardData } from './orderCards';

type Sites = SellSimSlice['siteIdData'];

/**
 * Also used by submitOrder to look for a missing siteId beforehand, so the check and the request
 * agree on the site.
 */
export const siteFor = ({ type }: SimInOrder, sites: Sites) =>
  type === SimType.ESim ? sites.eSim : sites.sim;

/** What asks the back end to take a card's new number out of the shop. */
export function preSaleRequestOf({ sim, tariff }: SimOrderCardData, sites: Sites) {
  // A branchId on the card wins over the site's, but siteId comes from the site in either case.
  const site = siteFor(sim, sites);
  return {
    msisdn: sim.msisdn ?? '',
    msisdnCategory: sim.msisdnCategory,
    branchId: (sim.branchId ?? site.branchId)?.toString(),
    tariffSlug: tariff?.slug,
    simTypeId: sim.simTypeId,
    siteId: site.siteId,
    icc: sim.icc,
    canPassSell: sim.canPassSell,
    rate: {
      name: tariff?.name,
      billingId: tariff?.billingId,
      slug: tariff?.slug,
      price: tariff?.abonentFee,
    },
    additionalServices: sim.additionalServices,
    additionalServicesPrice: sim.additionalServices && priceOfServices(sim.additionalServices),
    installmentPlan: sim.installmentPlan,
  };
}

export type SimSaleSellRequest = ReturnType<typeof preSaleRequestOf>;

/** A number of which nothing was heard can't be sold, any more than a refused one. */
export const NO_ANSWER: PreSaleAnswer = { statusId: SimSellStatus.Failed };

/**
 * A failed request resolves instead of rejecting, so it can't make the Promise.all in preSell lose
 * the other answers. It must give NO_ANSWER itself, not a copy, because submitOrder compares by
 * identity.
 */
export const sellSimRequest = (request: SimSaleSellRequest) =>
  apiCatalogue.simcard.sellSim(request).catch(() => NO_ANSWER);

/**
 * No answer at all is not a refusal: stock cards have none.
 */
export const isRefused = (answer?: PreSaleAnswer) => answer?.statusId === SimSellStatus.Failed;

function servicesOf({ additionalServices = [], installmentPlan: plan }: SimSaleSellRequest) {
  const services = additionalServices.map(({ billingId, name, price }) => ({
    id: Number(billingId),
    name,
    cost: price,
  }));
  // The plan is recorded as one more service at no cost, and left out when it has no billingId.
  return plan?.billingId
    ? [...services, { id: Number(plan.billingId), name: plan.name, cost: 0 }]
    : services;
}

export interface PreSale {
  card: SimOrderCardData;
  request: SimSaleSellRequest;
  answer: PreSaleAnswer;
}

/** The cards as the sale's record holds them, at the prices that the order showed. */
export const prepareUntemplatedSimData = (preSales: PreSale[]) =>
  preSales.map(({ card, request, answer }): UntemplatedSim => {
    const { msisdn, simTypeId, icc, branchId, msisdnCategory } = request;
    // The request carries no type, so the icc decides: a card without one is recorded as an eSIM.
    const type = icc ? SimType.NonTemplated : SimType.ESim;
    const { tariffName } = card;
    if (isRefused(answer)) return { type, simTypeId, msisdn, tariffName, isError: true };
    // PaymentScreen may later turn needPayment on for the cards chosen there.
    return {
      type,
      simTypeId,
      msisdn,
      isError: false,
      icc,
      simCardId: answer.simCardId,
      eShopOrderId: answer.eShopOrderId,
      branchId,
      tariffName,
      price: answer.price,
      balance: card.sim.balance ?? 0,
      orderPrice: card.price ?? 0,
      needPayment: false,
      msisdnPrice: answer.msisdnPrice,
      msisdnCategory,
      services: servicesOf(request),
    };
  });
