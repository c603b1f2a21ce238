/*
 * Proves that a phone number belongs to the caller, by sending a five-digit code to it and
 * checking what comes back. sendCode stores a confirmation for the number, the check call adds a
 * UUID to it once the right code is entered, and isConfirmed later tells other code whether that
 * happened for a given purpose. Sending again replaces the confirmation, and with it the old code,
 * its wrong entries and its proof. Ages are measured by the world's clock.
 */
import { randomInt, randomUUID } from 'node:crypto';
import { call } from '../core/call';
import { send } from '../core/messages';
import { tenDigits, tenDigitsAsNumber } from '../core/phones';
import { either, oneOf, record, text } from '../core/shapes';
import { MINUTE } from '../core/time';
import { memory, now, type World } from '../core/world';
import { sellerByPhone } from '../people/sellers';
import { done, refused } from './answers';
import { app } from './doors';

type Purpose = 'ENTER' | 'RECOVERY';

interface Confirmation {
  purpose: Purpose;
  code: string;
  sentAt: number;
  wrongEntries: number;
  /** Given when the right code was entered: the proof that the number is the caller's. */
  smsUuid?: string;
}

/**
 * Both lifetimes count from the sending, not from the entry: a code entered after 4 minutes leaves
 * 56 minutes of proof.
 */
const CODE_LIFETIME = 5 * MINUTE;
const PROOF_LIFETIME = 60 * MINUTE;
const MOST_WRONG_ENTRIES = 5;
const MOST_CODES = 5;
const BLOCK = 10 * MINUTE;

/** The newest code of each number, and when codes were sent to it. */
const confirmations = memory(() => new Map<string, Confirmation>());
const sendings = memory(() => new Map<string, number[]>());

/**
 * The window slides: a sending stops counting once it is exactly 10 minutes old.
 */
const recentSendings = (world: World, phoneNumber: string) =>
  (sendings(world).get(phoneNumber) ?? []).filter((time) => now(world) - time < BLOCK);

export function refuseWhileBlocked(world: World, phoneNumber: string) {
  // The check runs before the new sending is recorded, so the fifth code still goes out and the
  // sixth is refused. With codes sent at minutes 0 to 4, the next is possible at minute 10, when
  // the first drops out. A refused request is not recorded, so asking again doesn't prolong the
  // block.
  const isBlocked =
    sellerByPhone(world, phoneNumber)?.standing === 'blocked for a while' ||
    recentSendings(world, phoneNumber).length >= MOST_CODES;
  if (!isBlocked) return;
  throw refused({
    resultTitle: 'Номер временно заблокирован.',
    resultInfo: 'Слишком много запросов кода. Попробуй снова через 10 минут.',
  });
}

export function sendCode(world: World, phoneNumber: string, purpose: Purpose) {
  refuseWhileBlocked(world, phoneNumber);
  const sentAt = now(world);
  // randomInt leaves out its upper bound, so the range is 0 to 99999; padding turns 42 into
  // "00042".
  const code = String(randomInt(100_000)).padStart(5, '0');
  sendings(world).set(phoneNumber, [...recentSendings(world, phoneNumber), sentAt]);
  confirmations(world).set(phoneNumber, { purpose, code, sentAt, wrongEntries: 0 });
  send(world, { to: phoneNumber, text: `${code} - твой код для Dolvenik`, code });
}

/** Whether the number was confirmed by a code that was sent for this purpose. */
export function isConfirmed(world: World, phoneNumber: string, purpose: Purpose, smsUuid?: string) {
  const confirmation = confirmations(world).get(phoneNumber);
  return (
    confirmation?.purpose === purpose &&
    confirmation.smsUuid !== undefined &&
    (smsUuid === undefined || smsUuid === confirmation.smsUuid) &&
    now(world) - confirmation.sentAt < PROOF_LIFETIME
  );
}

/** A sign-in names the number as a JSON number; a recovery may also name it as a text. */
const codeRequest = either(
  record({ msisdn: tenDigitsAsNumber, messageType: oneOf('ENTER') }),
  record({ msisdn: either(tenDigits, tenDigitsAsNumber), messageType: oneOf('RECOVERY') }),
);

export const smsCodes = [
  call('POST /sms/public/sms/send/code', app, { body: codeRequest }, ({ body, world }) => {
    const { msisdn, messageType } = body;
    if (messageType === 'RECOVERY' && !sellerByPhone(world, msisdn)) {
      throw refused({ resultInfo: 'Продавец с таким номером не найден' });
    }
    sendCode(world, msisdn, messageType);
    return done();
  }),

  call(
    'GET /sms/public/sms/check/code',
    app,
    { query: record({ msisdn: tenDigits, code: text }) },
    ({ query: { msisdn, code }, world }) => {
      const confirmation = confirmations(world).get(msisdn);
      const isGood =
        confirmation &&
        now(world) - confirmation.sentAt < CODE_LIFETIME &&
        confirmation.wrongEntries < MOST_WRONG_ENTRIES;
      if (!isGood) {
        throw refused({ resultInfo: 'Срок действия кода истек. Запроси новый код' });
      }
      if (confirmation.code !== code) {
        // After the fifth wrong entry even the right code gets the answer about an expired code,
        // until a new one is sent.
        confirmation.wrongEntries += 1;
        throw refused({ resultInfo: 'Неверно введен код из SMS' });
      }
      // Entering the right code again within its lifetime returns the same UUID, so a proof
      // already handed out stays valid.
      confirmation.smsUuid ??= randomUUID();
      return done({ smsUuid: confirmation.smsUuid });
    },
  ),
];
