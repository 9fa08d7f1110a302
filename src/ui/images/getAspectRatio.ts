import type { Media } from '@/data/records/media';

/** Narrower or wider images would be too hard to see or tap. */
const MIN_ASPECT_RATIO = 1 / 3;
const MAX_ASPECT_RATIO = 10;

/** Returns width divided by height, within the limits. The uploader reports the size, so it may be missing or wrong. */
export const getAspectRatio = ({ width, height }: Pick<Media, 'width' | 'height'>): number =>
  width && height ? Math.min(Math.max(width / height, MIN_ASPECT_RATIO), MAX_ASPECT_RATIO) : 1;
