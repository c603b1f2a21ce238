/*
 * Answers the calls that sell a card to a business client: one reserves a card under a head
 * account, the other tells whether a card is prepared. Both pass the same check of headers and
 * session first. They meet in the card's preparedFor member, which the reservation sets and the
 * other call tests, so an ordinary card has to be reserved before it counts as prepared.
 */
import { call } from '../core/call';
import { bearerToken, expectHeader, expectNoHeader } from '../core/headers';
import { elevenDigits } from '../core/phones';
import { buildSettings } from '../core/settings';
import { number, optional, record, text } from '../core/shapes';
import type { ToTry } from '../core/toTry';
import type { World } from '../core/world';
import { sellerSessions } from '../people/sellers';
import { refused } from './answers';
import { icc } from './client';
import { cardByIcc, cardByNumber, type SimCard } from './simCards';

/** Head accounts of business clients. */
const HEAD_ACCOUNTS: Record<string, string> = { '77001234': 'ООО «Северный ветер»' };

/**
 * The account numbers come from HEAD_ACCOUNTS, while the two ICCs are written out and must match
 * cards in the stock.
 */
export const businessToTry: ToTry = {
  title: 'Business cards',
  how: 'Sign in as +7 958 000-00-09 and sell one of these cards: only a seller who signs in by single sign-on is asked for a head account.',
  things: [
    ['89701580000000000088', 'the ICC of a card that is prepared for a business client'],
    ['89701580000000000203', 'another one'],
    ...Object.entries(HEAD_ACCOUNTS).map(([account, client]): [string, string] => [
      account,
      `the head account of ${client}`,
    ]),
  ],
};

/**
 * Sent to the client as bCode, so these numbers are part of the answer's contract.
 */
const NOT_PREPARED = { unknown: 1, ordinary: 2, otherOwner: 3 } as const;

/**
 * Asked only after a card has failed the test for being prepared. A sold card gives 3 even if it
 * was prepared before; an unsold one without preparation gives 2.
 */
function whyNotPrepared(card: SimCard | undefined) {
  if (!card) return NOT_PREPARED.unknown;
  return card.soldTo ? NOT_PREPARED.otherOwner : NOT_PREPARED.ordinary;
}

/** These services know sellers by their token of the single sign-on alone. */
function businessClient(headers: Headers, world: World) {
  // The build settings decide the header's name, and its value must be that same name.
  const { businessSubscriberHeader: name } = buildSettings(world);
  expectHeader(headers, 'X-SystemId', /^Dolvenik$/);
  expectHeader(headers, name, new RegExp(`^${name}$`));
  expectNoHeader(headers, 'Version', 'deviceId');
  const found = sellerSessions.find(world, bearerToken(headers));
  // The lookup also returns sessions that have expired or ended, so both have to be tested here.
  // Without a session the optional chain gives undefined, which is refused with 401 as well.
  if (!found?.session.owner.usesSingleSignOn || found.isExpired || found.session.end) {
    throw refused({ resultInfo: 'Нужен вход через единую авторизацию' }, 401);
  }
}

export const businessCalls = [
  call(
    'GET /b2b/checkabonents/api/v1/businessenvironmentabonents/:id/prepared',
    businessClient,
    { query: record({ iccid: optional(text), msisdn: optional(text), BranchId: optional(text) }) },
    ({ path, world }) => {
      // The id in the path may be a phone number or an ICC; the number is tried first.
      const card = cardByNumber(world, path.id) ?? cardByIcc(world, path.id);
      // A sale ends the preparation, even though preparedFor may still be set.
      if (card?.preparedFor && !card.soldTo) return { msisdn: card.msisdn, iccId: card.icc };
      const reason = { resultInfo: 'SIM-карта не подготовлена', bCode: whyNotPrepared(card) };
      throw refused(reason, 404);
    },
  ),
  call(
    'POST /b2b/personalaccounts/api/v1/reserveddolvenikabonent',
    businessClient,
    {
      body: record({
        mainClientPersonalAccountNumber: text,
        msisdn: optional(elevenDigits),
        iccId: icc,
        branchId: optional(number),
      }),
    },
    ({ body, world }) => {
      // An unknown account gives undefined here, although the Record type promises a string; the
      // test below depends on that.
      const mainClientName = HEAD_ACCOUNTS[body.mainClientPersonalAccountNumber];
      const card = cardByIcc(world, body.iccId);
      // An unknown card gets the same answer as an unknown account.
      if (!mainClientName || !card) throw refused({ resultInfo: 'Лицевой счет не найден' }, 404);
      // Holds the client's name, not the account number, and replaces an earlier preparation.
      card.preparedFor = mainClientName;
      return { mainClientName };
    },
  ),
];
