import { type ChildProcess, spawn } from 'node:child_process';
import { join } from 'node:path';

interface Settings {
  folder?: string;
  environment?: Record<string, string>;
  /** Passes on what the program prints, as it comes. */
  isShown?: boolean;
  /** Is told what `progressReporter.js` tells from within the program. */
  onProgress?: (progress: string) => void;
}

interface Outcome {
  isSuccess: boolean;
  /** All that the program printed, in the order in which it came. */
  output: string;
}

const running = new Set<ChildProcess>();
process.on('exit', () => {
  for (const program of running) program.kill();
});

/** Runs a program to its end, or to the end of this one. */
export function runProgram(file: string, options: string[], settings: Settings = {}) {
  const { folder, environment, isShown, onProgress } = settings;
  return new Promise<Outcome>((resolve) => {
    const program = spawn(file, options, {
      cwd: folder,
      env: { ...process.env, ...environment },
      stdio: ['ignore', 'pipe', 'pipe', ...(onProgress ? ['ipc' as const] : [])],
    });
    running.add(program);

    const printed: Buffer[] = [];
    for (const stream of [program.stdout, program.stderr]) {
      stream?.on('data', (data: Buffer) => {
        if (isShown) process.stdout.write(data);
        else printed.push(data);
      });
    }

    const end = (isSuccess: boolean, reason = '') => {
      running.delete(program);
      resolve({ isSuccess, output: Buffer.concat(printed).toString() + reason });
    };
    if (onProgress) program.on('message', (progress) => onProgress(String(progress)));
    program.on('error', (error) => end(false, `${error.message}\n`));
    program.on('close', (code, signal) => end(code === 0, signal ? `Ended by ${signal}\n` : ''));
  });
}

/** Runs a script with Node.js: one of the project's own, or the program of an installed package. */
export const runNode = (options: string[], settings?: Settings) =>
  runProgram(process.execPath, options, settings);

/** Runs Expo's program, which asks no other machine and leaves the project's files alone. */
export const runExpo = (options: string[], settings?: Settings) =>
  runNode([join(__dirname, '..', 'node_modules', 'expo', 'bin', 'cli'), ...options], {
    ...settings,
    environment: {
      ...settings?.environment,
      EXPO_OFFLINE: '1',
      EXPO_NO_TELEMETRY: '1',
      EXPO_NO_TYPESCRIPT_SETUP: '1',
    },
  });

/** Builds the app, or another page of this project, into the folder. */
export async function buildInto(folder: string, options: string[]) {
  const { isSuccess, output } = await runExpo(['export', '--output-dir', folder, ...options]);
  if (!isSuccess) throw new Error(`The build failed:\n${output}`);
}
