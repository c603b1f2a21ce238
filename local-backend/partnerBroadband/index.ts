/*
 * Takes a seller through a sale of the partner's home internet: tariffs for an address, the
 * accounts known there, then the order. The tariffs call remembers which seller asked about which
 * flat, and an order is accepted only where that memory has an entry, so the calls must come in
 * this order. An order is then held against the tariff, its options and the account, and enters
 * the sales history once nothing speaks against it. Some house names trigger a delay or a refusal.
 */
import { setTimeout as wait } from 'node:timers/promises';
import { isDeepStrictEqual } from 'node:util';
import { call, Refusal } from '../core/call';
import { digits, list, number, record, text, textLike, WrongRequest } from '../core/shapes';
import { HOUR } from '../core/time';
import { memory, now } from '../core/world';
import type { Seller } from '../people/sellers';
import { done, refused } from '../seller/answers';
import { signedIn } from '../seller/doors';
import { enterInHistory } from '../seller/salesHistory';
import { type AddressIds, directoryCalls, namesAt, SPECIAL_HOUSES } from './directories';
import { TARIFFS } from './tariffs';

export const SLOW_CHECK_SECONDS = 20;
const NEW_CONTRACT = 'Новый договор';

/**
 * "0" stands for a house without flats; inWords then leaves the flat out.
 */
