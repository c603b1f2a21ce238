import { POPUP_NAMES } from '@/app/config/popupNames';
import { useQuestionBeforeBack } from '@/app/navigation/useQuestionBeforeBack';
import { ScreenWrapper, type ScreenWrapperProps } from '@/components/page/ScreenWrapper';
import { testId } from '@/components/testId';
import { placeOf, roadOf, type SaleStep } from '../model/saleSteps';
import { useSaleData } from '../model/sellSimClientDataContext';
import { CancelSellingPopup } from '../popups/CancelSellingPopup';
import { useClientProgress } from './useClientProgress';

interface SaleFrameProps extends ScreenWrapperProps {
  /** Without a step there is no progress bar. */
  step?: SaleStep;
}

/** The frame of a sale's screens: the progress, and the close button that asks before it ends the sale. */
export function SaleFrame({ step, progressBar, ...frame }: SaleFrameProps) {
  const road = useSaleData(roadOf);
  const progress = useClientProgress(progressBar ?? (step && placeOf(step, road).progress));
  return (
    <ScreenWrapper
      centeredMainTitle={false}
      closingPopup={<CancelSellingPopup testID={testId(frame.testID, 'CancelSellingPopup')} />}
      closingPopupName={POPUP_NAMES.CANCEL_SIM_SELLING}
      progressBar={progress}
      {...frame}
    />
  );
}

/** After the signature nothing leads back: the back key asks what the close button asks. */
export function SignedSaleFrame(frame: ScreenWrapperProps) {
  useQuestionBeforeBack(POPUP_NAMES.CANCEL_SIM_SELLING);
  return <SaleFrame hideBackButton {...frame} />;
}
