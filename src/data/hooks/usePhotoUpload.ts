import { useEffect, useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { SilentError } from '@/data/api/silentError';
import { type FetchUploadTarget, uploadMedia } from '@/data/api/uploadMedia';
import { alertFailure } from '@/data/helpers/errors';
import { sendWithRetry } from '@/data/helpers/sendWithRetry';
import type { UploadTarget } from '@/data/records/uploadTarget';
import type { ImageSelected } from '@/platform/photos/types';

interface Photo {
  key?: string | null;
  url?: string;
}

/** What an upload area draws and reports; the areas take it as it is. */
export interface PhotoArea {
  url?: string;
  isLoading: boolean;
  onPhotoUploadTap: (image: ImageSelected) => void;
  onPhotoDeleteTap: () => void;
}

export interface PhotoUploadOptions {
  /** The photo that the record has. */
  photo?: Photo;
  fetchTarget: FetchUploadTarget;
}

/**
 * The photo of a form. A picked one shows and is sent at once, so that the form only has to save its key: the key of
 * the photo that is shown, null for none. An upload that was overtaken by another pick or by a deletion changes
 * nothing; one that got lost can be tried again; after one that failed, the photo from before is back.
 *
 * `getKey` belongs into the work of `useSubmit`: it waits for the upload, and ends the work without a further alert
 * when the upload fails or the form is closed.
 */
export function usePhotoUpload({ photo: stored = {}, fetchTarget }: PhotoUploadOptions) {
  const intl = useIntl();
  const [shown, setShown] = useState({ url: stored.url, isLoading: false });
  const saved = useRef(stored);
  const latestUpload = useRef<Promise<object>>(undefined);

  useEffect(
    () => () => {
      latestUpload.current = undefined;
    },
    [],
  );

  const settle = (photo: Photo) => {
    saved.current = photo;
    setShown({ url: photo.url, isLoading: false });
  };

  const upload = async (image: ImageSelected) => {
    const url = image.base64 ?? image.file.uri;
    const sending: Promise<UploadTarget> = sendWithRetry(intl, () =>
      uploadMedia(image, fetchTarget).catch((error) => {
        // Nobody is asked about a photo that is not wanted any more.
        throw latestUpload.current === sending ? error : new SilentError();
      }),
    );
    latestUpload.current = sending;
    setShown({ url, isLoading: true });
    try {
      const { key } = await sending;
      if (latestUpload.current === sending) settle({ key, url });
    } catch (error) {
      if (latestUpload.current !== sending) return;
      latestUpload.current = undefined;
      setShown({ url: saved.current.url, isLoading: false });
      alertFailure(error, intl);
    }
  };

  const remove = () => {
    latestUpload.current = undefined;
    settle({ key: null });
  };

  const getKey = async () => {
    const awaited = latestUpload.current;
    await awaited?.catch(() => undefined);
    if (latestUpload.current !== awaited) throw new SilentError();
    return saved.current.key;
  };

  const area: PhotoArea = { ...shown, onPhotoUploadTap: upload, onPhotoDeleteTap: remove };
  return { area, getKey };
}
