import type { NavigationState } from '@react-navigation/native';
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { nowInSeconds } from '@/app/config/time';
import { getConfig } from '@/app/store/activeConfig';
import { togglePinReenterAction } from '@/app/store/appSlice';
import { isAccessCodeDue } from '@/app/store/lock';
import { store, useAppSelector } from '@/app/store/store';
import { appLifecycle } from '@/platform/appLifecycle';
import {
  getRootState,
  leaveSignIn,
  push,
  screensWithoutScreenshotDetection,
} from './navigationService';
import { closePopupOfSignIn } from './usePopupBeforeBack';

const ACCESS_CODE_SCREEN = 'LoginWithPin';

/** What may be seen before the access code has been entered. */
const openScreens = [...screensWithoutScreenshotDetection, 'UpdateRequired'];

const topRouteOf = ({ routes, index }: NavigationState) => routes[index]?.name ?? '';

/** How often the app has come back after too long in the background. */
let absences = 0;

const askAgain = () => {
  if (store.getState().persist.isAuthenticated) store.dispatch(togglePinReenterAction(true));
};

/** Asks for the access code when the app comes back after too long in the background. */
function useReentryAfterAbsence(isDealer: boolean) {
  useEffect(() => {
    let leaveTime = nowInSeconds();
    return appLifecycle.onChange((phase) => {
      if (phase !== 'active') {
        leaveTime = nowInSeconds();
        return;
      }
      const absence = nowInSeconds() - leaveTime;
      // After a clock was set back nobody knows how long it was.
      if (absence < 0 || absence > getConfig(isDealer).pinReenterTime) {
        absences += 1;
        askAgain();
      }
    });
  }, [isDealer]);
}

/** Lets the user in by this step; a code that was entered before a long absence opens nothing after it. */
export async function enterUnlessAbsent(enter: () => Promise<unknown>) {
  const absencesBefore = absences;
  await enter();
  if (absences !== absencesBefore) askAgain();
}

interface AccessCodeGateProps {
  /** The state of the main stack itself. */
  state: NavigationState;
  isDealer?: boolean;
  children: ReactNode;
}

/**
 * Stands around a main stack, and keeps the access code from being walked past: while the code is
 * due, whatever comes to the top of the stack is covered and gets the code screen put over it. So an
 * opened message or link may change what lies under the code screen, never what is seen before it.
 * Once the code has been entered the gate takes the sign-in screens away again.
 */
export function AccessCodeGate({ state, isDealer = false, children }: AccessCodeGateProps) {
  useReentryAfterAbsence(isDealer);
  const pinReenterNeeded = useAppSelector(({ app }) => app.pinReenterNeeded);
  const isCodeDue = useAppSelector(isAccessCodeDue);
  const isCovered = isCodeDue && !openScreens.includes(topRouteOf(state));

  // Each new state counts: another screen may have taken the place of the code screen at once.
  useEffect(() => {
    if (isCovered && topRouteOf(getRootState() ?? state) !== ACCESS_CODE_SCREEN) {
      closePopupOfSignIn();
      push(ACCESS_CODE_SCREEN);
    }
  }, [isCovered, state]);

  useEffect(() => {
    if (pinReenterNeeded !== false) return;
    closePopupOfSignIn();
    leaveSignIn(isDealer ? 'DealerMainScreen' : 'MainScreen');
    store.dispatch(togglePinReenterAction(undefined));
  }, [pinReenterNeeded, isDealer]);

  return (
    <>
      {children}
      {isCovered && <View style={[StyleSheet.absoluteFill, styles.cover]} />}
    </>
  );
}

const styles = StyleSheet.create({
  cover: { backgroundColor: colors.white },
});
