import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationAction,
  type NavigationState,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native';
import { log } from '@/platform/log';

/** The app's one navigation container; empty until that is mounted. */
export const navigationRef = createNavigationContainerRef<ParamListBase>();

/** The sign-in routes of the main stack: they show nobody's data, so their screenshots don't count. */
export const screensWithoutScreenshotDetection = [
  'LoginWithPin',
  'LoginWithPassword',
  'SetPin',
  'LoginWithBiometry',
  'ConfirmationCode',
  'NumberBlocked',
  'SetPassword',
  'TooManyLoginAttemptsScreen',
];

/** How long a navigation waits for a navigator that is only just being opened. */
const PATIENCE = 3000;

/** The app's routes with their parameters; `src/app/root/routes.ts` declares them. */
type Routes = ReactNavigation.RootParamList;

/** Parameters may be left out only where the route can do without them. */
type Way = <Name extends keyof Routes>(
  name: Name,
  ...params: undefined extends Routes[Name] ? [Routes[Name]?] : [Routes[Name]]
) => void;

type Accepts = (navigator: NavigationState) => boolean;

const isStack: Accepts = (navigator) => navigator.type === 'stack';
const holds =
  (routeName: string): Accepts =>
  (navigator) =>
    navigator.routeNames.includes(routeName);

const nestedIn = (navigator: NavigationState) =>
  navigator.routes.flatMap(({ state }) =>
    state && 'key' in state && state.key ? [state as NavigationState] : [],
  );

/** The navigators around the focused screen, from the innermost outwards. */
function focusedNavigators(root: NavigationState): NavigationState[] {
  const inner = root.routes[root.index]?.state;
  return inner && 'key' in inner && inner.key
    ? [...focusedNavigators(inner as NavigationState), root]
    : [root];
}

/** Every mounted navigator, from the root inwards. */
const allNavigators = (root: NavigationState): NavigationState[] => [
  root,
  ...nestedIn(root).flatMap(allNavigators),
];

/** A version that is no longer served has no way on, whoever asks for one. */
const isAtItsEnd = (root: NavigationState) => root.routes[root.index]?.name === 'UpdateRequired';

/**
 * Hands an action to the first navigator that can carry it out: the focused one, then those around
 * it, then any other that is mounted. The library on its own offers nothing to the last ones.
 */
function dispatchTo(accepts: Accepts, action: NavigationAction): boolean {
  const root = getRootState();
  if (!root) return false;
  if (isAtItsEnd(root)) return true;
  const navigator = [...focusedNavigators(root), ...allNavigators(root)].find(accepts);
  if (navigator) navigationRef.dispatch({ ...action, target: navigator.key });
  return navigator !== undefined;
}

let waiting: { name: string; attempt: () => boolean; until: number }[] = [];
let endOfPatience: ReturnType<typeof setTimeout> | undefined;

/** Navigations keep their order: while one waits, the next ones wait behind it. */
function goOnWaiting() {
  clearTimeout(endOfPatience);
  while (waiting[0]) {
    const { name, attempt, until } = waiting[0];
    if (!attempt()) {
      const patience = until - Date.now();
      if (patience > 0) {
        endOfPatience = setTimeout(goOnWaiting, patience);
        return;
      }
      log.warn(`No navigator has the route ${name}`);
    }
    waiting.shift();
  }
}

// A navigator that has just been opened makes itself known by a change of state.
navigationRef.addListener('state', () => setTimeout(goOnWaiting));

function goTo(name: string, params?: object) {
  if (!navigationRef.current) return;
  const action = CommonActions.navigate(name, params, { merge: true, pop: true });
  waiting.push({
    name,
    attempt: () => dispatchTo(holds(name), action),
    until: Date.now() + PATIENCE,
  });
  if (waiting.length === 1) goOnWaiting();
}

/**
 * Goes to a route, back to an existing one or to a new one, and brings its navigator into focus.
 * A route of a tab or tree that is being opened at this moment is waited for.
 */
export const navigate: Way = goTo;

/** Puts a new route on top of the stack that has it. */
export const push: Way = (name, ...[params]) => {
  dispatchTo(
    (navigator) => isStack(navigator) && holds(name)(navigator),
    StackActions.push(name, params),
  );
};

/** Removes the top route of the first stack, from the focused screen outwards, that has a second one. */
export function pop() {
  const root = getRootState();
  const stack =
    root &&
    !isAtItsEnd(root) &&
    focusedNavigators(root).find((navigator) => isStack(navigator) && navigator.index > 0);
  if (stack) navigationRef.dispatch({ ...StackActions.pop(), target: stack.key });
}

function startFrom(name: string, params?: object) {
  waiting = [];
  dispatchTo(holds(name), CommonActions.reset({ index: 0, routes: [{ name, params }] }));
}

/** Leaves a navigator with this single route; the focus stays where it is. */
export const reset: Way = startFrom;

/** The same for names that the back end sends: no type can vouch for those. */
export const byName = { navigate: goTo, reset: startFrom };

/**
 * Takes the sign-in screens out of the main stack with this home. What was open beneath them is seen
 * again; after a sign-in that began anew there is nothing, and the home opens.
 */
export function leaveSignIn(home: string) {
  const root = getRootState();
  if (!root || isAtItsEnd(root) || !holds(home)(root)) return;
  const left = root.routes.filter(({ name }) => !screensWithoutScreenshotDetection.includes(name));
  if (left.length === root.routes.length) return;
  const routes = left[0]?.name === home ? left : [{ name: home }, ...left];
  navigationRef.dispatch({
    ...CommonActions.reset({ ...root, index: routes.length - 1, routes }),
    target: root.key,
  });
}

export const getRootState = (): NavigationState | undefined =>
  navigationRef.isReady() ? navigationRef.getRootState() : undefined;

export const getCurrentRouteName = (): string | undefined =>
  navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined;
