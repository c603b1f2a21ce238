import { Platform } from 'react-native';
import { useAppSelector } from '@/app/store/store';

/** What every stack of the app begins with. Screens draw their own headers. */
export function useStackOptions() {
  const isSwipeBarred = useAppSelector(({ app }) => Platform.OS === 'ios' && Boolean(app.popup));
  return {
    headerShown: false,
    // A swipe would take the screen from under its popup, which stays open and hides the tab bar.
    gestureEnabled: !isSwipeBarred,
    // iOS 26 would lead back from anywhere, against calendars, tables and signatures.
    fullScreenGestureEnabled: false,
  } as const;
}

export const useStillStackOptions = () => ({ ...useStackOptions(), animation: 'none' }) as const;
