/** A picture that the user has chosen or taken. */
export interface PickedPicture {
  path: string;
  mime: string;
  /** Where the path does not end in it. */
  name?: string;
  /** In bytes. */
  size?: number;
}

export interface PickingOptions {
  /** The user chooses a section of these proportions, and the picture gets this size in pixels. */
  cropTo?: { width: number; height: number };
  /** What the gallery offers; photos alone unless told otherwise. */
  mediaType?: 'photo' | 'any';
  useFrontCamera?: boolean;
}

/** Both fail with a `PhotoPickerFailure`, or with whatever else went wrong on the phone. */
export interface PhotoPicker {
  openGallery(options: PickingOptions): Promise<PickedPicture>;
  openCamera(options: PickingOptions): Promise<PickedPicture>;
}

export declare const photoPicker: PhotoPicker;
