import { HOUR, readAsUtc } from '@/app/config/time';
import { AddressTypeIds, InstallationAddressProperties } from '../../model/address';
import type { LoadedOrder } from '../../model/answers';
import { copiedFields, type OrderRecord, orderState as template } from '../../model/order';
import { parseAddressData } from './address';
import { namesOf, pick } from './fields';
import { PersonFields } from './mainForm';

/** The channel of a stored order that names none. */
const DEFAULT_CHANNEL = 'e67615b1-ccbc-e811-8129-001dd8b71cff';

/** What the stored order lacks is as in a new order, not as in the record that it replaces. */
export function parseOrderToMainState(current: OrderRecord, order: LoadedOrder): OrderRecord {
  const names = namesOf(copiedFields);
  const copied = { ...pick(template, names), ...pick(order, names) };
  const kept = { ...current };
  for (const name of names) delete kept[name];
  return {
    ...kept,
    ...copied,
    ...(order.IsMnp && { IsNewSubscriber: true }),
    ChannelId: copied.ChannelId || DEFAULT_CHANNEL,
    Duration: order.TimeSlotDuration,
    Contact: order.Contacts ?? null,
    Person: {
      ...template.Person,
      ...pick(order.Person ?? {}, PersonFields),
      Birthday: readAsUtc(order.Person?.Birthday)?.toISOString(),
    },
    Address: order.Address
      ? [
          parseAddressData(
            order.Address,
            AddressTypeIds.Installation,
            InstallationAddressProperties,
          ),
        ]
      : [],
    Agreement: order.Agreement,
    EquipmentCodeList: order.Equipments?.flatMap(({ VsmCode }) => VsmCode || []) ?? [],
  };
}

export const parseStatusToState = (order: LoadedOrder) => ({
  statusId: order.StatusId,
  statusName: order.StatusName,
});

const MOSCOW_OFFSET = 3 * HOUR;

function inMoscow(text?: string) {
  const date = readAsUtc(text);
  return date && new Date(date.getTime() + MOSCOW_OFFSET).toISOString().replace('Z', '+03:00');
}

/** When the client is to be called; without an end, until the day is over. */
export function parseCallDate({ CallDateStart, CallDateEnd }: LoadedOrder) {
  const start = inMoscow(CallDateStart);
  if (!start) return { start: null, end: null };
  return { start, end: inMoscow(CallDateEnd) ?? `${start.slice(0, 10)}T23:59:59.999+03:00` };
}
