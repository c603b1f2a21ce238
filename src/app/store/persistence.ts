import { createAction } from '@reduxjs/toolkit';
import { keyValueStorage } from '@/platform/keyValueStorage';
import { log } from '@/platform/log';
import { protectedStorage } from '@/platform/protectedStorage';
import { json, record } from '@/platform/shapes';
import { type DealerAppSlice, storedDealerAppSlice } from '@/screens/dealer/model/dealerAppSlice';
import {
  noQivCredentials,
  type PersistSlice,
  type QivCredentials,
  storedPersistSlice,
  storedQivCredentials,
} from './persistSlice';

const RECORD = 'root';
const TRAINING_PORTAL_ACCOUNT = 'qivCredentials';

/** The slices that outlive a run. */
export interface PersistedSlices {
  persist: PersistSlice;
  dealerApp: DealerAppSlice;
}

interface PersistedStore {
  getState(): PersistedSlices;
  dispatch(action: { type: string }): unknown;
  subscribe(listener: () => void): () => void;
}

/** Stored slices take the place of the initial ones; nothing is merged. */
export const stateRestoredAction = createAction<Partial<PersistedSlices>>('persistence/restored');

const storedRecord = json(record({ persist: storedPersistSlice, dealerApp: storedDealerAppSlice }));

async function readRecord() {
  try {
    return storedRecord(await keyValueStorage.read(RECORD));
  } catch (error) {
    log.warn('The stored state cannot be read', error);
    return undefined;
  }
}

async function readTrainingPortalAccount(): Promise<QivCredentials> {
  try {
    const text = await protectedStorage.read(TRAINING_PORTAL_ACCOUNT);
    return json(storedQivCredentials)(text) ?? noQivCredentials;
  } catch (error) {
    log.warn('The training-portal account cannot be read', error);
    return noQivCredentials;
  }
}

/** Runs one write at a time; of the states that change meanwhile only the last is written. */
function writer(name: string, write: (text: string) => Promise<void>) {
  let waiting: string | undefined;
  let isWriting = false;
  return async (text: string) => {
    waiting = text;
    if (isWriting) return;
    isWriting = true;
    while (waiting !== undefined) {
      const next: string = waiting;
      waiting = undefined;
      await write(next).catch((error) => log.warn(`${name} cannot be stored`, error));
    }
    isWriting = false;
  };
}

/** Restores the persisted slices, then writes every change of them back. */
export function createPersistor(store: PersistedStore) {
  const listeners = new Set<() => void>();
  let isRestored = false;

  const writeRecord = writer('The state', (text) => keyValueStorage.write(RECORD, text));
  const writeAccount = writer('The training-portal account', (text) =>
    protectedStorage.write(TRAINING_PORTAL_ACCOUNT, text),
  );

  function followChanges() {
    let last = store.getState();
    store.subscribe(() => {
      const { persist, dealerApp } = store.getState();
      if (persist !== last.persist || dealerApp !== last.dealerApp) {
        // The account is a secret: it goes to the protected store alone.
        const { qivCredentials, ...plain } = persist;
        writeRecord(JSON.stringify({ persist: plain, dealerApp }));
        if (qivCredentials !== last.persist.qivCredentials) {
          writeAccount(JSON.stringify(qivCredentials));
        }
      }
      last = { persist, dealerApp };
    });
  }

  const reading = readRecord();

  async function restore() {
    const [stored, qivCredentials] = await Promise.all([reading, readTrainingPortalAccount()]);
    const { persist, dealerApp } = stored ?? {};
    // On iOS the protected storage outlives the app: an account from before it was installed is nobody's.
    if (!persist) {
      protectedStorage
        .remove(TRAINING_PORTAL_ACCOUNT)
        .catch((error) => log.warn('An old training-portal account cannot be removed', error));
    }
    store.dispatch(
      stateRestoredAction({
        ...(persist && { persist: { ...persist, qivCredentials } }),
        ...(dealerApp && { dealerApp }),
      }),
    );
    followChanges();
    isRestored = true;
    for (const listener of listeners) listener();
  }

  return {
    restoring: restore(),
    /** Known before all is restored, for the protected storage is slow. */
    isSomebodyRegistered: reading.then((stored) => stored?.persist?.isRegistered === true),
    isRestored: () => isRestored,
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
  };
}
