import type { ScreenWrapperProps } from '@/components/page/ScreenWrapper';
import { Documents } from '../model/documents';
import { useSaleData } from '../model/sellSimClientDataContext';

/**
 * The progress of a flow that serves a client. It has one step more while the sale in progress, which
 * may be the one before a home-internet order, holds a Russian passport.
 */
export function useClientProgress(progress: ScreenWrapperProps['progressBar']) {
  const hasPassport = useSaleData(
    ({ clientIdentityCard }) => clientIdentityCard?.typeId === Documents.passportFR,
  );
  return progress && hasPassport ? { ...progress, totalSteps: progress.totalSteps + 1 } : progress;
}
