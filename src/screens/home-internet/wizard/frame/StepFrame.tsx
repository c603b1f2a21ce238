import { useIsFocused } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { ScreenWrapper, type ScreenWrapperProps } from '@/components/page/ScreenWrapper';
import { testId } from '@/components/testId';
import { useClientProgress } from '@/screens/sale/shared/useClientProgress';
import { CancelPelorinPopup } from './CancelPelorinPopup';

const PELORIN_STEP_QUANTITY = 9;

interface StepFrameProps
  extends Pick<
    ScreenWrapperProps,
    'centeredMainTitle' | 'children' | 'disableTouchable' | 'hideBackButton'
  > {
  headerTitle: string;
  mainTitle: string;
  /** The number on the bar, which is not the order of visiting. */
  step?: number;
  /** The step's own, beside the question before the order is given up. */
  popups?: ReactNode;
  testID: string;
}

/** The frame of the order's steps. Earlier steps stay mounted, so only the one in front has popups. */
export function StepFrame({ step, popups, ...frame }: StepFrameProps) {
  const isInFront = useIsFocused();
  const progress = useClientProgress(
    step ? { currentStep: step, totalSteps: PELORIN_STEP_QUANTITY } : undefined,
  );
  return (
    <ScreenWrapper
      {...frame}
      closingPopup={
        isInFront && (
          <>
            {popups}
            <CancelPelorinPopup testID={testId(frame.testID, 'CancelPelorinPopup')} />
          </>
        )
      }
      closingPopupName={POPUP_NAMES.CANCEL_PELORIN_SELLING}
      progressBar={progress}
    />
  );
}
