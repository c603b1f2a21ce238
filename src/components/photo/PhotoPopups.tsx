/*
 * Offers the two popups for the seller's photo, one for adding and one for changing it, and turns
 * their buttons into calls on the handle that `AddPhoto` fills. Each button first reports itself
 * through `onPress`; then the gallery and the camera ask for permission where it is needed. If it
 * is granted, the handle's step takes over and closes the popup; if not, the popup is hidden here.
 */
import type { RefObject } from 'react';
import { Platform } from 'react-native';
import { requestCameraPermission, requestStoragePermission } from '@/api/device/permissions';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { hidePopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { Popup } from '../popups/Popup';
import { testId } from '../testId';
import type { ImagePickerHandle } from './useImagePicker';

const PHOTO_RULES = 'Фото должно быть в формате JPG или PNG и занимать не более 5 Мб.';

interface PhotoPopupsProps {
  photo: RefObject<ImagePickerHandle | null>;
  /** Hears of each button before anything comes of it. */
  onPress: (button: 'gallery' | 'camera' | 'deletion' | 'close') => void;
  /** Whether a photo that takes the place of another one needs the permission for files too. */
  asksBeforeChange?: boolean;
  /**
   * Each popup gets an id of its own, made from this one.
   */
  testID?: string;
}

/** What can be done about the seller's own photo; `AddPhoto` opens one of the two. */
export function PhotoPopups({
  photo,
  onPress,
  asksBeforeChange = false,
  testID,
}: PhotoPopupsProps) {
  const dispatch = useAppDispatch();
  const hide = () => dispatch(hidePopupAction());

  // The photo's own steps close the popup.
  const choose = async (isAsked: boolean) => {
    onPress('gallery');
    // The question is put on Android only, and only if `isAsked`; otherwise the answer counts as
    // granted at once. So `choose(false)`, which `CHANGE_PHOTO` uses by default, goes straight to
    // the gallery.
    const answer =
      isAsked && Platform.OS === 'android'
        ? await requestStoragePermission(
            'Разреши приложению доступ к файлам, чтобы выбрать фотографию для анкеты.',
          )
        : 'granted';
    // After a refusal no step of the handle runs, so without `hide` the popup would stay open.
    if (answer === 'granted') photo.current?.onGalery();
    else hide();
  };
  // Unlike the gallery, the camera asks on every platform and in both popups.
  const takePhoto = async () => {
    onPress('camera');
    const answer = await requestCameraPermission(
      'Разреши приложению доступ к камере, чтобы сделать фотографию для анкеты.',
    );
    if (answer === 'granted') photo.current?.onCamera();
    else hide();
  };
  // Needs no `hide`: `deletePhoto` runs the handle's `beforeEach` first, and in `AddPhoto` that
  // closes the popup.
  const remove = () => {
    onPress('deletion');
    photo.current?.deletePhoto();
  };
  const close = () => {
    onPress('close');
    hide();
  };

  return (
    <>
      <Popup
        name={POPUP_NAMES.CAMERA}
        testID={testId(testID, 'Camera')}
        threeButtonsMode={{
          mainText: PHOTO_RULES,
          primaryButton: { text: 'Выбрать из галереи', onPress: () => choose(true) },
          primarySecondButton: { text: 'Сфотографировать', onPress: takePhoto },
          secondaryButton: { text: 'Закрыть', onPress: close },
        }}
      />
      <Popup
        name={POPUP_NAMES.CHANGE_PHOTO}
        testID={testId(testID, 'ChangePhoto')}
        threeButtonsMode={{
          mainText: PHOTO_RULES,
          primaryButton: { text: 'Выбрать из галереи', onPress: () => choose(asksBeforeChange) },
          primarySecondButton: { text: 'Сфотографировать', onPress: takePhoto },
          secondaryButton: { text: 'Удалить фото', onPress: remove },
        }}
      />
    </>
  );
}
