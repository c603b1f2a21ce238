import type { Page } from '@playwright/test';

// How a road finds and presses what is on the screen.

export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name }).filter({ visible: true });

export const press = (page: Page, name: string | RegExp) => button(page, name).click();

/** Android's back key; answers whether the app took it. */
export const pressBack = (page: Page) => page.evaluate(() => dolvenikPhone?.lifecycle?.pressBack());

export const box = (page: Page, name: string) =>
  page.getByRole('checkbox', { name }).filter({ visible: true });

export const tab = (page: Page, name: string) => page.getByRole('tab', { name });

export const heading = (page: Page, name: string | RegExp) =>
  page.getByRole('heading', { name }).filter({ visible: true });

/** A text on the screen that is seen, not on one that lies beneath. */
export const text = (page: Page, words: string | RegExp) =>
  page.getByText(words).filter({ visible: true });
