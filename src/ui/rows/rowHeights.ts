/** A leaf module, as photos and rows draw with each other and both need these sizes. */

/** The standard row. */
export const BUTTON_FULL_ANDROID_HEIGHT = 64;

/** A label alone. */
export const BUTTON_FULL_ANDROID_SMALL_HEIGHT = 56;

/** The least height of a one-line row that grows with its text. */
export const BUTTON_FULL_ANDROID_VERY_SMALL_HEIGHT = 48;

/** A label with a description and a value, and rows of three lines. */
export const BUTTON_3_LINES_HEIGHT = 88;
/** The photo of a person in such a row. */
export const BUTTON_3_LINES_PHOTO = BUTTON_3_LINES_HEIGHT - 32;

/** The diameter of the photo in a row. */
export const BUTTON_FULL_PHOTO_BIG = BUTTON_FULL_ANDROID_HEIGHT - 16;
export const BUTTON_FULL_WITH_PHOTO_HEIGHT = BUTTON_FULL_ANDROID_HEIGHT;

export const LIST_ITEM_CHECKBOX_HEIGHT = BUTTON_FULL_ANDROID_SMALL_HEIGHT;
export const LIST_ITEM_CHECKBOX_WITH_PHOTO_HEIGHT = BUTTON_FULL_ANDROID_HEIGHT;
