/*
 * Shows the seller's photo as a row to press and ties three things together: the popups, the
 * picker and the stored photo. A press only opens a popup by its name; the popup's buttons then
 * call the handle in `ref`, which closes the popup and starts the gallery, the camera or the
 * deletion. A picked picture goes to `upload` of `useProfilePhoto`, whose id, local path and busy
 * state decide what the row draws. Failures of the picker end in `explain`.
 */
import { type Ref, useEffect } from 'react';
import { Image, Pressable, StyleSheet } from 'react-native';
import { showPermissionAlert } from '@/api/device/permissions';
import { colors } from '@/app/config/colors';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { hidePopupAction, showPopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import type { PickingOptions } from '@/platform/photoPicker';
import { PhotoPickerFailure } from '@/platform/photoPicker/photoPickerFailure';
import { icons } from '../pictures/icons';
import { Loader } from '../progress/Loader';
import { testId } from '../testId';
import { TextStyled } from '../text/TextStyled';
import { ProfileIconComponent } from './ProfileIconComponent';
import { type ImagePickerHandle, useImagePicker } from './useImagePicker';
import { useProfilePhoto } from './useProfilePhoto';

/**
 * Also sets the height of the row: 55 + 16 = 71, with or without a photo.
 */
const PHOTO_SIZE = 55;

/**
 * Serves the gallery and the camera alike; the crop is square, as is the frame in the row.
 */
const photoOptions: PickingOptions = {
  cropTo: { width: 648, height: 648 },
  mediaType: 'photo',
  useFrontCamera: true,
};

interface AddPhotoProps {
  /** Starts what the buttons of the host's popups `CAMERA` and `CHANGE_PHOTO` offer. */
  ref?: Ref<ImagePickerHandle>;
  /** The 10 digits after "+7" of a seller who isn't signed in yet. */
  phoneNumber?: string;
  /**
   * A press calls this one while there is no photo, and `changePhotoMetric` once there is one.
   */
  addPhotoMetric?: () => void;
  changePhotoMetric?: () => void;
  /** Hears when a photo goes on its way or out, and when that has ended: the id changes only then. */
  onBusyChange?: (isBusy: boolean) => void;
  testID?: string;
}

/** The row with the seller's own photo. */
export function AddPhoto({
  ref,
  phoneNumber,
  addPhotoMetric,
  changePhotoMetric,
  onBusyChange,
  testID,
}: AddPhotoProps) {
  const dispatch = useAppDispatch();
  const { avatarId, localPath, isBusy, upload, remove, reportMissing } =
    useProfilePhoto(phoneNumber);
  // Runs after the first render too, so the host hears `false` at the start. A new `onBusyChange`
  // function also makes it run again, with the same value.
  useEffect(() => onBusyChange?.(isBusy), [isBusy, onBusyChange]);

  // Tells the user why there is no picture. Cancelling is the user's own choice and stays silent,
  // and the two permission codes lead to an alert. Any other code, and an error that isn't a
  // `PhotoPickerFailure`, goes to `reportMissing`.
  const explain = (failure: unknown) => {
    const code = failure instanceof PhotoPickerFailure ? failure.code : undefined;
    if (code === 'E_PICKER_CANCELLED') return;
    if (code === 'E_NO_LIBRARY_PERMISSION') {
      showPermissionAlert('Для смены фото, пожалуйста, предоставь права на доступ к галерее');
    } else if (code === 'E_NO_CAMERA_PERMISSION') {
      showPermissionAlert('Для смены фото, пожалуйста, предоставь права на доступ к камере');
    } else {
      reportMissing();
    }
  };

  useImagePicker(ref, {
    onGaleryParams: photoOptions,
    onCameraParams: photoOptions,
    onPicked: upload,
    onGaleryFailure: explain,
    onCameraFailure: explain,
    // Runs ahead of each of the three steps, so the popup is told to close before the picker opens
    // or the deletion starts. `PhotoPopups` relies on this and doesn't hide the popup itself when
    // it starts a step.
    beforeEach: () => dispatch(hidePopupAction()),
    onDelete: remove,
  });

  const press = () => {
    dispatch(showPopupAction({ name: avatarId ? POPUP_NAMES.CHANGE_PHOTO : POPUP_NAMES.CAMERA }));
    if (avatarId) changePhotoMetric?.();
    else addPhotoMetric?.();
  };

  // While busy, the loader takes the size of what it replaces: 55 with a photo, 24 without.
  // `localPath` goes along with the id because `ProfileIconComponent` prefers a picture on the
  // phone to the stored one.
  return (
    <Pressable
      accessibilityRole="button"
      aria-busy={isBusy}
      onPress={press}
      style={({ pressed }) => [styles.row, !avatarId && styles.line, pressed && styles.pressed]}
      testID={testID}
    >
      {isBusy && (
        <Loader containerStyle={avatarId ? styles.photo : styles.icon} showLoader size="small" />
      )}
      {!isBusy && avatarId && (
        <ProfileIconComponent
          photoUuid={avatarId}
          style={styles.photo}
          testID={testId(testID, 'ProfileIconComponent')}
          uri={localPath}
        />
      )}
      {!isBusy && !avatarId && <Image source={icons.PhotoIcon} style={styles.icon} />}
      <TextStyled
        style={[styles.text, avatarId && styles.changing]}
        testID={testId(testID, 'TextStyled')}
      >
        {avatarId ? 'Изменить фото' : 'Твое фото'}
      </TextStyled>
      {!avatarId && <Image source={icons.ChevronRightBlackIcon} style={styles.icon} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  // As high with a photo as without one, so nothing moves when it arrives.
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, height: PHOTO_SIZE + 16 },
  line: { borderBottomWidth: 1, borderColor: colors.veryLightGray2 },
  pressed: { opacity: 0.5 },
  photo: { width: PHOTO_SIZE, height: PHOTO_SIZE, borderRadius: 7 },
  icon: { width: 24, height: 24 },
  text: { flex: 1 },
  changing: { color: colors.gray },
});
