import type { Browser } from '@playwright/test';

const TIMES_SLOWER = 4;

/** A page as large as a phone's screen, on a processor as slow as an old phone's. */
export async function openSlowPhone(browser: Browser) {
  const page = await browser.newPage({
    viewport: { width: 390, height: 844 },
    isMobile: true,
    hasTouch: true,
  });
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: TIMES_SLOWER });
  return { page, session };
}
