import { CommonActions, useNavigation } from '@react-navigation/native';
import { trackEvent } from '@/app/analytics/analytics';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { hidePopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { Popup } from '@/components/popups/Popup';

interface CancelAuthPopupProps {
  /** In place of going back to the start of the sign-in. */
  onConfirmCancelAction?: () => void;
  cancelPopupMainText?: string;
  testID?: string;
}

/** Asks whether a sign-in shall really be broken off. */
export function CancelAuthPopup({
  onConfirmCancelAction,
  cancelPopupMainText = 'Прервать вход?',
  testID,
}: CancelAuthPopupProps) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();

  const toStart = () => {
    dispatch(hidePopupAction());
    navigation.dispatch(CommonActions.reset({ index: 0, routes: [{ name: 'Authorization' }] }));
    // The first letter is Cyrillic: under this name the reports know the event.
    trackEvent('Auth', '\u0441ancel_registration');
  };

  return (
    <Popup
      name={POPUP_NAMES.CANCEL_AUTHORIZATION}
      testID={testID}
      twoButtonsMode={{
        mainText: cancelPopupMainText,
        primaryButton: { text: 'Нет, продолжить', onPress: () => dispatch(hidePopupAction()) },
        secondaryButton: { text: 'Прервать', onPress: onConfirmCancelAction ?? toStart },
      }}
    />
  );
}
