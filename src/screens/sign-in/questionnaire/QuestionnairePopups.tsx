import type { RefObject } from 'react';
import { Platform } from 'react-native';
import { requestCameraPermission, requestStoragePermission } from '@/api/device/permissions';
import { trackEvent } from '@/app/analytics/analytics';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { reset } from '@/app/navigation/navigationService';
import { hidePopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { Popup } from '@/components/Popup';
import { testId } from '@/components/testId';
import type { ImagePickerHandle } from '@/components/useImagePicker';
import { OutletCodeInfoPopup } from '@/screens/profile/popups/OutletCodeInfoPopup';

const PHOTO_RULES = 'Фото должно быть в формате JPG или PNG и занимать не более 5 Мб.';

interface QuestionnairePopupsProps {
  photo: RefObject<ImagePickerHandle | null>;
  testID?: string;
}

/** What the questionnaire explains and offers about its fields and the photo. */
export function QuestionnairePopups({ photo, testID }: QuestionnairePopupsProps) {
  const dispatch = useAppDispatch();
  const hide = () => dispatch(hidePopupAction());

  const close = () => {
    trackEvent('Auth', 'bonus_popup_continue');
    hide();
  };

  const registerAnew = () => {
    hide();
    reset('Authorization');
    trackEvent('Auth', 'bonus_popup_edit_number');
    trackEvent('Auth', 're_registration');
  };

  // The photo's own steps close the popup.
  const choose = () => photo.current?.onGalery();
  const askAndChoose = async () => {
    const answer =
      Platform.OS === 'android'
        ? await requestStoragePermission(
            'Разреши приложению доступ к файлам, чтобы выбрать фотографию для анкеты.',
          )
        : 'granted';
    if (answer === 'granted') choose();
    else hide();
  };
  const takePhoto = async () => {
    const answer = await requestCameraPermission(
      'Разреши приложению доступ к камере, чтобы сделать фотографию для анкеты.',
    );
    if (answer === 'granted') photo.current?.onCamera();
    else hide();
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
      <Popup
        name={POPUP_NAMES.CAMERA}
        testID={testId(testID, 'Camera')}
        threeButtonsMode={{
          mainText: PHOTO_RULES,
          primaryButton: { text: 'Выбрать из галереи', onPress: askAndChoose },
          primarySecondButton: { text: 'Сфотографировать', onPress: takePhoto },
          secondaryButton: { text: 'Закрыть', onPress: close },
        }}
      />
      <Popup
        name={POPUP_NAMES.CHANGE_PHOTO}
        testID={testId(testID, 'ChangePhoto')}
        threeButtonsMode={{
          mainText: PHOTO_RULES,
          primaryButton: { text: 'Выбрать из галереи', onPress: choose },
          primarySecondButton: { text: 'Сфотографировать', onPress: takePhoto },
          secondaryButton: {
            text: 'Удалить фото',
            onPress: () => photo.current?.deletePhoto(),
          },
        }}
      />
    </>
  );
}
