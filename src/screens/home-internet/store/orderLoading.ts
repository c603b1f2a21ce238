/*
 * Loads a stored order and then asks, step by step, for what depends on it. History, document and
 * time slots are sent without waiting; the key, the speeds and the equipment types follow one
 * another, as each step needs the answer before it. The status becomes Finished at the first step
 * for which needed data is lacking.
 */
import { actions } from './actions';
import { families } from './families';
import type { Requests, StoreCore } from './requests';

/** From this status on, an order is with the partner. */
const TRANSFERRED = 30;

/** Loads a stored order, and all that is needed to go on with it. */
export async function loadOrder({ dispatch }: StoreCore, { run }: Requests, query: object) {
  const finish = () => dispatch(actions.changeOrderLoadingStatus('Finished'));
  const loaded = await run(families.getOrder, query);
  if (!loaded) return;
  const order = loaded.data ?? {};
  const { OrderId, Address, BcSpeedId, TechnologyId, VsmTechnologyId } = order;
  // Null and undefined both mean unknown here, while false is a real value that passes the checks
  // below.
  const IsBrisel = order.IsBrisel ?? undefined;
  const PersonalDataId = order.Person?.PersonalDataId;

  if (OrderId) run(families.getOrderHistory, { OrderId });
  if (PersonalDataId) run(families.getDocument, { PersonalDataId });
  if (IsBrisel !== undefined && !order.VsmTimeSlotId && VsmTechnologyId) {
    run(families.getTimeslots, {
      IsBrisel,
      VsmOrderId: order.VsmOrderId,
      OrponId: Address?.OrponId,
      FlatName: Address?.FlatName,
      VsmTechnologyId,
      RegionCode: order.OrderRegionCode,
      OrderId,
      KladrRegion: order.KladrRegion,
    });
  }

  if (!Address?.RegionCode || IsBrisel === undefined) return finish();
  const key = await run(families.getVsmKey, { RegionCode: Address.RegionCode, IsBrisel });
  // No result stops the chain without setting the status.
  if (!key) return;
  const VsmKey = key.data;
  if (!VsmKey || !order.AvailableSpeedValue || !order.AvailableTechnology) return finish();

  const options = await run(families.getSpeedToTech, {
    VsmKey,
    MaxSpeed: order.AvailableSpeedValue,
    Technology: order.AvailableTechnology,
  });
  if (!options) return;
  if (!BcSpeedId || !TechnologyId) return finish();
  if (options.data?.some((one) => one.SpeedId === BcSpeedId && one.TechnologyId === TechnologyId)) {
    // Status 20 gives false; from 30 on, or with an undefined status, the field is left undefined.
    const isBeforeTransfer = order.StatusId !== undefined && order.StatusId < TRANSFERRED;
    run(families.getEquipmentTypes, {
      SpeedId: BcSpeedId,
      TechnologyId,
      VsmKey,
      IsAgreementVsm: isBeforeTransfer ? false : undefined,
    });
  }
}
