/*
 * Sells one SIM card from the scan to the signed contract, then checks what reached the back end.
 * The walk calls the camera view's own handler in place of a real scan, fills the passport form by
 * its labels and draws a signature on the pad. Each step waits for the words or the button of the
 * next screen, so the order of the steps is that of the form.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { CameraView } from 'expo-camera';
import { Platform, Text, TextInput } from 'react-native';
import { draw, layOutPad, signature } from '@/testing/signature';
import { backEnd, press, see, signIn, type } from './phone';

const ICC = '89701580000000000013';

const passport = {
  Фамилия: 'Иванова',
  Имя: 'Мария',
  Отчество: 'Петровна',
  'Дата рождения': '07081990',
  'Место рождения': 'г. Тверь',
  'Серия документа': '4510',
  'Номер документа': '654321',
  'Дата выдачи': '15092015',
  'Код подразделения': '770001',
};

/** A date has a button of its name beside it, and its title may go on in brackets. */
const field = (title: string) =>
  screen
    .getAllByLabelText(new RegExp(`^${title}( \\(|$)`))
    .find(({ props }) => props.onChangeText) ?? screen.getByLabelText(title);

/** How many times its owner's phone may enlarge the type of what is open, tabs and form alike. */
const largestType = () =>
  [Text, TextInput]
    .flatMap((part) => screen.UNSAFE_getAllByType(part))
    .map(({ props }) =>
      props.allowFontScaling === false ? 1 : (props.maxFontSizeMultiplier ?? 99),
    )
    .reduce((largest, growth) => Math.max(largest, growth));

test(`a scanned card is sold on ${Platform.OS}`, async () => {
  await signIn();
  await see('Торговая точка 1042');
  await press(/Продать\s+SIM-карту/);
  await see('Сканирование SIM');
  const { onBarcodeScanned } = screen.UNSAFE_getByType(CameraView).props;
  act(() => {
    // This read carries another card number and an unknown code type, and comes first. It must be
    // passed over, or the order would hold the wrong card or two of them.
    onBarcodeScanned({ type: 'unknown', data: '89701580000000000021' });
    onBarcodeScanned({ type: 'code128', data: ICC });
  });
  await press('Оформить');

  await see('Введи данные документа');
  for (const [title, typed] of Object.entries(passport)) {
    fireEvent.changeText(field(title), typed);
  }
  // A text without a limit counts as 99 and one that never grows as 1, so a single forgotten limit
  // on this screen makes the maximum differ from 1.5.
  expect(largestType()).toBe(1.5);
  await press(/^ГУ МВД РОССИИ/);
  fireEvent.press(screen.getByRole('checkbox', { name: 'Жен' }));
  await press('Продолжить');
  await type('Населенный пункт, улица, дом, квартира', 'Тверская 12 5');
  fireEvent(screen.getByLabelText('Населенный пункт, улица, дом, квартира'), 'focus');
  await press(/д 12 к 2 стр 1, кв 5$/);
  await press('Продолжить');
  await type('Электронная почта', '');
  await press('Продолжить');
  await press('Подписать договор');

  await screen.findByLabelText('Подпись');
  layOutPad();
  act(() => draw(...signature));
  await press('Готово');
  await see('SIM-карта зарегистрирована');
  await press('Далее');
  await see('Данные абонента внесены и отправлены на проверку');
  const sales = (await backEnd().requests()).filter(({ path }) => path.endsWith('/clients/'));
  // An array must match in length too: one call, with one card in it. The latitude comes first in
  // the location.
  expect(sales).toMatchObject([
    { body: { subscriberInfo: [{ ICC }], geolocation: '55.75, 37.62' } },
  ]);
});
