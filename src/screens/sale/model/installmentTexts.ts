/** The installment plans, as the back end names them. */
export enum SimInstallmentType {
  NOT_INSTALLMENT = 'NOT_INSTALLMENT',
  INSTALLATION_5_DAYS = 'INSTALLATION_5_DAYS',
  INSTALLATION_10_DAYS = 'INSTALLATION_10_DAYS',
  INSTALLATION_15_DAYS = 'INSTALLATION_15_DAYS',
}

/**
 * The key type admits any string and undefined, so a name from the back end, or none, can be
 * looked up as it is.
 */
const plans = new Map<string | undefined, { days: number; text: string }>([
  [SimInstallmentType.NOT_INSTALLMENT, { days: 0, text: 'Без рассрочки' }],
  [SimInstallmentType.INSTALLATION_5_DAYS, { days: 5, text: '5 дней' }],
  [SimInstallmentType.INSTALLATION_10_DAYS, { days: 10, text: '10 дней' }],
  [SimInstallmentType.INSTALLATION_15_DAYS, { days: 15, text: '15 дней' }],
]);

export const getInstallmentText = (name: string) => plans.get(name)?.text ?? '';

/**
 * An unknown or absent plan counts as 0 days, so it sorts level with `NOT_INSTALLMENT`.
 */
export const getInstallmentDays = (plan?: { name?: string }) => plans.get(plan?.name)?.days ?? 0;

/** The shortest first; sorts the list itself. */
export const sortInstallmentTypes = <Name extends string>(names: Name[]) =>
  names.sort(
    (one, other) => getInstallmentDays({ name: one }) - getInstallmentDays({ name: other }),
  );

/**
 * Only an absent or empty name reads as not chosen; a name missing from `plans` gives an empty
 * text.
 */
export const mapInstallmentNameToText = (name?: string) =>
  name ? getInstallmentText(name) : 'Не выбрана';

export function getServicesText(count: number, monthlySum: number) {
  if (count < 1) return 'Нет выбранных услуг';
  // The noun follows the count: 1 услуга, 3 услуги, 7 услуг. So 3 and 450 give "3 услуги на 450
  // ₽/месяц".
  const several = count < 5 ? 'услуги' : 'услуг';
  return `${count} ${count === 1 ? 'услуга' : several} на ${monthlySum} ₽/месяц`;
}
