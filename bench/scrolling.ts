import type { AddressInfo } from 'node:net';
import { chromium } from '@playwright/test';
import { buildKitPage, serveKitPage } from '../e2e/kit-page/serve';
import { chromiumOptions, provideChromium } from '../scripts/chromium';
import type { Figure } from './figure';
import { openSlowPhone } from './phone';

const FLINGS = 6;
/** Points for each fling and points a second: as hard as a thumb can. */
const DISTANCE = 6000;
const SPEED = 6000;

/**
 * Looks at every frame while the list moves. Where no row is drawn, the finger would meet the
 * container of them all, which is higher than any row. Sent as text, as the page knows no types.
 */
const WATCHER = `
  globalThis.frames = { all: 0, blank: 0 };
  const list = document.querySelector('[data-testid="List"]');
  const { top, bottom, height } = list.getBoundingClientRect();
  let last = list.scrollTop;
  const look = () => {
    if (list.scrollTop !== last) {
      last = list.scrollTop;
      frames.all += 1;
      for (let y = top + 1; y < bottom; y += 20) {
        if (document.elementFromPoint(8, y).getBoundingClientRect().height < height) continue;
        frames.blank += 1;
        break;
      }
    }
    requestAnimationFrame(look);
  };
  look();
`;

/** How often a list of ten thousand rows shows a gap while it is flung. */
export async function scrolling(): Promise<Figure[]> {
  await provideChromium();
  await buildKitPage();
  const server = serveKitPage(0);
  const browser = await chromium.launch(chromiumOptions());
  const { page, session } = await openSlowPhone(browser);
  await page.goto(
    `http://localhost:${(server.address() as AddressInfo).port}/?part=PaginatedFlatList`,
  );
  await page.getByText('10 000').click();
  await page.getByText('Новость № 1', { exact: true }).waitFor();
  await page.evaluate(WATCHER);

  for (let fling = 0; fling < FLINGS; fling += 1) {
    await session.send('Input.synthesizeScrollGesture', {
      x: 200,
      y: 700,
      yDistance: -DISTANCE,
      speed: SPEED,
    });
  }
  const frames = (await page.evaluate('frames')) as { all: number; blank: number };
  await browser.close();
  server.close();

  const value = (100 * frames.blank) / frames.all;
  return [{ name: 'Frames with a gap in a flung list', value, unit: '%', atMost: 0 }];
}
