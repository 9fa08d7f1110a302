/** Diameter of the author's photo. Other elements in its row have the same height. */
export const FEED_COMMENT_USER_PHOTO_DIAMETER = 40;
