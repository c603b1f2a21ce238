/*
 * Answers what speeds and devices can be ordered, and at what price, from fixed tables built once
 * at load. The order service first gives a key for the region, which the two later calls expect
 * back in the same form. The seller then asks for the speeds of a technology, and with a chosen
 * speed for the devices that suit it. The same tables serve the check of a final order, so what is
 * offered and what is accepted agree.
 */
import { call } from '../core/call';
import { digits, filled, optional, record, textLike } from '../core/shapes';
import { done, refused, regionCode, sellerNamed, trueOrFalse, withCredential } from './access';
import { ORDER_SERVICE, TARIFFS_WITH_INTERNET } from './clients';

const TECHNOLOGIES = ['FTTx', 'PON'];
const PRICES_BY_SPEED = [
  [100, 400],
  [200, 550],
  [500, 790.5],
] as const;
/** A tariff with home internet takes this much off every speed. */
const DISCOUNT = 100;

/**
 * Ids follow from positions in the tables, so reordering a row changes them. The third speed of
 * PON gets SpeedToTechnologyId 10 * 2 + 2 + 1 = 23, TechnologyId 2 and SpeedId 3. SpeedId repeats
 * in both technologies and identifies a speed only together with the technology.
 */
export const SPEEDS = TECHNOLOGIES.flatMap((TechnologyName, technology) =>
  PRICES_BY_SPEED.map(([megabits, price], speed) => ({
    SpeedToTechnologyId: 10 * (technology + 1) + speed + 1,
    SpeedId: speed + 1,
    SpeedName: `${megabits} Мбит/с`,
    TechnologyId: technology + 1,
    TechnologyName,
    megabits,
    price,
  })),
);

const SEGMENTS = ['Стандарт', 'Премиум'];
const PURCHASES = ['Аренда', 'Рассрочка', 'Покупка'];

/** Prices by segment, then by form of purchase. */
function equipmentType(id: number, name: string, code: string, prices: number[][]) {
  // The code ends in segment and form of purchase, both counted from 1: "RTR-23" is the premium
  // router bought outright for 6900. A shorter price row simply offers fewer forms of purchase.
  return {
    EquipmentTypeId: id,
    EquipmentTypeName: name,
    Segments: prices.map((_, index) => ({ SegmentId: index + 1, SegmentName: SEGMENTS[index] })),
    PurchaseTypes: prices.flatMap((ofSegment, segment) =>
      ofSegment.map((ServiceRentPrice, purchase) => ({
        EquipmentTypeId: id,
        SegmentId: segment + 1,
        PurchaseTypeId: purchase + 1,
        PurchaseTypeName: PURCHASES[purchase],
        VsmCode: `${code}-${segment + 1}${purchase + 1}`,
        ServiceRentPrice,
      })),
    ),
  };
}

const ROUTER = equipmentType(1, 'Роутер', 'RTR', [
  [99, 190, 3900],
  [150, 320, 6900],
]);
const TV_BOX = equipmentType(2, 'ТВ-приставка', 'STB', [[120, 250]]);
const TERMINAL = equipmentType(3, 'Оптический терминал', 'ONT', [[0]]);

/**
 * Anything but PON, a missing technology included, gets the router.
 */
export const equipmentFor = (technology?: string) =>
  technology === 'PON' ? [TERMINAL, TV_BOX] : [ROUTER, TV_BOX];

const vsmKey = textLike(/^(brisel|vesmar)-RU-[A-Z]+$/, 'a key that the order service gave');
const SERVICE = '/dolvenik-broadbandconnectionequipment/dv/api/v1/BroadbandConnectionEquipment';

export const equipmentCalls = [
  call(
    `GET ${ORDER_SERVICE}/BroadbandConnectionOrder/GetVsmKey`,
    withCredential,
    { query: record({ RegionCode: regionCode, IsBrisel: trueOrFalse }) },
    ({ query }) => done(`${query.IsBrisel === 'true' ? 'brisel' : 'vesmar'}-${query.RegionCode}`),
  ),

  call(
    `GET ${SERVICE}/GetSpeedToTechnology`,
    withCredential,
    {
      query: record({
        tariffId: optional(digits),
        VsmKey: vsmKey,
        MaxSpeed: digits,
        Technology: filled,
        UserName: filled,
      }),
    },
    ({ query: { tariffId, MaxSpeed, Technology, UserName }, world }) => {
      sellerNamed(world, UserName);
      // Compared as text, since the query brings the id as a string. Without a tariffId nothing
      // matches and the full price stands: FTTx up to 200 costs 400 and 550, or 300 and 450 with
      // the discount.
      const hasDiscount = TARIFFS_WITH_INTERNET.some((one) => `${one.BillingRateId}` === tariffId);
      return done(
        SPEEDS.filter(
          ({ TechnologyName, megabits }) =>
            TechnologyName === Technology && megabits <= Number(MaxSpeed),
        ).map(({ megabits: _, price, ...speed }) => ({
          ...speed,
          ServicePrice: hasDiscount ? price - DISCOUNT : price,
        })),
      );
    },
  ),

  call(
    `GET ${SERVICE}/GetEquipmentType`,
    withCredential,
    { query: record({ SpeedId: digits, TechnologyId: digits, VsmKey: vsmKey, UserName: filled }) },
    ({ query, world }) => {
      sellerNamed(world, query.UserName);
      // Both ids are needed, for SpeedId 2 alone would find FTTx even when PON was meant.
      const speed = SPEEDS.find(
        ({ SpeedId, TechnologyId }) =>
          SpeedId === Number(query.SpeedId) && TechnologyId === Number(query.TechnologyId),
      );
      if (!speed) throw refused('Скорость не найдена');
      return done(equipmentFor(speed.TechnologyName));
    },
  ),
];
