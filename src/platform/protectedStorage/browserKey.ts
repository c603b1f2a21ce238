const DATABASE = 'dolvenik';
const STORE = 'keys';
const NAME = 'protectedStorage';

const finished = <Result>(request: IDBRequest<Result>) =>
  new Promise<Result>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

const isUsable = (key: unknown): key is CryptoKey =>
  key instanceof CryptoKey &&
  key.algorithm.name === 'AES-GCM' &&
  key.usages.includes('encrypt') &&
  key.usages.includes('decrypt');

function openDatabase() {
  const opening = indexedDB.open(DATABASE, 1);
  opening.onupgradeneeded = () => opening.result.createObjectStore(STORE);
  return finished(opening);
}

/**
 * The key of this browser, which no script can read out. Nothing where a page has no means for it:
 * in unit tests, or served without encryption by another machine.
 */
export async function browserKey(): Promise<CryptoKey | null> {
  if (!globalThis.indexedDB || !globalThis.crypto?.subtle) return null;
  const database = await openDatabase();
  const created = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  // One transaction looks and writes, so that two pages that start together end up with one key.
  const keys = database.transaction(STORE, 'readwrite').objectStore(STORE);
  const found: unknown = await finished(keys.get(NAME));
  const kept = isUsable(found) ? found : undefined;
  if (!kept) await finished(keys.put(created, NAME));
  database.close();
  return kept ?? created;
}
