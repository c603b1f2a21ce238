import { store } from '@/app/store/store';
import { log } from '@/platform/log';
import { apiCatalogue } from './apiCatalogue';
import { getUserData } from './device/userData';
import { getOutletRequest, isOutletWanted } from './outlet';
import { storedTokenData, type TokenData } from './tokenClaims';

/** The question for the active outlet while it runs. */
let outletAsked: Promise<void> | undefined;

/** Learns the active outlet if that is wanted; whoever comes while it is asked for waits too. Never fails. */
export async function loadOutlet(counts?: Promise<boolean>) {
  if (!isOutletWanted()) return;
  outletAsked ??= getOutletRequest(counts)
    .catch((error) => log.info('The active outlet is not known', error))
    .finally(() => {
      outletAsked = undefined;
    });
  await outletAsked;
}

async function isNewerVersionOut() {
  try {
    const { resultBody } = await apiCatalogue.auth.checkSoftUpdateAvailability();
    return resultBody?.updateNeed === true;
  } catch {
    log.warn('The newest version is not known');
    return false;
  }
}

function begin(counts?: Promise<boolean>) {
  loadOutlet(counts);
  return { isNewerVersionOut: isNewerVersionOut(), loaded: getUserData(true, counts) };
}

/** What a home needs, beside the store, to draw all its tiles at once. */
interface Outcome {
  isNewerOut: boolean;
  token: TokenData;
}

/** What was begun for a home that is about to open. */
let ahead: (ReturnType<typeof begin> & { outcome?: Outcome }) | undefined;

// Where the home was open already nobody takes it over, and it must not serve the next seller's.
store.subscribe(() => {
  if (store.getState().persist.isRegistered) return;
  ahead = undefined;
  outletAsked = undefined;
});

/** What a home asks for when it opens: outlet, newest version and profile. None of it fails. */
export function loadSeller() {
  const loading = ahead ?? begin();
  ahead = undefined;
  return loading;
}

/** What came of that, if it has ended before the home opens. */
export const loadedAhead = () => ahead?.outcome;

/** So long the home waits for what is about to come, in place of flashing its placeholders. */
const MOMENT = 100;

const withinMoment = <Value>(coming: Promise<Value>) =>
  new Promise<Value | undefined>((resolve) => {
    const timer = setTimeout(resolve, MOMENT);
    coming.then(resolve).finally(() => clearTimeout(timer));
  });

/**
 * Checks the session with that loading begun beside it, which spares a seller with poor reception
 * two waits of three. The answers count once the check has passed, and the home takes them over; a
 * check that fails leaves nothing of them.
 */
export async function whileSellerLoads(checkSession: () => Promise<boolean>) {
  const check = checkSession();
  const loading = begin(check);
  if (!(await check)) {
    // The next try must not wait for an answer that no longer counts.
    outletAsked = undefined;
    return false;
  }
  // The check may have renewed the token, so it is read only now.
  const outcome = await withinMoment(
    Promise.all([loading.isNewerVersionOut, storedTokenData(), loading.loaded]).then(
      ([isNewerOut, token]) => ({ isNewerOut, token }),
    ),
  );
  // The loading ends the session of a seller who is blocked for not working.
  if (!store.getState().persist.isRegistered) return false;
  ahead = { ...loading, outcome };
  return true;
}
