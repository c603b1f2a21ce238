import { once } from 'node:events';
import type { AddressInfo } from 'node:net';
import { test as base, expect } from '@playwright/test';
import { serveKitPage } from './serve';

/** Opens sections of the kit page: `page.goto('/?part=Popup')`. */
export const test = base.extend<object, { kitAddress: string }>({
  kitAddress: [
    // biome-ignore lint/correctness/noEmptyPattern: Playwright reads from here what is needed
    async ({}, provide) => {
      const server = serveKitPage(0);
      await once(server, 'listening');
      await provide(`http://localhost:${(server.address() as AddressInfo).port}`);
      server.close();
    },
    { scope: 'worker' },
  ],
  baseURL: ({ kitAddress }, provide) => provide(kitAddress),
});

export { expect };
