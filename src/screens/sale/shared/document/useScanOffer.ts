import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import type { PopupName } from '@/app/config/popupNames';
import { showPopupAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { canRecognise } from '../recognition';

/** The screen has slid in by then. */
const PAUSE = 600;

/**
 * Opens the popup that offers a scan, a moment after the screen has come to the front. `isDue` is
 * asked at that moment. Who has left by then, or has opened something else, is offered nothing.
 */
export function useScanOffer(name: PopupName, isDue: () => boolean) {
  const isFocused = useIsFocused();
  const offer = useEffectEvent(() => {
    const state = store.getState();
    if (isDue() && canRecognise(state) && !state.app.popup && !state.app.isLoading) {
      store.dispatch(showPopupAction({ name }));
    }
  });
  useEffect(() => {
    if (!isFocused) return;
    const timer = setTimeout(() => offer(), PAUSE);
    return () => clearTimeout(timer);
  }, [isFocused]);
}
