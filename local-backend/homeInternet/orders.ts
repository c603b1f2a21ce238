/*
 * Takes the saves of an order and moves it from draft to sent. Each save is checked against the
 * address line, the subscriber and the journal; a final one must also fit the offered speeds and
 * devices, the client's code and the reserved visit. The journal is touched only after the last
 * check, so a refused save leaves it as it was. A visit belongs to a numbered order, so the draft
 * has to be saved before a time can be reserved for it.
 */
import { call } from '../core/call';
import { WrongRequest } from '../core/shapes';
import type { World } from '../core/world';
import type { Seller } from '../people/sellers';
import { done, refused, sellerNamed, withCredential } from './access';
import { lineTo } from './addresses';
import { CLIENTS, ORDER_SERVICE, subscriberIdOf } from './clients';
import { equipmentFor, SPEEDS } from './equipment';
import { addOrder, journalCall, orderNumbered, STATUS_NAMES } from './journal';
import { type SavedOrder, savedOrder } from './orderShape';
import { isVerified } from './verification';
import { reservationOf } from './visits';

const NEW = 10;
const HANDED_TO_PARTNER = 30;

const CONTACT_TYPES = [
  'Домашний телефон',
  'Мобильный телефон',
  'Рабочий телефон',
  'Дополнительный телефон',
  'Электронная почта',
].map((Name, index) => ({ Id: index + 1, Name }));

/** What a draft may lack, the final order may not. */
function refuseIfUnfit(world: World, order: SavedOrder, seller: Seller, technology: string) {
  const { BcTechnologyId, BcSpeedId, EquipmentCodeList } = order;
  // Speed ids repeat across technologies, so both are compared. A missing technology or speed
  // matches nothing and is refused here.
  const isSpeedOffered = SPEEDS.some(
    ({ TechnologyName, SpeedId }) => TechnologyName === BcTechnologyId && SpeedId === BcSpeedId,
  );
  if (!isSpeedOffered || BcTechnologyId !== technology) {
    throw refused('Выбранная скорость недоступна по адресу');
  }
  // "RTR-11" passes for FTTx but not for PON, while "STB-11" passes for both. An empty list is
  // fine.
  const codes = equipmentFor(technology).flatMap(({ PurchaseTypes }) =>
    PurchaseTypes.map(({ VsmCode }) => VsmCode),
  );
  if (EquipmentCodeList.some((code) => !codes.includes(code))) {
    throw refused('Оборудование не подходит к технологии');
  }
  const may = (permission: string) => seller.permissions.includes(permission);
  // A seller with this permission needs no code from the client; for others the newest code sent
  // to the number must have been entered.
  if (!may('DV:BCOrderWithoutVerification') && !isVerified(world, order.Msisdn)) {
    throw refused('Номер клиента не подтвержден');
  }
  if (order.isAccept && !may('DV:Verifications')) throw refused('Нет права принимать заявки');
  if (order.isAccept && !order.VsmTimeSlotId) throw refused('Визит мастера не зарезервирован');
  // A visit that is named is checked even when the order is not being accepted.
  if (order.VsmTimeSlotId) {
    const visit = reservationOf(world, order.VsmTimeSlotId);
    // Brought to the form in which reservations keep their start. A missing day or time leaves the
    // word "undefined" in the text, which equals no start.
    const start = `${order.TimeSlotDate?.slice(0, 10)}T${order.TimeSlotTime}`;
    if (visit.OrderId !== order.OrderId || visit.start !== start) {
      throw refused('Время визита отличается от зарезервированного');
    }
  }
}

export const orderCalls = [
  journalCall,

  call(`GET ${ORDER_SERVICE}/BroadbandConnectionOrder/GetHandbooks`, withCredential, {}, () =>
    done({ ContactTypes: CONTACT_TYPES }),
  ),

  call(
    `POST ${ORDER_SERVICE}/BroadbandConnectionOrder/PerformOrder`,
    withCredential,
    { body: savedOrder },
    ({ body, world }) => {
      const { OrderId, Msisdn, UserName, IsDraft } = body;
      const [address, surplus] = body.Address;
      if (!address || surplus) throw new WrongRequest('body.Address: one address is expected');
      // Refuses both mismatches: a draft that has isAccept and a final save that lacks it.
      if (IsDraft === (body.isAccept !== undefined)) {
        throw new WrongRequest('body.isAccept: it comes with the final save, and only then');
      }
      const seller = sellerNamed(world, UserName);
      const line = lineTo(world, address.OrponId);
      const client = CLIENTS[Msisdn];
      const subscriberId = subscriberIdOf(Msisdn);
      if (client?.faultAt === 'save') throw refused('Договор абонента приостановлен');
      // A missing SubscriberId counts as null, which is right only for a number without a
      // subscriber.
      if ((body.SubscriberId ?? null) !== subscriberId) {
        throw refused('Номер принадлежит другому абоненту');
      }

      const known = OrderId === undefined ? undefined : orderNumbered(world, OrderId);
      // Another seller's order gets the same answer as an order that does not exist.
      if (known && known.userName !== UserName) throw refused('Заявка не найдена');
      // Only a draft can be saved again; once the status leaves 0, the order is closed to further
      // saves.
      if (known && known.StatusId !== 0) throw refused('Заявка уже отправлена');
      if (!IsDraft) refuseIfUnfit(world, body, seller, line.Technology);

      const facts = {
        userName: UserName,
        ContactPoint: body.ContactPoint,
        MsisdnInfo: Msisdn,
        ShortAddress: address.ShortAddress,
      };
      // Assigning to the known order updates the journal in place and leaves its number, creation
      // time and visit time alone.
      const order = known ? Object.assign(known, facts) : addOrder(world, facts);
      // isAccept true gives status 30, false gives 10, and a draft stays at 0.
      if (!IsDraft) order.StatusId = body.isAccept ? HANDED_TO_PARTNER : NEW;
      if (body.isAccept) order.VsmOrderId = line.VsmOrderId;
      return done(
        {
          OrderId: order.OrderId,
          OrderStatusId: order.StatusId,
          OrderStatusName: STATUS_NAMES.get(order.StatusId),
          IsPersonalDocument:
            Boolean(body.Document?.Number) || (subscriberId !== null && !client?.lacksPassport),
        },
        client?.warning,
      );
    },
  ),
];
