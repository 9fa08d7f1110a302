import { type IntlShape, useIntl } from 'react-intl';
import {
  EXCEPTION_CAMERA_INVALID_IMAGE,
  EXCEPTION_CAMERA_MISSING,
  EXCEPTION_MEDIA_UNAVAILABLE,
  EXCEPTION_PERMISSION_CAMERA_DENIED,
  EXCEPTION_PERMISSION_LIBRARY_DENIED,
} from '@/data/api/exceptions';
import { alertError, getAlertErrorOptions } from '@/data/errors/errors';
import { showListDialog } from '@/platform/dialogs';
import { choosePhotos, takePhoto } from '@/platform/photos';
import { PhotoError } from '@/platform/photos/PhotoError';
import type { ImageSelected, PhotoOptions } from '@/platform/photos/types';

/** Called for each picked image or video, in the order of selection. */
type OnMediaSelect = (image: ImageSelected) => void;

/** An option in the dialog that asks where to take a photo from. */
export interface MediaSourceOption {
  name: string;
  title: string;
  onTap: () => void;
}

interface MediaPickerOptions extends PhotoOptions {
  /** Whether the user can choose several files from the library. */
  multiple?: boolean;
}

/**
 * Opens the camera or the photo library, for images and videos by default. Alerts the user about errors, and does
 * nothing if the user cancels.
 */
export function useMediaPicker({ multiple, ...photoOptions }: MediaPickerOptions = {}) {
  const intl = useIntl();
  const options = { mediaType: 'any' as const, ...photoOptions };

  const openCamera = (onSelect: OnMediaSelect) => handlePickedMedia(takePhoto(options), onSelect, intl);
  const openLibrary = (onSelect: OnMediaSelect) =>
    handlePickedMedia(choosePhotos({ ...options, multiple }), onSelect, intl);

  /** Asks whether to use the camera, the library or one of the `further` sources. */
  const chooseSource = async (onSelect: OnMediaSelect, extraSources: MediaSourceOption[] = []) => {
    const sources = [
      {
        name: 'OPEN_CAMERA',
        title: intl.formatMessage({ defaultMessage: 'Take Photo' }),
        onTap: () => openCamera(onSelect),
      },
      {
        name: 'OPEN_LIBRARY',
        title:
          options.mediaType === 'photo'
            ? intl.formatMessage({ defaultMessage: 'Choose Photo' })
            : intl.formatMessage({ defaultMessage: 'Choose Photo or Video' }),
        onTap: () => openLibrary(onSelect),
      },
      ...extraSources,
    ];
    const chosen = await showListDialog({
      items: sources.map(({ name, title }) => ({ id: name, label: title })),
      negativeLabel: intl.formatMessage({ defaultMessage: 'Cancel' }),
    });
    sources.find(({ name }) => name === chosen)?.onTap();
  };

  return { openCamera, openLibrary, chooseSource };
}

const errorTypesByReason = {
  cameraDenied: EXCEPTION_PERMISSION_CAMERA_DENIED,
  cameraMissing: EXCEPTION_CAMERA_MISSING,
  libraryDenied: EXCEPTION_PERMISSION_LIBRARY_DENIED,
  invalidImage: EXCEPTION_CAMERA_INVALID_IMAGE,
  unavailable: EXCEPTION_MEDIA_UNAVAILABLE,
};

async function handlePickedMedia(
  picking: Promise<ImageSelected[]>,
  onSelect: OnMediaSelect,
  intl: IntlShape,
): Promise<void> {
  let images: ImageSelected[];
  try {
    images = await picking;
  } catch (error) {
    if (!(error instanceof PhotoError)) throw error;
    return alertError(getAlertErrorOptions({ type: errorTypesByReason[error.reason] }, intl));
  }
  for (const image of images) onSelect(image);
}
