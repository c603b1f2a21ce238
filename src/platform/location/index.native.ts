/*
 * Answers whether the phone may tell its position, asks for that permission, and finds the
 * position itself. A recent known position is taken first, and a new search starts only without
 * one. Failure and a search that takes too long both end in null, so callers need not catch.
 */
import {
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  getLastKnownPositionAsync,
  type LocationPermissionResponse,
  requestForegroundPermissionsAsync,
} from 'expo-location';
import { log } from '../log';
import type { Accuracy, LocationService } from './index';

const OLDEST_USEFUL = 5 * 60_000;
const LONGEST_WAIT = 15_000;

/** On Android a user may grant the rough position alone. */
const isEnough = ({ granted, android }: LocationPermissionResponse, accuracy: Accuracy) =>
  granted && (accuracy === 'coarse' || !android || android.accuracy === 'fine');

/** Indoors a phone may search for its position without end. */
function withinTime<Value>(searching: Promise<Value>): Promise<Value | null> {
  // A promise settles once, so whichever comes first counts. The search itself is not stopped; a
  // late result is simply dropped.
  return new Promise((resolve, reject) => {
    const givingUp = setTimeout(resolve, LONGEST_WAIT, null);
    searching.then(resolve, reject).finally(() => clearTimeout(givingUp));
  });
}

export const locationService: LocationService = {
  isGranted: async (accuracy) => isEnough(await getForegroundPermissionsAsync(), accuracy),
  async request(accuracy) {
    // Where "fine" is wanted and Android grants only the rough position, the answer is "denied" or
    // "never_ask_again", although the system says granted.
    const answer = await requestForegroundPermissionsAsync();
    if (isEnough(answer, accuracy)) return 'granted';
    return answer.canAskAgain ? 'denied' : 'never_ask_again';
  },
  async latestPosition(manner) {
    // Without a manner the dialog is allowed.
    const mayShowUserSettingsDialog = !manner?.isUnnoticed;
    try {
      const position =
        (await getLastKnownPositionAsync({ maxAge: OLDEST_USEFUL })) ??
        (await withinTime(getCurrentPositionAsync({ mayShowUserSettingsDialog })));
      return position?.coords ?? null;
    } catch (error) {
      log.warn('The phone cannot tell its position', error);
      return null;
    }
  },
};
