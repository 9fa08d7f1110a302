import { BUTTON_FULL_PHOTO_BIG } from '@/ui/rows/rowHeights';

export const FEED_ACTIVITY_PADDING_HORIZONTAL = 16;

/** Maximum width of posts on wide screens. */
export const FEED_PAGE_CONTENT_MAX_WIDTH = 712;

/** Larger photos are scaled down before the upload. */
export const FEED_IMAGE_MAX_WIDTH = 1800;
export const FEED_IMAGE_MAX_HEIGHT = 1800;

export const FEED_TITLE_USER_PHOTO_DIAMETER = BUTTON_FULL_PHOTO_BIG;
