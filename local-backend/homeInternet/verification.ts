/*
 * Gives the seller's app the settings for home internet and confirms a client's number by a code
 * sent to it. Codes are kept by number with the newest last, and only the newest one counts.
 * Sending adds to that list within the limits, verifying marks its last code as entered, and the
 * final save of an order asks whether that mark is there.
 */
import { randomInt } from 'node:crypto';
import { call, Refusal } from '../core/call';
import { send } from '../core/messages';
import { elevenDigits } from '../core/phones';
import { oneOf, record, textLike } from '../core/shapes';
import { inSeconds, memory, now, type World } from '../core/world';
import { signedIn, signedInForFile } from '../seller/doors';
import { CLIENT_CONFIG } from './access';

// All times in seconds.
const PAUSE = 60;
const CODE_LIFETIME = 300;
/**
 * Serves twice: codes older than this no longer count towards the limit, and after the last
 * permitted code the wait is this long from the first.
 */
const BLOCK = 600;
const MOST_CODES = 3;
const MOST_WRONG_ENTRIES = 5;

interface Code {
  code: string;
  sentAt: number;
  wrongEntries: number;
  isEntered: boolean;
}

/** Of each client's number, the newest last. */
const codes = memory(() => new Map<string, Code[]>());

/**
 * Looks only at the newest code, not at its age: an entered code holds until another is sent to
 * the number.
 */
export const isVerified = (world: World, Msisdn: string) =>
  codes(world).get(Msisdn)?.at(-1)?.isEntered ?? false;

/** The token comes alone; a call that is repeated with a new one brings the app's headers too. */
const withToken = (headers: Headers, world: World) =>
  headers.has('Version') ? signedIn(headers, world) : signedInForFile(headers, world);

/** What the seller back end does for orders of home internet. */
export const homeInternetSellerCalls = [
  call('GET /configfront/api/v1/Config/pelorin', withToken, {}, () => CLIENT_CONFIG),

  call(
    'POST /verificationservice/api/v2/Tokens/:Msisdn',
    withToken,
    { body: record({ templateId: oneOf(1) }) },
    ({ path, world }) => {
      const Msisdn = elevenDigits(path.Msisdn, 'path');
      const time = inSeconds(now(world));
      const recent = (codes(world).get(Msisdn) ?? []).filter(({ sentAt }) => time - sentAt < BLOCK);
      const [first, last] = [recent[0], recent.at(-1)];
      if (first && last && !last.isEntered) {
        // One code sent at 0 and asked again at 10 means a wait of 50. Codes sent at 0, 60 and 120
        // and asked again at 121 mean a wait until 600, which is 479. An entered code lifts both
        // limits.
        const next = recent.length >= MOST_CODES ? first.sentAt + BLOCK : last.sentAt + PAUSE;
        if (next > time) {
          throw new Refusal(429, { message: 'Исчерпан лимит запросов', waitingTime: next - time });
        }
      }
      // Padding keeps small numbers at the six digits that verifying demands: 42 becomes "000042".
      const code = String(randomInt(1_000_000)).padStart(6, '0');
      const sent = { code, sentAt: time, wrongEntries: 0, isEntered: false };
      // After an entered code the count starts afresh; otherwise the new code joins those still
      // within the block.
      codes(world).set(Msisdn, last?.isEntered ? [sent] : [...recent, sent]);
      send(world, { to: Msisdn.slice(1), text: `${code} - код для заявки на интернет`, code });
      return { waitingTime: PAUSE };
    },
  ),

  call(
    'POST /verificationservice/api/v1/Token/:Msisdn/verify',
    withToken,
    { body: record({ token: textLike(/^\d{6}$/, '6 digits') }) },
    ({ path, body, world }) => {
      const sent = codes(world).get(path.Msisdn)?.at(-1);
      // After five wrong entries even the right code is refused, as is any code 300 seconds old. A
      // number without a code gets the same refusal.
      const isGood =
        sent &&
        inSeconds(now(world)) - sent.sentAt < CODE_LIFETIME &&
        sent.wrongEntries < MOST_WRONG_ENTRIES;
      if (!isGood) throw new Refusal(400, { message: 'Срок действия кода истек' });
      // A wrong code is an ordinary answer of false; status 400 is kept for a code that can no
      // longer be used.
      if (sent.code === body.token) sent.isEntered = true;
      else sent.wrongEntries += 1;
      return sent.code === body.token;
    },
  ),
];
