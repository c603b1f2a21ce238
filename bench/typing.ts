import { chromium, type Page } from '@playwright/test';
import { field } from '../e2e/clientSteps';
import { beginSale } from '../e2e/sale';
import { press } from '../e2e/screen';
import { ACCESS_CODE, signIn } from '../e2e/signIn';
import { startServer } from '../local-backend/server';
import { browserVersion } from '../scripts/browserVersion';
import { chromiumOptions, provideChromium } from '../scripts/chromium';
import type { Figure } from './figure';
import { PHONE } from './phone';

const KEYS = 'Иванова';

/**
 * Counts the components that React runs and the text fields that it draws anew, as its developer
 * tools would. What hangs under an unchanged parent still bears the marks of an earlier time, so the
 * walk stays out of it. Sent as text, since the page knows none of this program's helpers.
 */
const COUNTER = `
  const PERFORMED_WORK = 1;
  globalThis.work = { components: 0, fields: 0 };
  globalThis.__REACT_DEVTOOLS_GLOBAL_HOOK__ = {
    supportsFiber: true,
    inject: () => 1,
    onCommitFiberUnmount() {},
    onCommitFiberRoot(_, { current }) {
      const waiting = [current];
      while (waiting.length > 0) {
        const { flags, type, memoizedProps, child, alternate } = waiting.pop();
        if (flags & PERFORMED_WORK) work.components += 1;
        if (type === 'input' && memoizedProps !== alternate?.memoizedProps) work.fields += 1;
        if (child === alternate?.child) continue;
        for (let next = child; next; next = next.sibling) waiting.push(next);
      }
    },
  };
`;

interface Work {
  components: number;
  fields: number;
}

/** Once nothing runs any more: a picture may still be loading, and a guard still be up. */
async function workSoFar(page: Page): Promise<Work> {
  const work = await page.evaluate<Work>('work');
  await page.waitForTimeout(700);
  const later = await page.evaluate<Work>('work');
  return later.components === work.components ? later : workSoFar(page);
}

/** The most work that one of the keys makes. */
async function mostWork(page: Page, keys: string, strike: (key: string) => Promise<void>) {
  const most: Work = { components: 0, fields: 0 };
  for (const key of keys) {
    const before = await workSoFar(page);
    await strike(key);
    const after = await workSoFar(page);
    most.components = Math.max(most.components, after.components - before.components);
    most.fields = Math.max(most.fields, after.fields - before.fields);
  }
  return most;
}

/** What the app does for one key, which is the same on every machine. */
export async function typing(): Promise<Figure[]> {
  await provideChromium();
  const app = await startServer({ port: 0, webFolder: await browserVersion(), quiet: true });
  const browser = await chromium.launch(chromiumOptions());
  const page = await browser.newPage({ ...PHONE, baseURL: app.address });
  await page.addInitScript({ content: COUNTER });
  await signIn(page);
  await page.goto('/');

  const enter = (digit: string) => page.getByRole('button', { name: digit, exact: true }).tap();
  const ofDigit = await mostWork(page, ACCESS_CODE.slice(0, -1), enter);
  await enter(ACCESS_CODE.slice(-1));
  await beginSale(page);
  await press(page, 'Оформить');
  await field(page, 'Фамилия').tap();
  const ofKey = await mostWork(page, KEYS, (key) => page.keyboard.type(key));
  await browser.close();
  await app.stop();

  return [
    {
      name: 'Components that a digit of the code runs',
      value: ofDigit.components,
      unit: 'runs',
      atMost: 25,
    },
    {
      name: 'Components that a key in the document form runs',
      value: ofKey.components,
      unit: 'runs',
      atMost: 25,
    },
    { name: 'Fields that it draws anew', value: ofKey.fields, unit: 'fields', atMost: 1 },
  ];
}
