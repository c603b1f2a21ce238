import type { Browser, Page } from '@playwright/test';

const TIMES_SLOWER = 4;

/** As large as a phone's screen. */
export const PHONE = { viewport: { width: 390, height: 844 }, isMobile: true, hasTouch: true };

/** Gives the page a processor as slow as an old phone's. */
export async function slowDown(page: Page) {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: TIMES_SLOWER });
  return session;
}

export async function openSlowPhone(browser: Browser) {
  const page = await browser.newPage(PHONE);
  return { page, session: await slowDown(page) };
}
