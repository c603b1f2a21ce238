/*
 * Maps React Native's app state and hardware back key to the app's own interface; each
 * subscription is handed back as a function that ends it.
 */
import { AppState, BackHandler } from 'react-native';
import type { AppLifecycle, AppPhase } from './index';

/**
 * Any state besides these two, such as "unknown", counts as active.
 */
const phaseOf = (state: string): AppPhase =>
  state === 'inactive' || state === 'background' ? state : 'active';

export const appLifecycle: AppLifecycle = {
  current: () => phaseOf(AppState.currentState),
  onChange(handler) {
    const subscription = AppState.addEventListener('change', (state) => handler(phaseOf(state)));
    return () => subscription.remove();
  },
  onBackKey(handler) {
    const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
    return () => subscription.remove();
  },
  leaveApp: () => BackHandler.exitApp(),
};
