/**
 * Ties each reason for a missing picture to its message; the codes are the table's keys, so both
 * stay in step.
 */
const messages = {
  E_PICKER_CANCELLED: 'User cancelled image selection',
  E_NO_LIBRARY_PERMISSION: 'User did not grant library permission.',
  E_NO_CAMERA_PERMISSION: 'User did not grant camera permission.',
};

export type PhotoPickerFailureCode = keyof typeof messages;

/** Why the user gave no picture. */
export class PhotoPickerFailure extends Error {
  constructor(readonly code: PhotoPickerFailureCode) {
    super(messages[code]);
  }
}
