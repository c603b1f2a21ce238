import { useIsFocused } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { hidePopupAction, showPopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { ScreenWrapper, type ScreenWrapperProps } from '@/components/page/ScreenWrapper';
import { testId } from '@/components/testId';
import { useClientProgress } from '@/screens/sale/shared/useClientProgress';
import { useVsmNavigation } from '../routes';
import { CancelVsmPopup } from './CancelVsmPopup';
import { progressOf, trackVsm, type VsmStep } from './steps';

interface VsmStepFrameProps extends Pick<ScreenWrapperProps, 'children' | 'disableTouchable'> {
  step: VsmStep;
  headerTitle: string;
  /** A long form has its title among what scrolls. */
  mainTitle?: string;
  /** The step's own, beside the question before the order is given up. */
  popups?: ReactNode;
  testID: string;
}

/** The frame of the six steps. Earlier steps stay mounted, so only the one in front has popups. */
export function VsmStepFrame({ step, popups, ...frame }: VsmStepFrameProps) {
  const dispatch = useAppDispatch();
  const navigation = useVsmNavigation();
  const isInFront = useIsFocused();
  const place = progressOf(step);
  const progress = useClientProgress(place);

  const handlePressBackBtn = () => {
    if (!navigation.isFocused()) return;
    dispatch(hidePopupAction());
    trackVsm('back', step);
    navigation.goBack();
  };
  const handlePressVsmRightBtn = () => {
    dispatch(showPopupAction({ name: POPUP_NAMES.CANCEL_VSM }));
    trackVsm('close_tap', step);
  };

  return (
    <ScreenWrapper
      {...frame}
      backButton
      backButtonAction={handlePressBackBtn}
      centeredMainTitle={false}
      closingPopup={
        isInFront && (
          <>
            {popups}
            <CancelVsmPopup currentStep={step} testID={testId(frame.testID, 'CancelVsmPopup')} />
          </>
        )
      }
      hideBackButton={place.currentStep === 1}
      progressBar={progress}
      rightButtonAction={handlePressVsmRightBtn}
    />
  );
}
