/*
 * Holds the sellers' accounts by phone number, finds them for sign-in, and lets them be registered
 * or removed. Each account, whether written out here or registered later, is made by one function
 * that fills in defaults, so a description names only what differs from an ordinary registered
 * seller. The standing tells how far an account is from being usable. Sessions take the stored
 * object as their owner and turn it into the claims of a token.
 */
import { memory, type World } from '../core/world';
import { PASSWORD } from './password';
import { sessionsOf } from './sessions';

/** Where a phone number stands; the phone check answers by it. */
type SellerStanding =
  | 'registered'
  | 'without password'
  | 'invited'
  | 'not in an outlet'
  | 'blocked'
  | 'blocked for inactivity'
  | 'blocked for a while';

export interface Seller {
  /** What the list of accounts to try says of this one. */
  about?: string;
  /**
   * Derived from the phone number unless given.
   */
  userId: number;
  /** The 10 digits after "+7". */
  phoneNumber: string;
  password: string;
  /**
   * Separate from the password: a seller "without password" still has the default text in that
   * member.
   */
  standing: SellerStanding;
  /** Signs in at the identity server, not by phone check and password. */
  usesSingleSignOn: boolean;
  surname: string;
  firstName: string;
  patronymicName: string;
  /**
   * Has to be in lower case, as the login is lowered before the two are compared; null matches no
   * login.
   */
  email: string | null;
  userPhotoUuid: string | null;
  /**
   * Set where bonuses go to another number than the one used to sign in; null otherwise.
   */
  phoneNumberBonus: string | null;
  outletCode: string;
  /** Rights that the app tests by name. */
  permissions: string[];
  /**
   * Goes into the token beside the permissions; for shift workers it also holds SHIFT_RIGHT.
   */
  role: string[];
}

/**
 * Sellers without permissions of their own share this very array; the others spread it into a new
 * one. Changing it in place would change the rights of all who share it.
 */
const SALE_RIGHTS = [
  'DV:UntemplatedSIMSell',
  'DV:AdditionalServicesRead',
  'DV:InstallmentsRead',
  'DV:PromocodeRead',
  'DV:NewBCOrderScreen',
  'DV:ReadBCJournalScreen',
];

/**
 * The names have no default, so the compiler demands them, while most other members may be left
 * out.
 */
type Names = Pick<Seller, 'surname' | 'firstName' | 'patronymicName'>;

/**
 * The person is spread last, so whatever it gives wins over the default, even an explicit
 * undefined. The id is the phone number without its first digit: 9580000001 gives 580000001. Two
 * numbers that differ in the first digit alone would therefore get the same id.
 */
const seller = (person: Partial<Seller> & Names & { phoneNumber: string }): Seller => ({
  userId: Number(person.phoneNumber.slice(1)),
  password: PASSWORD,
  standing: 'registered',
  usesSingleSignOn: false,
  email: null,
  userPhotoUuid: null,
  phoneNumberBonus: null,
  outletCode: '1042',
  permissions: SALE_RIGHTS,
  role: ['Seller'],
  ...person,
});

/**
 * Stands among the roles, not the permissions, so it must be looked for there.
 */
export const SHIFT_RIGHT = 'WFM:WorkTimeActivityFactAdd';

/** Of the operator's own outlet, where work goes by shifts. */
const shiftWorker = (phoneNumber: string, name: string, more?: Partial<Seller>) => {
  // Expects surname, first name and patronymic in this order, with single spaces between them. A
  // missing part becomes the empty text, and a fourth word is dropped.
  const [surname = '', firstName = '', patronymicName = ''] = name.split(' ');
  // The spread of more comes after this and replaces whole members: { role: ['Seller'] } leaves a
  // worker of outlet 2077 without the shift right, as arrays are not merged.
  const work = { about: 'works in shifts', outletCode: '2077', role: ['Seller', SHIFT_RIGHT] };
  return seller({ phoneNumber, surname, firstName, patronymicName, ...work, ...more });
};

/**
 * Makes new objects on each call, so the store and the list of accounts to try don't share them.
 * Keep the ordinary registered seller first: the first steps on the console tell a newcomer to
 * sign in with the first entry.
 */
