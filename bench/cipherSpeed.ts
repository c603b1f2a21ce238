import { join } from 'node:path';
import { runNode } from '../scripts/program';
import type { Figure } from './figure';

const BUILT = join(__dirname, '..', 'dist', 'bench', 'cipher', 'bench');

async function speedWith(...options: string[]) {
  const { isSuccess, output } = await runNode([...options, join(BUILT, 'cipherRun.js')]);
  if (!isSuccess) throw new Error(output);
  return Number(/([\d.]+) MB/.exec(output)?.[1]);
}

/** Without its compiler Node comes close to the phones' engine, which only interprets. */
export async function cipherSpeed(): Promise<Figure[]> {
  // The loader of TypeScript can't run without the compiler, so the run is translated first.
  const translation = ['--ignoreConfig', '--noCheck', '--module', 'commonjs', '--target', 'es2022'];
  await runNode([
    'node_modules/typescript/bin/tsc',
    ...translation,
    '--outDir',
    join(BUILT, '..'),
    join(__dirname, 'cipherRun.ts'),
  ]);
  return [
    { name: 'Cipher', value: await speedWith(), unit: 'MB/s', atLeast: 20 },
    {
      name: 'Cipher, interpreted as on a phone',
      value: await speedWith('--jitless'),
      unit: 'MB/s',
      atLeast: 1,
    },
  ];
}
