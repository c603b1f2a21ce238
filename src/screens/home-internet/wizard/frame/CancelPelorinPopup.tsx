/*
 * Puts up a question with two answers: one only hides it, the other hides it and resets navigation
 * to the main screen. StepFrame mounts it for the step in front.
 */
import { POPUP_NAMES } from '@/app/config/popupNames';
import { reset } from '@/app/navigation/navigationService';
import { hidePopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { Popup } from '@/components/popups/Popup';

/** Asks before an order is given up; its drafts stay in the sales system as they are. */
export function CancelPelorinPopup({ testID }: { testID?: string }) {
  const dispatch = useAppDispatch();
  const hide = () => dispatch(hidePopupAction());
  return (
    <Popup
      name={POPUP_NAMES.CANCEL_PELORIN_SELLING}
      testID={testID}
      twoButtonsMode={{
        mainText: 'Ты хочешь прекратить оформление ШПД?',
        primaryButton: { text: 'Продолжить оформление', onPress: hide },
        secondaryButton: {
          text: 'Прекратить оформление ШПД',
          onPress: () => {
            // The open popup is recorded in the store, not in this component, so leaving the
            // screen is not relied on to close it.
            hide();
            reset('MainScreen');
          },
        },
      }}
    />
  );
}
