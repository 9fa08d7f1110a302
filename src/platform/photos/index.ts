import { Platform } from 'react-native';
import type { ImageOrVideo, Options } from 'react-native-image-crop-picker';
import { getDialogSettings } from '@/platform/dialogHost/dialogSettings';
import { PhotoError } from './PhotoError';
import type { ImageSelected, PhotoOptions, Photos } from './types';

/** Maximum number of files that users can choose at once. The library's default is 5. */
const MAX_FILES = 100;

export const takePhoto: Photos['takePhoto'] = (options) =>
  openImagePicker(async (settings) => {
    const { openCamera } = await import('react-native-image-crop-picker');
    return openCamera(settings);
  }, options);

export const choosePhotos: Photos['choosePhotos'] = ({ multiple = false, ...options }) =>
  openImagePicker(async (settings) => {
    const { openPicker } = await import('react-native-image-crop-picker');
    // On iOS, a single photo that isn't cropped crashes the app: issue 2240 of the library, still open in version 0.52.
    const isListNeeded = Platform.OS === 'ios' && !options.cropping;
    return openPicker({ ...settings, multiple: multiple || isListNeeded, maxFiles: multiple ? MAX_FILES : 1 });
  }, options);

async function openImagePicker(
  open: (settings: Options) => Promise<ImageOrVideo | ImageOrVideo[]>,
  { imageMaxWidth, imageMaxHeight, cropperBorderRadiusWeb: _, ...options }: PhotoOptions,
): Promise<ImageSelected[]> {
  const { texts } = getDialogSettings();
  const settings = {
    compressImageMaxWidth: imageMaxWidth,
    compressImageMaxHeight: imageMaxHeight,
    compressImageQuality: 0.8,
    // When several photos are chosen, iOS otherwise returns HEIC files, which few browsers display.
    forceJpg: true,
    cropperCancelText: texts.cancel,
    cropperChooseText: texts.ok,
    ...options,
  } as Options;
  try {
    return [await open(settings)].flat().map(toSelectedImage);
  } catch (error) {
    const reason = getPhotoErrorReason(error as { code?: string; message?: string });
    if (reason) throw new PhotoError(reason);
    return [];
  }
}

function toSelectedImage(picked: ImageOrVideo): ImageSelected {
  const { path, size, mime, width, height } = picked;
  return { file: { name: path.slice(path.lastIndexOf('/') + 1), size, type: mime, uri: path }, width, height };
}

/** Reasons by error code of react-native-image-crop-picker. Undefined if the user has cancelled. */
const reasonsByErrorCode: Record<string, PhotoError['reason'] | undefined> = {
  E_PICKER_CANCELLED: undefined,
  E_NO_CAMERA_PERMISSION: 'cameraDenied',
  E_NO_LIBRARY_PERMISSION: 'libraryDenied',
  E_CAMERA_IS_NOT_AVAILABLE: 'cameraMissing',
  E_CANNOT_LAUNCH_CAMERA: 'cameraMissing',
  E_PICKER_CANNOT_RUN_CAMERA_ON_SIMULATOR: 'cameraMissing',
};

/**
 * Returns undefined if the user has cancelled. Unknown errors count as "unavailable", for example if the phone's
 * storage is full, or the photo is only in the cloud.
 */
function getPhotoErrorReason({
  code = '',
  message = '',
}: {
  code?: string;
  message?: string;
}): PhotoError['reason'] | undefined {
  if (message.includes('Invalid image selected')) return 'invalidImage';
  return code in reasonsByErrorCode ? reasonsByErrorCode[code] : 'unavailable';
}
