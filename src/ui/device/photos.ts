import {
  EXCEPTION_CAMERA_INVALID_IMAGE,
  EXCEPTION_PERMISSION_CAMERA_DENIED,
  EXCEPTION_PERMISSION_LIBRARY_DENIED,
} from '@/data/api/exceptions';
import { choosePhotos, takePhoto } from '@/platform/photos';
import { PhotoError } from '@/platform/photos/PhotoError';
import type { ImageSelected, PhotoOptions } from '@/platform/photos/types';

interface Listeners {
  /** Hears of each picked picture or video. */
  onSelect: (image: ImageSelected) => void;
  /** Hears only what the user must know, ready for `getAlertErrorOptions`. */
  onError: (error: { type: string }) => void;
}

export const openCamera = ({ onSelect, onError, ...options }: PhotoOptions & Listeners) =>
  report(takePhoto(options), { onSelect, onError });

export const openLibrary = ({ onSelect, onError, ...options }: PhotoOptions & Listeners & { multiple?: boolean }) =>
  report(choosePhotos(options), { onSelect, onError });

const types = {
  cameraDenied: EXCEPTION_PERMISSION_CAMERA_DENIED,
  libraryDenied: EXCEPTION_PERMISSION_LIBRARY_DENIED,
  invalidImage: EXCEPTION_CAMERA_INVALID_IMAGE,
};

async function report(picking: Promise<ImageSelected[]>, { onSelect, onError }: Listeners): Promise<void> {
  let images: ImageSelected[];
  try {
    images = await picking;
  } catch (error) {
    if (!(error instanceof PhotoError)) throw error;
    return onError({ type: types[error.reason] });
  }
  for (const image of images) onSelect(image);
}
