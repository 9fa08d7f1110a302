import type { Media } from './media';

export const MEDIA_ITEM_STATE_UPLOADING = 'MEDIA_ITEM_STATE_UPLOADING';
export const MEDIA_ITEM_STATE_FAILED = 'MEDIA_ITEM_STATE_FAILED';
export const MEDIA_ITEM_STATE_FINISHED = 'MEDIA_ITEM_STATE_FINISHED';

/** An image or video in a form. Has its own `id`, because the `key` is missing until it is uploaded. */
export interface MediaItem extends Partial<Media> {
  id: string;
  state: typeof MEDIA_ITEM_STATE_UPLOADING | typeof MEDIA_ITEM_STATE_FAILED | typeof MEDIA_ITEM_STATE_FINISHED;
  /** Local file to display until the upload has finished. */
  previewUri?: string;
}
