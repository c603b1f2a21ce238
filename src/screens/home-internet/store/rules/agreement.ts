/*
 * Builds the lines of an order's agreement: the tariff, the SIM card and whatever a given
 * agreement holds. `processAgreement` answers changes of the form, and `processSubscriberTariff`
 * adds the subscriber's own tariff. Both return new objects and leave the order they are given
 * unchanged.
 */
import type { AvailableTariffs, Tariff } from '../../model/answers';
import type { Agreement, AgreementLine, OrderRecord } from '../../model/order';

/**
 * A base for new lines, so that a value a line doesn't have is null and not absent.
 */
const emptyLine: AgreementLine = {
  Id: null,
  Name: null,
  Cost: null,
  PaymentType: null,
  FirstPayment: null,
  TotalMonths: null,
  CostMonth: null,
  EquipmentId: null,
};

/**
 * Its `Id` is null, so doubles of it are recognised by `TypeCode` alone.
 */
const simNeedTariff: AgreementLine = {
  ...emptyLine,
  Type: 'sim',
  TypeCode: 'sim',
  TypeName: 'SIM-карта',
};

/**
 * The first letter of `СhangeTrplCost` is a Cyrillic one; typed in Latin, the name would read
 * another property.
 */
export const parseSelectedTariff = (tariff: Tariff): AgreementLine => ({
  ...emptyLine,
  Id: tariff.BillingRateId ?? null,
  Name: tariff.BillingRateName ?? null,
  Type: 'tariff',
  TypeCode: 'tariff',
  TypeName: 'Тарифный план',
  Cost: tariff.CostMonthWithTax ?? null,
  PaymentType: 'month',
  FirstPayment: tariff.СhangeTrplCost ?? null,
});

/**
 * Keeps the first line of each pair of `Id` and `TypeCode`. Lines with the same `Id` but different
 * codes both stay.
 */
const withoutDoubles = (lines: AgreementLine[]) =>
  lines.filter(
    (line, index) =>
      lines.findIndex(({ Id, TypeCode }) => Id === line.Id && TypeCode === line.TypeCode) === index,
  );

export interface AgreementChange {
  /** Replaces the whole agreement. */
  Agreement?: Agreement | null;
  /** Adds or removes the line of the SIM card. */
  IsNewSubscriber?: boolean | null;
}

export function processAgreement(order: OrderRecord, change: AgreementChange) {
  // Tests for the key, not its value: `IsNewSubscriber: null` still counts as a change and removes
  // the SIM line.
  if (!('Agreement' in change || 'IsNewSubscriber' in change)) return undefined;
  // A given agreement takes precedence; `IsNewSubscriber` in the same change is then not looked
  // at.
  if (change.Agreement) {
    return { Agreement: { ...change.Agreement, Tariff: withoutDoubles(change.Agreement.Tariff) } };
  }
  const held = order.Agreement?.Tariff ?? [];
  // Adding is repeatable: held lines of SIM and tariff 5 become SIM, SIM, tariff 5, and
  // `withoutDoubles` brings them back to two.
  const lines = change.IsNewSubscriber
    ? [simNeedTariff, ...held]
    : held.filter(({ TypeCode }) => TypeCode !== 'sim');
  return { Agreement: { ...order.Agreement, Tariff: withoutDoubles(lines) } };
}

/** A subscriber's own tariff goes into an agreement that has none, if it allows home internet. */
export function processSubscriberTariff(order: OrderRecord, answer: AvailableTariffs | null) {
  const lines = order.Agreement?.Tariff ?? [];
  // One tariff line of any id is enough to stop the addition. The result is then the order's own
  // agreement, which may be absent.
  if (!answer?.IsAvailableBroadbandAccess || lines.some(({ Type }) => Type === 'tariff')) {
    return order.Agreement;
  }
  return { ...order.Agreement, Tariff: [...lines, parseSelectedTariff(answer)] };
}
