import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { type ConfigPlugin, withDangerousMod, withProjectBuildGradle } from 'expo/config-plugins';

const NAMES = ['DOLVENIK_BUILD', 'DOLVENIK_SETTINGS'];

/** In a text that both Groovy and a shell take as it stands. */
function quoted(value: string) {
  if (/['\\\n]/.test(value)) throw new Error(`A build can't hand on ${value}: name it otherwise`);
  return `'${value}'`;
}

/** Puts the line last, in place of the one from an earlier time. */
const withLastLine = (text: string, line: string) =>
  [
    ...text
      .trimEnd()
      .split('\n')
      .filter((other) => !other.includes('DOLVENIK_')),
    line,
    '',
  ].join('\n');

/**
 * Gradle and Xcode read the settings once more, and perhaps not in the shell that generated the
 * project. They are told which ones, so that no release build ends up with those of another.
 */
export const withSameSettings: ConfigPlugin = (config) => {
  const entries = NAMES.map((name) => [name, quoted(process.env[name] ?? '')] as const);
  const gradle = entries.map(([name, value]) => `${name}: ${value}`).join(', ');
  const shell = entries.map(([name, value]) => `${name}=${value}`).join(' ');

  const withAndroid = withProjectBuildGradle(config, (project) => {
    project.modResults.contents = withLastLine(
      project.modResults.contents,
      `allprojects { tasks.withType(Exec).configureEach { environment(${gradle}) } }`,
    );
    return project;
  });
  return withDangerousMod(withAndroid, [
    'ios',
    (project) => {
      const file = join(project.modRequest.platformProjectRoot, '.xcode.env');
      writeFileSync(file, withLastLine(readFileSync(file, 'utf8'), `export ${shell}`));
      return project;
    },
  ]);
};
