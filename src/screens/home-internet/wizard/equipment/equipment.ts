/*
 * Turns the order's equipment data into labels and select options. selectEquipment is a pure
 * function of the types and the chosen ids, so the caller keeps only ids and gets options and
 * result afresh from each call.
 */
import type { EquipmentType, PurchaseType, SpeedToTechnology } from '../../model/answers';
import type { Id } from '../../model/serviceResponse';
import type { SelectOption } from '../frame/OptionList';
import { formatOrderPrice } from '../order';

export interface EquipmentChoice {
  label: string;
  vsmCode: string;
}

export const inRoubles = (price?: number) => `${formatOrderPrice(price)} руб.`;

export const getTechnologyLabel = (entry: SpeedToTechnology) =>
  `${entry.TechnologyName} | ${entry.SpeedName} | ${inRoubles(entry.ServicePrice)}`;

const getPurchaseLabel = ({ PurchaseTypeName, ServiceRentPrice }: PurchaseType) =>
  `${PurchaseTypeName} | ${inRoubles(ServiceRentPrice)}`;

export type EquipmentSelect = 'type' | 'segment' | 'purchaseType';

/**
 * The options of the three selects, and the piece that their choices name, if there is one. A choice
 * outlives a change of the select above it, and counts again where that has it too.
 */
export function selectEquipment(
  types: EquipmentType[],
  ids: Partial<Record<EquipmentSelect, Id>>,
): { options: Record<EquipmentSelect, SelectOption[]>; choice?: EquipmentChoice } {
  // An id that is not in the list gives no type, and then the segment and purchase lists are both
  // empty.
  const type = types.find(({ EquipmentTypeId }) => EquipmentTypeId === ids.type);
  // Without the test for undefined, a purchase type that has no SegmentId would match a segment
  // not chosen yet.
  const purchases = (type?.PurchaseTypes ?? []).filter(
    ({ SegmentId }) => ids.segment !== undefined && SegmentId === ids.segment,
  );
  // Searched among the filtered purchases only, so an id kept from another segment yields no
  // choice until a segment that has it is selected.
  const purchase = purchases.find(({ PurchaseTypeId }) => PurchaseTypeId === ids.purchaseType);
  return {
    options: {
      type: types.map((one) => ({ id: one.EquipmentTypeId, label: one.EquipmentTypeName })),
      segment: type?.Segments.map((one) => ({ id: one.SegmentId, label: one.SegmentName })) ?? [],
      purchaseType: purchases.map((one) => ({
        id: one.PurchaseTypeId,
        label: getPurchaseLabel(one),
      })),
    },
    choice: purchase && {
      label: `${type?.EquipmentTypeName} | ${getPurchaseLabel(purchase)}`,
      vsmCode: purchase.VsmCode,
    },
  };
}
