/*
 * Runs the native photo picker against replaced Expo modules. The tests set what the picker hands
 * back and whether the camera is granted, then look at the section passed to the cropper and at
 * the failures raised. Both settings are shared and are not reset between tests.
 */
import { photoPicker } from './index.native';

const mockPermission = { granted: true };
let mockPicked: object | null;
const mockCrop = jest.fn();
const mockResize = jest.fn();

// Jest moves these calls above the imports and lets their factories use outer variables only if
// the names begin with "mock". The variables are read when a function is called, after they have
// been set.
jest.mock('expo-image-picker', () => ({
  CameraType: {},
  requestCameraPermissionsAsync: async () => mockPermission,
  // With null picked, assets is null too, which the picker treats as cancelled.
  launchCameraAsync: async () => ({ assets: mockPicked && [mockPicked] }),
  launchImageLibraryAsync: async () => ({ assets: mockPicked && [mockPicked] }),
}));
jest.mock('expo-file-system', () => ({
  File: jest.fn((uri: string) => ({ uri, type: 'image/jpeg', size: 7 })),
}));
jest.mock('expo-image-manipulator', () => {
  const picture = { saveAsync: async () => ({ uri: 'file:///small.jpg' }), release() {} };
  const editing = {
    // The bare mock returns undefined, so the editing object comes back and the calls can be
    // chained.
    crop: (section: object) => mockCrop(section) ?? editing,
    resize: (size: object) => mockResize(size) ?? editing,
    renderAsync: async () => picture,
    release() {},
  };
  return { SaveFormat: {}, ImageManipulator: { manipulate: () => editing } };
});

const square = { cropTo: { width: 648, height: 648 } };

// For 3000 by 4000 the width limits the scale: the section is 3000 square, and (4000 - 3000) / 2
// leaves 500 above it.
test.each([
  { width: 3000, height: 4000, originX: 0, originY: 500 },
  { width: 4000, height: 3000, originX: 500, originY: 0 },
])('of $width by $height the middle is taken', async ({ width, height, originX, originY }) => {
  mockPicked = { uri: 'file:///large.jpg', width, height };
  expect(await photoPicker.openGallery(square)).toEqual({
    path: 'file:///small.jpg',
    mime: 'image/jpeg',
    size: 7,
  });
  expect(mockCrop).toHaveBeenLastCalledWith({ originX, originY, width: 3000, height: 3000 });
  expect(mockResize).toHaveBeenLastCalledWith(square.cropTo);
});

test('no picture comes with its reason', async () => {
  mockPicked = null;
  await expect(photoPicker.openCamera(square)).rejects.toMatchObject({
    code: 'E_PICKER_CANCELLED',
  });
  // This stays refused for whatever runs later in the file, so the cancelled case comes first.
  mockPermission.granted = false;
  await expect(photoPicker.openCamera(square)).rejects.toMatchObject({
    message: 'User did not grant camera permission.',
  });
});
