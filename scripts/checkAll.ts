/** `npm test`: runs every check of the project, or only those named: `npm test -- types jest`. */
import { runNode } from './program';

/** Checks of one lane run one after the other, the lanes side by side: eight cores, all in use. */
const LANES: Record<string, string[]>[] = [
  { builds: ['--import', 'tsx', 'scripts/checkBuilds.ts'] },
  {
    jest: ['node_modules/jest/bin/jest.js', '--ci', '--maxWorkers=4'],
    roads: ['node_modules/@playwright/test/cli.js', 'test'],
  },
  {
    floors: ['--import', 'tsx', 'scripts/checkFloors.ts'],
    lint: ['node_modules/@biomejs/biome/bin/biome', 'check', '--error-on-warnings'],
    types: ['node_modules/typescript/bin/tsc', '--noEmit'],
    unused: ['node_modules/knip/bin/knip.js'],
  },
];

const total = { passed: 0, failed: 0 };

/** The checks that run now, each with how far it is where it tells that. */
const running = new Map<string, string>();

const secondsSince = (start: number) => ((performance.now() - start) / 1000).toFixed(0).padStart(4);

/** Keeps the last line of a terminal, and prints nothing anywhere else. */
function showLastLine(line = '') {
  if (!process.stdout.isTTY) return;
  process.stdout.cursorTo(0);
  process.stdout.clearLine(0);
  process.stdout.write(line);
}

function showRunning() {
  const checks = [...running].map(([name, progress]) => `${name} ${progress}`.trim());
  showLastLine(checks.length > 0 ? `running ${secondsSince(0)} s  ${checks.join(', ')}` : '');
}

/** The last figure before this word: a check of many parts closes with how many passed and failed. */
function told(output: string, word: string) {
  const figures = [...output.matchAll(new RegExp(`(\\d+) ${word}\\b`, 'g'))];
  return Number(figures.at(-1)?.[1] ?? 0);
}

async function run(name: string, options: string[]) {
  const start = performance.now();
  const onProgress = (progress: string) => {
    running.set(name, progress);
    showRunning();
  };
  onProgress('');
  const { isSuccess, output } = await runNode(options, { onProgress });
  running.delete(name);

  // A check is one check at least, and its exit code has the last word.
  const passed = told(output, 'passed') || Number(isSuccess);
  const failed = isSuccess ? 0 : told(output, 'failed') || 1;
  total.passed += passed;
  total.failed += failed;

  const result = isSuccess ? `passed (${passed})` : `FAILED (${failed} of ${passed + failed})`;
  showLastLine();
  console.log(`${name.padEnd(8)}${secondsSince(start)} s  ${result}`);
  if (!isSuccess) console.log(`\n${output.trim()}\n`);
  showRunning();
}

async function main(chosen: string[]) {
  const names = LANES.flatMap((lane) => Object.keys(lane));
  const unknown = chosen.filter((name) => !names.includes(name));
  if (unknown.length > 0) {
    console.error(`No check is named ${unknown.join(', ')}; there are ${names.join(', ')}.`);
    process.exit(1);
  }
  setInterval(showRunning, 1000);
  // Ctrl-C too leaves the line to the prompt.
  process.on('exit', () => showLastLine());
  await Promise.all(
    LANES.map(async (lane) => {
      for (const [name, options] of Object.entries(lane)) {
        if (chosen.length === 0 || chosen.includes(name)) await run(name, options);
      }
    }),
  );
  console.log(`\n${total.passed} passed, ${total.failed} failed`);
  process.exit(total.failed > 0 ? 1 : 0);
}

main(process.argv.slice(2));
