import { useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import type { ApiError } from '@/data/api/apiError';
import { EXCEPTION_FILE_TOO_LARGE } from '@/data/api/exceptions';
import { SilentError } from '@/data/api/silentError';
import { type FetchUploadTarget, uploadMedia } from '@/data/api/uploadMedia';
import { alertError, getAlertErrorOptions } from '@/data/errors/errors';
import { sendWithRetry } from '@/data/errors/sendWithRetry';
import type { Media } from '@/data/records/media';
import {
  MEDIA_ITEM_STATE_FAILED,
  MEDIA_ITEM_STATE_FINISHED,
  MEDIA_ITEM_STATE_UPLOADING,
  type MediaItem,
} from '@/data/records/mediaItem';
import type { ImageSelected } from '@/platform/photos/types';
import { useIsMounted } from './useIsMounted';

/**
 * Called with the URL that a file will have, before it is uploaded. A retry changes the URL. If the user removes the
 * file, it is undefined.
 */
type OnUploadUrlChange = (url: string | undefined, formerUrl: string | undefined) => void;

interface PickedMedia {
  image: ImageSelected;
  onUrlChange?: OnUploadUrlChange;
  url?: string;
}

export interface MediaUploadsOptions {
  /** The stored photos and videos of the record. */
  media?: Media[];
  fetchTarget: FetchUploadTarget;
  isNewestFirst?: boolean;
}

/**
 * The photos and videos of a form. `add` uploads each one as soon as it is picked. If an upload fails, its item stays in
 * the list so that the user can retry, unless the file is too large.
 *
 * Call `getMedia` in the work of `useSubmit`: it retries failed uploads and waits for all of them. If one fails, the user
 * gets an alert, and `getMedia` throws a `SilentError`. If the form has closed by then, the user can retry in that alert.
 */
export function useMediaUploads({ media = [], fetchTarget, isNewestFirst }: MediaUploadsOptions) {
  const intl = useIntl();
  const [items, setItems] = useState<MediaItem[]>(() =>
    media.map((item, index) => ({ ...item, id: `stored ${index}`, state: MEDIA_ITEM_STATE_FINISHED })),
  );
  const latest = useRef(items);
  const picked = useRef(new Map<string, PickedMedia>());
  const waiting = useRef<PendingSave>(undefined);
  const isMounted = useIsMounted();

  const change = (next: MediaItem[]) => {
    latest.current = next;
    setItems(next);
    if (next.some(isUploading)) return;
    waiting.current?.resolve(getUploadedMedia(next));
    waiting.current = undefined;
  };
  const isListed = (id: string) => latest.current.some((item) => item.id === id);
  const update = (id: string, changes: Partial<MediaItem>) =>
    change(latest.current.map((item) => (item.id === id ? { ...item, ...changes } : item)));
  const setUrl = (id: string, url?: string) => {
    const file = picked.current.get(id);
    if (!file || !isListed(id)) return;
    file.onUrlChange?.(url, file.url);
    file.url = url;
    update(id, { url });
  };
  const remove = ({ id }: { id: string }) => {
    setUrl(id);
    change(latest.current.filter((item) => item.id !== id));
  };

  const upload = async (id: string) => {
    const file = picked.current.get(id);
    if (!file) return;
    try {
      const { key, url } = await uploadMedia(file.image, async (request) => {
        const target = await fetchTarget(request);
        setUrl(id, target.url);
        return target;
      });
      update(id, { key, url, state: MEDIA_ITEM_STATE_FINISHED });
    } catch (error) {
      if (!isListed(id)) return;
      const isTooLarge = (error as ApiError).type === EXCEPTION_FILE_TOO_LARGE;
      // If several uploads fail, show only one alert.
      if (isMounted.current && (isTooLarge || !latest.current.some(isFailed)))
        alertError(getAlertErrorOptions(error, intl));
      waiting.current?.reject(isMounted.current ? new SilentError() : error);
      waiting.current = undefined;
      if (isTooLarge) remove({ id });
      else update(id, { state: MEDIA_ITEM_STATE_FAILED });
    }
  };

  const add = (image: ImageSelected, onUrlChange?: OnUploadUrlChange) => {
    const { base64, file, width, height } = image;
    const id = `picked ${picked.current.size}`;
    picked.current.set(id, { image, onUrlChange });
    const previewUri = base64 ?? file.uri;
    const item: MediaItem = { id, mime: file.type, width, height, previewUri, state: MEDIA_ITEM_STATE_UPLOADING };
    change(isNewestFirst ? [item, ...latest.current] : [...latest.current, item]);
    upload(id);
  };

  const retry = ({ id }: { id: string }) => {
    // Ignores the second tap of a double tap, because the upload has already started again.
    if (!latest.current.some((item) => item.id === id && isFailed(item))) return;
    update(id, { state: MEDIA_ITEM_STATE_UPLOADING });
    upload(id);
  };

  const getMedia = () =>
    sendWithRetry(
      intl,
      () =>
        new Promise<Media[]>((resolve, reject) => {
          latest.current.filter(isFailed).forEach(retry);
          if (latest.current.some(isUploading)) waiting.current = { resolve, reject };
          else resolve(getUploadedMedia(latest.current));
        }),
    );

  return {
    /** Items for display. New ones have the URL of the local file. */
    items: items.map(({ previewUri, ...item }) => ({ ...item, url: previewUri ?? item.url })),
    /** URLs of files that aren't uploaded yet. */
    pendingUrls: items.flatMap(({ state, url }) => (url && state !== MEDIA_ITEM_STATE_FINISHED ? url : [])),
    isFinished: items.every(({ state }) => state === MEDIA_ITEM_STATE_FINISHED),
    add,
    retry,
    remove,
    getMedia,
  };
}

interface PendingSave {
  resolve: (media: Media[]) => void;
  reject: (error: unknown) => void;
}

const isUploading = ({ state }: MediaItem) => state === MEDIA_ITEM_STATE_UPLOADING;
const isFailed = ({ state }: MediaItem) => state === MEDIA_ITEM_STATE_FAILED;

/** Returns the uploaded files, without the fields that only the form needs. */
const getUploadedMedia = (items: MediaItem[]): Media[] =>
  items.flatMap(({ id, state, previewUri, key, ...item }) => (key ? [{ ...item, key }] : []));
