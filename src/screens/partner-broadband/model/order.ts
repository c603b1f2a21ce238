import type { VsmTariff, VsmTariffOption } from './answers';

export interface VsmAddress {
  kladrId: string;
  regionName?: string;
  cityId: number;
  cityName: string;
  streetId: number;
  streetName: string;
  houseId: number;
  houseName: string;
  flat: string;
}

/** The flat of an address that has none. */
export const NO_FLAT = '0';

/** Stands for the account of a client who has none yet. */
export const newClientAccountId = 'Новый договор';

export interface VsmProduct extends Pick<VsmTariff, 'tariffId' | 'techs'> {
  account: string;
  /** The base options, then the additional ones in the order in which they were chosen. */
  options: VsmTariffOption[];
}

/** The order as far as the steps have filled it. */
export interface VsmData {
  installationAddress: VsmAddress;
  tariffName: string;
  fullTariffInfo?: VsmTariff;
  /** At most one. */
  vsmProducts: VsmProduct[];
  accountGeneral: string;
  vsmClientData: { firstName: string; contactEmail: string; contactCellPhone: string };
  note: string;
  wishDateTimeBegin: string;
  wishDateTimeVisitEnd: string;
}

export const initVsmContext: VsmData = {
  installationAddress: {
    kladrId: '',
    cityId: 0,
    cityName: '',
    streetId: 0,
    streetName: '',
    houseId: 0,
    houseName: '',
    flat: '',
  },
  tariffName: '',
  vsmProducts: [],
  accountGeneral: '',
  vsmClientData: { firstName: '', contactEmail: '', contactCellPhone: '' },
  note: '',
  wishDateTimeBegin: '',
  wishDateTimeVisitEnd: '',
};

export interface VsmOrderRequest
  extends Pick<
    VsmData,
    'wishDateTimeBegin' | 'wishDateTimeVisitEnd' | 'note' | 'tariffName' | 'accountGeneral'
  > {
  client: VsmData['vsmClientData'];
  instAdr: Record<'regionId' | 'cityId' | 'streetId' | 'houseId' | 'flat', string>;
  instAdrText: string;
  products: {
    tariffId: string;
    techs: { serviceId: string; techId: string }[];
    account: string;
    options: { optionId: string; serviceId: string }[];
  }[];
}

/** Of records with the same JSON text the first one stays. */
export function getUniqueValues<Value>(values: Value[]) {
  const texts = values.map((value) => JSON.stringify(value));
  return values.filter((value, place) => texts.indexOf(JSON.stringify(value)) === place);
}
