/*
 * Checks how taps on tariff options change the order, how an order becomes a summary and a
 * request, and what a failed sending tells the seller. One tariff feeds the orders of all the
 * tests: tapping builds an order from it, and orderWith adds the contact, address and visit time.
 * The last test runs sendOrder against a played back end and looks at the message in the store.
 */
import { setValue } from '@/api/protectedStore';
import { SOMETHING_WENT_WRONG } from '@/api/requestParts';
import { store } from '@/app/store/store';
import { playBackEnd } from '@/testing/backEnd';
import { withContact } from '../contact/contactFields';
import { tariff as tariffShape } from '../model/answers';
import { initVsmContext, newClientAccountId, type VsmData } from '../model/order';
import { chosenOptionsOf, totalTariffPrice, withOption, withTariff } from '../tariff/tariffs';
import { orderRequestOf, summaryOf } from './application';
import { sendOrder } from './sendOrder';

/**
 * The ids mix texts and numbers, while the tests below look options up by number, so the shape has
 * to bring them to one type.
 */
const tariff = tariffShape({
  tariffId: '7',
  publicName: 'Всё сразу',
  fee: '500 ₽',
  trafficType: null,
  techs: [{ serviceId: '1', techId: 9 }],
  svcClassTypes: [
    { svcClassId: 1, svcClassType: 'Интернет' },
    { svcClassId: '2', svcClassType: 'ТВ' },
  ],
  options: [
    { id: 1, serviceId: '1', isBase: true, fee: ' 100.1 руб.' },
    { id: '2', serviceId: 1, isBase: true, fee: '300' },
    { id: 3, serviceId: 1, isBase: false, fee: 'бесплатно' },
    { id: 4, serviceId: 2, isBase: true, fee: '200.2' },
    { id: 5, serviceId: 2, isBase: false, fee: '50' },
  ],
});
// Stops the run early, and lets TypeScript treat the tariff as present from here on.
if (!tariff) throw new Error('The tariff is not read');

/**
 * With no taps the reduce returns its starting order, the tariff with what it selects by itself.
 */
const tapping = (ids: number[]) =>
  ids
    .flatMap((id) => tariff.options.filter((option) => option.id === id))
    .reduce(withOption, withTariff(initVsmContext, tariff));

// A base option replaces the other one of its service: tapping 2 drops 1, so 300 + 200.2 + 50 + 0
// makes 550.2. Tapping the chosen base option 1 changes nothing, while a second tap on the extra
// option 3 takes it off, which leaves 100.1 + 200.2 + 50 = 350.3.
test.each([
  [[], [1, 4], 300.3],
  [[1], [1, 4], 300.3],
  [[5, 3, 2], [2, 4, 5, 3], 550.2],
  [[3, 5, 3], [1, 4, 5], 350.3],
])('taps on the options %j order %j for %d roubles', (taps, ids, total) => {
  const order = tapping(taps);
  expect([chosenOptionsOf(order).map(({ id }) => id), totalTariffPrice(order)]).toEqual([
    ids,
    total,
  ]);
});

const contact = { name: 'Ира', phoneNumber: '9261234567', email: '', comment: '' };
const orderWith = (flat: string, account: string): VsmData => ({
  ...withContact(tapping([]), contact, account),
  installationAddress: {
    kladrId: '02',
    regionName: 'Башкортостан',
    cityId: 1,
    cityName: 'Уфа',
    streetId: 2,
    streetName: 'Мира',
    houseId: 3,
    houseName: 'д. 4',
    flat,
  },
  wishDateTimeBegin: '2024-03-05T09:00:00.000Z',
  wishDateTimeVisitEnd: '2024-03-05T12:00:00.000Z',
});

test('a new contract in a house without flats is read back and sent', () => {
  // Flat '0' means no flat, so the address has no 'кв.' part; the empty email and comment give no
  // rows.
  const order = orderWith('0', newClientAccountId);
  expect(summaryOf(order)).toEqual([
    ['Адрес подключения', 'Уфа, Мира, д. 4'],
    ['Услуги к подключению', 'Всё сразу, 500 ₽, ТВ, всего - 300.3 ₽/ мес'],
    ['Лицевой счет', 'Новый договор'],
    ['Имя', 'Ира'],
    ['Телефон', '+7 (926) 123-45-67'],
    ['Визит мастера запланирован', '05 марта, вторник, 9:00 - 12:00'],
  ]);
  // The request keeps what the summary drops: flat '0', the empty email and the empty note.
  expect(orderRequestOf(order)).toEqual({
    wishDateTimeBegin: '2024-03-05T09:00:00.000Z',
    wishDateTimeVisitEnd: '2024-03-05T12:00:00.000Z',
    client: { firstName: 'Ира', contactEmail: '', contactCellPhone: '9261234567' },
    note: '',
    tariffName: 'Всё сразу',
    accountGeneral: 'Новый договор',
    instAdr: { regionId: '02', cityId: '1', streetId: '2', houseId: '3', flat: '0' },
    instAdrText: 'Башкортостан, Уфа, Мира, д. 4',
    products: [
      {
        tariffId: '7',
        techs: [{ serviceId: '1', techId: '9' }],
        account: 'Новый лицевой счет',
        options: [
          { optionId: '1', serviceId: '1' },
          { optionId: '4', serviceId: '2' },
        ],
      },
    ],
  });
});

test('a flat and an account that exists go as they are', () => {
  expect(orderRequestOf(orderWith('12', '850'))).toMatchObject({
    accountGeneral: '850',
    instAdrText: 'Башкортостан, Уфа, Мира, д. 4, кв. 12',
    products: [{ account: '850' }],
  });
});

const signOut = { resultTitle: 'Вход с другого устройства', resultInfo: 'Войди снова' };

// In the last row the message is the body's resultInfo, so sendOrder must not cover the sign-out's
// own message.
test.each([
  [{ body: { resultType: 'ERROR', resultTitle: 'Отказ' } }, 'Отказ'],
  [{ status: 504 }, SOMETHING_WENT_WRONG],
  ['no answer' as const, SOMETHING_WENT_WRONG],
  [{ status: 401, body: signOut }, 'Войди снова'],
])('%j creates no order, and the seller reads "%s"', async (answer, message) => {
  await setValue('token', 'token');
  playBackEnd(() => answer);
  expect(await sendOrder(orderWith('1', '850'))).toBe(false);
  expect(store.getState().app.errorMessage).toBe(message);
});
