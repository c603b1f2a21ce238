/*
 * Holds the staff who can sign in to the dealer portal, found by e-mail address or by id, and
 * defines what their tokens say of them. The store starts with five written-out accounts and adds
 * generated colleagues who copy the rights of the first. Lookups hand out the stored objects
 * themselves, and sessions recognise their owner by identity, so callers should pass on the object
 * they found and not a copy.
 */
import { memory, type World } from '../core/world';
import { colleagues } from './dealerColleagues';
import { PASSWORD } from './password';
import { sessionsOf } from './sessions';

/** A member of a dealer's staff, who signs in to the dealer portal. */
export interface Dealer {
  userId: number;
  /**
   * The key of the store; it has to be in lower case, because a lookup lowers the address it is
   * given.
   */
  email: string;
  password: string;
  firstName: string;
  lastName: string;
  patronymic: string;
  /**
   * This and the next four members go into the token's claims, together with userId.
   */
  mainRoleLevel: string;
  allRoleCode: string[];
  groupCodes: string[];
  channels: string[];
  kmrUser: boolean;
  position: string;
  phone: string;
  /** The portal's pages that are allowed as main sections, and the further ones. */
  pages: { main: string[]; visibility: string[] };
  /**
   * Left out for an account whose password is still valid.
   */
  isPasswordExpired?: boolean;
  profilePhotoUuid?: string;
  /** What there is to try with this account. */
  about: string;
}

/**
 * One object shared by several accounts: to change one person's pages, assign a new object instead
 * of altering this one.
 */
const EVERY_PAGE = { main: ['REPORT', 'ARTICLE', 'TASK', 'FILE'], visibility: ['MB_KPI', 'BBK'] };

/**
 * Builds new account objects on each call, so the list of accounts to try doesn't share them with
 * the store. The first entry matters: it is the model for the colleagues and the account that the
 * first steps name.
 */
export const startingDealers = (): Dealer[] => [
  {
    userId: 700001,
    email: 'orlova@dealer.example',
    password: PASSWORD,
    firstName: 'Наталья',
    lastName: 'Орлова',
    patronymic: 'Дмитриевна',
    position: 'Руководитель розничной сети',
    phone: '79580700001',
    mainRoleLevel: 'DEALER',
    allRoleCode: ['DealerManager'],
    groupCodes: [],
    channels: ['FD'],
    kmrUser: false,
    pages: EVERY_PAGE,
    about: 'manages a dealer, with every page',
  },
  {
    userId: 700002,
    email: 'sokolov@kumra.example',
    password: PASSWORD,
    firstName: 'Андрей',
    lastName: 'Соколов',
    patronymic: 'Викторович',
    position: 'Руководитель по работе с дилерами',
    phone: '79580700002',
    mainRoleLevel: 'CENTRAL_FUNCTION',
    profilePhotoUuid: 'portrait-0',
    allRoleCode: ['CentralFunctionAdmin'],
    groupCodes: [],
    channels: ['FD', 'LD'],
    kmrUser: true,
    pages: EVERY_PAGE,
    about:
      'central function: chooses macro-regions; as one of the operator’s staff gets no recovery letter',
  },
  {
    userId: 700003,
    email: 'belkin@dealer.example',
    password: PASSWORD,
    firstName: 'Олег',
    lastName: 'Белкин',
    patronymic: 'Игоревич',
    position: 'Бухгалтер',
    phone: '79580700003',
    mainRoleLevel: 'DEALER',
    allRoleCode: ['DealerEmployee'],
    groupCodes: [],
    channels: ['LD'],
    kmrUser: false,
    pages: { main: ['REPORT'], visibility: [] },
    about: 'may see the reports and nothing else',
  },
  {
    userId: 700004,
    email: 'moroz@kumra.example',
    password: PASSWORD,
    firstName: 'Елена',
    lastName: 'Мороз',
    patronymic: 'Сергеевна',
    position: 'Специалист поддержки дилеров',
    phone: '79580700004',
    mainRoleLevel: 'REGION',
    allRoleCode: ['RegionModerator'],
    groupCodes: ['FirstGroupOfSupport'],
    channels: ['FD', 'LD'],
    kmrUser: true,
    pages: EVERY_PAGE,
    about: 'the operator’s staff: moderates a region, and is in the first line of support',
  },
  {
    userId: 700005,
    email: 'titova@dealer.example',
    password: PASSWORD,
    isPasswordExpired: true,
    firstName: 'Ирина',
    lastName: 'Титова',
    patronymic: 'Павловна',
    position: 'Управляющая салоном',
    phone: '79580700005',
    mainRoleLevel: 'DEALER',
    allRoleCode: ['DealerManager'],
    groupCodes: [],
    channels: ['FD'],
    kmrUser: false,
    pages: EVERY_PAGE,
    about: 'her password has expired',
  },
];

const dealers = memory(() => {
  // In withColleagues the colleague's own members come last and replace the model's id, names,
  // address, position, phone and photo. The password, roles, pages and about text stay the
  // model's, and the arrays among them are shared, as the spread copies one level only.
  const known = startingDealers();
  // The colleagues have the rights of the first.
  const withColleagues = (model: Dealer) => colleagues().map((own) => ({ ...model, ...own }));
  // slice with flatMap gives an empty list, not an undefined model, should there be no known
  // dealers. Now it makes 5 + 48 = 53 people.
  const everybody: Dealer[] = [...known, ...known.slice(0, 1).flatMap(withColleagues)];
  // Of two people with the same address, the later one would replace the earlier.
  return new Map(everybody.map((person) => [person.email, person]));
});

export const dealerByEmail = (world: World, email: string) =>
  dealers(world).get(email.toLowerCase());

/**
 * In the order of insertion: the written-out accounts, then the colleagues.
 */
export const allDealers = (world: World) => [...dealers(world).values()];

/**
 * Goes through the whole list, since the store is keyed by address; an unknown id gives undefined.
 */
export const dealerById = (world: World, id: number) =>
  allDealers(world).find(({ userId }) => userId === id);

export const fullNameOf = ({ lastName, firstName, patronymic }: Dealer) =>
  `${lastName} ${firstName} ${patronymic}`;

/**
 * The claims are computed anew for each token, so a changed role shows in the next token and not
 * in those already handed out.
 */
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
