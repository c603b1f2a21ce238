/*
 * Drives the home internet wizard for the tests, one helper for each stretch of it. The helpers
 * work only on what is visible, press buttons by their names, and mostly end by waiting for the
 * heading of the step they lead to, so that the next helper starts on a settled screen. They keep
 * no state: each expects the page to stand where the one before it left off.
 */
import type { Page } from '@playwright/test';
import { type BackEnd, expect } from './app';
import { heading, press } from './screen';

/** Earlier steps stay mounted; this is the field of the one in front. */
export const field = (page: Page, name: string) =>
  page.getByRole('textbox', { name, exact: true }).filter({ visible: true });

/**
 * A string matches any part of the name, unlike in `field`, where the name must be exact.
 */
export const option = (page: Page, name: string | RegExp) =>
  page.getByRole('radio', { name }).filter({ visible: true });

export async function openMenu(page: Page, row: string) {
  await press(page, 'Домашний интернет для абонентов Kumra');
  await press(page, row);
}

/**
 * `level` becomes part of a pattern, so it must hold no special characters. Waiting for the
 * heading makes sure that the list has closed before another level is opened.
 */
export async function chooseLevel(page: Page, level: string, typed: string, row: string | RegExp) {
  await press(page, new RegExp(`^${level}`));
  await page.getByRole('textbox', { name: level }).filter({ visible: true }).first().fill(typed);
  await press(page, row);
  await expect(heading(page, 'Проверка адреса')).toBeVisible();
}

/**
 * The levels go from region down to house, as a house cannot be opened before its street. The
 * anchors keep 12 from also matching a longer name such as "12 к 2".
 */
export async function enterAddress(page: Page, house = '12') {
  await chooseLevel(page, 'Регион', 'моск', 'г Москва');
  await chooseLevel(page, 'Город', 'моск', 'г Москва');
  await chooseLevel(page, 'Улица', 'твер', 'ул Тверская');
  await chooseLevel(page, 'Дом', house, new RegExp(`^${house}$`));
  await field(page, 'Подъезд').fill('2');
  await field(page, 'Этаж').fill('4');
}

/**
 * The button that leads on appears only after a check that succeeded, so this cannot be used for
 * an address that is refused.
 */
export async function passAddress(page: Page) {
  await press(page, 'Проверить');
  await press(page, 'Далее');
  await expect(heading(page, 'Введи номер телефона клиента')).toBeVisible();
}

/**
 * Does not wait for the result, because callers expect different ones.
 */
export async function checkNumber(page: Page, number: string, name = 'Пётр') {
  await field(page, 'MSISDN для подключения ШПД').fill(number);
  await field(page, 'Как обращаться').fill(name);
  await press(page, 'Проверить');
}

/** The speed, and a device for rent; ends on the equipment step. */
export async function chooseEquipment(page: Page, speed: RegExp = /100 Мбит/, device = 'Роутер') {
  await press(page, 'Технология и скорость');
  // The pattern must fit exactly one visible speed, or the click fails.
  await option(page, speed).click();
  await press(page, 'Добавить оборудование');
  for (const [select, choice] of [
    [/^Тип/, device],
    [/^Сегмент/, 'Стандарт'],
    [/^Форма приобретения/, 'Аренда'],
  ] as const) {
    await press(page, select);
    await option(page, choice).click();
  }
  await press(page, 'Сохранить');
  await expect(heading(page, 'Выбери состав оборудования')).toBeVisible();
}

/** Presses the button that leads on, and waits for the step behind it. */
export async function goOn(page: Page, button: string, to: string) {
  // `to` must differ from the heading already shown, or the wait ends at once.
  await press(page, button);
  await expect(heading(page, to)).toBeVisible();
}

/**
 * Values are strings, so a count comes as '10'; of a repeated key the last value stays.
 */
export const queriesTo = async (backEnd: BackEnd, ending: string) =>
  (await backEnd.callsTo(ending)).map(({ query }) =>
    Object.fromEntries(new URLSearchParams(query)),
  );
