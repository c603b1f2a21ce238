/*
 * Sells SIM cards and follows the offer of home internet from the sale's result into a new order.
 * What the sale knows about the client must arrive in the order's fields, and the back end's
 * record of calls shows what was really sent.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './app';
import { signContract, walkToSignature } from './clientSteps';
import { field, option, passAddress, queriesTo } from './homeInternet';
import { addCard, beginSale } from './sale';
import { heading, press, text } from './screen';
import { signIn } from './signIn';

async function sellTwoCards(page: Page) {
  await beginSale(page);
  await addCard(page, '89701580000000000021');
  await press(page, 'Оформить');
  await walkToSignature(page);
  await signContract(page);
  await press(page, 'Далее');
  await expect(heading(page, 'Результат продажи')).toBeVisible();
}

test('a sale checks the client’s address, and its result opens an order with address, numbers and name', async ({
  page,
  backEnd,
  provokedErrors,
}) => {
  // Announces the browser's message about the refusal set up below.
  provokedErrors.push(/Config\/pelorin/);
  // The home doesn't get the credential, so the check has to ask for it.
  await backEnd.misbehave({ path: '*/Config/pelorin', times: 1, answer: { status: 403 } });
  // On a screen this small the result of the number check would not be in view by itself, which
  // the last check on the page relies on.
  await page.setViewportSize({ width: 360, height: 560 });
  await signIn(page);
  await sellTwoCards(page);
  await expect(text(page, /доступен Домашний интернет от Kumra: FTTx 500 мбит\/с$/)).toBeVisible();

  await press(page, 'Оставить заявку');
  await expect(text(page, 'Уточни у клиента этаж и подъезд')).toBeVisible();
  // The flat comes from the sale; only entrance and floor are left to fill in.
  await expect(field(page, 'Квартира')).toHaveValue('5');
  await field(page, 'Подъезд').fill('2');
  await field(page, 'Этаж').fill('4');
  await passAddress(page);
  await expect(field(page, 'Как обращаться')).toHaveValue('Мария');
  await expect(field(page, 'MSISDN для подключения ШПД')).toHaveValue(/^\+7 958 \d{3}-\d\d-\d\d$/);

  // The other number of the sale takes the place of what was typed.
  await field(page, 'MSISDN для подключения ШПД').fill('916');
  const second = option(page, /^\+7/).nth(1);
  await second.click();
  await expect(second).toBeChecked();
  // The field shows the number with spaces and dashes, while the query carries bare digits.
  const digits = (await field(page, 'MSISDN для подключения ШПД').inputValue()).replace(/\D/g, '');
  await press(page, 'Проверить');
  await expect(text(page, 'Паспортные данные будут заполнены')).toBeInViewport({ ratio: 1 });
  // One entry means one request: neither the number filled in at first nor the unfinished 916 was
  // checked.
  expect(await queriesTo(backEnd, '/PelorinSubscriberInfo')).toMatchObject([{ Msisdn: digits }]);

  const place = { Street: 'ул Тверская', House: '12 к 2 стр 1', Flat: '5' };
  // The first check ran during the sale with 1 for entrance and floor, the second with the values
  // typed here.
  expect(await queriesTo(backEnd, '/CheckAddress')).toMatchObject([
    { ...place, Entrance: '1', Floor: '1' },
    { ...place, Entrance: '2', Floor: '4' },
  ]);
});
