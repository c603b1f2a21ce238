/*
 * Lists for whoever tries the app which inputs lead to which behaviour. Houses and clients are
 * read from the tables that drive the calls, so an addition there shows up here by itself; the
 * other hints are written by hand and must follow the code.
 */
import type { ToTry } from '../core/toTry';
import { formatted } from '../people/toTry';
import { HOUSES_THAT_DIFFER } from './addresses';
import { CLIENTS } from './clients';
import { CONTESTED_TIME } from './visits';

/**
 * Clients are keyed by eleven digits, but formatted is given ten, hence the cut of the first
 * digit.
 */
export const homeInternetToTry: ToTry = {
  title: 'Home internet',
  how: `The tile "Домашний интернет для абонентов Kumra", then "Домашний интернет от Kumra". ${formatted('9580000001')} has a journal and needs the client’s SMS code, which appears on the console; ${formatted('9580000002')} needs none.`,
  things: [
    ['Москва, Москва, Тверская, 12', 'can be connected, like most houses'],
    ['Московская, Ивановка', 'two villages of one name, the first without streets'],
    ...Object.entries(HOUSES_THAT_DIFFER).map(([house, { about }]): [string, string] => [
      `house ${house} anywhere`,
      about,
    ]),
    ...Object.entries(CLIENTS).map(([Msisdn, { about }]): [string, string] => [
      formatted(Msisdn.slice(1)),
      about,
    ]),
    ['+7 916 000-10-01', 'no subscriber, like every number outside +7 958'],
    [`a visit at ${CONTESTED_TIME}`, 'somebody else is quicker: the reservation is refused'],
    ['a visit in three days', 'no interval is left'],
  ],
};
