import type { InstallmentPlan } from '../model/catalogue';
import { sumOfRoubles } from '../model/simCards';
import { SIM_INSTALL_PRICE } from '../model/simVocabulary';

/** What leaves the card today: the connection fee can't be put off. */
export const dueToday = ({ firstPayment }: InstallmentPlan) =>
  sumOfRoubles([firstPayment, SIM_INSTALL_PRICE]);

export const fittingPlans = (plans: InstallmentPlan[], balance = 0) =>
  plans.filter((plan) => dueToday(plan) <= balance);

/** The plan that takes most of the money on the card; of equal ones the first. */
export const bestPlan = (plans: InstallmentPlan[], balance?: number) =>
  fittingPlans(plans, balance).reduce<InstallmentPlan | undefined>(
    (best, plan) => (best && best.firstPayment >= plan.firstPayment ? best : plan),
    undefined,
  );

/** A plan as a card keeps it. */
export const chosenPlan = ({ name, billingId }: InstallmentPlan) => ({ name, billingId });
