import { useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { SilentError } from '@/data/api/silentError';
import { type FetchUploadTarget, uploadMedia } from '@/data/api/uploadMedia';
import { alertUnlessSilent } from '@/data/errors/errors';
import { sendWithRetry } from '@/data/errors/sendWithRetry';
import type { UploadTarget } from '@/data/records/uploadTarget';
import type { ImageSelected } from '@/platform/photos/types';
import { useIsMounted } from './useIsMounted';

interface Photo {
  key?: string | null;
  url?: string;
}

/** Props of an upload area. */
export interface PhotoUploadProps {
  url?: string;
  isLoading: boolean;
  onPhotoUploadTap: (image: ImageSelected) => void;
  onPhotoDeleteTap: () => void;
}

export interface PhotoUploadOptions {
  /** The stored photo of the record. */
  photo?: Photo;
  fetchTarget: FetchUploadTarget;
}

/**
 * The photo of a form. Uploads a new photo as soon as it is picked, so that the form only saves its key, or `null` for no
 * photo. Picking another photo or deleting it cancels the upload. If an upload fails, the previous photo is restored.
 *
 * Call `getKey` in the work of `useSubmit`: it waits for the upload. If that fails, the user gets an alert, and `getKey`
 * throws a `SilentError`. If the form has closed by then, it returns the previous photo, because the user can't save the form
 * again.
 */
export function usePhotoUpload({ photo: stored = {}, fetchTarget }: PhotoUploadOptions) {
  const intl = useIntl();
  const [shown, setShown] = useState({ url: stored.url, isLoading: false });
  const saved = useRef(stored);
  const latestUpload = useRef<Promise<object>>(undefined);
  const isMounted = useIsMounted();
  const isSaving = useRef(false);
  /** Whether an upload is still needed. It isn't if the form has closed without saving. */
  const isNeeded = (upload: Promise<object>) =>
    latestUpload.current === upload && (isMounted.current || isSaving.current);

  const settle = (photo: Photo) => {
    saved.current = photo;
    setShown({ url: photo.url, isLoading: false });
  };

  const upload = async (image: ImageSelected) => {
    const url = image.base64 ?? image.file.uri;
    const sending: Promise<UploadTarget> = sendWithRetry(intl, () =>
      uploadMedia(image, fetchTarget).catch((error) => {
        // Don't offer to retry an upload that isn't needed any more.
        throw isNeeded(sending) ? error : new SilentError();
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
      alertUnlessSilent(error, intl);
    }
  };

  const remove = () => {
    latestUpload.current = undefined;
    settle({ key: null });
  };

  const getKey = async () => {
    const awaited = latestUpload.current;
    isSaving.current = true;
    await awaited?.catch(() => undefined);
    isSaving.current = false;
    if (latestUpload.current !== awaited && isMounted.current) throw new SilentError();
    return saved.current.key;
  };

  const uploadProps: PhotoUploadProps = { ...shown, onPhotoUploadTap: upload, onPhotoDeleteTap: remove };
  return { uploadProps, getKey };
}