export const startingSellers = () => [
  seller({
    phoneNumber: '9580000001',
    about: 'a registered seller with a year of sales and promo codes',
    surname: 'Смирнова',
    firstName: 'Анна',
    patronymicName: 'Сергеевна',
    email: 'a.smirnova@salon.example',
    permissions: ['DV:UntemplatedESIMSell', 'DV:Verifications', ...SALE_RIGHTS],
  }),
  seller({
    phoneNumber: '9580000002',
    about: 'a seller with web-shop orders and no promo codes',
    surname: 'Кузнецов',
    firstName: 'Илья',
    patronymicName: 'Андреевич',
    outletCode: '2077',
    permissions: ['DV:SellerMainScreen', 'DV:BCOrderWithoutVerification', ...SALE_RIGHTS],
  }),
  seller({
    phoneNumber: '9580000003',
    about: 'a courier',
    surname: 'Волков',
    firstName: 'Денис',
    patronymicName: 'Олегович',
    permissions: ['DV:CourierMainScreen'],
    role: ['Courier'],
  }),
  seller({
    phoneNumber: '9580000004',
    about: 'registered, has to choose a password',
    surname: 'Морозова',
    firstName: 'Ольга',
    patronymicName: 'Игоревна',
    standing: 'without password',
  }),
  seller({
    phoneNumber: '9580000005',
    about: 'no longer in an outlet, has to register anew',
    surname: 'Лебедев',
    firstName: 'Павел',
    patronymicName: 'Викторович',
    standing: 'not in an outlet',
  }),
  seller({
    phoneNumber: '9580000006',
    about: 'blocked',
    surname: 'Соколов',
    firstName: 'Артём',
    patronymicName: 'Николаевич',
    standing: 'blocked',
  }),
  seller({
    phoneNumber: '9580000007',
    about: 'blocked for inactivity',
    surname: 'Егорова',
    firstName: 'Мария',
    patronymicName: 'Павловна',
    standing: 'blocked for inactivity',
  }),
  seller({
    phoneNumber: '9580000008',
    about: 'blocked for a while',
    surname: 'Фёдоров',
    firstName: 'Роман',
    patronymicName: 'Ильич',
    standing: 'blocked for a while',
  }),
  seller({
    phoneNumber: '9580000009',
    about: 'signs in by single sign-on',
    surname: 'Новикова',
    firstName: 'Дарья',
    patronymicName: 'Алексеевна',
    usesSingleSignOn: true,
  }),
  seller({
    phoneNumber: '9580000010',
    about: 'invited by a dealer: the phone check itself sends the code',
    surname: 'Зайцев',
    firstName: 'Кирилл',
    patronymicName: 'Денисович',
    standing: 'invited',
  }),
  seller({
    phoneNumber: '9580000011',
    about: 'an employee of the operator, who may not sell in outlet 3006, but in others',
    surname: 'Орлов',
    firstName: 'Максим',
    patronymicName: 'Юрьевич',
    outletCode: '3006',
    permissions: ['DV:KumraEmployee', ...SALE_RIGHTS],
  }),
  seller({
    phoneNumber: '9160000012',
    about: 'has the number of another operator, gets bonuses on one of Kumra',
    surname: 'Павлова',
    firstName: 'Вера',
    patronymicName: 'Романовна',
    phoneNumberBonus: '9580000012',
  }),
  seller({
    phoneNumber: '9580000021',
    about: 'may take payments: a client tops up new numbers by QR code',
    surname: 'Громова',
    firstName: 'Елена',
    patronymicName: 'Андреевна',
    permissions: ['DV:KmrPaymentCreate', 'DV:UntemplatedESIMSell', ...SALE_RIGHTS],
  }),
  seller({
    phoneNumber: '9580000022',
    about: 'an employee of the operator who may sell: one card at a time, always topped up',
    surname: 'Тихонов',
    firstName: 'Глеб',
    patronymicName: 'Маркович',
    permissions: ['DV:KumraEmployee', 'DV:UntemplatedESIMSell', ...SALE_RIGHTS],
  }),
  shiftWorker('9580000041', 'Белова Ирина Олеговна', {
    email: 'i.belova@salon.example',
    about: 'works in shifts, and hands out web-shop orders',
    permissions: ['DV:SellerMainScreen', ...SALE_RIGHTS],
  }),
  shiftWorker('9580000042', 'Гусев Антон Петрович', { usesSingleSignOn: true }),
  shiftWorker('9580000043', 'Крылова Полина Ильинична'),
  shiftWorker('9580000044', 'Ким Виктор Сергеевич'),
  shiftWorker('9580000045', 'Сафина Алия Маратовна'),
  shiftWorker('9580000046', 'Титов Егор Львович', { role: ['Seller'] }),
];

/**
 * Keyed by the 10 digits, so a second entry with the same number would replace the first.
 */
const sellers = memory(
  () => new Map(startingSellers().map((person) => [person.phoneNumber, person])),
);

/**
 * Takes exactly the 10 stored digits. For a number written otherwise use sellerByLogin, which
 * drops all but the digits and keeps the last ten: "8 (958) 000-00-01" becomes 89580000001, then
 * 9580000001.
 */
export const sellerByPhone = (world: World, phoneNumber: string) => sellers(world).get(phoneNumber);

/** By an e-mail address, or by a phone number however it is written. */
export const sellerByLogin = (world: World, login: string) =>
  login.includes('@')
    ? [...sellers(world).values()].find(({ email }) => email === login.toLowerCase())
    : sellerByPhone(world, login.replace(/\D/g, '').slice(-10));

/**
 * Removes the account from the store only; a session that has begun keeps its own reference to the
 * seller. The result tells whether there was anything to remove.
 */
export const forgetSeller = (world: World, { phoneNumber }: Seller) =>
  sellers(world).delete(phoneNumber);

/** Keeps a new seller, who has to choose a password next. */
export function registerSeller(world: World, person: Parameters<typeof seller>[0]) {
  // The standing comes after the spread, so the caller can't register somebody with another one.
  const registered = seller({ ...person, standing: 'without password' });
  // Replaces an account that already has this number. The new object is another owner to the
  // sessions, which compare by identity.
  sellers(world).set(person.phoneNumber, registered);
}

/**
 * Empty parts are left out, so a seller without a patronymic gets no trailing space.
 */
export const fullName = ({ surname, firstName, patronymicName }: Seller) =>
  [surname, firstName, patronymicName].filter(Boolean).join(' ');

/**
 * The claim called name carries the phone number, and the readable name is in display_name. A null
 * address becomes undefined, which JSON leaves out of an object.
 */
export const sellerSessions = sessionsOf<Seller>('dolvenik', (person) => ({
  sub: String(person.userId),
  userId: person.userId,
  name: person.phoneNumber,
  display_name: fullName(person),
  email: person.email ?? undefined,
  permissions: person.permissions,
  role: person.role,
}));
