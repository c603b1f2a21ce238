/*
 * Holds the outlets where sellers work and answers what may be done in each. The same `Outlet`
 * entries feed two kinds of answers: `outletInfo` describes an outlet, even a closed or unknown
 * one, without failing, while `outletForSeller` and `knownOutlet` end the call by throwing. A
 * change of outlet passes through `outletForSeller`, then a daily limit kept in `changes`, and
 * finally writes the new code into the seller object, from which later calls read it.
 */
import { call } from '../core/call';
import { record, text } from '../core/shapes';
import { DAY } from '../core/time';
import { memory, now, type World } from '../core/world';
import { fullName, type Seller } from '../people/sellers';
import { done, refused } from './answers';
import { app, signedIn } from './doors';

interface SalesChannel {
  id: number;
  name: string;
  /**
   * The answer to the public call about the dealer bonus, which knows a channel only by its id.
   */
  paysDealerBonus: boolean;
  /** Its sellers can't register without an account of the training portal. */
  needsTrainingPortal: boolean;
}

interface Outlet {
  /** What the list of outlets to try says of this one. */
  about: string;
  /**
   * Must be digits without a leading zero: the calls about the active sales office return it
   * through `Number`, so '0042' would come out as 42 and no longer be found.
   */
  code: string;
  address: string;
  channel: SalesChannel;
  /** The operator's branches that hold the outlet's SIM cards. */
  branches: number[];
  /** Why nobody can work here. */
  closed?: string;
  /** What isn't done here, though everything else is. */
  lacks?: 'canSale' | 'canMnp';
  /** Why no seller can come to work here, though the outlet is open. */
  closedToNewSellers?: { status: number; reason: string };
  /** Why the operator's own employees can't sell here. */
  closedToEmployees?: string;
  /** Told to the operator's own employees. */
  discount?: string;
}

/**
 * `outletInfo` compares with this very object for `canWfm`, so an outlet has to refer to it; a
 * copy with the same fields would not count.
 */
const monobrand: SalesChannel = {
  id: 3,
  name: 'MB',
  paysDealerBonus: false,
  needsTrainingPortal: true,
};
const dealerRetail: SalesChannel = {
  id: 7,
  name: 'FD',
  paysDealerBonus: true,
  needsTrainingPortal: false,
};
const channels = [monobrand, dealerRetail];

/**
 * Each entry shows one case. The optional fields are restrictions or extras, so an outlet without
 * them, such as 1042, is open for everything that doesn't depend on its channel.
 */
export const outlets: Outlet[] = [
  {
    about: 'offers everything; eSIM to sellers who have that right',
    code: '1042',
    address: 'г. Москва, ул. Тверская, д. 12',
    channel: dealerRetail,
    branches: [501],
  },
  {
    about:
      'the operator’s own; to register here takes the account "smirnova" of the training portal',
    code: '2077',
    address: 'г. Казань, ул. Баумана, д. 44',
    channel: monobrand,
    branches: [502],
    discount: 'Скидка 10% на первый месяц тарифа',
  },
  {
    about: 'closed',
    code: '3001',
    address: 'г. Самара, ул. Куйбышева, д. 8',
    channel: dealerRetail,
    branches: [503],
    closed: 'Торговая точка закрыта',
  },
  {
    about: 'sells no SIM cards',
    code: '3002',
    address: 'г. Москва, ул. Арбат, д. 20',
    channel: dealerRetail,
    branches: [501],
    lacks: 'canSale',
  },
  {
    about: 'transfers no numbers',
    code: '3003',
    address: 'г. Москва, ул. Покровка, д. 31',
    channel: dealerRetail,
    branches: [501],
    lacks: 'canMnp',
  },
  {
    about: 'found, but a change to it is refused as limited (409)',
    code: '3004',
    address: 'г. Москва, Ленинский пр-т, д. 54',
    channel: dealerRetail,
    branches: [501],
    closedToNewSellers: {
      status: 409,
      reason: 'В этой торговой точке уже работает наибольшее число продавцов',
    },
  },
  {
    about: 'found, but a change to it is forbidden (403)',
    code: '3005',
    address: 'г. Москва, ул. Профсоюзная, д. 61',
    channel: dealerRetail,
    branches: [501],
    closedToNewSellers: { status: 403, reason: 'Эта торговая точка принадлежит другому дилеру' },
  },
  {
    about: 'employees of the operator may not sell here',
    code: '3006',
    address: 'г. Москва, ул. Маросейка, д. 9',
    channel: dealerRetail,
    branches: [501],
    closedToEmployees: 'Сотрудники Kumra не могут продавать в этой торговой точке. Выбери другую.',
    discount: 'Скидка 20% на аксессуары по служебному номеру',
  },
];

/**
 * Counted over the last 24 hours, not by calendar day.
 */
const MOST_CHANGES_A_DAY = 3;

/**
 * Times of each seller's changes. The key is the seller object itself, not an id, so a new object
 * for the same person starts with no changes, and an entry doesn't keep a discarded seller in
 * memory.
 */
const changes = memory(() => new WeakMap<Seller, number[]>());

export const outletByCode = (code: string) => outlets.find((outlet) => outlet.code === code);
/**
 * The id comes from a path as text and is compared as text: '3' finds a channel, '03' doesn't.
 */
const channelById = (id: string) => channels.find((channel) => String(channel.id) === id);

/**
 * An unknown code gives an ordinary answer with `canRegisterUser: false` and a message, not an
 * error.
 */