const flat = textLike(/^[А-Яа-яЁёA-Za-z0-9' ]{1,10}$/, 'a flat, or "0"');
const ids = { kladrId: text, cityId: number, streetId: number, houseId: number, flat };
const names = { regionName: text, cityName: text, streetName: text, houseName: text };

const order = record({
  wishDateTimeBegin: textLike(/^\d{4}-\d\d-\d\dT(09|12|15|18):00:00\.000Z$/, 'a slot’s start'),
  wishDateTimeVisitEnd: text,
  client: record({
    firstName: textLike(/^.{1,30}$/, 'a name of up to 30 characters'),
    contactEmail: text,
    contactCellPhone: textLike(/^\d{10}$/, 'ten digits'),
  }),
  note: textLike(/^.{0,4000}$/s, 'up to 4000 characters'),
  tariffName: text,
  accountGeneral: text,
  instAdr: record({ regionId: digits, cityId: digits, streetId: digits, houseId: digits, flat }),
  instAdrText: text,
  products: list(
    record({
      tariffId: digits,
      techs: list(record({ serviceId: digits, techId: digits })),
      account: text,
      options: list(record({ optionId: digits, serviceId: digits })),
    }),
  ),
});

type Address = AddressIds & { flat: string };

/** To which seller the tariffs of which flat were offered. */
const offers = memory(() => new Set<string>());
/**
 * The house id contains those of the street, city and region, so it is enough with the flat:
 * "9580000009 77010101 12". As part of a text, an id sent as a number and one sent as digits give
 * the same key.
 */
const offerTo = ({ phoneNumber }: Seller, at: Address) => `${phoneNumber} ${at.houseId} ${at.flat}`;

const inWords = (at: Address) =>
  [...Object.values(namesAt(at)), ...(at.flat === '0' ? [] : [`кв. ${at.flat}`])].join(', ');

const accountsAt = (at: Address) =>
  namesAt(at).houseName === SPECIAL_HOUSES.withAccounts
    ? [
        { clientAccountId: '850012345678', clientName: 'Белова Ирина Олеговна' },
        { clientAccountId: '850087654321', clientName: 'Белов Андрей Петрович' },
      ]
    : [];

/**
 * Besides throwing, it tells the compiler that the condition holds, so product and tariff can be
 * used below without further checks. The message starts with the field's path, to which "body." is
 * added.
 */
function demand(holds: unknown, otherwise: string): asserts holds {
  if (!holds) throw new WrongRequest(`body.${otherwise}`);
}

/** Holds an order against what was offered at its address. */
function checkProduct(sent: ReturnType<typeof order>, at: Address) {
  // Taking two elements is enough to tell one product from none or several.
  const [product, second] = sent.products;
  demand(product && !second, 'products: exactly one is expected');
  const tariff = TARIFFS.find(({ tariffId }) => String(tariffId) === product.tariffId);
  demand(tariff?.publicName === sent.tariffName, 'tariffName: no such tariff was offered');
  demand(
    isDeepStrictEqual(product.techs, tariff.techs),
    'products: the techs are not the tariff’s',
  );
  // Works both ways: an address is refused for a tariff that needs none, just as a missing one is
  // for a tariff that does.
  const hasEmail = sent.client.contactEmail.includes('@');
  demand(hasEmail === tariff.emailNeeded, 'client.contactEmail: it goes with some tariffs only');

  // Picks from the tariff's options, not from those sent, so an unknown or repeated one makes the
  // result shorter: the same option sent twice gives 1 against 2.
  const chosen = tariff.options.filter(({ id, serviceId }) =>
    product.options.some((one) => one.optionId === `${id}` && one.serviceId === `${serviceId}`),
  );
  demand(chosen.length === product.options.length, 'products: an option is unknown or repeated');
  const baseClasses = (options: typeof chosen) =>
    options.filter(({ isBase }) => isBase).map(({ serviceId }) => serviceId);
  // If the tariff has base options of classes 1, 1 and 2, the choice must come out as [1, 2]; [1]
  // lacks a class and [1, 1, 2] has one twice. The order in which the app sends them doesn't
  // matter, as chosen follows the tariff, but the tariff has to list the options of a class
  // together.
  demand(
    isDeepStrictEqual(baseClasses(chosen), [...new Set(baseClasses(tariff.options))]),
    'products: one base option of each class is expected',
  );

  const isNew = sent.accountGeneral === NEW_CONTRACT;
  const isKnown = accountsAt(at).some((one) => one.clientAccountId === sent.accountGeneral);
  demand(isNew || isKnown, 'accountGeneral: there is no such account at the address');
  const account = isNew ? 'Новый лицевой счет' : sent.accountGeneral;
  demand(product.account === account, 'products: the account is not the order’s');
}

/** The fixed-line partner's systems, as the seller back end passes them on. */
export const partnerBroadbandCalls = [
  ...directoryCalls,

  call(
    'POST /vsm/secured/vsm/tariffs',
    signedIn,
    { body: record({ ...ids, ...names }) },
    async ({ body, caller, world }) => {
      // Laying the names found by the ids over the body changes nothing if all four agree. Ids
      // that don't fit together are refused by namesAt already.
      demand(isDeepStrictEqual(body, { ...body, ...namesAt(body) }), 'houseId: its names differ');
      if (body.houseName === SPECIAL_HOUSES.slow) {
        // With ref set to false the pending timer alone doesn't keep the process alive, so a
        // stopped server needn't wait out the 20 seconds.
        await wait(SLOW_CHECK_SECONDS * 1000, undefined, { ref: false });
      }
      if (body.houseName === SPECIAL_HOUSES.outOfReach) {
        const description = 'Сеть Весмара пока не подведена к этому дому.';
        throw new Refusal(422, {
          resultType: 'ERROR',
          resultTitle: 'Подключение невозможно',
          resultBody: { address: inWords(body), description },
        });
      }
      // Reached only after the wait and the check for reach, so a house out of reach never counts
      // as offered and an order for it fails.
      offers(world).add(offerTo(caller.seller, body));
      return done(TARIFFS);
    },
  ),

  call('POST /vsm/secured/vsm/client/accounts', signedIn, { body: record(ids) }, ({ body }) =>
    done(accountsAt(body)),
  ),

  call('POST /vsm/secured/vsm/order', signedIn, { body: order }, ({ body, caller, world }) => {
    // An order calls the region's id regionId, while the directory functions expect kladrId.
    const at = { ...body.instAdr, kladrId: body.instAdr.regionId };
    demand(body.instAdrText === inWords(at), 'instAdrText: it is not the address of the ids');
    demand(offers(world).has(offerTo(caller.seller, at)), 'instAdr: nothing was offered there');
    checkProduct(body, at);
    const begin = Date.parse(body.wishDateTimeBegin);
    const length = Date.parse(body.wishDateTimeVisitEnd) - begin;
    // An end that can't be parsed gives NaN, which equals nothing and so is refused here too. A
    // slot from 18:00 has to end at 21:00.
    demand(length === 3 * HOUR, 'wishDateTimeVisitEnd: a slot lasts three hours');

    // For orders that are well formed but can't be carried out; the seller gets a reason to read,
    // while demand reports a faulty request.
    const refusal = (reason: string) => refused({ resultTitle: reason, resultInfo: reason });
    if (begin < now(world)) throw refusal('Время визита уже прошло');
    if (namesAt(at).houseName === SPECIAL_HOUSES.refusesOrder) {
      throw refusal('По этому адресу уже есть заявка');
    }
    enterInHistory(world, caller.seller, {
      saleTypeName: 'VSM',
      tariffName: body.tariffName,
      clientInfo: `${body.client.firstName}, ${body.client.contactCellPhone}`,
    });
    return done();
  }),
];
