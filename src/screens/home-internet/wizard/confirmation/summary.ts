/*
 * Gathers from the order store the texts that the confirmation step displays. Codes and ids in the
 * order are looked up in the lists the store holds, and lists that are not loaded are treated as
 * empty.
 */
import type { EquipmentType } from '../../model/answers';
import type { OrderStoreState } from '../../store/state';
import { formatContactData, MOBILE_PHONE } from '../contacts/contactData';
import { getTechnologyLabel, inRoubles } from '../equipment/equipment';
import { installationAddressOf } from '../order';

function prepareEquipment(codes: string[], types: EquipmentType[]) {
  // Indexes the labels by VsmCode, one per form of purchase, since the order keeps bare codes.
  // Should a code occur twice, the later entry wins.
  const labels = new Map(
    types.flatMap(({ EquipmentTypeName, PurchaseTypes }) =>
      PurchaseTypes.map(({ VsmCode, PurchaseTypeName, ServiceRentPrice }) => [
        VsmCode,
        `${EquipmentTypeName} ${PurchaseTypeName} ${inRoubles(ServiceRentPrice)}`,
      ]),
    ),
  );
  // Keeps the order and the number of the codes: a code added twice gives two lines, an unknown
  // one an empty line.
  return codes.map((code) => labels.get(code) ?? '');
}

/** What the seller reads back to the client. */
export function summaryOf({ orderState, speedToTechnologyState, equipmentTypes }: OrderStoreState) {
  const address = installationAddressOf(orderState);
  // Speed and technology must both match. With no match or no list this is undefined, and the
  // confirmation leaves the block out.
  const technology = speedToTechnologyState.data?.find(
    ({ SpeedId, TechnologyName }) =>
      SpeedId === orderState.BcSpeedId && TechnologyName === orderState.BcTechnologyId,
  );
  return {
    address: address?.FullAddress ?? '',
    technology: technology && getTechnologyLabel(technology),
    equipment: prepareEquipment(orderState.EquipmentCodeList, equipmentTypes.data ?? []),
    msisdn: formatContactData(MOBILE_PHONE, orderState.Msisdn ?? ''),
    nickname: orderState.NickName ?? '',
    comment: address?.Comment,
  };
}

/**
 * Derived from the function, so a changed field reaches the component's props by itself.
 */
export type Summary = ReturnType<typeof summaryOf>;
