import { outlets } from '../seller/outlets';
import { startingDealers } from './dealers';
import { PASSWORD } from './password';
import { startingSellers } from './sellers';

const formatted = (phoneNumber: string) =>
  phoneNumber.replace(/(...)(...)(..)(..)/, '+7 $1 $2-$3-$4');

const accounts = [
  ...startingSellers().map(({ phoneNumber, firstName, surname, about }) => [
    formatted(phoneNumber),
    `${firstName} ${surname}: ${about}`,
  ]),
  ['any other +7 9…', 'a new seller, who has to register'],
  ...startingDealers().map(({ email, firstName, lastName }) => [
    email,
    `${firstName} ${lastName}: dealer staff`,
  ]),
] as [login: string, about: string][];

const width = Math.max(...accounts.map(([login]) => login.length));

/** The accounts to try, for the console. */
export const accountsToTry = [
  `Accounts to try, all with the password ${PASSWORD}; SMS codes appear here:`,
  ...accounts.map(([login, about]) => `  ${login.padEnd(width)}  ${about}`),
  'Outlets to register in, or to change to:',
  ...outlets.map(({ code, about }) => `  ${code}  ${about}`),
].join('\n');
