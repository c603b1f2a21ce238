import { test as base, expect } from '@playwright/test';
import { controlOf } from '../local-backend/control';
import { type RunningServer, startServer } from '../local-backend/server';
import { BROWSER_VERSION } from '../scripts/browserVersion';

export type BackEnd = ReturnType<typeof controlOf>;

/** The check of a phone number tells a registered seller from a new one by a refusal. */
const REGISTERED_NUMBER = /status of 422 .*\/auth\/enter/;

interface Road {
  /** Steers the back end that this road has for itself. */
  backEnd: BackEnd;
  /**
   * Errors that this road provokes, as the browser's console words them. Any other one fails it,
   * refused requests included.
   */
  provokedErrors: RegExp[];
}

/** Walks through the app on a new phone: `page.goto('/')` opens it, and nobody is signed in. */
export const test = base.extend<Road, { server: RunningServer }>({
  server: [
    // biome-ignore lint/correctness/noEmptyPattern: Playwright reads from here what is needed
    async ({}, provide) => {
      const server = await startServer({ port: 0, webFolder: BROWSER_VERSION, quiet: true });
      await provide(server);
      await server.stop();
    },
    { scope: 'worker' },
  ],

  baseURL: ({ server }, provide) => provide(server.address),

  backEnd: async ({ server }, provide) => {
    const backEnd = controlOf(server.address);
    await backEnd.reset();
    await provide(backEnd);
  },

  provokedErrors: [
    async ({ context, backEnd: _ }, provide) => {
      const errors: string[] = [];
      context.on('weberror', (error) => errors.push(String(error.error().stack)));
      context.on('console', (message) => {
        if (message.type() === 'error') errors.push(`${message.text()} ${message.location().url}`);
      });
      const provoked = [REGISTERED_NUMBER];
      await provide(provoked);
      const isUnexpected = (error: string) => !provoked.some((pattern) => pattern.test(error));
      expect(errors.filter(isUnexpected), 'errors on the browser’s console').toEqual([]);
    },
    { auto: true },
  ],
});

export { expect };
