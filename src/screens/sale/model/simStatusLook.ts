import {
  ErrorSimStatuses,
  SimSellStatus,
  SimStatusIconColor,
  SimType,
  SuccessSimStatuses,
} from './simVocabulary';

export const REGISTRATION_ERROR = 'Ошибка при регистрации SIM-карты';

export function getSimStatusText(status: SimSellStatus, eSimInstalled = false) {
  const done = eSimInstalled ? 'SIM-карта установлена' : 'SIM-карта зарегистрирована';
  switch (status) {
    case SimSellStatus.CreatingOrder:
      return 'Создаем заказ...';
    case SimSellStatus.Register:
      return 'Регистрируем SIM-карту...';
    case SimSellStatus.Registered:
      return done;
    case SimSellStatus.AwaitPayment:
      return 'Ожидается платеж...';
    case SimSellStatus.PaymentSuccess:
      return `${done}, баланс пополнен`;
    case SimSellStatus.PaymentFailed:
      return `${done}, ошибка при пополнении баланса`;
    default:
      return REGISTRATION_ERROR;
  }
}

interface CardState {
  status: SimSellStatus;
  type: SimType;
  eSimInstalled?: boolean;
  needPayment?: boolean;
  paymentCompleted?: boolean;
}

/** Green once nothing is left for the seller to do. */
export function getSimStatusIconColor(card: CardState) {
  if (ErrorSimStatuses.includes(card.status)) return SimStatusIconColor.Red;
  const isInPlace = card.type !== SimType.ESim || card.eSimInstalled;
  const isPaid = !card.needPayment || card.paymentCompleted;
  return SuccessSimStatuses.includes(card.status) && isInPlace && isPaid
    ? SimStatusIconColor.Green
    : SimStatusIconColor.Blue;
}

export const getPaymentSimIconColor = (isError = false) =>
  isError ? SimStatusIconColor.Red : SimStatusIconColor.Gray;

/** The hint under the one card of a single sale; `paymentSite` is where a client can top up later. */
export function getSingleSimStatusText(type: SimType, status: SimSellStatus, paymentSite: string) {
  // A card that has failed must not read as one that only takes its time.
  if (ErrorSimStatuses.includes(status)) return REGISTRATION_ERROR;
  if (status === SimSellStatus.PaymentFailed) {
    return `SIM-карта зарегистрирована, не удалось сформировать QR-код для платежа. Абонент может пополнить баланс на ${paymentSite}`;
  }
  return type === SimType.ESim
    ? 'Создание профиля eSIM занимает несколько минут'
    : 'Регистрация SIM занимает несколько минут';
}
