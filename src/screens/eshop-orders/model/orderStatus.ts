import { colors } from '@/app/config/colors';
import { UserRole } from '@/app/config/userRole';

const OPEN_STATUSES = ['NEW', 'PROCESSING', 'DELIVERY', 'PICKUP'];

export const isCanGiveOrder = (statusName = '') => OPEN_STATUSES.includes(statusName);

/** By the text that the back end wants shown, since a list brings no code. */
export function getOrderStatusColorByType(status?: string) {
  if (status === 'Новый') return colors.green;
  return status === 'Выполнен' ? colors.blue : colors.slightlyBlue;
}

/** Who hands nothing out sees the history in every list. */
export function statusesToAskFor(role: UserRole | undefined, isHistory: boolean) {
  if (!isHistory && role === UserRole.SELLER_WITH_ESHOP) return ['PICKUP'];
  if (!isHistory && role === UserRole.COURIER) return ['DELIVERY'];
  return ['COMPLETED', 'CANCELED'];
}
