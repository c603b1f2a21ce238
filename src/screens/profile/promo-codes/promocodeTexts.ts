import type { PromocodeEntry } from '@/api/groups/simcard';
import { rewriteDate } from '@/app/config/dateTexts';
import { formatToPhoneNumber } from '@/components/text/textFormatters';

const NUMBER_TRANSFER = 2;
const HOME_INTERNET = 3;

/** When the seller got the code, and how long it is good. What isn't known has no line. */
export function validityOf({ creationDate, expirePeriod }: PromocodeEntry) {
  const received = rewriteDate(creationDate, 'dd.MM.yyyy');
  return [
    received !== '' && `Получен ${received} г.`,
    typeof expirePeriod === 'number' && `Период действия ${expirePeriod} д.`,
  ].filter((line) => line !== false);
}

/** For which sale the seller got the code. The client's number comes last, known or not. */
export function reasonOf(promocode: PromocodeEntry) {
  const { promoCodeType: type, mnpMsisdn, broadbandOrderId, clientMsisdn } = promocode;
  return [
    type?.name,
    type?.id === NUMBER_TRANSFER &&
      mnpMsisdn &&
      `Переносимый номер ${formatToPhoneNumber(mnpMsisdn)}`,
    type?.id === HOME_INTERNET && broadbandOrderId && `Номер заявки ШПД ${broadbandOrderId}`,
    clientMsisdn ? `Номер ${formatToPhoneNumber(clientMsisdn)}` : '',
  ].filter((line) => typeof line === 'string');
}
