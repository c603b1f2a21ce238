import { log } from '../log';
import { protectedStorage } from '../protectedStorage';
import { randomBytes } from '../random';

const KEY = 'deviceId';

const createId = () =>
  Array.from(randomBytes(16), (byte) => byte.toString(16).padStart(2, '0')).join('');

async function findId(ownId: () => Promise<string | null>) {
  // A fault of the storage must not keep the phone from talking to the back end.
  const note = (error: unknown) => log.warn('The device id cannot be kept', error);
  const kept = await protectedStorage.read(KEY).catch(note);
  if (kept) return kept;
  const own = await ownId();
  if (own) return own;
  const created = createId();
  await protectedStorage.write(KEY, created).catch(note);
  return created;
}

/**
 * Asks the phone for its id once; one without any gets a random id that is kept. A kept id stays in
 * force even if the phone finds its own again: the back end must not see a second device.
 */
export function keptDeviceId(ownId: () => Promise<string | null>) {
  let id: Promise<string> | undefined;
  return () => {
    id ??= findId(ownId);
    return id;
  };
}
