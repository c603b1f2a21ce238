/*
 * Plays three checks of a client's number: who the subscriber is, which region the branch belongs
 * to, and which tariffs are on offer. The subscriber id is derived from the number and not stored,
 * so the tariff call can work it out again and compare it with the one sent. CLIENTS lists the
 * numbers that behave in a special way, and a number not listed there takes the ordinary path.
 */
import { call, Refusal } from '../core/call';
import { elevenDigits, isKumraNumber } from '../core/phones';
import { digits, filled, optional, record } from '../core/shapes';
import { done, refused, regionCode, sellerNamed, withCredential } from './access';

interface Client {
  about: string;
  hasOldTariff?: boolean;
  lacksPassport?: boolean;
  /** The step of the number's check that fails. */
  faultAt?: 'subscriber' | 'tariff' | 'save';
  /** Told with every save. */
  warning?: string;
}

/** Any other number of the operator is a subscriber with whom all is well. */
export const CLIENTS: Record<string, Client> = {
  79580001001: { about: 'a subscriber who passes all three checks' },
  79580001002: { about: 'has to change the tariff', hasOldTariff: true },
  79580001003: { about: 'has no passport on file', lacksPassport: true },
  79580001004: { about: 'needs both tariff and passport', hasOldTariff: true, lacksPassport: true },
  79580001005: { about: 'the subscriber check ends in an error', faultAt: 'subscriber' },
  79580001006: { about: 'the tariff check ends in an error', faultAt: 'tariff' },
  79580001007: { about: 'the order cannot be saved', faultAt: 'save' },
  79580001008: {
    about: 'is saved with a warning',
    warning: 'У клиента уже есть заявка на другой адрес',
  },
};

/**
 * The last eight digits serve as the id: 79580001002 gives 80001002. A number of another operator
 * has none, and the null leads to the anonymous answers below.
 */
export const subscriberIdOf = (Msisdn: string) =>
  isKumraNumber(Msisdn) ? Number(Msisdn.slice(-8)) : null;

/**
 * The only branch: subscribers are reported with this id, and the region call refuses others.
 */
const BRANCH = { id: 501, regionCode: 'RU-MOW' };

const tariff = (id: number, name: string, Description: string, cost: number, change: number) => ({
  BillingRateId: id,
  BillingRateName: name,
  Description,
  CostMonthWithTax: cost,
  // The service spells it with a Cyrillic first letter.
  '\u0421hangeTrplCost': change,
});

/**
 * Kept out of TARIFFS_WITH_INTERNET, so a client who has it is offered the whole list.
 */
const OLD_TARIFF = tariff(100, 'Классический', 'Поминутная оплата звонков', 150, 0);
/**
 * The same object stands in the list below, and the tariff call recognises it by identity, so it
 * must not be replaced there by a copy.
 */
const USUAL_TARIFF = tariff(201, 'Мой дом', '30 ГБ, 600 минут и домашний интернет', 700, 0);
export const TARIFFS_WITH_INTERNET = [
  USUAL_TARIFF,
  tariff(202, 'Мой дом+', '50 ГБ, 1200 минут и домашний интернет', 950, 100),
  tariff(203, 'Вся семья', 'Безлимитный интернет, 2000 минут и домашний интернет', 1400, 0),
];

export const ORDER_SERVICE = '/dolvenik-broadbandconnectionorderservice/dv/api/v1';

export const clientCalls = [
  call(
    'GET /dolvenik-personalinfoservice/dv/api/v2/PersonalInfo/PelorinSubscriberInfo',
    withCredential,
    { query: record({ Msisdn: elevenDigits, UserName: filled }) },
    ({ query: { Msisdn } }) => {
      // This service has no envelope: its status tells.
      if (CLIENTS[Msisdn]?.faultAt === 'subscriber') {
        // Thrown directly with 422, whereas refused would answer with status 200 and an envelope.
        throw new Refusal(422, { message: 'Биллинг не отвечает' });
      }
      const SubscriberId = subscriberIdOf(Msisdn);
      // For a number of another operator both ids are null and the mode is Anonymous.
      return SubscriberId
        ? { AppMode: 'KmrCustomer', SubscriberId, BillingBranchId: BRANCH.id }
        : { AppMode: 'Anonymous', SubscriberId, BillingBranchId: null };
    },
  ),

  call(
    `GET ${ORDER_SERVICE}/BroadbandConnectionOrder/GetRegionIsoCode`,
    withCredential,
    { query: record({ branchId: digits }) },
    ({ query }) => {
      // Compared as numbers, so "0501" would pass as well.
      if (Number(query.branchId) !== BRANCH.id) throw refused('Филиал не найден');
      return done({ RegionIsoCode: BRANCH.regionCode });
    },
  ),

  call(
    `GET ${ORDER_SERVICE}/BroadbandConnectionTariff/Available`,
    withCredential,
    {
      query: record({
        SubscriberId: optional(digits),
        BranchId: optional(digits),
        Msisdn: elevenDigits,
        OrderRegionCode: regionCode,
        UserName: filled,
      }),
    },
    ({ query: { Msisdn, SubscriberId, UserName }, world }) => {
      sellerNamed(world, UserName);
      const client = CLIENTS[Msisdn];
      if (client?.faultAt === 'tariff') throw refused('Не удалось получить тарифы');
      // Both sides are a text or undefined. A number of the operator must come with its own id,
      // 80001002 for 79580001002, and a foreign number must come without one: then both sides are
      // undefined and the call goes on.
      if (SubscriberId !== subscriberIdOf(Msisdn)?.toString()) {
        throw refused('Номер принадлежит другому абоненту');
      }
      // Only foreign numbers get here, and having no current tariff they are offered the full
      // list.
      if (!SubscriberId) {
        return done({ IsAvailableBroadbandAccess: false, AvailableTariffs: TARIFFS_WITH_INTERNET });
      }
      // With the old tariff, access is reported as unavailable and three tariffs are offered; with
      // the usual one it is available, and the two others, 202 and 203, remain.
      const current = client?.hasOldTariff ? OLD_TARIFF : USUAL_TARIFF;
      return done({
        ...current,
        RateName: current.BillingRateName,
        IsAvailableBroadbandAccess: current !== OLD_TARIFF,
        AvailableTariffs: TARIFFS_WITH_INTERNET.filter((other) => other !== current),
      });
    },
  ),
];
