/*
 * Tells a person what can be tried with the partner's broadband and how to get there. The special
 * houses and the length of the slow check are taken from the constants that are imported here, so
 * the text follows them; the tariff's name is written out and must match the publicName in the
 * list of tariffs.
 */
import type { ToTry } from '../core/toTry';
import { SLOW_CHECK_SECONDS } from '.';
import { SPECIAL_HOUSES } from './directories';

export const partnerBroadbandToTry: ToTry = {
  title: 'The partner’s broadband',
  how: 'The tile "Домашний интернет для абонентов Kumra", then "ШПД от Весмара". Every street has the same houses. An order that was created stands in the service history.',
  things: [
    ['Москва, г. Москва, ул. Ленина, д. 12', 'can be connected, like most houses'],
    [SPECIAL_HOUSES.withAccounts, 'has two personal accounts'],
    [SPECIAL_HOUSES.outOfReach, 'cannot be connected'],
    [SPECIAL_HOUSES.slow, `its check takes ${SLOW_CHECK_SECONDS} seconds, and can be cancelled`],
    [SPECIAL_HOUSES.refusesOrder, 'the order is refused at "Отправить"'],
    ['the tariff "Интернет и ТВ"', 'needs the client’s e-mail address'],
  ],
};
