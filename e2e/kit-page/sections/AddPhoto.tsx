/*
 * Shows the photo row, a profile icon that is loading, and the two popups from which a photo is
 * chosen, taken or deleted. The row hands its picker out through a ref, and the popup buttons call
 * the picker through that ref, so row and popups need no other link. Both popups get the same
 * `choices` and differ in name alone.
 */
import { useRef } from 'react';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { AddPhoto } from '@/components/photo/AddPhoto';
import { ProfileIconComponent } from '@/components/photo/ProfileIconComponent';
import type { ImagePickerHandle } from '@/components/photo/useImagePicker';
import { Popup } from '@/components/popups/Popup';
import { State, States } from '../States';

const FORMATS = 'Фото должно быть в формате JPG или PNG и занимать не более 5 Мб.';

/** Uploads need a back end; without one the row says that the photo could not be sent. */
export default function AddPhotoSection() {
  // Empty until `AddPhoto` has mounted. The handlers read `current` when pressed, not when
  // `choices` is built, and do nothing while it is null.
  const picker = useRef<ImagePickerHandle>(null);
  const choices = {
    mainText: FORMATS,
    primaryButton: { text: 'Выбрать из галереи', onPress: () => picker.current?.onGalery() },
    primarySecondButton: { text: 'Сфотографировать', onPress: () => picker.current?.onCamera() },
    secondaryButton: { text: 'Удалить фото', onPress: () => picker.current?.deletePhoto() },
  };
  return (
    <>
      <States>
        <State name="AddPhoto">
          <AddPhoto phoneNumber="9991234567" ref={picker} testID="AddPhoto" />
        </State>
        <State name="ProfileIconComponent, loading">
          <ProfileIconComponent isLoading style={{ width: 55, height: 55 }} />
        </State>
      </States>
      <Popup name={POPUP_NAMES.CAMERA} threeButtonsMode={choices} />
      <Popup name={POPUP_NAMES.CHANGE_PHOTO} threeButtonsMode={choices} />
    </>
  );
}
