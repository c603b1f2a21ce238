import { runInThisContext } from 'node:vm';

/** Runs a step in another time zone. Jest hands its tests a copy of the environment that counts. */
export function inTimeZone<Result>(timeZone: string, step: () => Result): Result {
  const { env } = runInThisContext('process') as NodeJS.Process;
  const usual = env.TZ;
  env.TZ = timeZone;
  try {
    return step();
  } finally {
    if (usual === undefined) delete env.TZ;
    else env.TZ = usual;
  }
}
