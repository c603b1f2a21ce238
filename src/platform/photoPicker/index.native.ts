import { File } from 'expo-file-system';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import {
  CameraType,
  type ImagePickerAsset,
  type ImagePickerOptions,
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
} from 'expo-image-picker';
import type { PhotoPicker, PickedPicture, PickingOptions } from './index';
import { PhotoPickerFailure } from './photoPickerFailure';
import { middleSection } from './photoPickerSection';

/** The system's cropper knows proportions only, and on iOS keeps to them roughly. */
async function crop(asset: ImagePickerAsset, size: { width: number; height: number }) {
  const editing = ImageManipulator.manipulate(asset.uri);
  const picture = await editing.crop(middleSection(asset, size)).resize(size).renderAsync();
  const { uri } = await picture.saveAsync({ format: SaveFormat.JPEG, compress: 0.9 });
  // A photo of today's cameras takes fifty megabytes of memory.
  picture.release();
  editing.release();
  return uri;
}

async function pick(
  open: (options: ImagePickerOptions) => Promise<ImagePickerResult>,
  { cropTo, mediaType, useFrontCamera }: PickingOptions,
): Promise<PickedPicture> {
  const { assets } = await open({
    mediaTypes: mediaType === 'any' ? ['images', 'videos'] : ['images'],
    cameraType: useFrontCamera ? CameraType.front : CameraType.back,
    allowsEditing: Boolean(cropTo),
    aspect: cropTo && [cropTo.width, cropTo.height],
  });
  const [asset] = assets ?? [];
  if (!asset) throw new PhotoPickerFailure('E_PICKER_CANCELLED');
  const file = new File(cropTo ? await crop(asset, cropTo) : asset.uri);
  return { path: file.uri, mime: file.type, size: file.size };
}

export const photoPicker: PhotoPicker = {
  // The system's gallery hands over what the user chooses there, and needs no permission for it.
  openGallery: (options) => pick(launchImageLibraryAsync, options),
  async openCamera(options) {
    const { granted } = await requestCameraPermissionsAsync();
    if (!granted) throw new PhotoPickerFailure('E_NO_CAMERA_PERMISSION');
    return pick(launchCameraAsync, options);
  },
};
