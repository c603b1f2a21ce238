/*
 * Puts together the lists of accounts and outlets that a person can try, and the short text for
 * the console. They are computed once, when the module loads, from the same starting data that
 * fills the stores, so they don't show accounts that are registered or changed later.
 */
import type { ToTry } from '../core/toTry';
import { FIRST_RESET_ID, resetLinkPath } from '../dealer/newPassword';
import { outlets } from '../seller/outlets';
import { startingDealers } from './dealers';
import { PASSWORD } from './password';
import { startingSellers } from './sellers';

/**
 * Groups the digits by 3, 3, 2 and 2: 9580000001 becomes "+7 958 000-00-01". A text of fewer than
 * ten characters comes back unchanged.
 */
export const formatted = (phoneNumber: string) =>
  phoneNumber.replace(/(...)(...)(..)(..)/, '+7 $1 $2-$3-$4');

/**
 * Each starting seller needs an about text, though its type makes it optional; without one the
 * line would end in "undefined".
 */
export const sellersToTry: ToTry = {
  title: 'Sellers',
  how: `Every account has the password ${PASSWORD}. The access code is any four digits that you choose. SMS codes appear where "npm start" runs, here called the console.`,
  things: [
    ...startingSellers().map(({ phoneNumber, firstName, surname, about }): [string, string] => [
      formatted(phoneNumber),
      `${firstName} ${surname}: ${about}`,
    ]),
    ['any other +7 9…', 'a new seller, who has to register'],
  ],
};

export const outletsToTry: ToTry = {
  title: 'Outlets to register in, or to change to',
  things: outlets.map(({ code, about }) => [String(code), about]),
};

/**
 * A path without a host; firstSteps puts the address in front of it.
 */
const DEALER_SIDE = resetLinkPath(FIRST_RESET_ID);

/**
 * Lists the written-out accounts and not the generated colleagues, who are added only in the
 * store.
 */
export const dealersToTry: ToTry = {
  title: 'Dealer staff',
  how: `Only the link of a letter leads to the dealer’s side. Sign the seller out, or take a private window; open the address below, close its screen with "Прекратить восстановление", and sign in with the password ${PASSWORD}; or choose there a new password for the first account. Letters appear on the console. "Регистрация" refuses these addresses as taken.`,
  link: DEALER_SIDE,
  things: startingDealers().map(({ email, firstName, lastName, about }) => [
    email,
    `${firstName} ${lastName}: ${about}`,
  ]),
};

/** What a newcomer needs first, for the console. */
export const firstSteps = (address: string) =>
  [
    `Sign in as ${sellersToTry.things[0]?.[0]} with the password ${PASSWORD}; SMS codes appear here.`,
    `The dealer's side (with nobody signed in; close the first screen, then ${dealersToTry.things[0]?.[0]}, same password):\n  ${address}${DEALER_SIDE}`,
    `Other accounts, cards, orders and addresses to try: ${address}/try`,
  ].join('\n');
