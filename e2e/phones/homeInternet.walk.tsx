/*
 * Orders home internet for a new client, from the address through tariff, equipment and SMS code
 * to the reserved visit. The form is checked by what it shows, the order by the last body sent to
 * PerformOrder.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { backEnd, press, see, signIn, type } from './phone';

const choose = async (role: 'radio' | 'checkbox', name: string | RegExp) => {
  // Several rows may fit the name, and the first is taken; with none, findAllByRole has already
  // failed, so the condition only satisfies the types.
  const [first] = await screen.findAllByRole(role, { name });
  if (first) fireEvent.press(first);
};

test(`home internet is ordered for a new client on ${Platform.OS}`, async () => {
  await signIn();
  await press(/Домашний интернет для/);
  await press('Домашний интернет от Kumra');
  for (const [level, title, typed, row] of [
    [/^Регион/, 'Регион', 'моск', 'г Москва'],
    [/^Город/, 'Город / Населенный пункт', 'моск', 'г Москва'],
    [/^Улица/, 'Улица', 'твер', 'ул Тверская'],
    [/^Дом/, 'Дом', '12', /^12$/],
  ] as const) {
    await press(level);
    await type(title, typed);
    await press(row);
  }
  await type('Подъезд', '2');
  await type('Этаж', '4');
  await press('Проверить');
  await press('Далее');

  await type('MSISDN для подключения ШПД', '9160001001');
  await type('Как обращаться', 'Пётр');
  await press('Проверить');
  await choose('checkbox', 'Требуется SIM');
  await press('Далее');
  await type('Фамилия', 'Иванов');
  await press('Продолжить');
  await press('Выбор нового тарифа');
  await choose('radio', /Вся семья/);
  await press('Сохранить');
  await press('Далее');

  await see('Для автоматической заявки необходимо добавить один из видов оборудования');
  await press('Технология и скорость');
  await choose('radio', /100 Мбит/);
  await press('Добавить оборудование');
  for (const [select, choice] of [
    ['Тип', 'Роутер'],
    ['Сегмент', 'Стандарт'],
    ['Форма приобретения', /Аренда/],
  ] as const) {
    await press(select);
    await choose('radio', choice);
  }
  await press('Сохранить');
  await press('Далее');
  await see('Добавь дополнительные контакты');
  await press('Далее');
  await press('Подтвердить');

  await see(/Повторная отправка возможна через/);
  // The code is read from the back end, which sent it to the number entered above.
  await type('Код из SMS', (await backEnd().smsCode('9160001001')) ?? '');
  await choose('radio', /^\d+ /);
  await choose('checkbox', '10:00 - 12:00');
  await press('Зарезервировать');
  await press('Далее');
  await see('Заявка 48225 создана');

  // More than one save may be sent along the way, so only the last is examined: no longer a draft,
  // with the tariff and the SIM as its two entries, and the slot "10:00 - 12:00" cut to its start.
  const saves = (await backEnd().requests()).filter(({ path }) => path.endsWith('/PerformOrder'));
  expect(saves.at(-1)?.body).toMatchObject({
    IsDraft: false,
    IsNewSubscriber: true,
    Person: { LastName: 'Иванов' },
    Agreement: { Tariff: [{ Id: 203 }, { Type: 'sim' }] },
    EquipmentCodeList: ['RTR-11'],
    TimeSlotTime: '10:00',
  });
});
