import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { type ComponentType, useCallback, useEffect } from 'react';
import { togglePinReenterAction } from '@/app/store/appSlice';
import { requestReAuthAction } from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import { appLifecycle } from '@/platform/appLifecycle';
import { closePopup } from './usePopupBeforeBack';

function leaveApp() {
  if (closePopup()) return true;
  // Who leaves instead of entering the code again is asked for it as after a new start.
  if (store.getState().app.pinReenterNeeded) store.dispatch(requestReAuthAction());
  store.dispatch(togglePinReenterAction(undefined));
  appLifecycle.leaveApp();
  return true;
}

/** Wraps a screen from which the hardware back key leaves the app, and no swipe leads back. */
export function withExitOnBack<Props extends object>(Screen: ComponentType<Props>) {
  return function ExitOnBack(props: Props) {
    const navigation = useNavigation();
    useEffect(() => navigation.setOptions({ gestureEnabled: false }), [navigation]);
    useFocusEffect(useCallback(() => appLifecycle.onBackKey(leaveApp), []));
    return <Screen {...props} />;
  };
}
