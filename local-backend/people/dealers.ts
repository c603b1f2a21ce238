import { memory, type World } from '../core/world';
import { PASSWORD } from './password';
import { sessionsOf } from './sessions';

/** A member of a dealer's staff, who signs in to the dealer portal. */
export interface Dealer {
  userId: number;
  email: string;
  password: string;
  firstName: string;
  lastName: string;
  patronymic: string;
  mainRoleLevel: string;
  allRoleCode: string[];
  groupCodes: string[];
  channels: string[];
  kmrUser: boolean;
}

export const startingDealers = (): Dealer[] => [
  {
    userId: 700001,
    email: 'orlova@dealer.example',
    password: PASSWORD,
    firstName: 'Наталья',
    lastName: 'Орлова',
    patronymic: 'Дмитриевна',
    mainRoleLevel: 'DEALER',
    allRoleCode: ['DealerManager'],
    groupCodes: [],
    channels: ['FD'],
    kmrUser: false,
  },
];

const dealers = memory(() => new Map(startingDealers().map((person) => [person.email, person])));

export const dealerByEmail = (world: World, email: string) =>
  dealers(world).get(email.toLowerCase());

export const dealerSessions = sessionsOf<Dealer>(
  'dealer-portal',
  ({ userId, mainRoleLevel, allRoleCode, groupCodes, channels, kmrUser }) => ({
    userId,
    mainRoleLevel,
    allRoleCode,
    groupCodes,
    channels,
    kmrUser,
  }),
);
