/*
 * Builds the app for Android and iOS in one go and holds the size of each system's compiled script
 * against the same limit of 12 MB.
 */
import { readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { buildInto } from '../scripts/program';
import type { Figure } from './figure';

const BUILT = join(__dirname, '..', 'dist', 'bench', 'phones');

/** What each phone loads: the app's script, compiled ahead for its engine. */
export async function bytecodeSize(): Promise<Figure[]> {
  await buildInto(BUILT, ['--platform', 'android', '--platform', 'ios']);
  return ['android', 'ios'].map((phone) => {
    const scripts = join(BUILT, '_expo', 'static', 'js', phone);
    // Only the bytecode files are added up. A megabyte is a million bytes here, so 11 500 000
    // bytes read as 11.5.
    const bytes = readdirSync(scripts)
      .filter((file) => file.endsWith('.hbc'))
      .reduce((sum, file) => sum + statSync(join(scripts, file)).size, 0);
    return { name: `Script for ${phone}, compiled`, value: bytes / 1e6, unit: 'MB', atMost: 12 };
  });
}
