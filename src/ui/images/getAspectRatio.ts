import type { Media } from '@/data/records/media';

/** Beyond these one could neither see such a picture whole nor tap it. */
const NARROWEST = 1 / 3;
const WIDEST = 10;

/** How wide a picture or film is for its height. That comes from whoever has uploaded it, and need not be true. */
export const getAspectRatio = ({ width, height }: Pick<Media, 'width' | 'height'>): number =>
  width && height ? Math.min(Math.max(width / height, NARROWEST), WIDEST) : 1;
