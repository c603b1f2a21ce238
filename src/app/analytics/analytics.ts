/*
 * Sends usage events and user attributes to two services, Firebase and AppMetrica, under the event
 * name of the active configuration. Events go out in the background, so their failures end as a
 * warning in the log and callers wait for nothing. The functions for user attributes are split:
 * their AppMetrica calls run in the background too, while their Firebase calls are awaited and
 * pass a rejection on to the caller.
 */
import type { UserRole } from '@/app/config/userRole';
import { getConfig } from '@/app/store/activeConfig';
import { appMetrica, type EventMap, firebaseAnalytics } from '@/platform/analyticsServices';
import { log } from '@/platform/log';

type Level = string | undefined;

/**
 * Read anew at each report, so a switched configuration counts from the next event on.
 */
const eventName = () => getConfig().analyticsEventKey ?? '';

/** A service that fails must not disturb the user action that is being reported. */
function inBackground(report: () => unknown) {
  const note = (error: unknown) => log.warn('An analytics service failed', error);
  try {
    // The catch takes rejected promises, the surrounding try what is thrown at once, such as by
    // getConfig inside the callback.
    Promise.resolve(report()).catch(note);
  } catch (error) {
    note(error);
  }
}

/** Nests the levels in each other; with a gap among them only the first one counts. */
export function levelChain(levels: Level[]): EventMap {
  const given = levels.findIndex((level) => !level);
  const unbroken = given < 0 ? levels : levels.slice(0, given);
  const hasGap = levels.slice(unbroken.length).some(Boolean);
  // Built from the innermost level outwards: a, b and nothing more gives { a: { b: {} } }, but a,
  // b, a gap and d gives { a: {} }.
  return (hasGap ? levels.slice(0, 1) : unbroken).reduceRight<EventMap>(
    (inner, level) => ({ [level ?? '']: inner }),
    {},
  );
}

/** Reports what the user did, from the area of the app down to the detail. */
export function trackEvent(
  level1: string,
  level2?: string,
  level3?: string,
  level4?: string,
  level5?: string,
  level6?: string,
  rootLevel = 'APP',
) {
  const levels = [level1, level2, level3, level4, level5, level6];
  // A level keeps its number when one before it is missing: levels 1 and 3 alone give level0,
  // level1 and level3, where level0 is the root level.
  const parameters = Object.fromEntries(
    [rootLevel, ...levels].flatMap((level, place) => (level ? [[`level${place}`, level]] : [])),
  );
  inBackground(() => firebaseAnalytics.logEvent(eventName(), parameters));
  inBackground(() => appMetrica.reportEvent(eventName(), { APP: levelChain(levels) }));
}

/** Reports a screen that was left, with the seconds for which it was shown. */
export function logScreenViewTime(seconds: number, screenName: string) {
  const time = String(Math.round(seconds));
  const screen = { ROOT_LEVEL: 'APP', screenName };
  inBackground(() =>
    appMetrica.reportEvent(eventName(), { APP: { screen_time_spend: { [screenName]: time } } }),
  );
  inBackground(() =>
    firebaseAnalytics.logEvent(eventName(), { ...screen, eventName: 'screen_time_spend', time }),
  );
  inBackground(() => appMetrica.reportEvent(eventName(), { APP: { screen_view: screenName } }));
  inBackground(() =>
    firebaseAnalytics.logEvent(eventName(), { ...screen, eventName: 'screen_view' }),
  );
}

export async function setCustomAttributes(
  userId: string | number | undefined,
  role: UserRole,
  outletCode?: string,
  salesChanelCode?: string,
) {
  // Only undefined stops here; the id 0 is reported as "0".
  if (userId === undefined) return;
  const { configType, appVersion } = getConfig();
  const attributes = {
    userId: String(userId),
    role,
    configType: String(configType),
    appVersion,
    ...(salesChanelCode && { salesChanelCode }),
    ...(outletCode && { outletCode }),
  };
  inBackground(() => appMetrica.setUserProfileID(String(userId)));
  inBackground(() => appMetrica.setUserProfileAttributes(attributes));
  await firebaseAnalytics.setUserId(String(userId));
  await firebaseAnalytics.setUserProperties(attributes);
}

export async function clearCustomAttributes() {
  inBackground(() => appMetrica.setUserProfileAttributes({}));
  await firebaseAnalytics.setUserProperties({});
}

export async function setConfigType() {
  const configType = String(getConfig().configType);
  // AppMetrica is told only after Firebase has succeeded, since a rejection here leaves the
  // function.
  await firebaseAnalytics.setUserProperties({ configType });
  inBackground(() => appMetrica.setUserProfileAttributes({ configType }));
}

export const enableAppMetrica = () =>
  inBackground(() => appMetrica.activateWithApiKey(getConfig().appMetrikaApiKey));

/** Sends what AppMetrica still holds on the phone. */
export const forceSend = () => inBackground(() => appMetrica.sendEventsBuffer());
