import { NOT_ENOUGH_PERMISSIONS } from '@/api/requestParts';
import { checkPermission, SellerPermissions } from '@/api/tokenClaims';
import { answer, number, record } from '@/platform/shapes';
import { isForNewNumber, type SimAvailabilityAnswer } from '../model/simCards';
import { SimSellType } from '../model/simVocabulary';

export const ALREADY_IN_SALE = 'Такая SIM-карта уже добавлена к продаже.';

/** A transfer is to one card, and the registration of an employee's sale follows only one. */
export const holdsOneCard = (permissions: string[], isMnp: boolean) =>
  isMnp || checkPermission(permissions, SellerPermissions.KUMRA_EMPLOYEE);

const NOT_FOR_TRANSFER = {
  scanned: 'SIM-карта недоступна для переноса номера. Отсканируйте другую SIM-карту.',
  typed: 'SIM-карта недоступна для переноса номера. Введите другую SIM-карту.',
};

export type IntakeWay = keyof typeof NOT_FOR_TRANSFER;

const claimsByMedium = new Map<number | undefined, string>([
  [SimSellType.SIM, SellerPermissions.UNTEMPLATED_SIM_SELL],
  [SimSellType.eSIM, SellerPermissions.UNTEMPLATED_ESIM_SELL],
]);

interface Circumstances {
  permissions: string[];
  hasSimSite: boolean;
  isMnp: boolean;
  way: IntakeWay;
}

/** Why an available card may not enter the sale; nothing when it may. */
export function refusalOf(card: SimAvailabilityAnswer, sale: Circumstances) {
  if (!isForNewNumber(card)) return undefined;
  const claim = claimsByMedium.get(card.simTypeId);
  const lacksClaim = claim !== undefined && !checkPermission(sale.permissions, claim);
  if (lacksClaim || !sale.hasSimSite) return NOT_ENOUGH_PERMISSIONS;
  return sale.isMnp ? NOT_FOR_TRANSFER[sale.way] : undefined;
}

const businessFailure = answer({
  response: record({ status: number, data: record({ bCode: number }) }),
});

const NOT_A_BUSINESS_CARD = 2;
const businessRefusals = new Map([
  [1, 'Номер не найден'],
  [3, 'Номер оформлен на другого пользователя'],
]);

/** A failed business check stops a card only by a reason of its own; else the card is an ordinary one. */
export function businessRefusalOf(failure: unknown): { text?: string } | undefined {
  const { response } = businessFailure(failure);
  const bCode = response?.status === 404 && response.data?.bCode;
  return bCode && bCode !== NOT_A_BUSINESS_CARD ? { text: businessRefusals.get(bCode) } : undefined;
}