function outletInfo(code: string) {
  const outlet = outletByCode(code);
  if (!outlet) return { canRegisterUser: false, message: 'Торговая точка не найдена' };
  const isOpen = !outlet.closed;
  // Being closed switches off every right, while the other restrictions touch one each. Outlet
  // 3004 is closed to new sellers only, so it has `canRegisterUser: false` but still `canSale:
  // true`.
  return {
    canRegisterUser: isOpen && !outlet.closedToNewSellers,
    canMnp: isOpen && outlet.lacks !== 'canMnp',
    canSale: isOpen && outlet.lacks !== 'canSale',
    canVsm: isOpen,
    canWfm: isOpen && outlet.channel === monobrand,
    salesChanelId: outlet.channel.id,
    outletAddress: outlet.address,
    message: outlet.closed,
  };
}

/** The outlet in which a seller wants to work from now on, or the end of that call. */
export function outletForSeller(code: string) {
  // Registration calls this too, so a rule added here binds new sellers as well as those who move.
  const outlet = outletByCode(code);
  if (!outlet || outlet.closed) {
    throw refused({ resultInfo: outlet?.closed ?? 'Торговая точка не найдена' });
  }
  // Tested after `closed`, so a closed outlet gives that as its reason. The status comes from the
  // entry: 409 for outlet 3004, 403 for 3005.
  if (outlet.closedToNewSellers) {
    const { reason, status } = outlet.closedToNewSellers;
    throw refused({ resultInfo: reason }, status);
  }
  return outlet;
}

function changeOutlet(world: World, seller: Seller, code: string) {
  // Comes before the limit, so an attempt at an unknown or closed outlet doesn't use up a change.
  const outlet = outletForSeller(code);
  // Changes at 09:00, 12:00 and 15:00 block a fourth until 09:00 the next day, when the first is
  // exactly a day old and drops out.
  const recent = (changes(world).get(seller) ?? []).filter((time) => now(world) - time < DAY);
  if (recent.length >= MOST_CHANGES_A_DAY) {
    const resultInfo = `Торговую точку можно менять не чаще ${MOST_CHANGES_A_DAY} раз в сутки`;
    throw refused({ resultInfo }, 409);
  }
  // Stores only the recent times plus this one, which keeps the list at three entries at most.
  // Choosing the present outlet again counts as a change too.
  changes(world).set(seller, [...recent, now(world)]);
  seller.outletCode = outlet.code;
  return { salesOfficeId: Number(outlet.code) };
}

/** The outlet that a call names, or the end of that call. */
function knownOutlet(code: string) {
  // Doesn't look at `closed`: the branches, channel and discount of outlet 3001 can still be asked
  // for.
  const outlet = outletByCode(code);
  if (outlet) return outlet;
  throw refused({ resultInfo: 'Торговая точка не найдена' }, 404);
}

export const outletCalls = [
  call('GET /kordealer/secured/subunit/check/info/outletCode/:code', signedIn, {}, ({ path }) =>
    outletInfo(path.code),
  ),
  call('GET /kordealer/public/subunit/check/info/outletCode/:phone/:code', app, {}, ({ path }) =>
    outletInfo(path.code),
  ),
  call(
    'GET /salesofficelimitationsservice/api/v1/ActiveSalesOffice',
    signedIn,
    {},
    ({ caller }) => ({ salesOfficeId: Number(caller.seller.outletCode) }),
  ),
  call(
    'POST /salesofficelimitationsservice/api/v1/ActiveSalesOffice/:id',
    signedIn,
    { body: record({}) },
    ({ path, caller, world }) => changeOutlet(world, caller.seller, path.id),
  ),
  call('GET /dealerinfoservice/api/v1/Branches/:id', signedIn, {}, ({ path }) => ({
    branches: knownOutlet(path.id).branches.map((id) => ({ id })),
  })),
  call('GET /dealerinfoservice/api/v1/Channel/byOfficeId/:id', signedIn, {}, ({ path }) => ({
    channelName: knownOutlet(path.id).channel.name,
  })),
  call(
    'GET /UserCreationChecksService/api/v1/checks/byOfficeId/:id/isDiscountAvailable',
    signedIn,
    {},
    ({ path }) => ({ discountAvailableMessage: knownOutlet(path.id).discount ?? '' }),
  ),
  call(
    'GET /UserCreationChecksService/api/v1/checks/byMsisdn/:msisdn/isKumraEmployeeSalesAvailable',
    signedIn,
    { query: record({ FirstName: text, LastName: text, MiddleName: text, OfficeId: text }) },
    ({ path, query, caller }) => {
      const name = `${query.LastName} ${query.FirstName} ${query.MiddleName}`;
      // Sellers can ask only about themselves. The number must be their own with a 7 in front, and
      // the name must equal `fullName` exactly, so both have to put the surname, first name and
      // patronymic together alike.
      if (path.msisdn !== `7${caller.seller.phoneNumber}` || name !== fullName(caller.seller)) {
        throw refused({ resultInfo: 'Сотрудник не найден' }, 404);
      }
      const { closed, closedToEmployees } = knownOutlet(query.OfficeId);
      // Being closed outranks the ban on employees. Outlet 3006 is open, so its own ban is the
      // reason; 1042 has neither, so sales are available and both texts are null.
      const reason = closed ?? closedToEmployees;
      return {
        isKumraEmployeeSalesAvailable: !reason,
        kumraEmployeeSalesErrorTitle: reason ? 'Продажи недоступны' : null,
        kumraEmployeeSalesErrorMessage: reason ?? null,
      };
    },
  ),
  call('GET /auth/public/auth/dealer/bonus/sales/channel/id/:id', app, {}, ({ path }) =>
    done(channelById(path.id)?.paysDealerBonus ?? false),
  ),
  call('GET /auth/public/qiv/login/required/:id', app, {}, ({ path }) =>
    done(channelById(path.id)?.needsTrainingPortal ?? false),
  ),
];
