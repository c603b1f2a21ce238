/*
 * Holds the popups about the photo and the one that points to the dealer. They are opened
 * elsewhere, by name through the store; here their buttons are tied to analytics and, for the
 * photo, to the picker's handle.
 */
import type { RefObject } from 'react';
import { trackEvent } from '@/app/analytics/analytics';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { hidePopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { PhotoPopups } from '@/components/photo/PhotoPopups';
import type { ImagePickerHandle } from '@/components/photo/useImagePicker';
import { Popup } from '@/components/popups/Popup';
import { testId } from '@/components/testId';

/**
 * Keyed by the button that `PhotoPopups` reports, so a new button there needs an entry here to
 * have its event.
 */
const photoEvents = {
  gallery: 'choose_photo_from_gallery_popup_tap',
  camera: 'take_photo_popup_tap',
  deletion: 'delete_photo_popup_tap',
  close: 'close_popup_tap',
};

interface OwnDataPopupsProps {
  /**
   * Null until the component that owns the picker has mounted.
   */
  photo: RefObject<ImagePickerHandle | null>;
  testID?: string;
}

/** What can be done about the photo, and who changes what the seller can't. */
export function OwnDataPopups({ photo, testID }: OwnDataPopupsProps) {
  const dispatch = useAppDispatch();
  // Names no popup: the action hides whichever one is open.
  const close = () => {
    dispatch(hidePopupAction());
    trackEvent('Profile', 'close_popup_tap');
  };
  return (
    <>
      <PhotoPopups
        asksBeforeChange
        onPress={(button) => trackEvent('Profile', photoEvents[button])}
        photo={photo}
        testID={testId(testID, 'PhotoPopups')}
      />
      <Popup
        name={POPUP_NAMES.CHANGE_PERSONAL_DATA_REQUEST}
        oneButtonMode={{
          mainText: 'Обратись к дилеру для внесения изменений.',
          button: { text: 'Закрыть', onPress: close },
        }}
        testID={testId(testID, 'ChangeRequest')}
      />
    </>
  );
}
