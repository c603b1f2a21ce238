import { standIn } from '../shared/standIn';
import type { PhotoPicker, PickedPicture, PickingOptions } from './index';
import { PhotoPickerFailure, type PhotoPickerFailureCode } from './photoPickerFailure';
import { middleSection } from './photoPickerSection';

declare module '../shared/standIn' {
  interface PhoneControls {
    /**
     * Takes the place of the browser's file chooser as soon as `answer` is set: a picture, why the
     * user gave none, or "broken" for a picker that fails for no reason it could name.
     */
    photoPicker: { answer?: PickedPicture | PhotoPickerFailureCode | 'broken' };
  }
}

const controls = standIn('photoPicker', {});

/** On a phone `capture` opens the camera; other devices offer their files. */
function chooseFile({ mediaType }: PickingOptions, capture?: string) {
  const chooser = document.createElement('input');
  chooser.type = 'file';
  chooser.accept = mediaType === 'any' ? 'image/*,video/*' : 'image/*';
  if (capture) chooser.capture = capture;
  return new Promise<File>((resolve, reject) => {
    const finish = () => {
      const file = chooser.files?.[0];
      if (file) resolve(file);
      else reject(new PhotoPickerFailure('E_PICKER_CANCELLED'));
    };
    chooser.addEventListener('change', finish);
    chooser.addEventListener('cancel', finish);
    chooser.click();
  });
}

/** There is no cropper, so the middle is taken. */
async function crop(file: File, size: { width: number; height: number }): Promise<Blob> {
  const picture = await createImageBitmap(file);
  const { originX, originY, width, height } = middleSection(picture, size);
  const canvas = new OffscreenCanvas(size.width, size.height);
  const context = canvas.getContext('2d');
  context?.drawImage(picture, originX, originY, width, height, 0, 0, size.width, size.height);
  return canvas.convertToBlob({ type: 'image/jpeg', quality: 0.9 });
}

async function pick(options: PickingOptions, capture?: string): Promise<PickedPicture> {
  const { answer } = controls;
  if (answer === 'broken') throw new Error('The picker is broken');
  if (typeof answer === 'string') throw new PhotoPickerFailure(answer);
  if (answer) return answer;
  const file = await chooseFile(options, capture);
  const content = options.cropTo ? await crop(file, options.cropTo) : file;
  return {
    path: URL.createObjectURL(content),
    mime: content.type,
    name: file.name,
    size: content.size,
  };
}

export const photoPicker: PhotoPicker = {
  openGallery: (options) => pick(options),
  openCamera: (options) => pick(options, options.useFrontCamera ? 'user' : 'environment'),
};
