/** Separate module to avoid a circular import between rows and photos, which both need these sizes. */

/** Height of a standard row. */
export const BUTTON_FULL_ANDROID_HEIGHT = 64;

/** Height of a row that only has a label. */
export const BUTTON_FULL_ANDROID_SMALL_HEIGHT = 56;

/** Minimum height of a row that grows with its text. */
export const BUTTON_FULL_ANDROID_VERY_SMALL_HEIGHT = 48;

/** Height of a row with three lines. */
export const BUTTON_3_LINES_HEIGHT = 88;
/** Diameter of a user's photo in a row with three lines. */
export const BUTTON_3_LINES_PHOTO = BUTTON_3_LINES_HEIGHT - 32;

/** Diameter of a photo in a standard row. */
export const BUTTON_FULL_PHOTO_BIG = BUTTON_FULL_ANDROID_HEIGHT - 16;
export const BUTTON_FULL_WITH_PHOTO_HEIGHT = BUTTON_FULL_ANDROID_HEIGHT;

export const LIST_ITEM_CHECKBOX_HEIGHT = BUTTON_FULL_ANDROID_SMALL_HEIGHT;
export const LIST_ITEM_CHECKBOX_WITH_PHOTO_HEIGHT = BUTTON_FULL_ANDROID_HEIGHT;
