/*
 * Gathers the questionnaire's popups about the phone number, the outlet code and the photo. The
 * store holds which popup is open, so the buttons here close one by a dispatch and not by local
 * state. The photo popups work through a handle that the caller owns.
 */
import type { RefObject } from 'react';
import { trackEvent } from '@/app/analytics/analytics';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { reset } from '@/app/navigation/navigationService';
import { hidePopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { PhotoPopups } from '@/components/photo/PhotoPopups';
import type { ImagePickerHandle } from '@/components/photo/useImagePicker';
import { Popup } from '@/components/popups/Popup';
import { testId } from '@/components/testId';
import { OutletCodeInfoPopup } from '@/screens/shared/OutletCodeInfoPopup';

interface QuestionnairePopupsProps {
  /**
   * May still be null while the picker is not mounted; it is only handed on here, never read.
   */
  photo: RefObject<ImagePickerHandle | null>;
  testID?: string;
}

/** What the questionnaire explains and offers about its fields and the photo. */
export function QuestionnairePopups({ photo, testID }: QuestionnairePopupsProps) {
  const dispatch = useAppDispatch();
  const hide = () => dispatch(hidePopupAction());

  // Shared by the phone number and the outlet code popups, so both report the same event.
  const close = () => {
    trackEvent('Auth', 'bonus_popup_continue');
    hide();
  };

  // Hides the popup before the reset takes the questionnaire off the routes. Two events follow,
  // one for the choice to change the number and one for the new registration.
  const registerAnew = () => {
    hide();
    reset('Authorization');
    trackEvent('Auth', 'bonus_popup_edit_number');
    trackEvent('Auth', 're_registration');
  };

  return (
    <>
      <Popup
        name={POPUP_NAMES.PHONE_NUMBER_INFO}
        testID={testId(testID, 'PhoneNumberInfo')}
        twoButtonsMode={{
          mainText: 'Чтобы изменить номер телефона, нужно начать регистрацию заново.',
          primaryButton: { text: 'Продолжить с этим номером', onPress: close },
          secondaryButton: { text: 'Зарегистрироваться заново', onPress: registerAnew },
        }}
      />
      <OutletCodeInfoPopup onClose={close} testID={testId(testID, 'OutletCodeInfo')} />
      <PhotoPopups
        onPress={(button) => {
          // Only closing is reported from here, under the same event as in the other popups; the
          // other buttons pass without one.
          if (button === 'close') trackEvent('Auth', 'bonus_popup_continue');
        }}
        photo={photo}
        testID={testID}
      />
    </>
  );
}
