/*
 * Turns the collected order into labelled rows to read back and into the request to send. Both
 * take the address from getAddress, so the client hears the same street, house and flat that are
 * sent as text. Nothing here changes the order or keeps state.
 */
import { phoneFormat } from '@/components/text/textFormatters';
import type { VsmTariff } from '../model/answers';
import {
  NO_FLAT,
  newClientAccountId,
  type VsmAddress,
  type VsmData,
  type VsmOrderRequest,
} from '../model/order';
import { totalTariffPrice } from '../tariff/tariffs';
import { getVisitTime } from '../visit/visitTimes';

const INTERNET_CLASS = 1;

/** Within a product the partner has another word for a new contract. */
const NEW_PRODUCT_ACCOUNT = 'Новый лицевой счет';

/**
 * Drops undefined and empty pieces before joining, so a missing part leaves no stray comma.
 */
const joined = (...pieces: (string | undefined)[]) => pieces.filter(Boolean).join(', ');

const getAddress = ({ cityName, streetName, houseName, flat }: VsmAddress) =>
  joined(cityName, streetName, houseName, flat && flat !== NO_FLAT ? `кв. ${flat}` : '');

function getFullServiceInfo(tariff: VsmTariff, total: number) {
  // The internet class shows its price and traffic in place of its name. With a fee of '500 ₽' and
  // no traffic type it becomes '500 ₽', while the television class stays 'ТВ'.
  const services = tariff.svcClassTypes.map(({ svcClassId, svcClassType }) =>
    svcClassId === INTERNET_CLASS ? joined(tariff.fee, tariff.trafficType) : svcClassType,
  );
  return joined(tariff.publicName, ...services, `всего - ${total} ₽/ мес`);
}

/** What is read back to the client; what is empty is left out. */
export function summaryOf(order: VsmData) {
  const { fullTariffInfo } = order;
  const { firstName, contactEmail, contactCellPhone } = order.vsmClientData;
  // Entries keep the order written here, which is the order of the rows. An empty phone stays
  // empty instead of becoming a bare '+7', so the filter drops it.
  return Object.entries({
    'Адрес подключения': getAddress(order.installationAddress),
    'Услуги к подключению': fullTariffInfo
      ? getFullServiceInfo(fullTariffInfo, totalTariffPrice(order))
      : '',
    'Лицевой счет': order.accountGeneral,
    Имя: firstName,
    Email: contactEmail,
    Телефон: contactCellPhone && phoneFormat(`+7${contactCellPhone}`),
    'Визит мастера запланирован': getVisitTime(order.wishDateTimeBegin, order.wishDateTimeVisitEnd),
    'Комментарий к заявке': order.note,
  }).filter(([, value]) => value !== '');
}

/**
 * Numeric ids go out as texts. A product without an account, or with the new contract's id, gets
 * the product's own wording, while accountGeneral goes as it is.
 */
export function orderRequestOf(order: VsmData): VsmOrderRequest {
  const address = order.installationAddress;
  return {
    wishDateTimeBegin: order.wishDateTimeBegin,
    wishDateTimeVisitEnd: order.wishDateTimeVisitEnd,
    client: order.vsmClientData,
    note: order.note,
    tariffName: order.tariffName,
    accountGeneral: order.accountGeneral,
    instAdr: {
      regionId: address.kladrId,
      cityId: String(address.cityId),
      streetId: String(address.streetId),
      houseId: String(address.houseId),
      flat: address.flat,
    },
    instAdrText: joined(address.regionName, getAddress(address)),
    products: order.vsmProducts.map(({ tariffId, techs, account, options }) => ({
      tariffId: String(tariffId),
      techs: techs.map(({ serviceId, techId }) => ({
        serviceId: String(serviceId),
        techId: String(techId),
      })),
      account: account && account !== newClientAccountId ? account : NEW_PRODUCT_ACCOUNT,
      options: options.map(({ id, serviceId }) => ({
        optionId: String(id),
        serviceId: String(serviceId),
      })),
    })),
  };
}
