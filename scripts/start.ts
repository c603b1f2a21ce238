/** `npm start`: the app and the local back end on one address. With `--dev` the app reloads itself. */
import { parseArgs } from 'node:util';
import { firstSteps } from '../local-backend/people/toTry';
import { startToTry } from '../local-backend/startToTry';
import { browserVersion } from './browserVersion';
import { runExpo } from './program';

/** Starts the bundler, which follows every change of the app's sources. */
async function startBundler(port: number) {
  const address = `http://localhost:${port}`;
  runExpo(['start', '--port', String(port)], { isShown: true }).then(() => process.exit(1));
  const isReady = () =>
    fetch(`${address}/status`).then(
      ({ ok }) => ok,
      () => false,
    );
  while (!(await isReady())) await new Promise((resolve) => setTimeout(resolve, 200));
  return address;
}

async function start() {
  const flag = { type: 'boolean', default: false } as const;
  const { dev, calls } = parseArgs({ options: { dev: flag, calls: flag } }).values;
  const port = Number(process.env.PORT ?? 8080);
  const app = dev
    ? { webProxy: await startBundler(port + 1) }
    : { webFolder: await browserVersion() };
  const { address } = await startToTry({ port, namesEveryCall: calls, ...app });
  console.log(`\nDolvenik: ${address}\n\n${firstSteps(address)}\n`);
}

start().catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
