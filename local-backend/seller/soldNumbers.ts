import { qrCodePng } from '../core/qrCode';
import { buildSettings } from '../core/settings';
import { memory, now, type World } from '../core/world';
import { ILL_FATED } from './freeNumbers';
import type { Tariff } from './shopDirectory';

export const STATUS = {
  creatingOrder: 1,
  register: 2,
  registered: 3,
  awaitPayment: 4,
  paymentSuccess: 5,
  paymentFailed: 6,
  error: 7,
  failed: 8,
} as const;

/** A number that was taken for a card or an eSIM, from the pre-sale on. */
export interface SoldNumber {
  simCardId: number;
  msisdn: string;
  /** An eSIM has none. */
  icc?: string;
  tariff: Tariff;
  msisdnPrice: number;
  boundAt?: number;
  /** Kopecks that the client pays by QR code. */
  topUp?: number;
}

/** Seconds after the client was bound. The played client takes a while to pay. */
export const COURSE = { registering: 3, registered: 8, paid: 40 };

export const soldNumbers = memory(() => [] as SoldNumber[]);

function statusOf(world: World, { boundAt, msisdn, topUp }: SoldNumber) {
  const age = boundAt === undefined ? 0 : (now(world) - boundAt) / 1000;
  if (age < COURSE.registering) return STATUS.creatingOrder;
  if (age < COURSE.registered) return STATUS.register;
  if (msisdn === ILL_FATED.failsToRegister) return STATUS.error;
  if (!topUp) return STATUS.registered;
  if (msisdn === ILL_FATED.withoutPaymentCode) return STATUS.paymentFailed;
  if (age < COURSE.paid || msisdn === ILL_FATED.neverPaid) return STATUS.awaitPayment;
  return msisdn === ILL_FATED.paymentRejected ? STATUS.paymentFailed : STATUS.paymentSuccess;
}

/** A code is drawn once, however often its status is asked for. */
const drawnCodes = memory(() => new Map<string, string>());

function codeOf(world: World, content: string, border: number) {
  const picture = drawnCodes(world).get(content) ?? qrCodePng(content, border);
  drawnCodes(world).set(content, picture);
  return picture;
}

/** How a sold number stands, with its QR codes once it is registered. */
export function stateOf(world: World, sold: SoldNumber) {
  const { simCardId, msisdn, icc, topUp } = sold;
  const statusId = statusOf(world, sold);
  if (statusId < STATUS.registered || statusId >= STATUS.error) return { simCardId, statusId };

  const link = `https://${buildSettings(world).paymentSite}/?msisdn=${msisdn}&kopecks=${topUp}`;
  const payment = () => ({
    paymentQr: codeOf(world, link, 3),
    ...(statusId === STATUS.paymentFailed && { rejectionReason: 'Банк клиента отклонил платеж' }),
  });
  // The app leaves a margin around this one itself.
  const profile = () => codeOf(world, `LPA:1$esim.kumra.localhost$${simCardId}`, 0);
  return {
    simCardId,
    statusId,
    payments: topUp && msisdn !== ILL_FATED.withoutPaymentCode ? [payment()] : [],
    ...(!icc && { eSimQr: `data:image/png;base64,${profile()}` }),
  };
}
