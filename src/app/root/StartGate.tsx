import { type ReactNode, useSyncExternalStore } from 'react';
import { persistor } from '@/app/store/store';
import { useBrandFonts } from '@/components/theme/brandFonts';

/** Draws nothing, so that the splash screen stays, until stored state and type faces are there. */
export function StartGate({ children }: { children: ReactNode }) {
  const isRestored = useSyncExternalStore(persistor.subscribe, persistor.isRestored);
  const hasFonts = useBrandFonts();
  return isRestored && hasFonts ? children : null;
}
