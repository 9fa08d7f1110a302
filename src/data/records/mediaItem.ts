import type { Media } from './media';

export const MEDIA_ITEM_STATE_UPLOADING = 'MEDIA_ITEM_STATE_UPLOADING';
export const MEDIA_ITEM_STATE_FAILED = 'MEDIA_ITEM_STATE_FAILED';
export const MEDIA_ITEM_STATE_FINISHED = 'MEDIA_ITEM_STATE_FINISHED';

/** A picture or video in a form; known by an `id` of the form's own until the storage has it. */
export interface MediaItem extends Partial<Media> {
  id: string;
  state: typeof MEDIA_ITEM_STATE_UPLOADING | typeof MEDIA_ITEM_STATE_FAILED | typeof MEDIA_ITEM_STATE_FINISHED;
  /** Shows a picked file: there is nothing at its `url` until it has arrived. */
  previewUri?: string;
}
