/** The writer's photo, and the height of everything in a row with it. */
export const FEED_COMMENT_USER_PHOTO_DIAMETER = 40;
