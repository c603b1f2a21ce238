import { defineConfig } from '@playwright/test';
import { chromiumOptions } from './scripts/chromium';

// A back end in another zone than its phone would live in another month for some hours.
const ZONE = 'Europe/Moscow';
process.env.TZ = ZONE;

/** The roads through the app, walked as on a phone; `e2e/app.ts` gives each one its own server. */
export default defineConfig({
  testDir: 'e2e',
  outputDir: 'test-results',
  fullyParallel: true,
  forbidOnly: !!process.env.CI,
  reporter: [['list'], ['./scripts/progressReporter.js']],
  globalSetup: './e2e/prepare.ts',
  // Only a road that is broken waits this long; a busy machine may need much of it.
  timeout: 180_000,
  expect: { timeout: 20_000 },
  use: {
    // A press that finds nothing to press shall not hold up its road to the end.
    actionTimeout: 30_000,
    viewport: { width: 390, height: 844 },
    isMobile: true,
    hasTouch: true,
    locale: 'ru-RU',
    timezoneId: ZONE,
    trace: 'retain-on-failure',
    launchOptions: chromiumOptions(),
  },
});
