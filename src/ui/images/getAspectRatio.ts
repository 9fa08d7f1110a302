import type { Media } from '@/data/records/media';

/** Beyond these one could neither see such a picture whole nor tap it. */
const MIN_ASPECT_RATIO = 1 / 3;
const MAX_ASPECT_RATIO = 10;

/** How wide a picture or film is for its height. That comes from whoever has uploaded it, and need not be true. */
export const getAspectRatio = ({ width, height }: Pick<Media, 'width' | 'height'>): number =>
  width && height ? Math.min(Math.max(width / height, MIN_ASPECT_RATIO), MAX_ASPECT_RATIO) : 1;
