import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { SilentError } from '@/data/api/silentError';
import { type FetchUploadTarget, uploadMedia } from '@/data/api/uploadMedia';
import { alertError, getAlertErrorOptions } from '@/data/helpers/errors';
import type { Media } from '@/data/records/media';
import { MEDIA_ITEM_STATE_FINISHED, MEDIA_ITEM_STATE_UPLOADING, type MediaItem } from '@/data/records/mediaItem';
import type { UploadTarget } from '@/data/records/uploadTarget';
import type { ImageSelected } from '@/platform/photos/types';

interface MediaUploadsOptions {
  /** What the record has. */
  media?: Media[];
  fetchTarget: FetchUploadTarget;
  isNewestFirst?: boolean;
}

/**
 * The pictures and videos of a form, each uploaded as soon as `useMediaPicker` gives it to `add`. One whose upload fails
 * leaves the list; the others don't notice.
 *
 * `getMedia` belongs into the work of `useSubmit`: it waits until everything in the list is uploaded, and ends the work
 * without a further alert when one of them fails or the form is closed.
 */
export function useMediaUploads({ media = [], fetchTarget, isNewestFirst }: MediaUploadsOptions) {
  const intl = useIntl();
  const [items, setItems] = useState<MediaItem[]>(() =>
    media.map((item, index) => ({ ...item, id: `stored ${index}`, state: MEDIA_ITEM_STATE_FINISHED })),
  );
  const latest = useRef(items);
  const pickedCount = useRef(0);
  const waiting = useRef<WaitingSave>(undefined);

  const callOff = () => {
    waiting.current?.reject(new SilentError());
    waiting.current = undefined;
  };
  const isClosed = useRef(false);
  const callOffLatest = useEffectEvent(callOff);
  useEffect(() => {
    isClosed.current = false;
    return () => {
      isClosed.current = true;
      callOffLatest();
    };
  }, []);

  const change = (next: MediaItem[]) => {
    latest.current = next;
    setItems(next);
    if (next.some(isUploading)) return;
    waiting.current?.resolve(getStored(next));
    waiting.current = undefined;
  };
  const remove = ({ id }: { id: string }) => change(latest.current.filter((item) => item.id !== id));

  const upload = async (id: string, image: ImageSelected, onTarget?: (target: UploadTarget) => void) => {
    try {
      const { key, url } = await uploadMedia(image, async (request) => {
        const target = await fetchTarget(request);
        onTarget?.(target);
        return target;
      });
      const finished = { key, url, state: MEDIA_ITEM_STATE_FINISHED } as const;
      change(latest.current.map((item) => (item.id === id ? { ...item, ...finished } : item)));
    } catch (error) {
      if (isClosed.current || !latest.current.some((item) => item.id === id)) return;
      callOff();
      remove({ id });
      alertError(getAlertErrorOptions(error, intl));
    }
  };

  /** `onTarget` hears where the file will be, while it is still on its way there. */
  const add = (image: ImageSelected, onTarget?: (target: UploadTarget) => void) => {
    const { base64, file, width, height } = image;
    const id = `picked ${pickedCount.current++}`;
    const previewUri = base64 ?? file.uri;
    const item: MediaItem = { id, mime: file.type, width, height, previewUri, state: MEDIA_ITEM_STATE_UPLOADING };
    change(isNewestFirst ? [item, ...latest.current] : [...latest.current, item]);
    upload(id, image, onTarget);
  };

  const getMedia = () =>
    new Promise<Media[]>((resolve, reject) => {
      if (latest.current.some(isUploading)) waiting.current = { resolve, reject };
      else resolve(getStored(latest.current));
    });

  return {
    /** As they are shown: what was just picked, from the device. */
    items: items.map(({ previewUri, ...item }) => ({ ...item, url: item.url ?? previewUri })),
    isUploading: items.some(isUploading),
    add,
    remove,
    getMedia,
  };
}

interface WaitingSave {
  resolve: (media: Media[]) => void;
  reject: (error: SilentError) => void;
}

const isUploading = ({ state }: MediaItem) => state === MEDIA_ITEM_STATE_UPLOADING;

/** Without what only the form knows of them. */
const getStored = (items: MediaItem[]): Media[] =>
  items.flatMap(({ id, state, previewUri, key, ...item }) => (key ? [{ ...item, key }] : []));
