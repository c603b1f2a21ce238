/*
 * Lets the user take a photo, choose from the gallery or pick a document, and hands the result to
 * `onFileSelected` in one common form. All three rows run through the same `step`. Pictures share
 * `takePicture`, which hides the popup before the picker opens; a document is picked while the
 * popup is still there, and it closes afterwards.
 */
import { Platform, StyleSheet, View } from 'react-native';
import { requestStoragePermission, showPermissionAlert } from '@/api/device/permissions';
import { useSingleStep } from '@/api/singleStep';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { hidePopupAction, showErrorMessageAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { icons } from '@/components/pictures/icons';
import { Popup } from '@/components/popups/Popup';
import { PopupRow, RowSeparator } from '@/components/popups/PopupRow';
import { testId } from '@/components/testId';
import { pickDocument } from '@/platform/documentPicker';
import { log } from '@/platform/log';
import { type PickedPicture, photoPicker } from '@/platform/photoPicker';
import { PhotoPickerFailure } from '@/platform/photoPicker/photoPickerFailure';
import type { PickedFile } from '@/platform/pickedFile';

const NO_GALLERY = 'Чтобы прикреплять фото, пожалуйста, предоставь права на доступ к галерее';
const NO_CAMERA = 'Чтобы прикреплять фото, пожалуйста, предоставь права на доступ к камере';
const NO_FILES = 'Разреши приложению доступ к файлам, чтобы выбрать файл для отправки.';

interface AttachFilesPopupProps {
  /**
   * Called only when there is a file. Giving up or failing is dealt with here, and the caller
   * hears nothing of it.
   */
  onFileSelected: (file: PickedFile) => void;
  testID?: string;
}

/** Where a file for the chat may come from. */
export function AttachFilesPopup({ onFileSelected, testID }: AttachFilesPopupProps) {
  const dispatch = useAppDispatch();
  const step = useSingleStep();
  const close = () => dispatch(hidePopupAction());

  // Turns what the picker gives into a PickedFile. If it has no name, the last part of the path
  // serves: 'a/b/c.jpg' gives 'c.jpg', and a path without a slash is taken whole. The failure
  // handler is the second argument of `then`, so it sees failures of the picker but not an error
  // thrown by `onFileSelected`.
  const takePicture = (pick: () => Promise<PickedPicture>, refusal: string) => {
    close();
    return pick().then(
      ({ path, mime, name = path.slice(path.lastIndexOf('/') + 1) }) =>
        onFileSelected({ uri: path, name, type: mime }),
      (failure: unknown) => {
        if (failure instanceof PhotoPickerFailure) {
          // Closing the picker without a choice is no failure to tell the user about.
          if (failure.code !== 'E_PICKER_CANCELLED') showPermissionAlert(refusal);
        } else if (String(failure).includes('Required permission missing')) {
          dispatch(showErrorMessageAction(refusal));
        } else log.warn('The picker gave no picture', failure);
      },
    );
  };

  const takeDocument = async () => {
    // Only Android is asked for the permission; elsewhere the picker opens at once.
    const mayRead =
      Platform.OS !== 'android' || (await requestStoragePermission(NO_FILES)) === 'granted';
    if (!mayRead) return close();
    const file = await pickDocument().catch((error) => log.warn('No document was picked', error));
    // With nothing picked the popup stays open for another choice, whereas a refused permission
    // has closed it above.
    if (!file) return;
    onFileSelected(file);
    close();
  };

  return (
    <Popup accessibilityLabel="Приложить файл" name={POPUP_NAMES.ATTACH_FILES} testID={testID}>
      <View style={styles.rows}>
        <PopupRow
          icon={icons.PhotoIcon}
          onPress={() => step.run(() => takePicture(() => photoPicker.openCamera({}), NO_CAMERA))}
          testID={testId(testID, 'Camera')}
          title="Сделать фото"
        />
        <RowSeparator />
        <PopupRow
          icon={icons.GalleryIcon}
          onPress={() =>
            step.run(() =>
              takePicture(() => photoPicker.openGallery({ mediaType: 'any' }), NO_GALLERY),
            )
          }
          testID={testId(testID, 'Gallery')}
          title="Выбрать из галереи"
        />
        <RowSeparator />
        <PopupRow
          icon={icons.FileIcon}
          onPress={() => step.run(takeDocument)}
          testID={testId(testID, 'Document')}
          title="Приложить документ"
        />
      </View>
    </Popup>
  );
}

const styles = StyleSheet.create({ rows: { paddingBottom: 16 } });
