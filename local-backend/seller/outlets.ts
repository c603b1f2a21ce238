import { call } from '../core/call';
import { record } from '../core/shapes';
import { memory, now, type World } from '../core/world';
import type { Seller } from '../people/sellers';
import { done, refused } from './answers';
import { app, signedIn } from './doors';

interface SalesChannel {
  id: number;
  name: string;
  paysDealerBonus: boolean;
  /** Its sellers can't register without an account of the training portal. */
  needsTrainingPortal: boolean;
}

interface Outlet {
  code: string;
  address: string;
  channel: SalesChannel;
  /** The operator's branches that hold the outlet's SIM cards. */
  branches: number[];
  /** Why nobody can work here. */
  closed?: string;
  discount?: string;
}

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

const outlets: Outlet[] = [
  {
    code: '1042',
    address: 'г. Москва, ул. Тверская, д. 12',
    channel: dealerRetail,
    branches: [501],
  },
  {
    code: '2077',
    address: 'г. Казань, ул. Баумана, д. 44',
    channel: monobrand,
    branches: [502],
    discount: 'Скидка 10% на первый месяц тарифа',
  },
  {
    code: '3001',
    address: 'г. Самара, ул. Куйбышева, д. 8',
    channel: dealerRetail,
    branches: [503],
    closed: 'Торговая точка закрыта',
  },
];

const DAY = 24 * 3600 * 1000;
const MOST_CHANGES_A_DAY = 3;

const changes = memory(() => new WeakMap<Seller, number[]>());

export const outletByCode = (code: string) => outlets.find((outlet) => outlet.code === code);
const channelById = (id: string) => channels.find((channel) => String(channel.id) === id);

function outletInfo(code: string) {
  const outlet = outletByCode(code);
  if (!outlet) return { canRegisterUser: false, message: 'Торговая точка не найдена' };
  const isOpen = !outlet.closed;
  return {
    canRegisterUser: isOpen,
    canMnp: isOpen,
    canSale: isOpen,
    canVsm: isOpen,
    canWfm: isOpen && outlet.channel === monobrand,
    salesChanelId: outlet.channel.id,
    outletAddress: outlet.address,
    message: outlet.closed,
  };
}

function changeOutlet(world: World, seller: Seller, code: string) {
  const outlet = outletByCode(code);
  if (!outlet || outlet.closed) {
    throw refused({ resultInfo: outlet?.closed ?? 'Торговая точка не найдена' });
  }
  const recent = (changes(world).get(seller) ?? []).filter((time) => now(world) - time < DAY);
  if (recent.length >= MOST_CHANGES_A_DAY) {
    const resultInfo = `Торговую точку можно менять не чаще ${MOST_CHANGES_A_DAY} раз в сутки`;
    throw refused({ resultInfo }, 409);
  }
  changes(world).set(seller, [...recent, now(world)]);
  seller.outletCode = outlet.code;
  return { salesOfficeId: Number(outlet.code) };
}

/** The outlet that a call names, or the end of that call. */
function knownOutlet(code: string) {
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
  call('GET /auth/public/auth/dealer/bonus/sales/channel/id/:id', app, {}, ({ path }) =>
    done(channelById(path.id)?.paysDealerBonus ?? false),
  ),
  call('GET /auth/public/qiv/login/required/:id', app, {}, ({ path }) =>
    done(channelById(path.id)?.needsTrainingPortal ?? false),
  ),
];
