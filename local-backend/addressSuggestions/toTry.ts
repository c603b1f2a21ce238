/*
 * Pairs inputs for the client steps of a sale with what each brings about. The department codes
 * are read from the handbook and follow it by themselves; the addresses are written out here and
 * have to be kept in step with the directory's streets.
 */
import type { ToTry } from '../core/toTry';
import { DEPARTMENTS } from '../seller/handbooks';

export const clientStepsToTry: ToTry = {
  title: 'The client of a sale',
  how: 'Any made-up client will do. Once the recognition module is downloaded, the browser offers a specimen in place of the camera for the passport and for the registration stamp.',
  things: [
    [Object.keys(DEPARTMENTS).join(', '), 'department codes for which names are offered'],
    ['Арм, Каз, Узб', 'begin the citizenship of a foreign document'],
    ['Тверская 12 5', 'an address with block, building and flat; home internet is available'],
    ['Арбат, Баумана, Одинцово', 'streets with their houses; a number after the house is the flat'],
    ['Вяземы 8', 'a village without streets'],
    ['any other address', 'is not in the directory, and is typed field by field'],
  ],
};
