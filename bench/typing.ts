import type { AddressInfo } from 'node:net';
import { chromium } from '@playwright/test';
import { buildKitPage, serveKitPage } from '../e2e/kit-page/serve';
import { chromiumOptions, provideChromium } from '../scripts/chromium';
import type { Figure } from './figure';

const KEYS = '9991234567';

/**
 * Counts the text fields that React draws anew, as the browser's developer tools would: a drawn
 * element has new properties. Sent as text, since the page knows none of this program's helpers.
 */
const COUNTER = `
  const drawn = new WeakMap();
  globalThis.fieldsDrawn = 0;
  globalThis.__REACT_DEVTOOLS_GLOBAL_HOOK__ = {
    supportsFiber: true,
    inject: () => 1,
    onCommitFiberUnmount() {},
    onCommitFiberRoot(_, { current }) {
      const waiting = [current];
      while (waiting.length > 0) {
        const { type, stateNode, memoizedProps, child, sibling } = waiting.pop();
        if (type === 'input' && drawn.get(stateNode) !== memoizedProps) {
          drawn.set(stateNode, memoizedProps);
          fieldsDrawn += 1;
        }
        waiting.push(...[child, sibling].filter(Boolean));
      }
    },
  };
`;

/** How many of a form's fields one key draws anew. */
export async function typing(): Promise<Figure[]> {
  await provideChromium();
  await buildKitPage();
  const server = serveKitPage(0);
  const browser = await chromium.launch(chromiumOptions());
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  await page.addInitScript({ content: COUNTER });
  await page.goto(`http://localhost:${(server.address() as AddressInfo).port}/?part=Form`);

  const field = page.getByLabel('Номер телефона');
  await field.focus();
  const fieldsDrawn = async () => Number(await page.evaluate('fieldsDrawn'));
  const before = await fieldsDrawn();
  await field.pressSequentially(KEYS);
  const value = ((await fieldsDrawn()) - before) / KEYS.length;
  await browser.close();
  server.close();

  return [{ name: 'Fields of a form that a key draws anew', value, unit: 'fields', atMost: 1 }];
}
