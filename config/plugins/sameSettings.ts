import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { type ConfigPlugin, withDangerousMod, withProjectBuildGradle } from 'expo/config-plugins';

/** The two variables as a list, for Groovy or a shell: both take such a text as it stands. */
const variables = (sign: string, between: string) =>
  ['DOLVENIK_BUILD', 'DOLVENIK_SETTINGS']
    .map((name) => {
      const value = process.env[name] ?? '';
      if (/['\\\n]/.test(value)) throw new Error(`${name} may hold no quote and no backslash`);
      return `${name}${sign}'${value}'`;
    })
    .join(between);

/** Puts the line last, in place of the one from an earlier time. */
function withLastLine(text: string, line: string) {
  const others = text.split('\n').filter((other) => other && !other.includes('DOLVENIK_'));
  return [...others, line, ''].join('\n');
}

/**
 * Gradle and Xcode read the settings once more, and perhaps not in the shell that generated the
 * project. They are told which ones, so that no release build ends up with those of another.
 */
export const withSameSettings: ConfigPlugin = (config) =>
  withDangerousMod(
    withProjectBuildGradle(config, (project) => {
      const line = `allprojects { tasks.withType(Exec).configureEach { environment(${variables(': ', ', ')}) } }`;
      project.modResults.contents = withLastLine(project.modResults.contents, line);
      return project;
    }),
    [
      'ios',
      (project) => {
        const file = join(project.modRequest.platformProjectRoot, '.xcode.env');
        const line = `export ${variables('=', ' ')}`;
        writeFileSync(file, withLastLine(readFileSync(file, 'utf8'), line));
        return project;
      },
    ],
  );
