/*
 * Measures gaps in a long KPI table: it readies the local back end, signs in as a dealer, opens
 * the dashboard and flings the table while its frames are watched. The watching is shared with the
 * benchmark of the plain list.
 */
import { chromium } from '@playwright/test';
import { signInAsDealer } from '../e2e/dealer';
import { longDashboard } from '../e2e/longDashboard';
import { press } from '../e2e/screen';
import { controlOf } from '../local-backend/control';
import { startServer } from '../local-backend/server';
import { browserVersion } from '../scripts/browserVersion';
import { chromiumOptions, provideChromium } from '../scripts/chromium';
import type { Figure } from './figure';
import { PHONE, slowDown } from './phone';
import { DOWN, framesWithGap } from './scrolling';

const UP = { yDistance: -DOWN.yDistance };
/**
 * Three flings down and three up, with one to each side between them, cancel out: the gestures add
 * up to no distance either way.
 */
const FLINGS = [DOWN, DOWN, { xDistance: -300 }, DOWN, UP, { xDistance: 300 }, UP, UP];

/** How often a KPI table of 500 rows shows a gap while it is flung down, sideways and back. */
export async function kpiTable(): Promise<Figure[]> {
  await provideChromium();
  const app = await startServer({ port: 0, webFolder: await browserVersion(), quiet: true });
  await controlOf(app.address).misbehave(longDashboard);
  const browser = await chromium.launch(chromiumOptions());
  const page = await browser.newPage({ ...PHONE, baseURL: app.address });
  await signInAsDealer(page);
  await press(page, 'MB KPI');
  // A trial click presses nothing but waits until the row is there and can be clicked.
  await page.getByText('Показатель 1', { exact: true }).click({ trial: true });

  // The processor is slowed only now, so signing in runs at full speed; the session this returns
  // then sends the flings.
  const value = await framesWithGap(page, await slowDown(page), 'MonobrandKPITableRows', FLINGS);
  await browser.close();
  await app.stop();
  return [{ name: 'Frames with a gap in a KPI table of 500 rows', value, unit: '%', atMost: 0 }];
}
