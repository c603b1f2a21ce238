import { type Ref, useImperativeHandle } from 'react';
import { type PickedPicture, type PickingOptions, photoPicker } from '@/platform/photoPicker';

/** What the host's popups start through the handle. */
export interface ImagePickerHandle {
  onGalery(): Promise<void>;
  onCamera(): Promise<void>;
  deletePhoto(): Promise<void>;
}

interface ImagePickerSteps {
  onGaleryParams: PickingOptions;
  onCameraParams: PickingOptions;
  onPicked: (picture: PickedPicture) => void;
  /** Each gets a `PhotoPickerFailure` when the user gave no picture, else what went wrong. */
  onGaleryFailure: (failure: unknown) => void;
  onCameraFailure: (failure: unknown) => void;
  beforeEach?: () => void;
  onDelete?: () => void | Promise<void>;
}

/** Puts the camera and the gallery on a handle that the host holds. */
export function useImagePicker(
  handle: Ref<ImagePickerHandle> | undefined,
  {
    onGaleryParams,
    onCameraParams,
    onPicked,
    onGaleryFailure,
    onCameraFailure,
    beforeEach,
    onDelete,
  }: ImagePickerSteps,
) {
  useImperativeHandle(handle, () => ({
    onGalery() {
      beforeEach?.();
      return photoPicker.openGallery(onGaleryParams).then(onPicked, onGaleryFailure);
    },
    onCamera() {
      beforeEach?.();
      return photoPicker.openCamera(onCameraParams).then(onPicked, onCameraFailure);
    },
    async deletePhoto() {
      beforeEach?.();
      await onDelete?.();
    },
  }));
}
