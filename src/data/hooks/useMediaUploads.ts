import { useEffect, useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { SilentError } from '@/data/api/silentError';
import { type FetchUploadTarget, uploadMedia } from '@/data/api/uploadMedia';
import { alertError, getAlertErrorOptions } from '@/data/helpers/errors';
import type { Media } from '@/data/records/media';
import { MEDIA_ITEM_STATE_FINISHED, MEDIA_ITEM_STATE_UPLOADING, type MediaItem } from '@/data/records/mediaItem';
import type { ImageSelected } from '@/platform/photos/types';

interface MediaUploadsOptions {
  /** What the record has. */
  media?: Media[];
  fetchTarget: FetchUploadTarget;
  isNewestFirst?: boolean;
}

/**
 * The pictures and videos of a form, each uploaded as soon as it is picked. One whose upload fails leaves the list;
 * the others don't notice.
 *
 * `getMedia` belongs into the work of `useSubmit`: it waits until everything is uploaded, and ends the work without a
 * further alert when something fails or the form is closed.
 */
export function useMediaUploads({ media = [], fetchTarget: fetchDefaultTarget, isNewestFirst }: MediaUploadsOptions) {
  const intl = useIntl();
  const [items, setItems] = useState<MediaItem[]>(() =>
    media.map((item, index) => ({ ...item, id: `stored ${index}`, state: MEDIA_ITEM_STATE_FINISHED })),
  );
  const latest = useRef(items);
  const uploads = useRef(new Map<string, Promise<boolean>>());
  const isClosed = useRef(false);

  useEffect(() => {
    isClosed.current = false;
    return () => {
      isClosed.current = true;
    };
  }, []);

  const change = (next: MediaItem[]) => {
    latest.current = next;
    setItems(next);
  };
  const remove = ({ id }: { id: string }) => change(latest.current.filter((item) => item.id !== id));

  /** Resolves to whether a save may go ahead. */
  const upload = async (id: string, image: ImageSelected, fetchTarget: FetchUploadTarget) => {
    const isListed = () => !isClosed.current && latest.current.some((item) => item.id === id);
    try {
      const { key, url } = await uploadMedia(image, fetchTarget);
      const finished = { key, url, state: MEDIA_ITEM_STATE_FINISHED } as const;
      change(latest.current.map((item) => (item.id === id ? { ...item, ...finished } : item)));
      return true;
    } catch (error) {
      if (!isListed()) return true;
      remove({ id });
      alertError(getAlertErrorOptions(error, intl));
      return false;
    }
  };

  const add = (image: ImageSelected, fetchTarget = fetchDefaultTarget) => {
    const { base64, file, width, height } = image;
    const id = `picked ${uploads.current.size}`;
    const previewUri = base64 ?? file.uri;
    const item: MediaItem = { id, mime: file.type, width, height, previewUri, state: MEDIA_ITEM_STATE_UPLOADING };
    change(isNewestFirst ? [item, ...latest.current] : [...latest.current, item]);
    uploads.current.set(id, upload(id, image, fetchTarget));
  };

  const getMedia = async () => {
    const pending = latest.current.filter(({ state }) => state === MEDIA_ITEM_STATE_UPLOADING);
    const results = await Promise.all(pending.map(({ id }) => uploads.current.get(id)));
    if (isClosed.current || results.includes(false)) throw new SilentError();
    return latest.current;
  };

  return { items, add, remove, getMedia };
}
