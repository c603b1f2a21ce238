import type { AddressInfo } from 'node:net';
import { type CDPSession, chromium, type Page } from '@playwright/test';
import { buildKitPage, serveKitPage } from '../e2e/kit-page/serve';
import { chromiumOptions, provideChromium } from '../scripts/chromium';
import type { Figure } from './figure';
import { openSlowPhone } from './phone';

const FLINGS = 6;
/** Points for each fling and points a second: as hard as a thumb can. */
export const DOWN = { yDistance: -6000 };
const SPEED = 6000;

/**
 * Looks at every frame while the list moves: its rows have to cover it from edge to edge. It asks for
 * their places only, as a search at points of the screen would slow the very frames that are watched.
 * Sent as text, as the page knows no types.
 */
const watcher = (testId: string) => `
  globalThis.frames = { all: 0, blank: 0 };
  const list = document.querySelector('[data-testid="${testId}"]');
  const { left, top, bottom, height } = list.getBoundingClientRect();
  const placeOf = (element) => element.getBoundingClientRect();
  let row = document.elementFromPoint(Math.max(left, 0) + 8, top + 8);
  while (placeOf(row.parentElement).height < height) row = row.parentElement;
  const rows = row.parentElement.children;
  const hasGap = () => {
    let covered = top;
    for (const place of [...rows].map(placeOf).sort((one, other) => one.top - other.top)) {
      if (place.top > covered + 1) break;
      covered = Math.max(covered, place.bottom);
    }
    return covered < bottom - 1;
  };
  let last = list.scrollTop;
  const look = () => {
    if (list.scrollTop !== last) {
      last = list.scrollTop;
      frames.all += 1;
      if (hasGap()) frames.blank += 1;
    }
    requestAnimationFrame(look);
  };
  look();
`;

/** Flings a list, and gives the percentage of its frames that showed a gap. */
export async function framesWithGap(
  page: Page,
  session: CDPSession,
  testId: string,
  flings: { xDistance?: number; yDistance?: number }[],
) {
  await page.evaluate(watcher(testId));
  for (const fling of flings) {
    await session.send('Input.synthesizeScrollGesture', { x: 200, y: 700, speed: SPEED, ...fling });
  }
  const frames = (await page.evaluate('frames')) as { all: number; blank: number };
  return (100 * frames.blank) / frames.all;
}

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
  const value = await framesWithGap(page, session, 'List', Array(FLINGS).fill(DOWN));
  await browser.close();
  server.close();

  return [{ name: 'Frames with a gap in a flung list', value, unit: '%', atMost: 0 }];
}
