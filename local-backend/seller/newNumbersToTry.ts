/*
 * Tells a person who tries the app by hand which digits to search for and what then happens. The
 * five ill-fated numbers and the two waiting times are taken from the code that acts on them,
 * while the prices and the digits 555 and 7777 are typed out and have to follow the number shop by
 * hand.
 */
import type { ToTry } from '../core/toTry';
import { ILL_FATED } from './freeNumbers';
import { COURSE } from './soldNumbers';

/**
 * The digits work because silver numbers go up in steps of 1000 from one ending in 555, and gold
 * ones in steps of 10000 from one ending in 7777, so the endings never change.
 */
export const newNumbersToTry: ToTry = {
  title: 'New numbers, eSIM and payments',
  how: `Press "Продать eSIM" (+7 958 000-00-01, -21 and -22 may) or take a card for a new number, press its number in the order, and search for these digits. A number is registered ${COURSE.registered} seconds after it was sent, and the played client has paid after ${COURSE.paid}. Top-ups are offered to the seller who may take payments and to the employee; in the operator’s own outlet 2077 only paid services are topped up. A card with money on it is sold by installments only, so not with the tariff "На связи".`,
  things: [
    ['555', 'silver numbers, which cost 1000 ₽'],
    ['7777', 'gold numbers, reduced to 1500 ₽'],
    [ILL_FATED.refused, 'is refused at "Оформить"'],
    [ILL_FATED.failsToRegister, 'fails after the client has signed'],
    [ILL_FATED.paymentRejected, 'the bank rejects its top-up'],
    [ILL_FATED.neverPaid, 'waits for its top-up for ever'],
    [ILL_FATED.withoutPaymentCode, 'no payment code can be made for it'],
  ],
};
