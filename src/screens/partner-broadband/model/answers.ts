import { flag, list, needed, number, orElse, type Read, record, text } from '@/platform/shapes';

const word = orElse(text, '');
const yesOrNo = orElse(flag, false);

/** Ids come as numbers or as texts, and are numbers from here on. */
const id = needed(number);

const serviceClass = record({ svcClassId: id, svcClassType: word });

const tariffOption = record({
  id,
  /** The class to which it belongs. */
  serviceId: id,
  name: word,
  speed: word,
  /** As the partner words it; it begins with the roubles. */
  fee: word,
  /** Of a class's base options exactly one is ordered, of the others any number. */
  isBase: yesOrNo,
  unlimitedInternetInfo: text,
});

export const tariff = record({
  tariffId: id,
  publicName: word,
  marketInfo: word,
  fee: word,
  isPromo: yesOrNo,
  /** A note on the television, in spite of its name. */
  isTV: word,
  trafficType: word,
  emailNeeded: yesOrNo,
  techs: orElse(list(record({ serviceId: id, techId: id })), []),
  svcClassTypes: orElse(list(serviceClass), []),
  options: orElse(list(tariffOption), []),
});

export const account = record({ clientAccountId: needed(text), clientName: word });

export type VsmServiceClass = Read<typeof serviceClass>;
export type VsmTariffOption = Read<typeof tariffOption>;
export type VsmTariff = Read<typeof tariff>;
export type VsmAccount = Read<typeof account>;
