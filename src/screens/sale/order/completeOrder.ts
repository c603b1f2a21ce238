import { type Catalogue, freeOrdinaryNumber } from '../catalogue/catalogue';
import { bestPlan, chosenPlan } from '../catalogue/plans';
import type { ShopTariff } from '../model/catalogue';
import type { SimInOrder } from '../model/simCards';
import { SimSellType, SimType } from '../model/simVocabulary';

export const hasNewNumber = ({ type }: SimInOrder) => type !== SimType.Templated;

export const numbersOf = (sims: SimInOrder[]) => sims.flatMap(({ msisdn }) => msisdn || []);

function defaultTariff(tariffs: ShopTariff[]) {
  const tariff = tariffs.find((one) => one.defaultTariffForNumberSets) ?? tariffs[0];
  return tariff && { tariffId: tariff.billingId, slug: tariff.slug };
}

/** An eSIM for the order, when the catalogue has a tariff and a number for it. */
export function newESim(sims: SimInOrder[], catalogue: Catalogue): SimInOrder | undefined {
  const tariff = defaultTariff(catalogue.tariffs);
  const taken = [...catalogue.takenNumbers, ...numbersOf(sims)];
  const number = freeOrdinaryNumber(catalogue.numbers, taken);
  return (
    tariff && number && { type: SimType.ESim, simTypeId: SimSellType.eSIM, ...tariff, ...number }
  );
}

function filled(sim: SimInOrder, { tariffs, numbers }: Catalogue, taken: string[]): SimInOrder {
  if (tariffs.length === 0 || numbers.length === 0) return sim;
  const number = sim.msisdn ? undefined : freeOrdinaryNumber(numbers, taken);
  const tariff = sim.tariffId === undefined ? defaultTariff(tariffs) : undefined;
  return number || tariff ? { ...sim, ...number, ...tariff } : sim;
}

function withPlan(sim: SimInOrder, { installments }: Catalogue): SimInOrder {
  if (sim.installmentPlan || sim.tariffId === undefined) return sim;
  const plan = bestPlan(installments[sim.tariffId] ?? [], sim.balance);
  return plan ? { ...sim, installmentPlan: chosenPlan(plan) } : sim;
}

/**
 * Gives the cards for new numbers what nobody has chosen for them: a number, a tariff, and the plan
 * that fits their balance. An order that needed nothing stays the very same list.
 */
export function completeOrder(sims: SimInOrder[], catalogue: Catalogue) {
  const taken = [...catalogue.takenNumbers, ...numbersOf(sims)];
  const completed = sims.map((sim) => {
    if (!hasNewNumber(sim)) return sim;
    const next = withPlan(filled(sim, catalogue, taken), catalogue);
    if (next.msisdn) taken.push(next.msisdn);
    return next;
  });
  return completed.some((sim, place) => sim !== sims[place]) ? completed : sims;
}
