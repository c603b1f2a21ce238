/*
 * Chooses the next action for a card from its type, status and codes, and builds the matching
 * parameters for the QR screen. Both builders pass the whole row along in singleSimData.
 */
import type { QrScreenParams } from '../model/saleRoutes';
import type { SimStatusRow } from '../model/simStatusRows';
import {
  ErrorSimStatuses,
  NotReadySimStatuses,
  ReadySimStatuses,
  SimQrScreenType,
  SimType,
  StatusScreenButton,
} from '../model/simVocabulary';

/** The one thing that is to be done next with a card, and whether it has to wait. */
export function buttonOf({ type, status, paymentQr, eSimQr }: SimStatusRow) {
  if (type === SimType.Templated) {
    return { buttonType: StatusScreenButton.Finish, isWaiting: !ReadySimStatuses.includes(status) };
  }
  // Tested before the eSIM code, so a card that is not ready gets the payment button even when
  // eSimQr is already there. It waits for as long as paymentQr is empty.
  if (NotReadySimStatuses.includes(status)) {
    return { buttonType: StatusScreenButton.Payment, isWaiting: !paymentQr };
  }
  // An error status hides the eSIM code and leaves "Завершить".
  const hasESim = eSimQr && !ErrorSimStatuses.includes(status);
  return {
    buttonType: hasESim ? StatusScreenButton.ESim : StatusScreenButton.Finish,
    isWaiting: false,
  };
}

export const singlePaymentCode = (row: SimStatusRow, price?: number): QrScreenParams => ({
  type: SimQrScreenType.payment,
  image: row.paymentQr,
  msisdn: row.msisdn,
  price,
  paymentCompleted: row.paymentCompleted,
  singleSimData: { simStatus: row },
});

export const singleESimCode = (row: SimStatusRow): QrScreenParams => ({
  type: SimQrScreenType.eSim,
  image: row.eSimQr,
  msisdn: row.msisdn,
  tariff: row.tariff,
  eSimInstalled: row.eSimInstalled,
  singleSimData: { simStatus: row },
});
