/*
 * Asks whether to stop serving the client before the order is given up. Continuing only hides the
 * popup, while stopping hides it, records the step at which it happened and resets to the main
 * screen.
 */
import { POPUP_NAMES } from '@/app/config/popupNames';
import { reset } from '@/app/navigation/navigationService';
import { hidePopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { Popup } from '@/components/popups/Popup';
import { trackVsm, type VsmStep } from './steps';

export function CancelVsmPopup({ currentStep, testID }: { currentStep: VsmStep; testID?: string }) {
  const dispatch = useAppDispatch();
  const stop = () => {
    // The popup is held in the store, not in this component, so it is hidden before the screens
    // are reset.
    dispatch(hidePopupAction());
    trackVsm('close_submit', currentStep);
    reset('MainScreen');
  };
  return (
    <Popup
      name={POPUP_NAMES.CANCEL_VSM}
      testID={testID}
      twoButtonsMode={{
        mainText: 'Прекратить обслуживание клиента?',
        primaryButton: {
          text: 'Продолжить обслуживание',
          onPress: () => dispatch(hidePopupAction()),
        },
        secondaryButton: { text: 'Прервать', onPress: stop },
      }}
    />
  );
}
