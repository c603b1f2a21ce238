import type { VsmTariff, VsmTariffOption } from '../model/answers';
import { getUniqueValues, type VsmData } from '../model/order';

export const classesOf = (tariffs: VsmTariff[]) =>
  getUniqueValues(tariffs.flatMap(({ svcClassTypes }) => svcClassTypes));

export const withAnyClass = (tariffs: VsmTariff[], classIds: number[]) =>
  tariffs.filter(({ svcClassTypes }) =>
    svcClassTypes.some(({ svcClassId }) => classIds.includes(svcClassId)),
  );

/** The tariff's options class by class; a class that is named twice counts once. */
export const sectionsOf = ({ svcClassTypes, options }: VsmTariff) =>
  svcClassTypes
    .filter((one) => svcClassTypes.find(({ svcClassId }) => svcClassId === one.svcClassId) === one)
    .map(({ svcClassId, svcClassType }) => {
      const own = options.filter(({ serviceId }) => serviceId === svcClassId);
      return {
        svcClassId,
        svcClassType,
        base: own.filter(({ isBase }) => isBase),
        additional: own.filter(({ isBase }) => !isBase),
      };
    });

export type TariffSection = ReturnType<typeof sectionsOf>[number];

/** Begins the product afresh, with the first base option of each class. */
export const withTariff = (order: VsmData, tariff: VsmTariff): VsmData => ({
  ...order,
  tariffName: tariff.publicName,
  fullTariffInfo: tariff,
  vsmProducts: [
    {
      tariffId: tariff.tariffId,
      techs: tariff.techs,
      account: '',
      options: sectionsOf(tariff).flatMap(({ base }) => base.slice(0, 1)),
    },
  ],
});

export const chosenOptionsOf = ({ vsmProducts }: VsmData) =>
  vsmProducts.flatMap(({ options }) => options);

const isSame = (one: VsmTariffOption, other: VsmTariffOption) =>
  one.id === other.id && one.serviceId === other.serviceId;

export const isAmong = (options: VsmTariffOption[], option: VsmTariffOption) =>
  options.some((one) => isSame(one, option));

function tapped(chosen: VsmTariffOption[], option: VsmTariffOption) {
  if (option.isBase) {
    return chosen.map((one) => (one.isBase && one.serviceId === option.serviceId ? option : one));
  }
  return isAmong(chosen, option)
    ? chosen.filter((one) => !isSame(one, option))
    : [...chosen, option];
}

/** A base option takes the place of its class's; an additional one is added, or taken away again. */
export const withOption = (order: VsmData, option: VsmTariffOption): VsmData => ({
  ...order,
  vsmProducts: order.vsmProducts.map((product) => ({
    ...product,
    options: tapped(product.options, option),
  })),
});

const kopecksOf = ({ fee }: VsmTariffOption) => Math.round(Number.parseFloat(fee) * 100) || 0;

/** Roubles a month for the chosen options; the tariff's own fee is not among them. */
export const totalTariffPrice = (order: VsmData) =>
  chosenOptionsOf(order).reduce((sum, option) => sum + kopecksOf(option), 0) / 100;

export const speedOf = ({ speed }: VsmTariffOption) =>
  Number.parseInt(speed, 10) === 0 ? '' : speed;
