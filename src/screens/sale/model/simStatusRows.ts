import type { SimBindingResult, SimStatusResponse, StockCardsAnswer } from './saleAnswers';
import type { SellSimClientData } from './saleRecord';
import { balanceOf, type ScannedSimCard, type UntemplatedSim } from './simCards';
import { SimSellStatus, SimType } from './simVocabulary';

/** One card while its sale is registered. What its top-up costs says `topUpAmount` of its record. */
export interface SimStatusRow {
  simId?: string | number;
  type: SimType;
  msisdn: string;
  tariff?: string;
  status: SimSellStatus;
  /** Why a payment was refused. */
  rejectionReason?: string;
  /** The addresses of pictures. */
  paymentQr?: string;
  eSimQr?: string;
  price?: number;
  needPayment: boolean;
  /** These two are the seller's word. */
  paymentCompleted: boolean;
  eSimInstalled: boolean;
}

/** What has been heard of a sale so far; each part comes at its own time. */
export interface SaleProgress {
  stockAnswer?: StockCardsAnswer;
  bindings?: SimBindingResult[];
  statusResponse?: SimStatusResponse;
  paidNumbers?: string[];
  installedNumbers?: string[];
}

export const getBase64ImageUri = (base64?: string) =>
  base64 ? `data:image/png;base64,${base64}` : undefined;

/** The stock cards that an "OK" leaves out. */
export const refusedStockNumbers = ({ resultBody }: StockCardsAnswer) =>
  (resultBody?.errorResultNumbers ?? '')
    .split(',')
    .map((msisdn) => msisdn.trim())
    .filter(Boolean);

const rowOfScanned = (card: ScannedSimCard, isSold: boolean | undefined): SimStatusRow => {
  const outcome = isSold ? SimSellStatus.Registered : SimSellStatus.Error;
  return {
    type: SimType.Templated,
    msisdn: card.phoneNumber,
    tariff: card.rate,
    status: isSold === undefined ? SimSellStatus.Register : outcome,
    price: balanceOf(card),
    needPayment: false,
    paymentCompleted: false,
    eSimInstalled: false,
  };
};

const isStockCardSold = ({ phoneNumber }: ScannedSimCard, answer: StockCardsAnswer) =>
  answer.resultType === 'OK' &&
  answer.resultBody !== undefined &&
  !refusedStockNumbers(answer).includes(phoneNumber);

function polledState(entry: SimStatusResponse['simCards'][number] | undefined) {
  const payment = entry?.payments?.find(({ paymentQr }) => paymentQr);
  // A status that the app doesn't know reads as an error, and has to count as one.
  const statusId = entry?.statusId ?? SimSellStatus.Failed;
  return {
    status: statusId in SimSellStatus ? statusId : SimSellStatus.Failed,
    rejectionReason: payment?.rejectionReason,
    paymentQr: getBase64ImageUri(payment?.paymentQr),
    eSimQr: entry?.eSimQr,
  };
}

function stateOf(sim: UntemplatedSim, { bindings, statusResponse }: SaleProgress) {
  if (statusResponse) {
    const isOwn = (id?: string | number) => id !== undefined && `${id}` === `${sim.simCardId}`;
    return polledState(statusResponse.simCards.find(({ simCardId }) => isOwn(simCardId)));
  }
  const isUnbound =
    bindings && !bindings.some(({ msisdn, result }) => result && msisdn === sim.msisdn);
  return { status: sim.isError || isUnbound ? SimSellStatus.Error : SimSellStatus.CreatingOrder };
}

/** The stock cards, then those with new numbers, for which a status answer outranks the bindings. */
export function processSimStatuses(
  { infoData = [], untemplatedSimData = [] }: SellSimClientData,
  progress: SaleProgress,
): SimStatusRow[] {
  const { stockAnswer, paidNumbers = [], installedNumbers = [] } = progress;
  return [
    ...infoData.map((card) =>
      rowOfScanned(card, stockAnswer && isStockCardSold(card, stockAnswer)),
    ),
    ...untemplatedSimData.map((sim) => ({
      simId: sim.simCardId,
      type: sim.type,
      msisdn: sim.msisdn,
      tariff: sim.tariffName,
      price: sim.price,
      needPayment: sim.needPayment ?? false,
      paymentCompleted: paidNumbers.includes(sim.msisdn),
      eSimInstalled: installedNumbers.includes(sim.msisdn),
      ...stateOf(sim, progress),
    })),
  ];
}

/** The cards of a web-shop order, each with the binding at its own place: an item may have no number. */
export const processHandOutStatuses = (cards: ScannedSimCard[], bindings?: SimBindingResult[]) =>
  cards.map((card, index) => rowOfScanned(card, bindings?.[index]?.result));

/** The one row of a single sale after a status answer. */
export const processSingleSimStatus = (
  statusResponse: SimStatusResponse | undefined,
  row: SimStatusRow,
): SimStatusRow => (statusResponse ? { ...row, ...polledState(statusResponse.simCards[0]) } : row);

/** The cards whose status there is to ask for. */
export const getSimIdsFromBinding = (
  bindings: SimBindingResult[] = [],
  sims: UntemplatedSim[] = [],
) =>
  sims
    .filter((sim) => bindings.some(({ msisdn, result }) => result && msisdn === sim.msisdn))
    .flatMap(({ simCardId }) => simCardId ?? []);
