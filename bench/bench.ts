/** `npm run bench`: the figures that make the app feel fast, each beside its limit. */
import { bytecodeSize } from './bytecodeSize';
import { cipherSpeed } from './cipherSpeed';
import type { Figure } from './figure';
import { firstScreen } from './firstScreen';
import { kpiTable } from './kpiTable';
import { saleSteps } from './saleSteps';
import { scrolling } from './scrolling';
import { typing } from './typing';

/** One after the other: a measurement wants the machine for itself. */
const MEASUREMENTS: (() => Promise<Figure[]>)[] = [
  firstScreen,
  typing,
  saleSteps,
  scrolling,
  kpiTable,
  bytecodeSize,
  cipherSpeed,
];

function isWithinLimit({ name, value, unit, atMost, atLeast }: Figure) {
  const isKept = value <= (atMost ?? value) && value >= (atLeast ?? value);
  const limit = atMost === undefined ? `at least ${atLeast}` : `at most ${atMost}`;
  const figure = `${name.padEnd(46)}${value.toFixed(1).padStart(7)} ${unit.padEnd(7)}${limit}`;
  console.log(isKept ? figure : `${figure}   LIMIT BROKEN`);
  return isKept;
}

async function bench() {
  let areAllKept = true;
  for (const measure of MEASUREMENTS) {
    for (const figure of await measure()) areAllKept = isWithinLimit(figure) && areAllKept;
  }
  return areAllKept;
}

bench().then(
  (areAllKept) => process.exit(areAllKept ? 0 : 1),
  (error: Error) => {
    console.error(error.message);
    process.exit(1);
  },
);
