import type { SimBindingResult, StockCardsAnswer } from './saleAnswers';
import type { ResultScreenData } from './saleRecord';
import { REGISTRATION_ERROR } from './simStatusLook';
import { refusedStockNumbers, type SaleProgress, type SimStatusRow } from './simStatusRows';
import { ErrorSimStatuses, SuccessSimStatuses } from './simVocabulary';

export const SENT_FOR_CHECK = 'Данные абонента внесены и отправлены на проверку';

export const CHECK_ADVICE =
  'Рекомендуй следить за статусом проверки в личном кабинете на сайте в разделе «Профиль» или в приложении «Мой Kumra». При неуспешной проверке абонент увидит информацию о том, что данные нужно подтвердить самостоятельно - через Госуслуги или в чате.';

function stockErrors(answer?: StockCardsAnswer) {
  if (answer?.resultType === 'OK') {
    return refusedStockNumbers(answer).map((msisdn) => ({ msisdn, message: REGISTRATION_ERROR }));
  }
  const cardsLine = answer?.resultType === 'ERROR' && answer.resultInfo?.split('\n')[1];
  // A message may have commas of its own: only one before the next number ends it.
  return (cardsLine || '').split(/, (?=7\d{10}:)/).flatMap((item) => {
    const [, msisdn, message] = /(7\d{10}):\s(.+)/.exec(item) ?? [];
    return msisdn && message ? [{ msisdn, message }] : [];
  });
}

/** The cards that failed, with the back end's word on each where it gave one. */
export const prepareSimErrors = (
  failedNumbers: string[],
  stockAnswer?: StockCardsAnswer,
  bindings: SimBindingResult[] = [],
) => [
  ...stockErrors(stockAnswer),
  ...bindings
    .filter(({ msisdn }) => failedNumbers.includes(msisdn))
    .map(({ msisdn, result, response }) => ({
      msisdn,
      message: (!result && response.message) || REGISTRATION_ERROR,
    })),
];

/** One sentence a line. */
export const prepareErrorMessage = (message: string) => message.replaceAll('. ', '.\n');

/** What the result shows; a card that is still in progress counts neither as sold nor as failed. */
export function summaryOf(rows: SimStatusRow[], { stockAnswer, bindings }: SaleProgress) {
  const sold = rows.filter(({ status }) => SuccessSimStatuses.includes(status));
  const failed = rows.filter(({ status }) => ErrorSimStatuses.includes(status));
  return {
    successNumbers: sold.map(({ msisdn }) => msisdn),
    successSimCount: sold.length,
    unsuccessSimCount: failed.length,
    tariffs: sold.map(({ msisdn, tariff }) => ({ msisdn, tariff })),
    simErrors: prepareSimErrors(
      failed.map(({ msisdn }) => msisdn),
      stockAnswer,
      bindings,
    ),
  } satisfies ResultScreenData;
}

/** Of a web-shop order the result names only the numbers that failed. */
export function handOutSummaryOf(rows: SimStatusRow[]): ResultScreenData {
  const { successSimCount, unsuccessSimCount } = summaryOf(rows, {});
  const simErrors = rows
    .filter(({ status }) => ErrorSimStatuses.includes(status))
    .map(({ msisdn }) => ({ msisdn, message: '' }));
  return { successSimCount, unsuccessSimCount, simErrors };
}
