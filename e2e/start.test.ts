/*
 * Runs the start script as a real child process and checks two outcomes: on a free port the
 * printed address serves the app and its `/try` page, and on a taken one the process ends with
 * code 1 and a one-line explanation.
 */
import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { expect, test } from './app';

const started: ChildProcess[] = [];
test.afterEach(() => {
  // `splice(0)` empties the list as it hands over the processes, so a later test does not kill
  // them again.
  for (const command of started.splice(0)) command.kill();
});

/** Does what `npm start` does; port 0 stands for any free one. */
function start(port: string) {
  const command = spawn(process.execPath, ['scripts/run.mjs', 'scripts/start.ts'], {
    env: { ...process.env, PORT: port },
  });
  started.push(command);
  let text = '';
  for (const stream of [command.stdout, command.stderr]) {
    stream.on('data', (data) => {
      text += data;
    });
  }
  return { command, printed: () => text };
}

test('`npm start` names an address and accounts, and the app opens there', async ({ page }) => {
  const { printed } = start('0');
  await expect.poll(printed, { timeout: 20_000 }).toContain('/try');
  const [address = '', port = ''] = /http:\/\/localhost:(\d+)/.exec(printed()) ?? [];
  await page.goto(address);
  await expect(page.getByRole('button', { name: 'В другой раз' })).toBeVisible();

  await page.goto(`${address}/try`);
  await expect(page.getByText('Анна Смирнова')).toBeVisible();

  const second = start(port);
  // Unlike `exit`, `close` waits for the output streams to end, so the printed text is complete.
  await once(second.command, 'close');
  expect(second.command.exitCode).toBe(1);
  expect(second.printed().trim()).toBe(`Port ${port} is taken; PORT names another`);
});
