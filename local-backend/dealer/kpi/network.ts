/*
 * Holds the outlets behind the KPI page and the names of their filter values. The keys of
 * `FILTER_TITLES` tie it together: they are the filters, the fields of an outlet and the keys of
 * `NAMES`. A new filter therefore needs a value in the outlets and names to show for it.
 */
import type { Dealer } from '../../people/dealers';
import { UNITS } from '../news/units';

export const FILTER_TITLES = {
  macroRegion: 'Макрорегион',
  region: 'Регион',
  dealerCode: 'Дилер',
  posId: 'Торговая точка',
  tm: 'Территориальный менеджер',
};

export type Kind = keyof typeof FILTER_TITLES;

/** An outlet by its value in each filter. */
export type Outlet = Record<Kind, string | number> & { posId: number };

const outlet = (
  posId: number,
  dealerCode: string,
  region: number,
  macroRegion: number,
  tm: string,
): Outlet => ({ posId, dealerCode, region, macroRegion, tm });

/**
 * Dealer 5501 has four of the eight. One of them lies in region 63, so even without `kmrUser`
 * there are two regions to choose from.
 */
const OUTLETS = [
  outlet(104512, '5501', 16, 1, 'safin'),
  outlet(104513, '5501', 16, 1, 'safin'),
  outlet(104520, '5501', 16, 1, 'egorova'),
  outlet(163001, '5501', 63, 1, 'egorova'),
  outlet(163002, '5502', 63, 1, 'egorova'),
  outlet(154001, '5503', 54, 2, 'kim'),
  outlet(154002, '5503', 54, 2, 'kim'),
  outlet(154003, '5504', 54, 2, 'lapin'),
];

const namesOf = (type: string) =>
  Object.fromEntries(
    UNITS.filter(({ subunitDataType }) => subunitDataType === type).map(({ id, name }) => [
      id,
      name,
    ]),
  );

/**
 * A value without an entry of its own here, such as outlet 104512, can get its name only from
 * `UNITS`. The type doesn't notice a missing one: the filter would then offer a value without a
 * name.
 */
export const NAMES: Record<Kind, Record<string, string>> = {
  macroRegion: namesOf('MACRO_REGION'),
  region: namesOf('REGION'),
  dealerCode: {
    ...namesOf('DEALER'),
    5503: 'ООО «СибМобайл»',
    5504: 'ООО «Обь-Телеком»',
  },
  posId: {
    ...namesOf('OUTLET'),
    104513: 'Казань, пр. Победы, 91',
    104520: 'Елабуга, ул. Казанская, 8',
    163001: 'Самара, ул. Ленинградская, 40',
    163002: 'Тольятти, ул. Мира, 62',
    154001: 'Новосибирск, Красный пр., 25',
    154002: 'Бердск, ул. Ленина, 33',
    154003: 'Искитим, ул. Советская, 47',
  },
  tm: { safin: 'Сафин Ринат', egorova: 'Егорова Анна', kim: 'Ким Виктор', lapin: 'Лапин Сергей' },
};

/** The operator's staff see the whole network, a dealer's staff their own outlets. */
export const outletsOf = ({ kmrUser }: Dealer) =>
  OUTLETS.filter(({ dealerCode }) => kmrUser || dealerCode === '5501');
