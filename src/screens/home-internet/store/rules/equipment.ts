/*
 * Translates the choice of speed and equipment into the fields an order holds, and prices that
 * choice. Options are looked up in the lists the state has loaded, with the loaded order as a
 * second source for equipment. The prices are read from `orderState`, so a choice must be stored
 * there before they are reckoned.
 */
import type { SpeedToTechnology } from '../../model/answers';
import type { Id } from '../../model/serviceResponse';
import type { OrderStoreState } from '../state';

type EquipmentSelection = Record<'TypeId' | 'SegmentId' | 'PurchaseTypeId', { value: Id }>;

export interface EquipmentChange {
  SpeedToTechnologyId?: Id | null;
  /**
   * A null entry is a row with nothing chosen; it yields no code.
   */
  Equipments?: (EquipmentSelection | null)[];
}

/**
 * `BcTechnologyId` holds the technology's name, not its id, and `getTechnologyPrice` compares it
 * with names accordingly. Without an option both fields are undefined, which clears the choice.
 */
export const technologyOf = (option?: SpeedToTechnology) => ({
  BcTechnologyId: option?.TechnologyName,
  BcSpeedId: option?.SpeedId,
});

export function processSpeedToTechnology(state: OrderStoreState, change: EquipmentChange) {
  // Undefined means that the change doesn't concern the speed, which differs from an id that isn't
  // in the list: that one clears the choice.
  if (!('SpeedToTechnologyId' in change)) return undefined;
  return technologyOf(
    state.speedToTechnologyState.data?.find(
      (option) => option.SpeedToTechnologyId === change.SpeedToTechnologyId,
    ),
  );
}

const catalogueOf = ({ equipmentTypes }: OrderStoreState) =>
  equipmentTypes.data?.flatMap((type) => type.PurchaseTypes) ?? [];

/** What a loaded order holds may have left the catalogue. */
const loadedEquipmentOf = ({ order }: OrderStoreState) => order.data?.Equipments ?? [];

export function processEquipments(state: OrderStoreState, change: EquipmentChange) {
  if (!('Equipments' in change)) return undefined;
  // The catalogue comes first, so its offer wins over an equal one of the loaded order. Its
  // `EquipmentTypeId` is copied to `TypeId`, the name that loaded equipment uses.
  const offers = [
    ...catalogueOf(state).map((offer) => ({ ...offer, TypeId: offer.EquipmentTypeId })),
    ...loadedEquipmentOf(state),
  ];
  // All three ids must match strictly, so a text "2" doesn't find the number 2.
  const codeOf = ({ TypeId, SegmentId, PurchaseTypeId }: EquipmentSelection) =>
    offers.find(
      (offer) =>
        offer.TypeId === TypeId.value &&
        offer.SegmentId === SegmentId.value &&
        offer.PurchaseTypeId === PurchaseTypeId.value,
    )?.VsmCode ?? '';
  // `flatMap` removes null rows: a null and one chosen set give a list of one code.
  return { EquipmentCodeList: change.Equipments?.flatMap((one) => (one ? codeOf(one) : [])) ?? [] };
}

/**
 * The price is 0 while the list isn't loaded or holds no option for the order's choice.
 */
export const getTechnologyPrice = ({ speedToTechnologyState, orderState }: OrderStoreState) =>
  speedToTechnologyState.data?.find(
    ({ TechnologyName, SpeedId }) =>
      TechnologyName === orderState.BcTechnologyId && SpeedId === orderState.BcSpeedId,
  )?.ServicePrice ?? 0;

/** A code that is listed twice is priced once. */
export function getEquipmentPrice(state: OrderStoreState) {
  // Without a catalogue the sum is 0, even if the loaded order knows a cost.
  if (!state.equipmentTypes.data?.length) return 0;
  // `||` and not `??`: a catalogue price of 0 also falls through to the loaded order's cost.
  const priceOf = (code: string) =>
    catalogueOf(state).find(({ VsmCode }) => VsmCode === code)?.ServiceRentPrice ||
    loadedEquipmentOf(state).find(({ VsmCode }) => VsmCode === code)?.Cost ||
    0;
  const codes = [...new Set(state.orderState.EquipmentCodeList)];
  // Codes A, A and B, with A at 100 and B at 50, add up to 150.
  return codes.reduce((sum, code) => sum + priceOf(code), 0);
}

export const pricesOf = (state: OrderStoreState) => ({
  fullPrice: getTechnologyPrice(state) + getEquipmentPrice(state),
});

/**
 * A change of other fields returns the current prices object itself, with nothing reckoned anew.
 */
export const processPrices = (state: OrderStoreState, change: EquipmentChange) =>
  'SpeedToTechnologyId' in change || 'Equipments' in change ? pricesOf(state) : state.prices;
