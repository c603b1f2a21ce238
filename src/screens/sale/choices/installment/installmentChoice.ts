import { addDays } from 'date-fns/addDays';
import { lightFormat } from 'date-fns/lightFormat';
import { bestPlan, dueToday, fittingPlans } from '../../catalogue/plans';
import type { InstallmentPlan } from '../../model/catalogue';
import {
  getInstallmentDays,
  SimInstallmentType,
  sortInstallmentTypes,
} from '../../model/installmentTexts';

/** A card that has a plan may keep it or take the best one, but not go without. */
export function offeredTypes(plans: InstallmentPlan[], balance = 0, hasPlan = false) {
  if (hasPlan) {
    const best = bestPlan(plans, balance);
    return best ? [best.name] : [];
  }
  const names = (balance ? fittingPlans(plans, balance) : plans).map(({ name }) => name);
  return sortInstallmentTypes([...new Set([SimInstallmentType.NOT_INSTALLMENT, ...names])]);
}

/** Paying all at once is no plan, also where the catalogue has one by that name. */
export const planOfType = (plans: InstallmentPlan[], type?: string) =>
  type === SimInstallmentType.NOT_INSTALLMENT ? undefined : plans.find(({ name }) => name === type);

export function planDetails(plan: InstallmentPlan, today = new Date()) {
  const dayAfter = (days: number) => lightFormat(addDays(today, days), 'dd.MM');
  const days = getInstallmentDays(plan);
  return {
    firstPayment: dueToday(plan),
    secondPayment: plan.secondPayment,
    remainingDateFrom: dayAfter(days),
    remainingDateTo: dayAfter(days + 1),
  };
}
